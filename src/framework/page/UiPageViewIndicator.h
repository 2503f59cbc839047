#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Framework {

// One of the dots below the pages.
class UiPageViewIndicator : public Engine::Component {
 public:
  Engine::Ref<Engine::Node> SelectedIcon;
  Engine::Ref<Engine::Node> NonSelectedIcon;

  void UpdateUi(bool isSelected);
  static void Describe(Engine::TypeBuilder<UiPageViewIndicator>& type);

 private:
  bool _isSelected = false;
};

// The row of dots. A single page has none.
class UiPageViewIndicatorGroup : public Engine::Component {
 public:
  Engine::Ref<UiPageViewIndicator> TempIndicator;  // the object that is copied
  float Distance = 0.6f;                           // from dot to dot

  void UpdateUi(int count);
  void UpdateSelectedIndicator(int index);
  void Clean();
  static void Describe(Engine::TypeBuilder<UiPageViewIndicatorGroup>& type);

 private:
  std::vector<Engine::Ref<UiPageViewIndicator>> _indicators;
};

}  // namespace Framework
