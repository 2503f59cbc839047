/*
 * Reaches the ten variant fields of a level row through one array of member pointers, so that
 * reading, editing and describing them share one numbering from 0.
 */
#include "player/config/ConfigLevelRawMeta.h"

#include "engine/base/RandomSource.h"

namespace Player {

using Row = ConfigLevelRawMeta;

// The position in this array is the variant's index, so the order must stay as it is and the
// length must match GetMaxDupParaIndex() + 1.
const std::array<std::string Row::*, 10> Row::Variants{&Row::DupPara1, &Row::DupPara2, &Row::DupPara3, &Row::DupPara4,
                                                       &Row::DupPara5, &Row::DupPara6, &Row::DupPara7, &Row::DupPara8,
                                                       &Row::DupPara9, &Row::DupPara10};

const std::string& Row::GetDupPara(int index) const {
  const bool isVariant = index >= 0 && index <= GetMaxDupParaIndex();
  // Index 3 gives DupPara4, while -1 and 10 both give DupPara10; the reference points into this
  // row and lives no longer than it.
  return this->*Variants[isVariant ? index : GetMaxDupParaIndex()];
}

int Row::GetRandomDupParaIndex() const { return Engine::RandomSource::Current().Between(0, GetMaxDupParaIndex() + 1); }

void Row::UpdateEditorData(std::string levelId, std::string templateId, std::string dupPara, int dupIndex) {
  LevelId = std::move(levelId);
  TemplateId = std::move(templateId);
  // Unlike in GetDupPara, an index out of range does not fall back to the last variant: the two
  // ids are replaced and all ten variants stay as they were.
  if (dupIndex >= 0 && dupIndex <= GetMaxDupParaIndex()) this->*Variants[dupIndex] = std::move(dupPara);
}

void Row::Describe(Engine::TypeBuilder<Row>& row) {
  row.Member("LevelId", &Row::LevelId).Key();
  row.Member("TemplateId", &Row::TemplateId);
  row.Member("RandomType", &Row::RandomType);
  // Slots count from 0 but names from 1, so slot 0 is described as DupPara1 and slot 9 as
  // DupPara10.
  for (size_t i = 0; i < Variants.size(); ++i) row.Member("DupPara" + std::to_string(i + 1), Variants[i]);
}

}  // namespace Player
