#pragma once

#include "engine/scene/Component.h"

namespace Framework {

// Where a popup stands between being pushed and being closed.
enum class ViewStatus {
  Unknown = 0,
  OnInit = 1,
  WillAppear = 2,
  DidAppear = 3,
  WillDisappear = 4,
  DidDisAppear = 5,
  OnFinish = 6,
};
const Engine::EnumNames<ViewStatus>& NamesOf(ViewStatus);

// Base of all popup views: one hook for each status.
class LifeCircleView : public Engine::Component {
 public:
  ViewStatus Status() const { return _status; }

  // Takes over the status and runs its hook. A status out of turn and a failing hook are logged.
  void CallLifeFunction(ViewStatus status);

 protected:
  virtual void OnInit() {}  // pushed; its parameter is there
  virtual void WillAppear() {}
  virtual void DidAppear() {}
  virtual void WillDisappear() {}
  virtual void DidDisappear() {}  // hidden, by another popup or for good
  virtual void OnFinish() {}      // closed

 private:
  void ChangeStatus(ViewStatus status);

  ViewStatus _status = ViewStatus::Unknown;
};

}  // namespace Framework
