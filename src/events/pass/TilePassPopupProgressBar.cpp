/*
 * Draws the key bar of the current stage, either at once with Show or over time with Play, which
 * runs one fill per call.
 */
#include "events/pass/TilePassPopupProgressBar.h"

#include <cmath>

#include "engine/base/GameTime.h"
#include "engine/base/Routine.h"

namespace Events {

void TilePassPopupProgressBar::Show(const TilePassPopupData& picture) {
  const TilePassCellMeta* stage = picture.Current();
  // Without stages the bar stands empty at 0 of 1.
  _progress->SetProgress(stage ? static_cast<float>(stage->NowProcess) : 0, stage ? stage->MaxProcess : 1);
  _indexText->SetText(std::to_string(picture.FirstUndoIndex));
}

// The fill is taken by value because the coroutine outlives the call that starts it.
Engine::Routine TilePassPopupProgressBar::Play(TilePassFill fill) {
  const double start = Engine::GameTime::Now();
  for (float share = 0; share < 1;) {
    co_await Engine::NextFrame();
    // Capped at 1, so a late frame cannot overshoot and the loop ends after drawing the full
    // share.
    share = std::min(1.0f, static_cast<float>(Engine::GameTime::Now() - start) / _duration);
    _progress->SetProgress(std::lerp(static_cast<float>(fill.From), static_cast<float>(fill.To), _aniCurve(share)),
                           fill.Required);
  }
  if (fill.To < fill.Required) co_return;
  _fullEffect->Play();
  _indexText->SetText(std::to_string(fill.NextIndex));
}

void TilePassPopupProgressBar::Describe(Engine::TypeBuilder<TilePassPopupProgressBar>& type) {
  using T = TilePassPopupProgressBar;
  type.Members<&T::_progress, &T::_indexText, &T::_fullEffect, &T::_duration, &T::_aniCurve>();
}

}  // namespace Events
