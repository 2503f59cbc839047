/*
 * Looks for the current level's row among the level tips and pushes GuidePopup with it, unless
 * that level's tip was already pushed in this run.
 */
#include "game/view/popups/LevelTip.h"

#include <algorithm>
#include <set>

#include "game/core/level/ILevelSequence.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/popups/param/PopupGuideParam.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigClientLevelTipsRawMeta.h"

namespace GameView {

void LevelTip::Push() {
  static std::set<int> shownLevels;
  const int level = GameCore::ILevelSequence::Current().GetCurrentLevelIndex();
  const auto& rows = Player::ClientConfig::GetRawMetas<Player::ConfigClientLevelTipsRawMeta>();
  const auto found = std::find_if(rows.begin(), rows.end(), [&](const auto* row) { return row->LevelIndex == level; });
  // The order matters: a level is recorded only when it has a row. The insertion reports false for
  // a level already in the set, which ends the second call. Of several rows for a level, the first
  // is used.
  if (found == rows.end() || !shownLevels.insert(level).second) return;
  LevelPopups::Push("GuidePopup", std::make_shared<PopupGuideParam>(PopupGuideParam{level, *found}), {});
}

}  // namespace GameView
