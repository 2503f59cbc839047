/*
 * Registers the components of the kit by type, so that view templates can use them. It has to run
 * before a template that uses one of them is built. Animation steps and simple widgets go in one
 * call; PopupWindow and TextRow have calls of their own, because theirs carry strings too.
 */
#include "kit/KitComponents.h"

#include "engine/template/ComponentTypes.h"
#include "kit/animation/AnimationScriptGroup.h"
#include "kit/animation/MoveSteps.h"
#include "kit/animation/ProgressSteps.h"
#include "kit/animation/RandomPositionSquare.h"
#include "kit/animation/Steps.h"
#include "kit/animation/TextSteps.h"
#include "kit/component/ListLayoutHelper.h"
#include "kit/component/OverlapText.h"
#include "kit/component/PopupWindow.h"
#include "kit/component/SampleAutoSize.h"
#include "kit/component/SwitchView.h"
#include "kit/component/TextRow.h"
#include "kit/component/ToastUi.h"
#include "kit/scenes/SceneSwitches.h"

namespace App {

void RegisterKitComponents() {
  using Engine::ComponentTypes;
  // A new component needs its header above and its type in this list. AnimationScriptDoAction is
  // not among these: AnimationScriptCreator adds it from code, together with the action it is to
  // run.
  ComponentTypes::Register<AnimationScriptBase, AnimationScriptGroup, AnimationScriptAnimator, AnimationScriptTween,
                           AnimationScriptMoveDeltaTween, AnimationScriptMove, AnimationScriptMoveBezierCurves,
                           AnimationScriptMoveTweenAni, AnimationScriptParticle, AnimationScriptWait,
                           AnimationScriptSceneObjectActive, AnimationScriptSceneObjectCreate,
                           AnimationScriptSceneObjectDestroy, AnimationScriptProgress, AnimationScriptSpriteProgress,
                           AnimationScriptMoveTweenProgress, AnimationScriptWaterRaceMove, AnimationScriptTextArise,
                           AnimationScriptTextCircleCurve, AnimationScriptTextCurveArise, RandomPositionSquare,
                           ListLayoutHelper, OverlapText, SampleAutoSize, ToastUi>();
  ComponentTypes::Register<PopupWindow>("PopupWindow", "Parts");
  ComponentTypes::Register<SwitchView>();
  ComponentTypes::Register<TextRow>("TextRow", "Texts");
  // These two belong to scenes, not to animations or widgets.
  ComponentTypes::Register<HomeSceneSwitch, GameSceneSwitch>();
}

}  // namespace App
