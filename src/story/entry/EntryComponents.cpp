/*
 * Makes the component classes of the story's entry known to the engine's component types, in one
 * call.
 */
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
  // The names are in alphabetical order. LoadScript and SceneCard have no include of their own
  // here; they come in through the headers above.
  ComponentTypes::Register<CurtainLoadingPopup, EntranceIcon, HomeStarAnimation, LoadScript, MainStoryInitializer,
                           MainStoryLauncher, SceneCard, SceneGuidePopup, SceneListAdapter, SceneListComingSoonItem,
                           SceneListItem, SceneListPopup, SceneNoInternetPopup>();
}

}  // namespace Story
