/*
 * Fills the popup about a full disk, logs that it was shown together with the free space it was
 * given, and ties its two buttons to closing and to the device's settings. It does not measure the
 * space itself; whoever pushes it passes the figure in.
 */
#include "home/popups/DiskFullPopup.h"

#include "framework/popup/PopupManager.h"
#include "home/popups/DiskUtils.h"
#include "remote/analytics/ServerLog.h"
#include "remote/config/LanguageManager.h"

namespace Home {

// Each text is looked up by id, with the English words as the fallback.
void DiskFullPopup::OnInit() {
  auto& texts = Remote::LanguageManager::Instance();
  _titleText->SetText(texts.GetTextWithId(106000, "Not Enough Space"));
  _descText->SetText(texts.GetTextWithId(106001,
                                         "The game cannot be played because your phone storage is full. Free up some "
                                         "space and retry."));
  _buttonText->SetText(texts.GetTextWithId(106002, "Go to Settings"));
  Remote::ServerLog::Log(Remote::Platform::ES, "disk_full_popup_show", {{"disk_space", Param()->NowDiskMb}});
}

void DiskFullPopup::ClosePopup() { Framework::PopupManager::Instance().Pop(this); }
void DiskFullPopup::GoToSetting() { DiskUtils::GotoSettings(); }

// Registers the fields and handlers under which a layout can reach them; a new one has to be added
// here too.
void DiskFullPopup::Describe(Engine::TypeBuilder<DiskFullPopup>& type) {
  using T = DiskFullPopup;
  type.Base<PopupBase>();
  type.Members<&T::_titleText, &T::_descText, &T::_buttonText, &T::ClosePopup, &T::GoToSetting>();
}

}  // namespace Home
