/*
 * Shows the race, plays what has happened since the last look and settles the prize on closing.
 * ShowRace fills the lanes first and then plays their moves together; when these end and a prize
 * waits, OnMoved closes the popup by itself. Both that way and the button lead through
 * CloseButtonPressed, where the claim is made.
 */
#include "events/race/WaterRacePopup.h"

#include <algorithm>
#include <map>

#include "events/rules/engine/ActivityClaim.h"
#include "foundation/log/LogManager.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupManager.h"
#include "home/reward/AssetsPopup.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"
#include "player/reward/RewardHelper.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;
using Framework::LayoutControl;
using Player::ActivityState;
using Player::ActivityType;

namespace {

constexpr float SecondsBetweenBoats = 0.1f;

// Places 1 to 3 use the text ids 151607 to 151609; any other place gives an empty word.
std::string PlaceWord(int place) {
  if (place < 1 || place > 3) return "";
  const char* words[] = {"first", "second", "third"};
  return Remote::LanguageManager::Instance().GetTextWithId(151606 + place, words[place - 1]);
}

}  // namespace

void WaterRacePopup::WillDisappear() {
  WaterRacePopupBase::WillDisappear();
  _bubble->OnClickClose();
}

void WaterRacePopup::FitScreen() {
  constexpr float lowestWholeHeight = 21.16f;
  constexpr float largestScale = 1.05f;  // as wide as the screen
  const float height = LayoutControl::GetScreenSize().Y;
  const float standard = LayoutControl::GetStandardHeight();
  // Below 21.16 the whole board shrinks, so a height of 19.044 gives scale 0.9 and an offset of
  // about -1.6. From there up to the standard height the scale stays 1 and the board moves down by
  // half the difference; above it the board grows by at most 5 percent.
  const bool isLow = height < lowestWholeHeight;
  const float scale = isLow ? height / lowestWholeHeight : std::clamp(height / standard, 1.0f, largestScale);
  _board->SetLocalScale(scale);
  _board->SetLocalPosition({0, isLow ? -1.78f * scale : std::min(0.0f, (height - standard) / 2)});
}

void WaterRacePopup::ShowRace() {
  const auto racers = Rules().GetAllPlayers();
  if (racers.empty()) {
    LogManager::LogFatal("WaterRacePopup has no racers", nullptr, LogModules::Activity, FatalLevel::P1);
    return CloseButtonPressed();
  }
  ShowText();
  // Stops at the shorter of the two lists, so neither is read past its end.
  for (size_t i = 0; i < std::min(_lanes.size(), racers.size()); ++i) _lanes[i]->InitUi(racers[i]);
  PlayMoveAnimation();
}

void WaterRacePopup::ShowText() {
  const bool hasWon = State() != ActivityState::Active && !Rules().GetFinishReward().empty();
  if (hasWon) {
    return ShowDescription(151605, "Congratulations! You finished {0} and won a reward!",
                           PlaceWord(Rules().GetCurrentPlayer().Rank));
  }
  ShowDescription(151604, "Beat {0} levels before others to win amazing rewards!",
                  std::to_string(Rules().GetMaxProgress()));
}

void WaterRacePopup::PlayMoveAnimation() {
  // The map sorts by rank, so the leader starts first and the others follow 0.1 seconds apart. The
  // ranks are keys and have to differ between lanes.
  std::map<int, App::AnimationScriptBase*> moves;  // by place
  for (const auto& lane : _lanes) {
    if (auto* move = lane->GetMoveAsg()) moves.emplace(lane->Rank(), move);
  }
  // When no boat has moved, OnMoved is not called and the popup stays open until the player closes
  // it.
  if (moves.empty()) return;
  App::AnimationScriptGroupBuilder group(*Owner());
  group.SetPlayType(App::AsgPlayType::Parallel).SetNextDelay(SecondsBetweenBoats);
  for (const auto& [place, move] : moves) group.AddAs(move);
  group.OnEnd(Bind(this, &WaterRacePopup::OnMoved));
  Foundation::CoroutineUtil::StartCoroutine(group.BuildComplete()->Play());
}

void WaterRacePopup::OnMoved() {
  // The end may also come while the popup is already leaving, and then it must not close it again.
  const bool isCutShort = Status() > Framework::ViewStatus::DidAppear;
  if (!isCutShort && !Rules().GetFinishReward().empty()) CloseButtonPressed();
}

void WaterRacePopup::CloseButtonPressed() {
  // The button and the end of the animation can both arrive here; only the first one gets through,
  // so the prize is claimed once.
  if (std::exchange(_isClosing, true)) return;
  std::optional<Player::Reward2> prize;
  const std::string text = Rules().GetFinishReward();
  const bool isReadable =
      text.empty() || LogManager::Guard("The prize of the race " + text, LogModules::Activity, FatalLevel::P1,
                                        [&] { prize = Player::RewardHelper::ParseReward(text); });
  // Claim stands last, so it runs only for an expired race whose prize is readable or empty. An
  // empty prize still closes the race; an unreadable one is logged and stays unclaimed.
  const bool isPaid = isReadable && State() >= ActivityState::Expired &&
                      ActivityClaim::Claim(ActivityType::WaterRace, WaterRaceSystem::FinishTaskID, 0, prize);
  if (isPaid && prize) return ShowPrize(*prize);
  Close();
}

// Whoever waits for the race to close waits for the prize, too.
void WaterRacePopup::ShowPrize(const Player::Reward2& prize) {
  auto param = std::make_shared<Home::AssetPopupParam>();
  param->PopupType = Home::AssetsPopupType::MultiAssets;
  param->Reward = prize;
  // Calls Close directly, because _isClosing is already set and CloseButtonPressed would return at
  // once.
  Framework::PopupManager::Instance().Push<Home::AssetsPopup>(param, Bind(this, &WaterRacePopup::Close));
}

void WaterRacePopup::Describe(Engine::TypeBuilder<WaterRacePopup>& type) {
  using T = WaterRacePopup;
  type.Base<WaterRacePopupBase>();
  type.Members<&T::_board, &T::_lanes, &T::_bubble>();
}

}  // namespace Events
