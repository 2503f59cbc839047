#include "story/entry/EntryComponents.h"

#include "engine/template/ComponentTypes.h"
#include "story/entry/CurtainLoadingPopup.h"
#include "story/entry/MainStoryLauncher.h"
#include "story/entry/SceneGuidePopup.h"
#include "story/entry/SceneNoInternetPopup.h"
#include "story/entry/home/HomeStarAnimation.h"
#include "story/entry/home/MainStoryInitializer.h"
#include "story/entry/list/SceneListItem.h"
#include "story/entry/list/SceneListPopup.h"

namespace Story {

void RegisterEntryComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<CurtainLoadingPopup>("CurtainLoadingPopup");
  ComponentTypes::Register<EntranceIcon>("EntranceIcon");
  ComponentTypes::Register<HomeStarAnimation>("HomeStarAnimation");
  ComponentTypes::Register<LoadScript>("LoadScript");
  ComponentTypes::Register<MainStoryInitializer>("MainStoryInitializer");
  ComponentTypes::Register<MainStoryLauncher>("MainStoryLauncher");
  ComponentTypes::Register<SceneCard>("SceneCard");
  ComponentTypes::Register<SceneGuidePopup>("SceneGuidePopup");
  ComponentTypes::Register<SceneListAdapter>("SceneListAdapter");
  ComponentTypes::Register<SceneListComingSoonItem>("SceneListComingSoonItem");
  ComponentTypes::Register<SceneListItem>("SceneListItem");
  ComponentTypes::Register<SceneListPopup>("SceneListPopup");
  ComponentTypes::Register<SceneNoInternetPopup>("SceneNoInternetPopup");
}

}  // namespace Story
