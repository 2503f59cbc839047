/*
 * Registers the component classes that the scene page and its popups use, so that view templates
 * can create them. It belongs before the first such template is built. Most classes go in without
 * a name of their own, two with an explicit one.
 */
#include "story/scene/SceneComponents.h"

#include "engine/template/ComponentTypes.h"
#include "story/entry/LockGuidePopup.h"
#include "story/entry/SceneFinishAniControl.h"
#include "story/entry/SceneFinishPopup.h"
#include "story/scene/SceneFinish.h"
#include "story/scene/ScenePage.h"
#include "story/scene/SceneSides.h"
#include "story/scene/bubbles/InteractionStar.h"
#include "story/scene/effects/AudioTrigger.h"
#include "story/scene/effects/ButtonDownAndUpEffects.h"
#include "story/scene/effects/LoadingTextAnim.h"
#include "story/scene/effects/ParticleTrigger.h"
#include "story/scene/effects/SpineAudioPlayer.h"
#include "story/scene/effects/UIParticleScale.h"
#include "story/scene/gallery/GalleryRepair.h"
#include "story/scene/items/RepairAnim.h"

namespace Story {

void RegisterSceneComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<ActionProgressBar, ActionProgressFinalNode, ActionProgressNode, AudioTrigger>();
  // The given string is the name it is registered under, in place of one taken from the class:
  // templates say SceneBackButton, not BackButton.
  ComponentTypes::Register<BackButton>("SceneBackButton");
  ComponentTypes::Register<ButtonDownAndUpEffects, GalleryRepair, GuideHandAnim, InteractionArea, InteractionBubble,
                           InteractionStar, LoadingTextAnim, LockGuidePopup, ParticleTrigger, RepairAnim, SceneFinish,
                           SceneFinishAniControl, SceneFinishPopup, SceneIntro, SceneItems, ScenePage, SceneSides,
                           SceneView, SpineAudioPlayer>();
  // Likewise registered under a longer name than the class has, so renaming the class leaves the
  // templates as they are.
  ComponentTypes::Register<StarView>("StoryStarView");
  ComponentTypes::Register<UIParticleScale>();
}

}  // namespace Story
