#pragma once

#include <algorithm>

#include "engine/base/GameTime.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/scene/Node.h"
#include "framework/popup/PopupBaseV2.h"
#include "uikit/image/CacheImage.h"

namespace Story {

// A popup that opens with its pictures, not with empty frames: while its cover fades in, the content waits a moment for
// them.
template <class T>
class PicturePopup : public Framework::PopupBaseV2<T> {
 protected:
  void ShowContent(bool animated, Engine::Action finishAction) override {
    this->StartRoutine(ShowWithPictures(animated, std::move(finishAction)));
  }

 private:
  Engine::Routine ShowWithPictures(bool animated, Engine::Action finishAction) {
    constexpr double MostSeconds = 0.5;
    const double end = Engine::GameTime::Now() + MostSeconds;
    auto* look = this->contentTransform->template GetOrAdd<Engine::GroupAlpha>();
    look->SetAlpha(0);
    while (!HasPictures() && Engine::GameTime::Now() < end) co_await Engine::NextFrame();
    look->SetAlpha(1);
    Framework::PopupBase::ShowContent(animated, std::move(finishAction));
  }

  bool HasPictures() const {
    const auto pictures = this->contentTransform->template GetAllInChildren<UiKit::CacheImage>();
    return std::ranges::all_of(pictures, [](const auto* picture) { return picture->GetDisplayTexture() != nullptr; });
  }
};

}  // namespace Story
