#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"

namespace App {

// What the home screen and the shop ask of the live events' views. Without them there are none.
class IEventFeatures : public Engine::Provided<IEventFeatures> {
 public:
  virtual ~IEventFeatures() = default;
  virtual void UpdateEntrances() {}  // lays their icons on the home page out anew
  virtual void TryToShowUserSurvey(Engine::Action finished) { finished(); }
};

}  // namespace App
