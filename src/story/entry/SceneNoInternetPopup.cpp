/*
 * Shows a title and a message about the lost connection, and takes itself off the popup stack when
 * it is closed.
 */
#include "story/entry/SceneNoInternetPopup.h"

#include "framework/popup/PopupManager.h"
#include "kit/story/ICoreProvider.h"

namespace Story {

void SceneNoInternetPopup::OnInit() {
  auto& core = App::ICoreProvider::Current();
  _title->SetText(core.GetTextWithId(130020, "Connection Lost"));
  _content->SetText(core.GetTextWithId(130021, "Please Check Your Network"));
}

void SceneNoInternetPopup::OnCloseButtonPressed() { Framework::PopupManager::Instance().Pop(this); }

void SceneNoInternetPopup::Describe(Engine::TypeBuilder<SceneNoInternetPopup>& type) {
  using T = SceneNoInternetPopup;
  type.Base<PopupBase>();
  // The close method is registered along with the text fields, as no code here attaches it to a
  // button.
  type.Members<&T::_title, &T::_content, &T::OnCloseButtonPressed>();
}

}  // namespace Story
