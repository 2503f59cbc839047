/*
 * Lays out one node per action along the bar and moves the fill and the ticks as actions are
 * finished. Init sets the action count first, because the node positions are derived from it, then
 * places the nodes, then shows the finished ones without motion. Later calls of UpdateProgress
 * rely on the widths and the node list made there.
 */
#include "story/scene/top/ActionProgressBar.h"

#include <algorithm>

#include "engine/asset/Catalogue.h"
#include "uikit/screen/CanvasController.h"

namespace Story {

using Engine::CanvasBox;
using Engine::Node;
using Engine::Tween;

void ActionProgressBar::Init(int actionCount, int finishedCount) {
  SetActionCount(actionCount);
  InitNodes();
  UpdateProgress(finishedCount - 1, false);
}

void ActionProgressBar::InitNodes() {
  const Node* sample = Engine::Catalogue::Template("MainStory/Prefab/ScenePage/TopView/ActionProgressNode");
  Node* last = Owner()->Find("FinalNode");
  _nodeWidth = sample->Get<CanvasBox>()->Size().X;
  _totalWidth = Rect()->Size().X - last->Get<CanvasBox>()->Size().X;
  // Many numbers are smaller and begin earlier, so that they touch neither one another nor the reward's picture.
  constexpr float Gap = 12;
  constexpr float RewardOverhang = 12;
  // With a total width of 600, nodes 60 wide and 12 actions, step is 50, width 38 and start 7.
  // With 5 actions they are 120, 60 and 30, so the nodes keep their full size.
  const float step = _totalWidth / static_cast<float>(_actionCount);
  const float width = std::min(_nodeWidth, step - Gap);
  const float start = std::min(_nodeWidth * 0.5f, step - width * 0.5f - Gap - RewardOverhang);
  for (int number = 1; number < _actionCount; ++number) {
    Node* copy = UiKit::CanvasController::InstantiateObject(sample, Owner());
    auto* node = copy->Get<ActionProgressNode>();
    node->Init(number);
    copy->SetLocalScale(width / _nodeWidth);
    auto* box = copy->Get<CanvasBox>();
    box->SetAnchoredPosition(box->AnchoredPosition() + Engine::Vec2{start + step * static_cast<float>(number), 0});
    _nodeList.push_back(node);
  }
  if (_actionCount >= 1) {
    _finalNode = last->AddComponent<ActionProgressFinalNode>();
    _finalNode->Init(-1);
    _nodeList.push_back(_finalNode.Get());
  }
  ProgressImage->Owner()->SetLastSibling();
}

float ActionProgressBar::GetEndValue(int index) const {
  const float step = (_totalWidth - _nodeWidth) / static_cast<float>(_actionCount);
  return (_nodeWidth * 0.5f + step * static_cast<float>(index + 1)) / _totalWidth;
}

void ActionProgressBar::UpdateProgress(int index, bool needAnim, const Engine::Action& sceneFinishCb) {
  const int count = std::min(index + 1, static_cast<int>(_nodeList.size()));
  if (!needAnim) {
    ChangeWithFloat(index < 0 ? 0 : GetEndValue(index));
    for (int i = 0; i < count; ++i) _nodeList[static_cast<size_t>(i)]->ForceDone();
    return;
  }
  constexpr float Seconds = 0.5f;
  Engine::Sequence sequence;
  sequence.Owner(*this);
  sequence.Append(
      Tween::Of(*this, &ActionProgressBar::Part, &ActionProgressBar::ChangeWithFloat, GetEndValue(index), Seconds)
          .Ease(Engine::Ease::OutQuart));
  // Ticks the newest node alone; those before it must have been ticked by earlier calls. The tick
  // starts before the fill arrives, so the callback at 0.5 comes while it is still moving.
  if (count > 0) sequence.Insert(0.35f, _nodeList[static_cast<size_t>(count - 1)]->Done());
  if (sceneFinishCb) sequence.InsertCall(Seconds, sceneFinishCb);
}

}  // namespace Story
