/*
 * Fetches the awards of both sources in InitData and shows one of them in UpdateUI, with a
 * sentence that names its source. InitData has to come first, since NeedShow and UpdateUI work on
 * what it stored.
 */
#include "game/view/popups/stakes/RemainAwardsView.h"

#include "engine/scene/Node.h"
#include "game/core/report/RemainInfoManager.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

using GameCore::RemainInfoManager;

void RemainAwardsView::InitData() {
  _tilePassInfo = RemainInfoManager::GetTilePassAwardInfo();
  _bountyTreasureInfo = RemainInfoManager::GetBountyTreasureAwardInfo();
}

void RemainAwardsView::UpdateUI() {
  HideAll();
  // Past this line at least one record is set, which makes it right to read the treasure's
  // wherever the pass has none.
  if (!NeedShow()) return;
  // The pass goes first: with both set, the treasure's view stays hidden and the text names the
  // pass.
  if (_tilePassInfo) {
    _tilePassView->SetData(*_tilePassInfo);
  } else {
    _bountyTreasureView->SetData(*_bountyTreasureInfo);
  }
  const auto source = _tilePassInfo ? _tilePassInfo->Source : _bountyTreasureInfo->Source;
  _descText->SetText(Remote::LanguageManager::Instance().GetTextWithId(
      100135, "Win this level and you will have enough {0} for your reward!",
      {RemainInfoManager::GetInfoName(source)}));
}

void RemainAwardsView::HideAll() {
  _tilePassView->Owner()->SetActive(false);
  _bountyTreasureView->Owner()->SetActive(false);
}

void RemainAwardsView::Describe(Engine::TypeBuilder<RemainAwardsView>& type) {
  using T = RemainAwardsView;
  type.Members<&T::_tilePassView, &T::_bountyTreasureView, &T::_descText>();
}

}  // namespace GameView
