#pragma once

#include "framework/popup/PopupBaseV2.h"

namespace Events {

// Explains the cup and leads into the next level. PopupManager::Instance().Push<GoldenCupGuidePopup>()
class GoldenCupGuidePopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<GoldenCupGuidePopup>& type);

 private:
  void CloseButtonPressed();
  void PlayButtonPressed();
};

}  // namespace Events
