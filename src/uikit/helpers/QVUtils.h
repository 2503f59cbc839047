#pragma once

#include <algorithm>
#include <functional>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/RandomSource.h"
#include "engine/draw/Sprite.h"
#include "engine/scene/Node.h"

namespace UiKit {

// Small helpers that belong to no widget.
class QVUtils {
 public:
  // --- The device
  static constexpr bool IsIos() { return false; }
  static int GetAndroidOSVersionCode();                          // 0: not known
  static constexpr int GetDevicesKeyboardHeight() { return 0; }  // pixels; a desktop has no keyboard on the screen
  static bool IsNetworkAvailable();

  // --- Files
  static std::string CacheFolderPath();  // of pictures; the system may empty it
  static std::string GetCacheFilePath(std::string_view fileName);
  static std::optional<std::string> GetFileNameFromUrl(std::string_view url);  // nothing for an empty one
  static std::string EncodeBinaryToBase64(const std::string& filePath);        // empty when it cannot be read
  static bool DecodeBase64ToBinary(std::string_view base64String, const std::string& binaryFilePath);

  // --- Texts and numbers
  // The span that a number falls into: "<10", "10~20", "20~50", "50+" for the bounds 10, 20 and 50.
  static std::string numBetween(int num, const std::vector<int>& bounds);
  // Whole percents; 0 and 100 only for nothing and all of it.
  static int Calculate2DecimalProgress(int progressCount, int total);
  static std::string UpperCamelToUnderline(std::string_view originStr);  // "LevelCount": "level_count"
  // "time,signature" for a request: the time in milliseconds and what signs it together with the content.
  static std::string SignRequest(std::string_view key, std::string_view content);

  // --- Lists
  template <class T, class Compare>
  static void InsertionSort(std::vector<T>& list, Compare comparison) {  // below 0: a comes first
    if constexpr (requires { comparison == nullptr; }) {
      if (comparison == nullptr) throw std::invalid_argument("comparison");
    }
    std::ranges::stable_sort(list, [&](const T& a, const T& b) { return comparison(a, b) < 0; });
  }
  template <class T>
  static void Shuffle(std::vector<T>& list) {
    for (size_t n = list.size(); n >= 2; --n) {
      std::swap(list[Engine::RandomSource::Current().Below(static_cast<uint32_t>(n))], list[n - 1]);
    }
  }

  // --- Scene objects
  // A shipped picture by folder and name; null when there is none. border: the edges that keep their width when it is
  // stretched.
  static Engine::Sprite::Ptr CreateSprite(std::string_view path, const Engine::Insets& border);
  // Gives the node's box another pivot and leaves it where it is.
  static void SetPivotAndPos(Engine::Node* node, Engine::Vec2 pivot);
};

}  // namespace UiKit
