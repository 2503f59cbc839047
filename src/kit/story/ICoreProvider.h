#pragma once

#include <map>
#include <string>

#include "engine/base/Provided.h"
#include "engine/scene/Node.h"
#include "engine/sound/SoundClip.h"

namespace App {

// What was tapped in the story.
enum class ClickSource {
  Entrance = 0,
  GuideEnter = 1,
  GuideClose = 2,
  ListEnter = 3,
  ListLock = 4,
  ListClose = 5,
  ItemLockArea = 6,
  LockGuideClose = 7,
  LockGuideContinue = 8,
  FinishedNice = 9,
  SceneBack = 10,
  SceneItem = 11,
  SceneItemBubble = 12
};

// Sound, haptics, texts and shipped files for the story.
class ICoreProvider : public Engine::Provided<ICoreProvider> {
 public:
  // The story's files that ship with the game, by their names.
  virtual std::map<std::string, std::string> StreamFiles() { return {}; }
  virtual void ToggleBgm(bool /*isOn*/) {}
  virtual void PlayClickEffect(ClickSource) {}
  virtual void ShowClickMask(bool /*isShown*/) {}  // counted: nothing can be tapped meanwhile
  virtual std::string GetTextWithId(int /*id*/, const std::string& otherwise) { return otherwise; }
  virtual void PlaySound(const Engine::SoundClip::Ptr&, bool /*isLooping*/, float /*volume*/) {}
  virtual void StopSound(const Engine::SoundClip::Ptr&) {}
  virtual bool IsPlayAudio(const Engine::SoundClip::Ptr&) { return false; }
  virtual void PlayVibration(bool /*isStrong*/) {}
  virtual Engine::Node* ReuseCamera() { return nullptr; }  // one that the story may draw with; null: its own
};

}  // namespace App
