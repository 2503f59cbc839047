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

void LevelV2Data::UpdateParam(const LevelDupParameter& parameter) {
  _params.at(static_cast<size_t>(parameter.Index)) = parameter;
}

Player::ConfigLevelRawMeta LevelV2Data::CovertToTestRawMeta(int index) const {
  Player::ConfigLevelRawMeta row;
  row.UpdateEditorData(LevelID, TemplateID, GetParam(index).ConvertToString(), index);
  return row;
}

std::string LevelV2Data::GetLine() const {
  std::string line = LevelID + ",," + TemplateID + "," + std::to_string(RandomType);
  std::string last = LevelDupParameter::GetDefaultString();
  for (const LevelDupParameter& parameter : _params) {
    if (!parameter.IsDefaultValue()) last = parameter.ConvertToString();
    line += "," + last;
  }
  return line;
}

}  // namespace Tools
