#pragma once

#include "kit/features/IHomeFeatures.h"

namespace Home {

struct PreGamePopupParam {
  App::PreGamePopupSource Source = App::PreGamePopupSource::none;
  // Answer: the player does not want to play. So it is when something else closes it.
  bool PopWithCloseBtnClicked = true;
};

}  // namespace Home
