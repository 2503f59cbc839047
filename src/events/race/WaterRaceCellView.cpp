/*
 * Draws one lane of the race. InitUi stores the racer and puts the boat at its last score;
 * GetMoveAsg then builds the way to the present score from what InitUi has set, so it has to be
 * called afterwards.
 */
#include "events/race/WaterRaceCellView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"
#include "player/Request.h"
#include "player/events/ILevelGainSystems.h"
#include "player/reward/RewardHelper.h"

namespace Events {

void WaterRaceCellView::InitUi(const WaterRaceClientData& racer) {
  _racer = racer;
  ShowName();
  // Rank 2 shows the second box. 0 matches no box, and neither does a rank beyond the last one.
  const int prize = racer.HasReward() ? racer.Rank : 0;
  for (int i = 0; i < static_cast<int>(_boxes.size()); ++i) _boxes[i]->SetActive(prize == i + 1);
  const auto target = static_cast<float>(racer.MaxScore);
  _boat->SetProgressInfo(std::clamp(racer.LastScore, 0.0f, target), std::clamp(racer.NowScore, 0.0f, target), target);
  _boat->ResetStartAni();
  // A boat that had already arrived when last seen has no flag left to take.
  _finish->Owner()->SetActive(racer.LastScore < target);
}

// More than a getter: for a finished racer it hides the flag and adds a copy that is destroyed
// only when its animation ends. Call it once after each InitUi and play the result.
App::AnimationScriptBase* WaterRaceCellView::GetMoveAsg() {
  if (_boat->Duration() <= 0) return nullptr;
  App::AnimationScriptGroupBuilder group(*Owner());
  group.AddAs(_boat.Get());
  if (_racer.HasFinished()) {
    Engine::Node* flag = _finish->Owner()->Copy(Owner());
    _finish->Owner()->SetActive(false);
    auto* leaving = flag->Get<App::AnimationScriptGroup>();
    leaving->Ended = Bind(flag, &Engine::Node::Destroy);
    group.AddAs(leaving);
  }
  return group.BuildComplete();
}

// Counts UTF-8 characters, not bytes, so the cut never splits one. Ten characters stay whole; the
// eleven of "Watermelons" become "Waterme...", ten again.
std::string WaterRaceCellView::ShownName(const std::string& name) {
  constexpr size_t longest = 10;
  constexpr size_t cut = 7;
  std::vector<size_t> characters;  // where each begins
  for (size_t i = 0; i < name.size(); ++i) {
    if ((name[i] & 0xC0) != 0x80) characters.push_back(i);
  }
  return characters.size() <= longest ? name : name.substr(0, characters[cut]) + "...";
}

void WaterRaceCellView::ShowName() {
  const auto* pass = _tilePassGoldenNameText
                         ? Player::Request::TryGetSystem<Player::ITilePassSystem>(Player::ActivityType::TilePass)
                         : nullptr;
  const bool isGolden = pass && pass->ActivityStateValidAndTilePassPurchased();
  const std::string name = ShownName(_racer.Name);
  _nameText->Owner()->SetActive(!isGolden);
  // Filled even while hidden, since the width of the plate is measured on this text.
  _nameText->SetText(name);
  if (_tilePassGoldenNameText) {
    _tilePassGoldenNameText->Owner()->SetActive(isGolden);
    _tilePassGoldenNameText->SetText(name);
  }
  constexpr float margins = 0.6f;
  // Keeps the left edge in place while the width follows the name. A plate 4 wide at 0 begins at
  // -2; for a width of 3 its centre moves to -0.5.
  const float left = _namePlate->Owner()->LocalPosition().X - _namePlate->Size().X / 2;
  const float width = _nameText->PreferredSize().X + margins;
  _namePlate->SetSize({width, _namePlate->Size().Y});
  _namePlate->Owner()->SetLocalPosition({left + width / 2, _namePlate->Owner()->LocalPosition().Y});
}

void WaterRaceCellView::OnClickBox() {
  if (!_racer.HasReward()) return;
  Home::AssetPopupParam param;
  param.PopupType = Home::AssetsPopupType::AssetBubble;
  param.Reward = Player::RewardHelper::ParseReward(_racer.RewardStr);
  param.InputPosition = _boxes.front()->WorldPosition();  // all lie there
  _boxBubblePopup->Show(param);
}

void WaterRaceCellView::Describe(Engine::TypeBuilder<WaterRaceCellView>& type) {
  using T = WaterRaceCellView;
  type.Members<&T::_nameText, &T::_tilePassGoldenNameText, &T::_namePlate, &T::_boxes, &T::_boxBubblePopup, &T::_boat,
               &T::_finish, &T::OnClickBox>();
}

}  // namespace Events
