/*
 * Registers the game's five providers as the current ones of the story's interfaces.
 */
#include "app/story/StoryGameInit.h"

#include "app/story/ConfigProvider.h"
#include "app/story/CoreProvider.h"
#include "app/story/EventImp.h"
#include "app/story/Logger.h"
#include "app/story/PrefsImp.h"

namespace App {

void StoryGameInit::Init() {
  // Static because SetCurrent is given their addresses, which must outlive this call. A repeated
  // call registers the same objects again.
  static ConfigProvider config;
  static CoreProvider core;
  static PrefsImp prefs;
  static EventImp events;
  static Logger logger;
  IConfigProvider::SetCurrent(&config);
  ICoreProvider::SetCurrent(&core);
  IPrefsApi::SetCurrent(&prefs);
  IEventApi::SetCurrent(&events);
  ILogger::SetCurrent(&logger);
}

}  // namespace App
