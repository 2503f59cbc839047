/*
 * Declares which parts of the default story provider the game replaces.
 */
#pragma once

#include "kit/story/IMainStoryProvider.h"

namespace App {

// The game around the story.
class VelmoraMainStoryProvider : public DefaultMainStoryProvider {
 public:
  using IMainStoryProvider::Hide;
  using IMainStoryProvider::Show;

  // The index, not the id that PlainHome uses to open a level.
  int GetCurLeveIndex() override;
  void Toast(const std::string& message) override;
  void HideToast() override;
  // The using lines above keep the inherited forms of Show and Hide callable beside these
  // overrides.
  void Show(const Engine::ComponentClass& popup, const Framework::PopupParam& param,
            const Engine::Action& popupCloseAction) override;
  void Hide(const Engine::ComponentClass& popup) override;
};

}  // namespace App
