/*
 * Decides, once a tile has landed, whether a hint is due, whether it points at a tile or a prop,
 * and whether it is strong or weak. OnTileAnimationFinished asks the meta methods: a strong hint
 * starts at once, a weak one by a timer that then renews itself. Starting goes through an
 * IGuideItem, and Show hands the views to StrongGuidePopup or WeakGuideUiControl. Both set the
 * shared guiding flag, which is kept with the latest target and the strong count in one Hints per
 * level.
 */
#include "game/view/hints/BeginnerGuideControl.h"

#include <algorithm>

#include "foundation/threading/CoroutineUtil.h"
#include "game/core/GameManager.h"
#include "game/core/host/Host.h"
#include "game/core/level/ILevelSequence.h"
#include "game/core/report/LevelReport.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IPropViewService.h"
#include "game/view/api/GameViewService.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/hints/BeginnerGuideHelper.h"
#include "game/view/hints/WeakGuideUiControl.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"

using Foundation::CoroutineUtil;
using GameCore::GameManager;
using Player::AssetEnum;
using Player::ClientConfig;

namespace GameView {

namespace {

constexpr int DefaultEndLevel = 50;
constexpr int DefaultStrongTimes = 3;
constexpr float DefaultWeakInterval = 5;

// Of the running level.
struct Hints {
  bool IsGuiding = false;
  int StrongTimes = 0;
  GuideItemType Target = GuideItemType::None;  // of the latest
};
Hints& Level() { return GameViewService::OfLevel<Hints>(); }

bool IsPartOver() { return GameManager::Instance().GetPartStatus() != GameCore::PartStatus::OnGoing; }

// The end level itself still counts: with the default of 50, level index 50 gets hints and 51
// none.
bool CanShowGuideByKey(const char* key) {
  return ClientConfig::GameIntValue(key, DefaultEndLevel) >= GameCore::ILevelSequence::Current().GetCurrentLevelIndex();
}

float WeakInterval(const char* key) { return ClientConfig::GameFloatValue(key, DefaultWeakInterval); }
float WeakTileInterval() { return WeakInterval("coreplay_tips_tile_weak_interval"); }
float WeakPropInterval() { return WeakInterval("coreplay_tips_prop_weak_interval"); }

AssetEnum PropOf(GuideItemType type) {
  switch (type) {
    case GuideItemType::Magneto: return AssetEnum::magneto;
    case GuideItemType::BagExpansionOne: return AssetEnum::extra_space_booster;
    case GuideItemType::Spring: return AssetEnum::spring;
    case GuideItemType::ExtraSpace: return AssetEnum::extra_space;
    default: return AssetEnum::none;
  }
}

// A tile maps to AssetEnum::none and is not usable here, which lets HasMatchingProps run over the
// board's entry without a case of its own.
bool CanUse(GuideItemType type) {
  const AssetEnum prop = PropOf(type);
  const auto& props = GameManager::GetViewService<GameCore::IPropViewService>();
  return prop != AssetEnum::none && props.IsUnlock(prop) && props.GetPropLeftCount(prop) > 0;
}

// How often the player has followed strong hints of the kind.
int StrongCount(GuideType type) {
  if (!Player::Ferrule::HasRoot()) return 0;
  const auto& guide = Player::Ferrule::RootAttr().guide;
  return type == GuideType::Tile ? guide.tile_strong_count.Get() : guide.prop_strong_count.Get();
}

void LogStart(AssetEnum prop, bool isStrong, bool isTile) {
  Engine::Value::Object fields{{"prop_id", static_cast<int>(prop)},
                               {"tips_content", isTile ? "tile" : "prop"},
                               {"tips_type", isStrong ? "strong" : "weak"}};
  for (const auto& [name, value] : GameCore::LevelReport::GetCommonFields()) fields.Set(name, value);
  GameCore::HostReports::Current().Log("tips_start", std::move(fields));
}

}  // namespace

// The items are not owned: they must be non-null and outlive the timers. Sorting puts the board in
// front, where StartTileGuide takes it, and makes the enum's order the priority among the props.
BeginnerGuideControl::BeginnerGuideControl(std::vector<IGuideItem*> guides) : _guides(std::move(guides)) {
  std::erase_if(_guides, [](IGuideItem* guide) { return guide->GetItemType() == GuideItemType::None; });
  std::stable_sort(_guides.begin(), _guides.end(),
                   [](IGuideItem* a, IGuideItem* b) { return a->GetItemType() < b->GetItemType(); });
}

void BeginnerGuideControl::OnTileAnimationFinished() {
  // Both are reset before the early returns: an old timer must not fire into the new position, and
  // a flag left set would go on holding back taps.
  CancelCoroutine();
  _shouldShowStrongGuide = false;
  if (IsGuiding() || _guides.empty()) return;
  const auto [type, isStrong] = GetBeginnerGuideMeta();
  if (type == GuideItemType::None) return;
  if (type == GuideItemType::Tile) {
    if (isStrong) return StartTileGuide(true);
    CoroutineUtil::DispatchAfter(WeakTileInterval(), Bind(this, &BeginnerGuideControl::WeakTileGuide));
  } else {
    if (isStrong) return StartPropGuide(true);
    CoroutineUtil::DispatchAfter(WeakPropInterval(), Bind(this, &BeginnerGuideControl::WeakPropGuide));
  }
}

// Pending timers stay; they are dropped when OnTileAnimationFinished runs.
void BeginnerGuideControl::OnClickTile() { WeakGuideUiControl::Release(); }

void BeginnerGuideControl::OnClickProp() {
  CancelCoroutine();
  WeakGuideUiControl::Release();
}

void BeginnerGuideControl::CancelCoroutine() {
  // The action is bound anew and still has to match the pending one, so object and method must be
  // the same as in DispatchAfter.
  CoroutineUtil::CancelDispatch(Bind(this, &BeginnerGuideControl::WeakTileGuide));
  CoroutineUtil::CancelDispatch(Bind(this, &BeginnerGuideControl::WeakPropGuide));
}

void BeginnerGuideControl::TrySetShouldShowStrongGuide(GuideType type) {
  // Applies the rule for the given kind alone; the part's status and the bar are checked later, in
  // GetBeginnerGuideMeta.
  const auto meta = type == GuideType::Tile ? GetTileBeginnerGuideMeta() : GetPropBeginnerGuideMeta();
  _shouldShowStrongGuide = meta.IsStrong;
}

BeginnerGuideControl::BeginnerGuideMeta BeginnerGuideControl::GetBeginnerGuideMeta() const {
  if (IsPartOver() || !GameManager::GetViewService<GameCore::IBagViewService>().IsHighPressureStatus()) return {};
  // A matching tile settles the kind: if tile hints have ended at this level, the result is None
  // and no prop is offered instead.
  return BeginnerGuideHelper::GetMatchingTile() ? GetTileBeginnerGuideMeta() : GetPropBeginnerGuideMeta();
}

BeginnerGuideControl::BeginnerGuideMeta BeginnerGuideControl::GetTileBeginnerGuideMeta() const {
  if (!_isAllowed || !CanShowGuideByKey("coreplay_tips_tile_end_level")) return {};
  const int limit = ClientConfig::GameIntValue("coreplay_tips_tile_strong_lt_times", DefaultStrongTimes);
  // Strong needs both counts below their limits. With the defaults, a player who has followed 2
  // can get a third strong hint, and after it weak ones for the rest of that level; from 3 on tile
  // hints are weak.
  return {GuideItemType::Tile, StrongCount(GuideType::Tile) < limit && Level().StrongTimes < GuideCountLimit};
}

BeginnerGuideControl::BeginnerGuideMeta BeginnerGuideControl::GetPropBeginnerGuideMeta() const {
  if (!_isAllowed || !CanShowGuideByKey("coreplay_tips_prop_end_level")) return {};
  const int limit = ClientConfig::GameIntValue("coreplay_tips_prop_strong_lt_times", DefaultStrongTimes);
  return {HasMatchingProps(), StrongCount(GuideType::Prop) < limit && Level().StrongTimes < GuideCountLimit};
}

GuideItemType BeginnerGuideControl::HasMatchingProps() const {
  for (IGuideItem* guide : _guides) {
    if (CanUse(guide->GetItemType())) return guide->GetItemType();
  }
  return GuideItemType::Magneto;
}

void BeginnerGuideControl::WeakTileGuide() {
  // Renewed before anything is shown, also when the part is over, so the chain runs until
  // CancelCoroutine. With the default interval the rounds come 5, 14 and 23 seconds after the tile
  // has landed: 4 seconds for the hint, then 5 of rest.
  CoroutineUtil::DispatchAfter(WeakTileInterval() + WeakGuideDuration,
                               Bind(this, &BeginnerGuideControl::WeakTileGuide));
  if (!IsPartOver()) StartTileGuide(false);
}

void BeginnerGuideControl::WeakPropGuide() {
  CoroutineUtil::DispatchAfter(WeakPropInterval() + WeakGuideDuration,
                               Bind(this, &BeginnerGuideControl::WeakPropGuide));
  if (!IsPartOver()) StartPropGuide(false);
}

void BeginnerGuideControl::StartTileGuide(bool isStrong) {
  Level().Target = GuideItemType::Tile;
  _guides.front()->StartGuide(isStrong);
}

void BeginnerGuideControl::StartPropGuide(bool isStrong) {
  for (IGuideItem* guide : _guides) {
    const GuideItemType type = guide->GetItemType();
    if (type == GuideItemType::Tile) continue;
    // Set before StartGuide, since the popup picks its text by it and IncreaseGuideCount its
    // action.
    Level().Target = type;
    if (CanUse(type)) return guide->StartGuide(isStrong);
  }
}

void BeginnerGuideControl::Show(const BeginnerGuideUiInput& input, GuideItemType type, bool isStrong, AssetEnum prop) {
  if (isStrong) {
    LevelPopups::Push("StrongGuidePopup", std::make_shared<BeginnerGuideUiInput>(input), {});
  } else {
    WeakGuideUiControl::ShowGuide(type, input);
  }
  LogStart(prop, isStrong, type == GuideItemType::Tile);
}

// One flag for strong and weak hints, so that neither starts while the other is on the screen.
bool BeginnerGuideControl::IsGuiding() { return Level().IsGuiding; }
void BeginnerGuideControl::SetGuiding(bool isGuiding) { Level().IsGuiding = isGuiding; }
GuideItemType BeginnerGuideControl::GetGuideItemType() { return Level().Target; }

void BeginnerGuideControl::IncreaseGuideCount() {
  ++Level().StrongTimes;
  const bool isTile = GetGuideItemType() == GuideItemType::Tile;
  Player::Ferrule::DoAction(isTile ? "increase_tile_strong_guide" : "increase_prop_strong_guide");
}

}  // namespace GameView
