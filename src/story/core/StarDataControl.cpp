/*
 * Keeps the star count in the settings and tells listeners when it changes. UpdateStarCount stores
 * the sum before it raises the event, so that a listener can already read the new count. The view
 * count is separate: it lives in memory only and has to be set by ResetViewStarCount before
 * offsets are added to it.
 */
#include "story/core/StarDataControl.h"

#include "kit/story/IPrefsApi.h"
#include "player/AssetEnum.h"
#include "player/reward/AssetHelper.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"

namespace Story {

namespace {
constexpr const char* StarKey = "rescue_game_sp_star";
constexpr const char* AddStarKey = "rescue_game_sp_add_star";
}  // namespace

int StarDataControl::GetStarCount() {
  // This value counts until a star count has been stored for the first time.
  const int atFirst = Player::AssetHelper::GetInitialValue(static_cast<int>(Player::AssetEnum::star));
  return App::IPrefsApi::Current().GetInt(StarKey, atFirst);
}

void StarDataControl::UpdateStarCount(int offset) {
  const int count = Player::AssetHelper::Sum(GetStarCount(), offset);
  App::IPrefsApi::Current().SetInt(StarKey, count);
  // Only a gain sets the flag and is logged; spending, a negative offset, is just stored and
  // announced.
  if (offset > 0) {
    SetAddStar(true);
    Remote::ServerLog::Log(Remote::Platform::ES, "story_star_add",
                           {{"level_index", DataManager::Instance().GetCurLeveIndex()}, {"story_star_num", count}});
  }
  OnStarCountChanged.CallGuarded("star count", count);
}

void StarDataControl::SetAddStar(bool addStar) { App::IPrefsApi::Current().SetInt(AddStarKey, addStar ? 1 : 0); }
bool StarDataControl::GetAddStar() { return App::IPrefsApi::Current().GetInt(AddStarKey, 0) == 1; }

void StarDataControl::UpdateViewStarCount(int offset) {
  _viewStarCount += offset;
  OnStarViewCountChanged.CallGuarded("star view count", _viewStarCount);
}

}  // namespace Story
