/*
 * Edits one level at a time: its id, its template and its ten variants, of which the fields show
 * one. What is typed stays in the fields until SaveDataLevel and SaveDataParam copy it into
 * _currentData, so these must run before the data is used or the fields are refilled. Save checks
 * and asks, then SaveData writes the row through LevelListFile and keeps a copy in
 * _historyLevelData. _currentParam says which variant the number fields belong to.
 */
#include "tools/editor/shell/LevelControls.h"

#include "engine/base/Invariant.h"
#include "tools/editor/data/DataManager.h"
#include "tools/editor/dialogs/ConfirmAlert.h"

using Engine::Invariant::ToInt;
using GameCore::LevelDupParameter;

namespace Tools {

namespace {

constexpr int LargestSeed = 1000;
constexpr const char* NoTileCount = "请填写有效的<Tile数量>";

// A comma or a line break would tear its row apart.
bool FitsCell(const std::string& id) { return id.find_first_of(",\r\n") == std::string::npos; }

}  // namespace

// The list is read only here. Rows saved later are found through _historyLevelData, not by reading
// the file again.
void LevelControls::Init() {
  _levelRawMetas = LevelListFile::Read();
  _paramIndex->Chosen = Bind(this, &LevelControls::OnParamChosen);
  UpdateUILevelID();
}

// --- Loading

void LevelControls::LoadLevel() {
  // The id is taken from the field when the user confirms, not when the question is put.
  ConfirmAlert::Show("是否确认加载Level Id，\n加载后当前改动将被清除",
                     Bind(this, [this] { ShowLevel(_levelId->Text()); }));
}

void LevelControls::ShowLevel(const std::string& levelId) {
  const auto level = TryGetLevelData(levelId);
  if (!level) return ConfirmAlert::Show("当前Level Id不存在");
  _currentData = *level;
  UpdateUILevelID();
  // Relies on UpdateUILevelID having just put the level's template id into the field.
  DataManager::Instance().LoadLocal(_templateId->Text());
}

// What was saved in this session comes first, because _levelRawMetas still has the row as it was
// at Init.
std::optional<LevelV2Data> LevelControls::TryGetLevelData(const std::string& levelId) const {
  if (const auto saved = _historyLevelData.find(levelId); saved != _historyLevelData.end()) return saved->second;
  if (const auto row = _levelRawMetas.find(levelId); row != _levelRawMetas.end()) return LevelV2Data(row->second);
  return {};
}

void LevelControls::LoadTemplate() {
  if (!_templateId->Text().empty()) DataManager::Instance().LoadLocalLevelData(_templateId->Text());
  SaveDataLevel();
}

// --- Variants

void LevelControls::OnParamChosen(int index) {
  // Must come before _currentParam changes. Going from variant 2 to 5, the fields still hold the
  // numbers of 2; with the index set first they would be stored as variant 5.
  SaveDataParam();
  _currentParam = index;
  UpdateUIParam();
}

std::string LevelControls::GetDupParaStrFromInputField() const {
  std::vector<std::string> numbers;
  // A text that gives no number counts as 0: fields with 12, nothing, x and 3 become "12|0|0|3".
  for (const auto& field : _params) numbers.push_back(std::to_string(ToInt(field->Text()).value_or(0)));
  return Engine::Invariant::Join(numbers, "|");
}

void LevelControls::OnRandomButtonClick() {
  // Built straight from the fields, so trying out numbers leaves _currentData as it was. The seed
  // may be 0 and 1000, but not -1 or 1001.
  const LevelDupParameter parameter(_currentParam, "", GetDupParaStrFromInputField());
  if (parameter.TileTypeCountA <= 0) return ConfirmAlert::Show(NoTileCount);
  if (parameter.RandomSeed < 0 || parameter.RandomSeed > LargestSeed) {
    return ConfirmAlert::Show("随机种子请确保在[0, 1000]范围内");
  }
  DataManager::Instance().RandomButtonPressed(parameter);
}

void LevelControls::Play() {
  // The test row is made from _currentData, so the fields are copied first, and the ids before the
  // variant, which takes its level id from _currentData.
  SaveDataLevel();
  SaveDataParam();
  DataManager::Instance().PlayButtonPressed(_currentData.CovertToTestRawMeta(_currentParam), _currentParam);
}

// --- Fields

void LevelControls::UpdateUILevelID() {
  _levelId->SetText(_currentData.LevelID);
  _templateId->SetText(_currentData.TemplateID);
  _currentParam = 0;
  std::vector<std::string> indexes;
  for (int i = 0; i < LevelV2Data::ParamCount; ++i) indexes.push_back(std::to_string(i));
  _paramIndex->SetOptions(std::move(indexes));
  UpdateUIParam();
}

// Shows the value in effect, which for a variant never set is that of an earlier one. The text
// must have at least FieldCount parts and _params as many fields, or at() throws.
void LevelControls::UpdateUIParam() {
  const auto numbers = Engine::Invariant::Split(_currentData.GetParam(_currentParam).ConvertToString(), '|');
  for (size_t i = 0; i < FieldCount; ++i) _params.at(i)->SetText(numbers.at(i));
}

void LevelControls::SaveDataParam() {
  _currentData.UpdateParam({_currentParam, _currentData.LevelID, GetDupParaStrFromInputField()});
}

void LevelControls::SaveDataLevel() {
  _currentData.LevelID = _levelId->Text();
  _currentData.TemplateID = _templateId->Text();
}

// --- Saving

// Without an id it is no level, but a way to try a template.
bool LevelControls::IsSaved() const {
  // Works on a copy, so that asking does not change _currentData. Comparing whole lines makes a
  // change in either id or in one of the variants count as unsaved.
  LevelV2Data shown = _currentData;
  shown.LevelID = _levelId->Text();
  shown.TemplateID = _templateId->Text();
  shown.UpdateParam({_currentParam, shown.LevelID, GetDupParaStrFromInputField()});
  const auto saved = TryGetLevelData(shown.LevelID);
  return shown.LevelID.empty() || (saved && saved->GetLine() == shown.GetLine());
}

void LevelControls::Save() {
  const std::string& id = _levelId->Text();
  if (id.empty() || !FitsCell(id) || !FitsCell(_templateId->Text())) {
    return ConfirmAlert::Show("Id不能为空，\n也不能包含逗号或换行");
  }
  // Puts the numbers on screen among the ten variants before the loop checks them all.
  SaveDataParam();
  for (int i = 0; i < LevelV2Data::ParamCount; ++i) {
    const LevelDupParameter& variant = _currentData.GetParam(i);
    if (variant.TileTypeCountA <= 0 || variant.TileTypeCountB <= 0) return ConfirmAlert::Show(NoTileCount);
  }
  ConfirmAlert::Show(
      TryGetLevelData(id) ? "当前Level Id已存在，\n是否确认覆盖" : "当前Level Id：" + id + "\n是否确认保存",
      Bind(this, &LevelControls::SaveData));
}

void LevelControls::SaveData() {
  SaveDataLevel();
  if (!LevelListFile::Save(_currentData.LevelID, _currentData.GetLine())) {
    return ConfirmAlert::Show("保存失败：\n无法写入关卡列表");
  }
  // Reached only when the file was written. From here on IsSaved compares with this copy.
  _historyLevelData.insert_or_assign(_currentData.LevelID, _currentData);
}

void LevelControls::Describe(Engine::TypeBuilder<LevelControls>& type) {
  using T = LevelControls;
  type.Members<&T::_levelId, &T::_templateId, &T::_paramIndex, &T::_params, &T::LoadLevel, &T::LoadTemplate,
               &T::OnRandomButtonClick, &T::Play, &T::Save>();
}

}  // namespace Tools
