/*
 * Passes progress on to the view, but during the show state keeps just the latest unforced value
 * and sends it when that state ends.
 */
#include "uikit/widgets/LoadProcessViewBase.h"

namespace UiKit {

void LoadProcessViewBase::Init(ViewStart onViewStart) {
  _onViewStart = std::move(onViewStart);
  _cacheProgress = 0;
  _showState = false;
}

void LoadProcessViewBase::OnUpdateProgress(float progress, bool force) {
  if (!_showState || force) {
    OnTweenProgress(progress);
  } else {
    _cacheProgress = progress;
  }
}

void LoadProcessViewBase::SetShowState(bool isShowing) {
  // Without this, a second false would send the held progress again.
  if (_showState == isShowing) return;
  _showState = isShowing;
  if (!isShowing) OnTweenProgress(_cacheProgress);
}

}  // namespace UiKit
