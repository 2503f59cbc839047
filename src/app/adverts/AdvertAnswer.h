#pragma once

#include "engine/base/Describe.h"

namespace App {

// What becomes of an advert that is to fill the screen.
enum class AdvertFate {
  Shown,
  Fails,     // cannot be displayed
  Vanishes,  // is never heard of again
};
const Engine::EnumNames<AdvertFate>& NamesOf(AdvertFate);

// What the simulated service answers one request for an advert.
struct AdvertAnswer {
  double Seconds = 1;        // until the answer
  int Error = 0;             // 0: there is an advert
  std::string Network = {};  // that has it
  double Revenue = 0;        // dollars
  double Length = 0;         // seconds; unimportant for banners
  AdvertFate Fate = AdvertFate::Shown;

  static void Describe(Engine::TypeBuilder<AdvertAnswer>& type);
};

}  // namespace App
