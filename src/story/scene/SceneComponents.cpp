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
  ComponentTypes::Register<ActionProgressBar>("ActionProgressBar");
  ComponentTypes::Register<ActionProgressFinalNode>("ActionProgressFinalNode");
  ComponentTypes::Register<ActionProgressNode>("ActionProgressNode");
  ComponentTypes::Register<AudioTrigger>("AudioTrigger");
  ComponentTypes::Register<BackButton>("SceneBackButton");
  ComponentTypes::Register<ButtonDownAndUpEffects>("ButtonDownAndUpEffects");
  ComponentTypes::Register<GalleryRepair>("GalleryRepair");
  ComponentTypes::Register<GuideHandAnim>("GuideHandAnim");
  ComponentTypes::Register<InteractionArea>("InteractionArea");
  ComponentTypes::Register<InteractionBubble>("InteractionBubble");
  ComponentTypes::Register<InteractionStar>("InteractionStar");
  ComponentTypes::Register<LoadingTextAnim>("LoadingTextAnim");
  ComponentTypes::Register<LockGuidePopup>("LockGuidePopup");
  ComponentTypes::Register<ParticleTrigger>("ParticleTrigger");
  ComponentTypes::Register<RepairAnim>("RepairAnim");
  ComponentTypes::Register<SceneFinish>("SceneFinish");
  ComponentTypes::Register<SceneFinishAniControl>("SceneFinishAniControl");
  ComponentTypes::Register<SceneFinishPopup>("SceneFinishPopup");
  ComponentTypes::Register<SceneIntro>("SceneIntro");
  ComponentTypes::Register<SceneItems>("SceneItems");
  ComponentTypes::Register<ScenePage>("ScenePage");
  ComponentTypes::Register<SceneSides>("SceneSides");
  ComponentTypes::Register<SceneView>("SceneView");
  ComponentTypes::Register<SpineAudioPlayer>("SpineAudioPlayer");
  ComponentTypes::Register<StarView>("StoryStarView");
  ComponentTypes::Register<UIParticleScale>("UIParticleScale");
}

}  // namespace Story
