#pragma once

#include <vector>

#include "story/scene/top/ActionProgressFinalNode.h"
#include "uikit/widgets/ProgressBar.h"

namespace Story {

// How much of a scene is repaired: a node for each action, the last one with the scene's reward.
class ActionProgressBar : public UiKit::ProgressBar {
 public:
  void Init(int actionCount, int finishedCount);
  void SetActionCount(int actionCount) { _actionCount = actionCount; }
  void InitNodes();

  // Up to this action; below 0: none is done. sceneFinishCb: when the fill has arrived, with an animation only.
  void UpdateProgress(int index, bool needAnim, const Engine::Action& sceneFinishCb = nullptr);

  float GetEndValue(int index) const;                                         // the part of the bar that is filled then
  ActionProgressFinalNode* GetFinalNode() const { return _finalNode.Get(); }  // null for a scene without actions
  Engine::Node* GetNodeTransform(int index) const { return _nodeList.at(static_cast<size_t>(index))->Owner(); }

  static void Describe(Engine::TypeBuilder<ActionProgressBar>& type) { type.Base<UiKit::ProgressBar>(); }

 private:
  float Part() const { return static_cast<float>(Progress()) / MaxProgressValue; }

  std::vector<ActionProgressNode*> _nodeList;  // below the bar, the final one last
  Engine::Ref<ActionProgressFinalNode> _finalNode;
  float _totalWidth = 0;  // without the final node
  float _nodeWidth = 0;
  int _actionCount = 0;
};

}  // namespace Story
