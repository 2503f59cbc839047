#pragma once

#include "engine/scene/Component.h"

namespace App {

// Gives the text beside it the words for a text id, in the player's language: {"LocalizationText": 100101}.
class LocalizationText : public Engine::Component {
 public:
  void OnEnabled() override;
  static void Describe(Engine::TypeBuilder<LocalizationText>& type);

 private:
  int _localizationID = 0;
};

}  // namespace App
