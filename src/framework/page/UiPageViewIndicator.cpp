/*
 * Draws the row of dots by copying one template dot per page, and lights the dot of the current
 * page. The group keeps its copies in a list, which selecting and cleaning go through. Filling
 * adds to that list, so Clean has to come before the next fill.
 */
#include "framework/page/UiPageViewIndicator.h"

#include "engine/scene/Node.h"

namespace Framework {

void UiPageViewIndicator::UpdateUi(bool isSelected) {
  if (_isSelected == isSelected) return;
  _isSelected = isSelected;
  if (SelectedIcon) SelectedIcon->SetActive(isSelected);
  if (NonSelectedIcon) NonSelectedIcon->SetActive(!isSelected);
}

void UiPageViewIndicator::Describe(Engine::TypeBuilder<UiPageViewIndicator>& type) {
  type.Members<&UiPageViewIndicator::SelectedIcon, &UiPageViewIndicator::NonSelectedIcon>();
}

void UiPageViewIndicatorGroup::UpdateUi(int count) {
  Owner()->SetActive(count > 1);
  if (count <= 1 || !TempIndicator) return;
  // Centres the row on the group's node: 4 dots at a distance of 0.6 start at -0.9 and end at 0.9.
  const float first = -(static_cast<float>(count) / 2 - 0.5f) * Distance;
  for (int i = 0; i < count; ++i) {
    Engine::Node* copy = TempIndicator->Owner()->Copy(Owner());
    copy->SetLocalPosition({first + Distance * static_cast<float>(i), TempIndicator->Owner()->LocalPosition().Y});
    copy->SetActive(true);
    auto* indicator = copy->Get<UiPageViewIndicator>();
    indicator->UpdateUi(false);
    _indicators.emplace_back(indicator);
  }
  TempIndicator->Owner()->SetActive(false);
}

void UiPageViewIndicatorGroup::UpdateSelectedIndicator(int index) {
  const int count = static_cast<int>(_indicators.size());
  // An index past the last dot changes nothing, which also covers a single page, for which no dots
  // were made.
  if (index >= count) return;
  for (int i = 0; i < count; ++i) {
    if (const auto& indicator = _indicators[static_cast<size_t>(i)]) indicator->UpdateUi(i == index);
  }
}

void UiPageViewIndicatorGroup::Clean() {
  for (const auto& indicator : _indicators) {
    if (indicator) indicator->Owner()->Destroy();
  }
  _indicators.clear();
}

void UiPageViewIndicatorGroup::Describe(Engine::TypeBuilder<UiPageViewIndicatorGroup>& type) {
  type.Members<&UiPageViewIndicatorGroup::TempIndicator, &UiPageViewIndicatorGroup::Distance>();
}

}  // namespace Framework
