/*
 * Moves a popup view through its statuses and runs the hook that belongs to each. A change is
 * first checked against the allowed order, then stored, and only then does the hook run under a
 * guard. The order is a loop, so a view can be hidden and shown again, or finished and started
 * anew.
 */
#include "framework/popup/LifeCircleView.h"

#include "foundation/log/LogManager.h"

namespace Framework {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;

const Engine::EnumNames<ViewStatus>& NamesOf(ViewStatus) {
  static const Engine::EnumNames<ViewStatus> names{{"Unknown", ViewStatus::Unknown},
                                                   {"OnInit", ViewStatus::OnInit},
                                                   {"WillAppear", ViewStatus::WillAppear},
                                                   {"DidAppear", ViewStatus::DidAppear},
                                                   {"WillDisappear", ViewStatus::WillDisappear},
                                                   {"DidDisAppear", ViewStatus::DidDisAppear},
                                                   {"OnFinish", ViewStatus::OnFinish}};
  return names;
}

namespace {

std::string NameOf(ViewStatus status) { return Engine::ValueTraits<ViewStatus>::ToValue(status).ToText(); }

// A view covered by another popup goes from DidAppear over WillDisappear and DidDisAppear back to
// WillAppear, without a new OnInit. After OnFinish only OnInit leads on, which is how a kept popup
// is used again.
bool MayFollow(ViewStatus now, ViewStatus next) {
  switch (next) {
    case ViewStatus::OnInit: return now == ViewStatus::Unknown || now == ViewStatus::OnFinish;
    case ViewStatus::WillAppear: return now == ViewStatus::OnInit || now == ViewStatus::DidDisAppear;
    case ViewStatus::DidAppear: return now == ViewStatus::WillAppear;
    case ViewStatus::WillDisappear: return now == ViewStatus::DidAppear;
    case ViewStatus::DidDisAppear: return now == ViewStatus::WillDisappear;
    case ViewStatus::OnFinish: return now == ViewStatus::DidDisAppear;
    default: return now != next;
  }
}

}  // namespace

// A status out of turn is reported but still taken over, so the caller's steps go on from the
// status they asked for.
void LifeCircleView::ChangeStatus(ViewStatus status) {
  if (!MayFollow(_status, status)) {
    LogManager::LogFatal("Popup 状态切换异常：" + Class().Name + " " + NameOf(_status) + " ==> " + NameOf(status),
                         nullptr, LogModules::PageView, FatalLevel::P2);
  }
  _status = status;
}

void LifeCircleView::CallLifeFunction(ViewStatus status) {
  // Stored before the hook runs, so the hook already sees the new status and may itself move the
  // view on. Callers must therefore read the status again afterwards.
  ChangeStatus(status);
  LogManager::Guard(Class().Name + " " + NameOf(status) + " 函数执行异常", "Popup", FatalLevel::P2, [&] {
    switch (status) {
      case ViewStatus::OnInit: return OnInit();
      case ViewStatus::WillAppear: return WillAppear();
      case ViewStatus::DidAppear: return DidAppear();
      case ViewStatus::WillDisappear: return WillDisappear();
      case ViewStatus::DidDisAppear: return DidDisappear();
      case ViewStatus::OnFinish: return OnFinish();
      case ViewStatus::Unknown: return;
    }
  });
}

}  // namespace Framework
