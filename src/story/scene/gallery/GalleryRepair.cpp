/*
 * Creates a RepairAnim under its own node on a click and plays it towards the target box, ignoring
 * clicks while _running is set. SetUI comes first because ShowFinishAnim builds its flight from
 * the values stored there.
 */
#include "story/scene/gallery/GalleryRepair.h"

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "story/core/StoryUtils.h"
#include "story/scene/items/RepairAnim.h"

namespace Story {

void GalleryRepair::OnRepairClicked() {
  if (_running) return;
  _running = Engine::Catalogue::Create("MainStory/Prefab/ScenePage/RepairAnim/RepairAnim", Owner());
  auto* repair = _running->Get<RepairAnim>();
  repair->SetUI(StoryUtils::GetRectCenterScreenPos(*_target), _target->Size(), _target.Get());
  repair->ShowFinishAnim(nullptr, Engine::Bind(_running.Get(), &Engine::Node::Destroy), nullptr);
}

void GalleryRepair::Describe(Engine::TypeBuilder<GalleryRepair>& type) {
  type.Members<&GalleryRepair::_target, &GalleryRepair::OnRepairClicked>();
}

}  // namespace Story
