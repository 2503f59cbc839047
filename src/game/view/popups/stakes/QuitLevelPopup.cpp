#include "game/view/popups/stakes/QuitLevelPopup.h"

#include "framework/popup/PopupManager.h"
#include "player/Ferrule.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

void QuitLevelPopup::OnInit() {
  const bool isUnlimited = Player::Ferrule::RootAttr().life.state == Player::LifeState::Unlimited;
  _lifeLimitless->SetActive(isUnlimited);
  _lifeBroken->SetActive(!isUnlimited);
  auto& language = Remote::LanguageManager::Instance();
  _content->SetText(isUnlimited ? language.GetTextWithId(100112, "Are you sure you want to quit?")
                                : language.GetTextWithId(100109, "You will lose a life!"));
  _stakes->Begin();
}

void QuitLevelPopup::OnStageChanged() {
  const bool isLife = _stakes->Stage() == GameCore::RemainType::None;
  _loseLifeView->SetActive(isLife);
  _content->Owner()->SetActive(isLife);
  _window->Arrange();
}

void QuitLevelPopup::QuitButtonPressed() {
  if (!_stakes->IsChanging() && !_stakes->Advance()) Close(true);
}

void QuitLevelPopup::Close(bool hasQuit) {
  Param()->CloseWithQuitButtonPressed = hasQuit;
  Framework::PopupManager::Instance().Pop(this);
}

void QuitLevelPopup::Describe(Engine::TypeBuilder<QuitLevelPopup>& type) {
  type.Base<PopupBase>();
  type.Member("LoseLifeView", &QuitLevelPopup::_loseLifeView);
  type.Member("LifeLimitless", &QuitLevelPopup::_lifeLimitless);
  type.Member("LifeBroken", &QuitLevelPopup::_lifeBroken);
  type.Member("Text", &QuitLevelPopup::_content);
  type.Member("Window", &QuitLevelPopup::_window);
  type.Member("Stakes", &QuitLevelPopup::_stakes);
  type.Method("QuitButtonPressed", &QuitLevelPopup::QuitButtonPressed);
  type.Method("CloseButtonPressed", &QuitLevelPopup::CloseButtonPressed);
  type.Method("OnStageChanged", &QuitLevelPopup::OnStageChanged);
}

}  // namespace GameView
