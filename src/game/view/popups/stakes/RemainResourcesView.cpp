/*
 * Gathers what the level has collected and words the loss. InitData stores the records that exist,
 * and UpdateUI then picks a form by their count: one is shown with its number in the middle, two
 * or more as the first two, crossed out side by side. ItemOf links a record to its view by its
 * source.
 */
#include "game/view/popups/stakes/RemainResourcesView.h"

#include "game/core/report/RemainInfoManager.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

using GameCore::RemainInfoManager;
using GameCore::RemainSource;

namespace {

constexpr int OneText = 100133;
constexpr int TwoText = 100134;
constexpr const char* OneFallback = "You will lose your <size=5.3><color=#9e1c1a>{0}</color></size>!\u00A0";
constexpr const char* TwoFallback =
    "You will lose your <size=5.3><color=#9e1c1a>{0}</color></size> and <size=5.3><color=#9e1c1a>{1}</color></size>!"
    "\u00A0";

// Where two things stand. The streak is wider, with the rewards that it brings.
constexpr float StreakX = -1.35f;
constexpr float LeftX = -2;
constexpr float RightX = 2;

}  // namespace

void RemainResourcesView::InitData() {
  // Emptied first, or a second call would list the same things twice.
  _infos.clear();
  // This order decides which two are shown and named when there are three, and it puts the streak
  // first whenever it is there.
  for (const auto& info :
       {RemainInfoManager::GetWinningStreakResourceInfo(), RemainInfoManager::GetFlowerFestivalResourceInfo(),
        RemainInfoManager::GetBountyTreasureResourceInfo()}) {
    if (info) _infos.push_back(*info);
  }
}

void RemainResourcesView::UpdateUI() {
  // Clears what an earlier call left, positions included, so a single item stands at the origin.
  HideAll();
  if (_infos.empty()) return;
  auto& language = Remote::LanguageManager::Instance();
  const std::string first = RemainInfoManager::GetInfoName(_infos[0].Source);
  if (_infos.size() == 1) {
    ItemOf(_infos[0]).UpdateNum(_infos[0].ShowNum);
    return _descText->SetText(language.GetTextWithId(OneText, OneFallback, {first}));
  }
  const auto show = [this](const GameCore::RemainInfoData& info, float x) {
    ItemOf(info).Owner()->SetLocalPosition({x, 0});
    ItemOf(info).UpdateLose();
  };
  // Streak and treasure stand at -1.35 and 2, festival and treasure at -2 and 2. With all three,
  // the treasure is neither shown nor named.
  show(_infos[0], _infos[0].Source == RemainSource::WinningStreak ? StreakX : LeftX);
  show(_infos[1], RightX);
  const std::string second = RemainInfoManager::GetInfoName(_infos[1].Source);
  _descText->SetText(language.GetTextWithId(TwoText, TwoFallback, {first, second}));
}

void RemainResourcesView::HideAll() {
  for (const auto& item : {_winningStreakView, _flowerFestivalView, _bountyTreasureView}) {
    item->Owner()->SetActive(false);
    item->Owner()->SetLocalPosition({});
  }
}

RemainResourceItemView& RemainResourcesView::ItemOf(const GameCore::RemainInfoData& info) const {
  switch (info.Source) {
    case RemainSource::WinningStreak: return *_winningStreakView;
    case RemainSource::FlowerFestival: return *_flowerFestivalView;
    // Takes every source not named above, so a new kind in InitData needs its own case here, or it
    // would share the treasure's view.
    default: return *_bountyTreasureView;
  }
}

void RemainResourcesView::Describe(Engine::TypeBuilder<RemainResourcesView>& type) {
  using T = RemainResourcesView;
  type.Members<&T::_winningStreakView, &T::_flowerFestivalView, &T::_bountyTreasureView, &T::_descText>();
}

}  // namespace GameView
