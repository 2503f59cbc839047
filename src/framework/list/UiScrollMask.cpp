/*
 * Hands one mask to the pictures and buttons of a tree and answers hit tests against it.
 */
#include "framework/list/UiScrollMask.h"

#include "engine/draw/Painted.h"
#include "engine/scene/Node.h"
#include "framework/list/CellButton.h"

namespace Framework {

Engine::Mask* UiScrollMask::MaskInUse() const { return SpriteMask ? SpriteMask.Get() : Owner()->Get<Engine::Mask>(); }

void UiScrollMask::OnCreated() { SpriteMask = MaskInUse(); }

void UiScrollMask::SetMaskAll(const Engine::Node& root) {
  // Buttons get the mask whatever their layer or order.
  for (auto* button : root.GetAllInChildren<CellButton>(true)) button->Mask = this;
  for (auto* view : root.GetAllInChildren<Engine::Painted>(true)) {
    // Layer and order are tested apart, so an order of 100001 falls outside the default range on
    // every layer.
    const bool isBetween = view->Layer() >= BackLayer && view->Layer() <= FrontLayer && view->Order() >= BackOrder &&
                           view->Order() <= FrontOrder;
    if (isBetween) view->SetMask(MaskInUse());
  }
}

bool UiScrollMask::IsInMask(Engine::Vec2 worldPoint) const {
  const Engine::Mask* mask = MaskInUse();
  // Without a mask no point counts as inside, and a scroll view with such a ScrollsMask takes no
  // drags.
  return mask && mask->Contains(worldPoint);
}

void UiScrollMask::Describe(Engine::TypeBuilder<UiScrollMask>& type) {
  using T = UiScrollMask;
  type.Members<&T::SpriteMask, &T::BackLayer, &T::FrontLayer, &T::BackOrder, &T::FrontOrder>();
}

}  // namespace Framework
