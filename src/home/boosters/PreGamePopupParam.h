#pragma once

#include "kit/features/IHomeFeatures.h"

namespace Home {

struct PreGamePopupParam {
  App::PreGamePopupSource Source = App::PreGamePopupSource::none;
  bool PopWithCloseBtnClicked =
      true;  // answer: the player does not want to play. So it is when something else closes it
};

}  // namespace Home
