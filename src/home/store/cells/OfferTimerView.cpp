#include "home/store/cells/OfferTimerView.h"

#include "engine/scene/Node.h"
#include "kit/features/IActivityTimerView.h"

using App::IActivityTimerView;

namespace Home {

void OfferTimerView::Show(bool isCounting) {
  auto* timer = Owner()->GetInChildren<IActivityTimerView>(true);
  Owner()->SetActive(isCounting && timer);
  if (isCounting && timer) timer->Init(event, {});
}

void OfferTimerView::Release() {
  if (auto* timer = Owner()->GetInChildren<IActivityTimerView>(true)) timer->Release();
}

void OfferTimerView::Describe(Engine::TypeBuilder<OfferTimerView>& type) {
  type.Member("event", &OfferTimerView::event);
}

}  // namespace Home
