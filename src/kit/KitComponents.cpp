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
  ComponentTypes::Register<AnimationScriptBase>("AnimationScriptBase");
  ComponentTypes::Register<AnimationScriptGroup>("AnimationScriptGroup");
  ComponentTypes::Register<AnimationScriptAnimator>("AnimationScriptAnimator");
  ComponentTypes::Register<AnimationScriptTween>("AnimationScriptTween");
  ComponentTypes::Register<AnimationScriptMoveDeltaTween>("AnimationScriptMoveDeltaTween");
  ComponentTypes::Register<AnimationScriptMove>("AnimationScriptMove");
  ComponentTypes::Register<AnimationScriptMoveBezierCurves>("AnimationScriptMoveBezierCurves");
  ComponentTypes::Register<AnimationScriptMoveTweenAni>("AnimationScriptMoveTweenAni");
  ComponentTypes::Register<AnimationScriptParticle>("AnimationScriptParticle");
  ComponentTypes::Register<AnimationScriptWait>("AnimationScriptWait");
  ComponentTypes::Register<AnimationScriptSceneObjectActive>("AnimationScriptSceneObjectActive");
  ComponentTypes::Register<AnimationScriptSceneObjectCreate>("AnimationScriptSceneObjectCreate");
  ComponentTypes::Register<AnimationScriptSceneObjectDestroy>("AnimationScriptSceneObjectDestroy");
  ComponentTypes::Register<AnimationScriptProgress>("AnimationScriptProgress");
  ComponentTypes::Register<AnimationScriptSpriteProgress>("AnimationScriptSpriteProgress");
  ComponentTypes::Register<AnimationScriptMoveTweenProgress>("AnimationScriptMoveTweenProgress");
  ComponentTypes::Register<AnimationScriptWaterRaceMove>("AnimationScriptWaterRaceMove");
  ComponentTypes::Register<AnimationScriptTextArise>("AnimationScriptTextArise");
  ComponentTypes::Register<AnimationScriptTextCircleCurve>("AnimationScriptTextCircleCurve");
  ComponentTypes::Register<AnimationScriptTextCurveArise>("AnimationScriptTextCurveArise");
  ComponentTypes::Register<RandomPositionSquare>("RandomPositionSquare");
  ComponentTypes::Register<ListLayoutHelper>("ListLayoutHelper");
  ComponentTypes::Register<OverlapText>("OverlapText");
  ComponentTypes::Register<SampleAutoSize>("SampleAutoSize");
  ComponentTypes::Register<ToastUi>("ToastUi");
  ComponentTypes::Register<PopupWindow>("PopupWindow", "Parts");
  ComponentTypes::Register<SwitchView>("SwitchView");
  ComponentTypes::Register<TextRow>("TextRow", "Texts");
  ComponentTypes::Register<HomeSceneSwitch>("HomeSceneSwitch");
  ComponentTypes::Register<GameSceneSwitch>("GameSceneSwitch");
}

}  // namespace App
