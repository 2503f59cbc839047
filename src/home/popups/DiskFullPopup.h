#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"

namespace Home {

struct DiskFullPopupParam {
  int NowDiskMb = 0;  // free
};

// Warns that there is hardly any space left for the game's files.
class DiskFullPopup : public Framework::PopupBaseV2<DiskFullPopupParam> {
 public:
  static void Describe(Engine::TypeBuilder<DiskFullPopup>& type);

 protected:
  void OnInit() override;

 private:
  void ClosePopup();
  void GoToSetting();

  Engine::Ref<Engine::TextView> _titleText;
  Engine::Ref<Engine::TextView> _descText;
  Engine::Ref<Engine::TextView> _buttonText;
};

}  // namespace Home
