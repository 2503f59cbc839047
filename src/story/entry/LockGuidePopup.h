#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "story/entry/LockGuidePopupParam.h"

namespace Story {

// Says how many stars an item still lacks, and leads into a level to win them.
class LockGuidePopup : public Framework::PopupBaseV2<LockGuidePopupParam> {
 public:
  bool CanBeReusable() const override { return false; }

  static void Describe(Engine::TypeBuilder<LockGuidePopup>& type);

 protected:
  void OnInit() override;

 private:
  void AddButtonAction();
  void OnCloseBtnClick();
  void OnJumpBtnClick();
  void LogPopupShow() const;
  void LogPopupClick(const char* btnType) const;

  Engine::Ref<Engine::TextView> _tipText;
  Engine::Ref<Engine::Node> _jumpBtn;
  Engine::Ref<Engine::Node> _closeBtn;
};

}  // namespace Story
