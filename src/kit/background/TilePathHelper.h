#pragma once

#include <map>
#include <string>

#include "engine/base/Delegate.h"
#include "engine/draw/Sprite.h"

namespace App {

// The pictures behind the home screen and the levels: those of the story's present scene, or two of the game's own.
class TilePathHelper {
 public:
  static constexpr const char* DefaultHomeBg = "kerf01_background_story_0000_v2.png";
  static constexpr const char* DefaultGameBg = "kerf01_story_game_0000_v2.png";

  // name: of the picture that was found. Who shows one of that name already has nothing to do.
  using Answer = Engine::Delegate<void(const std::string& name, const Engine::Sprite::Ptr& picture)>;

  // At once when the picture is ready, else when its file has been read. Without an answer it is only made ready. A
  // search that fails is answered without a name and a picture.
  static void GetHomeBgSprite(const Answer& answer);
  static void GetGameBgSprite(const Answer& answer);

  // Forgets a picture that is no longer shown.
  static void RemoveAndRefresSprite(const std::string& name);

 private:
  static void TryLoadBgSprite(const std::string& name, const char* otherwise, const Answer& answer);
  static void LoadBgSprite(const std::string& name, const char* otherwise, const Answer& answer);
  static void LoadCatalogueBgSprite(const std::string& name, const Answer& answer);
  static void LoadDownloadedBgSprite(const std::string& name, const char* otherwise, const Answer& answer);
  static void ForgetOthers();  // than those of the present scene
  static void Keep(const std::string& name, const Engine::Sprite::Ptr& picture, const Answer& answer);

  static inline std::map<std::string, Engine::Sprite::Ptr> StoryBgImagesDict;
};

}  // namespace App
