#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "framework/data/launch/LaunchModule.h"

namespace App {

struct LaunchStep {
  std::string Name;  // in the log, when it fails
  std::function<void()> Work;
};

// What the layers above this one bring to the start of the game, in the order in which it runs. They fill it before:
//   LaunchList::AfterLaunch.push_back({"InitUserSurveyMgr", [] { UserSurveyMgr::Instance().Init(); }});
// A step that fails is logged by its name and costs nothing but itself.
struct LaunchList {
  using Steps = std::vector<LaunchStep>;

  static inline Steps Purchases;    // among the managers: texts are there, levels not yet
  static inline Steps Activity;     // live events; all managers are ready
  static inline Steps MainStory;    // the story can reach the game's services
  static inline Steps AfterLaunch;  // the home scene is open
  // The adverts' module, "QVAdSDK", which may end later than it begins. It comes after the live events.
  static inline std::function<std::shared_ptr<Framework::LaunchModule>()> MakeAdverts;

  static void Run(const Steps& steps);
};

}  // namespace App
