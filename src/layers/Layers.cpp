/*
 * Hands over to the layers from the bottom up: the engine and the framework make their components
 * known first, so the start and the features after them find these already registered.
 */
#include "layers/Layers.h"

#include "ads/game/AdFeatures.h"
#include "app/start/GameStart.h"
#include "engine/template/ComponentTypes.h"
#include "events/EventFeatures.h"
#include "framework/FrameworkComponents.h"
#include "home/HomeFeatures.h"
#include "story/StoryFeatures.h"
#include "tools/ToolsFeatures.h"

void Layers::Register() {
  Engine::RegisterEngineComponents();
  Framework::RegisterFrameworkComponents();
  App::GameStart::RegisterComponents();
  Home::HomeFeatures::Register();
  Events::EventFeatures::Register();
  Ads::AdFeatures::Register();
  Story::StoryFeatures::Register();
  Tools::ToolsFeatures::Register();
}
