#pragma once

#include <map>
#include <optional>

#include "app/debug/Dropdown.h"
#include "engine/input/TextField.h"
#include "tools/editor/shell/LevelListFile.h"
#include "tools/editor/shell/LevelV2Data.h"

namespace Tools {

// The panel for the rows of the level list: which template a level has, and its ten variants.
class LevelControls : public Engine::Component {
 public:
  void Init();
  bool IsSaved() const;  // the list has the level as the fields show it
  static void Describe(Engine::TypeBuilder<LevelControls>& type);

 private:
  static constexpr int FieldCount = 4;  // of a variant, in the order of its text

  // Buttons and fields
  void LoadLevel();
  void LoadTemplate();
  void OnRandomButtonClick();
  void Play();
  void Save();

  void OnParamChosen(int index);
  void ShowLevel(const std::string& levelId);
  std::optional<LevelV2Data> TryGetLevelData(const std::string& levelId) const;
  std::string GetDupParaStrFromInputField() const;
  void UpdateUILevelID();
  void UpdateUIParam();
  void SaveDataParam();
  void SaveDataLevel();
  void SaveData();

  LevelListFile::Rows _levelRawMetas;
  std::map<std::string, LevelV2Data> _historyLevelData;  // saved since the editor was opened
  LevelV2Data _currentData;
  int _currentParam = 0;

  Engine::Ref<Engine::TextField> _levelId;
  Engine::Ref<Engine::TextField> _templateId;
  Engine::Ref<App::Dropdown> _paramIndex;
  std::vector<Engine::Ref<Engine::TextField>> _params;
};

}  // namespace Tools
