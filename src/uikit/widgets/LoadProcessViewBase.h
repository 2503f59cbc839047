#pragma once

#include "engine/scene/Component.h"
#include "uikit/widgets/BackButton.h"

namespace UiKit {

// What a flow that loads something wants of the view that shows it. Progress is in percent.
class LoadProcessViewBase : public Engine::Component {
 public:
  using ViewStart = Engine::Delegate<void(LoadProcessViewBase*)>;

  void Init(ViewStart onViewStart);
  // While the view is still appearing, the progress waits for that; force shows it anyway.
  void OnUpdateProgress(float progress, bool force);

  virtual bool NeedWaitAnim() const = 0;
  virtual Engine::Routine GetShowAnim() = 0;
  virtual Engine::Routine GetHideAnim() = 0;
  // Waits until the progress has been shown, then makes way for what was loaded.
  virtual Engine::Routine GetEnterPlayAnim(Engine::Action beforeAnimeStart) = 0;
  virtual UiKit::BackButton* BackButton() const = 0;
  virtual void SetBackButtonEnable(bool isEnabled) = 0;

  void OnStart() override { _onViewStart(this); }

 protected:
  virtual void OnTweenProgress(float progress) = 0;
  bool ShowState() const { return _showState; }
  void SetShowState(bool isShowing);

 private:
  ViewStart _onViewStart;
  bool _showState = false;
  float _cacheProgress = 0;
};

}  // namespace UiKit
