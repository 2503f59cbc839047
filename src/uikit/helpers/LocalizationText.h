#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class TextView;
}

namespace UiKit {

// Gives the text beside it the words for a text id, in the player's language:
// {"TextView": "Level Complete!", "LocalizationText": 100101}. Without a row for the id the text keeps its own words.
// Where it is told to, the text's box follows its words.
class LocalizationText : public Engine::Component {
 public:
  // A whole number is looked up; anything else leaves the text alone.
  const std::string& LocalizationID() const { return _localizationID; }
  void SetLocalizationID(std::string id);

  std::string Text();              // looked up anew for an id
  void SetText(std::string text);  // words of one's own take the place of the id

  void OnEnabled() override;
  static void Describe(Engine::TypeBuilder<LocalizationText>& type);

 private:
  Engine::TextView* View() const;
  void LookUp();
  void Fit();

  std::string _localizationID;
  bool _isBestWidth = false;
  bool _isBestHeight = false;
  bool _isBestSize = false;  // only where the box cuts words off, up to these bounds
  bool _isChangeHeightFirst = false;
  float _maxWidth = 0;
  float _maxHeight = 0;
};

}  // namespace UiKit
