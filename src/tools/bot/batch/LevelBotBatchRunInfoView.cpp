/*
 * Turns the number of variants still to play into a percentage and shows it beside the variant
 * being played. Init has to supply the total before UpdateUi is called, or the percentage reads
 * "0".
 */
#include "tools/bot/batch/LevelBotBatchRunInfoView.h"

#include "engine/base/Invariant.h"

namespace Tools {

void LevelBotBatchRunInfoView::UpdateUi(int leftLevelCount, const AutoRunBotLevelInfo& variant) {
  _progressText->SetText(GetProgress(leftLevelCount));
  _curLevelInfoText->SetText("TemplateId: " + variant.TemplateId +
                             "\n TileTypeCount: " + std::to_string(variant.TileTypeCount) +
                             " \n RandomeSeed: " + std::to_string(variant.RandomSeed));
}

std::string LevelBotBatchRunInfoView::GetProgress(int leftLevelCount) const {
  if (_totalLevelCount == 0) return "0";
  // Of 8 variants with 2 left, 100.0 * 2 / 8 gives "25%"; 100.0 keeps the division from cutting
  // off fractions.
  return Engine::Invariant::ToFixed(100.0 * leftLevelCount / _totalLevelCount, 0) + "%";
}

void LevelBotBatchRunInfoView::Describe(Engine::TypeBuilder<LevelBotBatchRunInfoView>& type) {
  type.Members<&LevelBotBatchRunInfoView::_progressText, &LevelBotBatchRunInfoView::_curLevelInfoText>();
}

}  // namespace Tools
