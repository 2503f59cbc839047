#pragma once

namespace Home {

// What others may ask of the home page through the EventBus.
struct HomeViewEvents {
  static constexpr const char* HomeViewShowEnable = "HomeViewShowEnable";  // do all that it does when it comes back
  // Goes on to the next level. With GenericEventParam<App::PreGamePopupSource>.
  static constexpr const char* HomeViewShowNextLevel = "HomeViewShowNextLevel";
};

}  // namespace Home
