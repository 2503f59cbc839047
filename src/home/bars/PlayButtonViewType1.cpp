/*
 * Redraws the play button for the coming level: it writes the translated labels, puts the level
 * number on each level text, and leaves active the one face that fits the level's difficulty.
 */
#include "home/bars/PlayButtonViewType1.h"

#include "game/core/level/LevelManager.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void PlayButtonViewType1::UpdatePlayButton() {
  auto& texts = Remote::LanguageManager::Instance();
  if (_hardText) _hardText->SetText(texts.GetTextWithId(100003, "Hard Level"));
  if (_superHardText) _superHardText->SetText(texts.GetTextWithId(100004, "Super Hard"));

  const auto& levels = GameCore::LevelManager::Instance();
  const int level = levels.GetCurrentLevelIndex();
  const std::string label = texts.GetTextWithId(100001, "", {std::to_string(level)});
  for (const auto& text : _levelTexts) text->SetText(label);

  // The type lookup counts from 0, so level 12 asks for index 11. With no next level the normal
  // face stands in.
  const auto type = levels.HasNextLevel() ? levels.GetLevelTypeByIndex(level - 1) : Player::LevelType::Normal;
  // The faces must lie in the order of the LevelType values, as the type is their index.
  for (int i = 0; i < static_cast<int>(_faces.size()); ++i) _faces[i]->SetActive(i == static_cast<int>(type));
}

void PlayButtonViewType1::Describe(Engine::TypeBuilder<PlayButtonViewType1>& type) {
  using T = PlayButtonViewType1;
  type.Members<&T::_faces, &T::_levelTexts, &T::_hardText, &T::_superHardText>();
}

}  // namespace Home
