/*
 * Turns a table row into editable data and back into a line of the table or a row for a test play.
 * All reading of variants goes through GetParam, so the rule for variants never set holds
 * everywhere.
 */
#include "tools/editor/shell/LevelV2Data.h"

using GameCore::LevelDupParameter;

namespace Tools {

LevelV2Data::LevelV2Data(const Player::ConfigLevelRawMeta& row)
    : LevelID(row.LevelId), TemplateID(row.TemplateId), RandomType(row.RandomType) {
  for (int i = 0; i < ParamCount; ++i) _params.emplace_back(i, row.LevelId, row.GetDupPara(i));
}

LevelV2Data::LevelV2Data() : LevelV2Data(Player::ConfigLevelRawMeta()) {
  for (int i = 1; i < ParamCount; ++i) UpdateParam({i, "", LevelDupParameter::GetDefaultString()});
}

// With only variants 0 and 3 set, 5 gives 3 and 2 gives 0. Variant 0 is returned even at its
// default; an index outside 0 to 9 throws.
const LevelDupParameter& LevelV2Data::GetParam(int index) const {
  while (index > 0 && _params.at(index).IsDefaultValue()) --index;
  return _params.at(index);
}

void LevelV2Data::UpdateParam(const LevelDupParameter& parameter) {
  // Compared with the value in effect, so an inherited value is not stored and the variant goes on
  // following the earlier one.
  const bool isNew = parameter.ConvertToString() != GetParam(parameter.Index).ConvertToString();
  if (isNew) _params.at(parameter.Index) = parameter;
}

Player::ConfigLevelRawMeta LevelV2Data::CovertToTestRawMeta(int index) const {
  Player::ConfigLevelRawMeta row;
  row.UpdateEditorData(LevelID, TemplateID, GetParam(index).ConvertToString(), index);
  return row;
}

std::string LevelV2Data::GetLine() const {
  std::string line = LevelID + ",," + TemplateID + "," + std::to_string(RandomType);
  // Inherited variants are written out in full.
  for (int i = 0; i < ParamCount; ++i) line += "," + GetParam(i).ConvertToString();
  return line;
}

}  // namespace Tools
