/*
 * Keeps the texts and buttons of the lives popup in step with the player's lives. Show subscribes
 * to the life manager and Hide unsubscribes, so the two have to be called in pairs. Each refresh
 * rewrites all the texts and then greys or restores the buttons.
 */
#include "home/popups/NoMoreSpaceElementView.h"

#include "engine/draw/SpriteView.h"
#include "home/lives/LifeRecoverMananger.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Home {

namespace {
constexpr Engine::Color OutlineAtRest{0.42f, 0.39f, 0.5f, 1};
}

// Remembers the outline colours while the labels are still untouched. Read any later, a label at
// rest would give the grey outline as its own, and the true colour would be lost.
void NoMoreSpaceElementView::OnCreated() {
  for (const auto& button : _buttons) {
    for (auto* label : button->Owner()->GetAllInChildren<Engine::TextView>(true)) {
      _labels.emplace_back(label, label->OutlineColor());
    }
  }
}

void NoMoreSpaceElementView::Show(NoMoreSpacePopupTitleType titleType) {
  _titleType = titleType;
  LifeRecoverMananger::Instance()->OnRefresh.Add(Bind(this, &NoMoreSpaceElementView::RefreshUi));
  // The subscription only tells of later changes, so the first contents are drawn here.
  RefreshUi();
}

void NoMoreSpaceElementView::Hide() {
  // The same object and method as in Show, which is how the entry to remove is found.
  LifeRecoverMananger::Instance()->OnRefresh.Remove(Bind(this, &NoMoreSpaceElementView::RefreshUi));
}

void NoMoreSpaceElementView::RefreshUi() {
  auto& texts = Remote::LanguageManager::Instance();
  const int lives = LifeRecoverMananger::Instance()->GetRemainLifeCount();
  // A popup opened for no lives changes its title as soon as one has returned: 0 gives the title
  // for none, 1 the refill title.
  const bool hasNone = _titleType == NoMoreSpacePopupTitleType::NoMoreLife && lives == 0;  // some may have come back
  _title->SetText(hasNone ? texts.GetTextWithId(102002, "No More Lives!") : texts.GetTextWithId(102001, "补充生命！"));
  _heartText->SetText(std::to_string(lives));
  _countDownText->SetText(LifeRecoverMananger::GetLifeShowString());
  _refillCoinText->SetText("<sprite=0> " + std::to_string(Player::Request::GetLifeRefillCoinCount()));
  RestButtons(LifeRecoverMananger::Instance()->IsLifeFull());
}

// Sets the complete look for either state, so it can be called at each refresh without knowing the
// previous one.
void NoMoreSpaceElementView::RestButtons(bool areResting) {
  for (const auto& button : _buttons) {
    button->SetEnabled(!areResting);
    // No material of its own means the sprite is drawn as usual again.
    button->Owner()->Get<Engine::SpriteView>()->SetMaterial(areResting ? Engine::Material::Grey() : nullptr);
  }
  for (const auto& [label, colour] : _labels) label->SetOutlineColor(areResting ? OutlineAtRest : colour);
}

void NoMoreSpaceElementView::Describe(Engine::TypeBuilder<NoMoreSpaceElementView>& type) {
  using T = NoMoreSpaceElementView;
  type.Members<&T::_title, &T::_heartText, &T::_countDownText, &T::_refillCoinText, &T::_buttons>();
}

}  // namespace Home
