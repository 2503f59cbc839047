#pragma once

#include <memory>

#include "home/reward/CommonRewardProxy.h"

namespace Home {

// The present collect points of each scene; null where it has none.
struct SceneCommonRewardProxy {
  static inline std::shared_ptr<CommonRewardProxy> HomeProxy1;  // by the kind of the story's entrance
  static inline std::shared_ptr<CommonRewardProxy> HomeProxy2;
  static inline std::shared_ptr<CommonRewardProxy> MainStoryProxy;
  static inline std::shared_ptr<CommonRewardProxy> LevelPassProxy;
};

}  // namespace Home
