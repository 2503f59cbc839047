#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Routine.h"
#include "engine/base/Tracked.h"
#include "engine/base/Vec2.h"

namespace Engine {

// Plays the game by written steps, one on a line, with or without a window:
//
//   tap PlayButton               an object by name, or by the end of its path: Window/Close
//   tap "Continue"               what shows this text
//   tap 3.2 -4                   a point of the world
//   drag List 0 -5               an object, that far
//   uncover PlayButton           closes what has opened over it, or taps it away, until nothing more comes
//   expect Window/Title "Won"    it is there, is active and shows the text
//   expect no Cover
//   wait 1.5                     seconds
//   type hello
//   key Escape
//   picture won.png              what is on the screen, once all its pictures are read
//
// tap, drag and expect wait for what they name, up to 10 seconds of the game. "#" begins a comment.
class Script : public Tracked {
 public:
  // pictures: the folder for those that it saves.
  explicit Script(std::string_view text, std::filesystem::path pictures = {});

  // Goes along with the frames that run anyway.
  void Start();
  // Runs frames itself until the end. Answers what went wrong, or nothing: EXPECT_EQ(Script("tap Play").Play(), "").
  std::string Play();

  bool IsRunning() const { return _run.IsRunning(); }
  const std::string& Failure() const { return _failure; }  // "line 3: tap Close: it is not there"

 private:
  struct Step {
    int Line;
    std::string Text;
    std::vector<std::string> Words;  // quoted ones keep their first quote
  };

  Routine Run();
  Routine Do(const Step& step);
  Routine Await(std::function<std::string()> check);
  Routine Reach(std::string thing, Vec2* point);
  Routine Uncover(std::string thing);
  Routine SavePicture(std::string file);
  Routine Touch(Vec2 point);
  Routine Drag(Vec2 from, Vec2 to);

  std::filesystem::path _pictures;
  std::vector<Step> _steps;
  RoutineHandle _run;
  std::string _failure;
  bool _isAwaiting = false;
};

}  // namespace Engine
