/*
 * Hands the live event set in the template to a timer among its children when switched on, and
 * releases that timer when switched off. Without one, both do nothing.
 */
#include "home/store/cells/OfferTimerView.h"

#include "engine/scene/Node.h"
#include "kit/features/IActivityTimerView.h"

using App::IActivityTimerView;

namespace Home {

void OfferTimerView::OnEnabled() {
  if (auto* timer = Owner()->GetInChildren<IActivityTimerView>()) timer->Init(_event, {});
}

void OfferTimerView::OnDisabled() {
  if (auto* timer = Owner()->GetInChildren<IActivityTimerView>(true)) timer->Release();
}

void OfferTimerView::Describe(Engine::TypeBuilder<OfferTimerView>& type) { type.Members<&OfferTimerView::_event>(); }

}  // namespace Home
