/*
 * Draws choices from the raw numbers of mt19937, which the standard fixes, while its distributions
 * and std::shuffle may differ between libraries.
 */
#pragma once

#include <cstdint>
#include <random>
#include <utility>
#include <vector>

namespace LevelMaker {

// Random choices that come out the same on every machine.
class Dice {
 public:
  explicit Dice(uint32_t seed) : _random(seed) {}

  // The bound must be above 0, so Pick needs a list that is not empty.
  int Below(int bound) { return static_cast<int>(_random() % static_cast<uint32_t>(bound)); }
  bool Percent(int chance) { return Below(100) < chance; }

  template <class T>
  const T& Pick(const std::vector<T>& list) {
    return list[Below(static_cast<int>(list.size()))];
  }

  template <class T>
  void Shuffle(std::vector<T>& list) {
    for (size_t i = list.size(); i > 1; --i) std::swap(list[i - 1], list[Below(static_cast<int>(i))]);
  }

 private:
  std::mt19937 _random;
};

}  // namespace LevelMaker
