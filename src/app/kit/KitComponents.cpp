/*
 * Enters the kit's components into ComponentTypes, each under a text name that equals its class
 * name. One call handles the whole list without conditions or a result, and no state is kept here.
 * A further component needs its header above and a line of its own below.
 */
#include "app/kit/KitComponents.h"

#include "app/kit/animation/AnimationScriptGroup.h"
#include "app/kit/animation/MoveSteps.h"
#include "app/kit/animation/ProgressSteps.h"
#include "app/kit/animation/RandomPositionSquare.h"
#include "app/kit/animation/Steps.h"
#include "app/kit/component/ListLayoutHelper.h"
#include "app/kit/component/LocalizationText.h"
#include "app/kit/component/OverlapText.h"
#include "app/kit/component/PopupWindow.h"
#include "app/kit/component/SampleAutoSize.h"
#include "app/kit/component/SwitchView.h"
#include "app/kit/component/ToastUi.h"
#include "app/kit/scenes/SceneSwitches.h"
#include "engine/template/ComponentTypes.h"

namespace App {

void RegisterKitComponents() {
  using Engine::ComponentTypes;
  // The template argument picks the type and the string its name, and nothing in this function
  // compares the two. When a line is copied for another component, both have to change.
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
  // The name is a plain string, so renaming the class in code leaves it as it was. Whatever looks
  // the component up by name goes on using the old one until the string changes too.
  ComponentTypes::Register<AnimationScriptSceneObjectCreate>("AnimationScriptSceneObjectCreate");
  ComponentTypes::Register<AnimationScriptSceneObjectDestroy>("AnimationScriptSceneObjectDestroy");
  ComponentTypes::Register<AnimationScriptProgress>("AnimationScriptProgress");
  ComponentTypes::Register<AnimationScriptSpriteProgress>("AnimationScriptSpriteProgress");
  ComponentTypes::Register<AnimationScriptMoveTweenProgress>("AnimationScriptMoveTweenProgress");
  ComponentTypes::Register<AnimationScriptWaterRaceMove>("AnimationScriptWaterRaceMove");
  ComponentTypes::Register<RandomPositionSquare>("RandomPositionSquare");
  ComponentTypes::Register<ListLayoutHelper>("ListLayoutHelper");
  ComponentTypes::Register<OverlapText>("OverlapText");
  ComponentTypes::Register<SampleAutoSize>("SampleAutoSize");
  ComponentTypes::Register<ToastUi>("ToastUi");
  // This type and PopupWindow pass a second string after the name, which the other registrations
  // do without. It belongs to the type and has to stay with it when lines are moved.
  ComponentTypes::Register<LocalizationText>("LocalizationText", "localizationID");
  ComponentTypes::Register<PopupWindow>("PopupWindow", "Parts");
  ComponentTypes::Register<SwitchView>("SwitchView");
  // The switches come from the scenes folder but are registered like the rest.
  ComponentTypes::Register<HomeSceneSwitch>("HomeSceneSwitch");
  ComponentTypes::Register<GameSceneSwitch>("GameSceneSwitch");
}

}  // namespace App
