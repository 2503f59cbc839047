/*
 * Tells the player what leaving costs and walks through the stakes before it accepts the answer.
 * The quit button moves RemainStakes on one stage at a time and closes with true when none is
 * left. The life's state is watched from OnInit to OnFinish, so the text follows it while the
 * popup is open.
 */
#include "game/view/popups/stakes/QuitLevelPopup.h"

#include "framework/popup/PopupManager.h"
#include "player/Ferrule.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

namespace {
constexpr const char* LifeState = "life.state";
}

void QuitLevelPopup::OnInit() {
  // Called directly for the first picture; the observer takes over for later changes.
  ShowLife();
  Player::Ferrule::AddObserver(LifeState, Bind(this, &QuitLevelPopup::ShowLife));
  _stakes->Begin();
}

void QuitLevelPopup::OnFinish() {
  // Has to name the same key and method as OnInit did, or the observer would outlive the popup's
  // use.
  Player::Ferrule::RemoveObserver(LifeState, Bind(this, &QuitLevelPopup::ShowLife));
  _stakes->End();
}

// Unlimited ones may run out while it asks.
void QuitLevelPopup::ShowLife() {
  const bool isUnlimited = Player::Ferrule::RootAttr().life.state == Player::LifeState::Unlimited;
  _lifeLimitless->SetActive(isUnlimited);
  _lifeBroken->SetActive(!isUnlimited);
  auto& language = Remote::LanguageManager::Instance();
  _content->SetText(isUnlimited ? language.GetTextWithId(100112, "Are you sure you want to quit?")
                                : language.GetTextWithId(100109, "You will lose a life!"));
}

void QuitLevelPopup::OnStageChanged() {
  // The life belongs to the first stage; at the later ones the stakes take its place in the
  // window.
  const bool isLife = _stakes->Stage() == GameCore::RemainType::None;
  _loseLifeView->SetActive(isLife);
  _content->Owner()->SetActive(isLife);
  _window->Arrange();
}

void QuitLevelPopup::QuitButtonPressed() {
  // Ignored while the card changes. With awards alone at stake, the first tap shows them and the
  // second quits.
  if (!_stakes->IsChanging() && !_stakes->Advance()) Close(true);
}

void QuitLevelPopup::Close(bool hasQuit) {
  Param()->CloseWithQuitButtonPressed = hasQuit;
  Framework::PopupManager::Instance().Pop(this);
}

void QuitLevelPopup::Tell(std::optional<double> shownSince, bool isCovered) {
  Param()->ShownSince = shownSince;
  Param()->IsCovered = isCovered;
}

void QuitLevelPopup::Describe(Engine::TypeBuilder<QuitLevelPopup>& type) {
  using T = QuitLevelPopup;
  type.Base<PopupBase>();
  type.Members<&T::_loseLifeView, &T::_lifeLimitless, &T::_lifeBroken>();
  type.Member("Text", &T::_content);
  type.Members<&T::_window, &T::_stakes, &T::QuitButtonPressed, &T::CloseButtonPressed, &T::OnStageChanged>();
}

}  // namespace GameView
