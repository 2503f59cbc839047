#pragma once

#include "engine/base/ValueTraits.h"

namespace Engine {

// The standard ways to get from 0 to 1.
enum class Ease {
  Linear,
  InSine,
  OutSine,
  InOutSine,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InQuart,
  OutQuart,
  InOutQuart,
  InQuint,
  OutQuint,
  InOutQuint,
  InExpo,
  OutExpo,
  InOutExpo,
  InCirc,
  OutCirc,
  InOutCirc,
  InBack,
  OutBack,
  InOutBack,
  InElastic,
  OutElastic,
  InOutElastic,
  InBounce,
  OutBounce,
  InOutBounce,
};

// Exactly 0 up to the share 0 and exactly 1 from the share 1 on.
float Eased(Ease ease, float share);

const EnumNames<Ease>& NamesOf(Ease);

}  // namespace Engine
