/*
 * Raises views to another layer for a hint, remembers what each had before, and undoes it in
 * PutBack, which the destructor also calls.
 */
#include "game/view/hints/HintedItems.h"

#include "foundation/log/LogManager.h"
#include "foundation/log/LogModules.h"

using namespace Engine;

namespace GameView {

void HintedItems::Lift(Node& item, DrawLayer layer) {
  auto* group = item.Get<SortingGroup>();
  const bool isNew = !group;
  if (isNew) group = item.AddComponent<SortingGroup>();
  // Saved before SetLayer, or the raised layer would be taken for the old one.
  _lifted.push_back({group, group->Layer(), isNew});
  group->SetLayer(layer);
}

void HintedItems::ListenTo(Node& target, Action clicked) {
  // Where the target takes its own clicks: there all listeners are told, the hint last.
  Node* place = &target;
  for (auto* each : target.GetAllInChildren<Component>()) {
    if (dynamic_cast<IPointerClick*>(each)) {
      place = each->Owner();
      break;
    }
  }
  _click = place->AddComponent<HintClick>();
  _click->Clicked = std::move(clicked);
}

void HintedItems::PutBack() {
  // The list is emptied first, so a second call finds nothing to undo. An item destroyed meanwhile
  // is logged and passed over, and the rest still go back.
  for (const Lifted& item : std::exchange(_lifted, {})) {
    if (!item.Group) {
      Foundation::LogManager::LogFatal("新手引导，ResetSortLayer，要引导的game object 为空", nullptr, "Guide",
                                       Foundation::FatalLevel::P2);
      continue;
    }
    item.Group->SetLayer(item.Layer);
    if (item.IsNew) item.Group->Destroy();
  }
  if (_click) _click->Destroy();
  _click = nullptr;
}

}  // namespace GameView
