/*
 * Turns a booster's state into one badge. UpdateUi keeps the choice and a pointer to the meta, and
 * Refresh derives the badge from both, then and after each purchase event. The meta must therefore
 * stay alive until Release ends the listening.
 */
#include "home/boosters/PreGamePropStatus.h"

#include "engine/scene/Node.h"
#include "foundation/events/EventBus.h"

using Foundation::EventBus;
using Foundation::EventBusConst;

namespace Home {

void PreGamePropStatus::UpdateUi(bool isSelected, const PreGamePropMeta& meta) {
  _isSelected = isSelected;
  _meta = &meta;
  EventBus::AddListener(EventBusConst::IapBuySuccess, Bind(this, &PreGamePropStatus::OnIapBuySuccess));
  Refresh();
}

void PreGamePropStatus::Release() {
  EventBus::RemoveListener(EventBusConst::IapBuySuccess, Bind(this, &PreGamePropStatus::OnIapBuySuccess));
}

void PreGamePropStatus::Refresh() {
  const bool isUnlimited = _meta->IsUnLimit();
  // Unlimited goes before chosen, and chosen before the number: with 3 left, a chosen booster
  // shows the chosen sign and an unchosen one the 3; with 0 left, the unchosen one shows the plus.
  const bool isCounted = !isUnlimited && !_isSelected;
  const int count = _meta->GetPropNumber();
  const bool hasNumber = isCounted && count > 0;
  _bgUnselected->SetEnabled(hasNumber);
  _textNumber->Owner()->SetActive(hasNumber);
  _textNumber->SetText(std::to_string(count));
  _bgSelected->SetActive(!hasNumber);
  _statusAdd->SetActive(isCounted && !hasNumber);
  _statusUnLimit->SetActive(isUnlimited);
  _statusSelected->SetActive(_isSelected && !isUnlimited);
}

void PreGamePropStatus::Describe(Engine::TypeBuilder<PreGamePropStatus>& type) {
  using T = PreGamePropStatus;
  type.Members<&T::_bgSelected, &T::_bgUnselected, &T::_statusSelected, &T::_statusUnLimit, &T::_statusAdd,
               &T::_textNumber>();
}

}  // namespace Home
