/*
 * Drives the testers' overlay from one stored setting: Init reads it and switches the node and its
 * panel together, and OnClickEntranceBtn stores the opposite value and runs Init again, so the
 * flag in memory follows the store. The red outlines have a flag of their own, which is not
 * stored. A screenshot run bypasses the setting and strips the panel down to the level's text.
 */
#include "game/view/controller/DebugView.h"

#include "engine/scene/Node.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/board/LevelPlayData.h"

using namespace Engine;
using Foundation::QVPreferences;

namespace GameView {

void DebugView::Describe(TypeBuilder<DebugView>& type) {
  using T = DebugView;
  type.Members<&T::_levelText, &T::_redRect, &T::_checkerBoardRedRect, &T::_stagingRedRect, &T::_debugPanel,
               &T::ClickRectButton, &T::OnClickEntranceBtn>();
}

void DebugView::OnCreated() { Owner()->SetActive(false); }

void DebugView::Init() {
  _enableDebugPanel = QVPreferences::GetInt(KeyGameViewEnableDebugPanel, 0) == 1;
  Owner()->SetActive(_enableDebugPanel);
  _debugPanel->SetActive(_enableDebugPanel);
}

void DebugView::OnClickEntranceBtn() {
  QVPreferences::SetInt(KeyGameViewEnableDebugPanel, _enableDebugPanel ? 0 : 1);
  Init();
}

void DebugView::ClickRectButton() {
  _isShowRedRect = !_isShowRedRect;
  _redRect->SetActive(_isShowRedRect);
}

void DebugView::SetRedRectSize(Vec2 boardPosition, Vec2 boardSize, Vec2 stagingPosition, Vec2 stagingSize) {
  _checkerBoardRedRect->Owner()->SetWorldPosition(boardPosition);
  _checkerBoardRedRect->SetSize(boardSize);
  _stagingRedRect->Owner()->SetWorldPosition(stagingPosition);
  // The row's outline takes the board's width. The X of stagingSize is not read, so a caller may
  // pass 0 there.
  _stagingRedRect->SetSize({boardSize.X, stagingSize.Y});
}

void DebugView::SetLevel(GameCore::LevelPlayData& board) {
  const auto& info = board.ReportInfo;
  _levelText->SetText(info.LevelId + "\n" + board.TemplateId + "\nPara: " + std::to_string(info.DupParaIndex) + "  " +
                      info.DupPara + "\n");
}

void DebugView::SetActiveForScreenShot() {
  Owner()->SetActive(true);
  _debugPanel->SetActive(true);
  for (Node* child : _debugPanel->Children()) child->SetActive(false);
  // Has to follow the loop, which hides the text too if it sits directly in the panel.
  _levelText->Owner()->SetActive(true);
}

}  // namespace GameView
