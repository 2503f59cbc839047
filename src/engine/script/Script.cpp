/*
 * Splits a text into steps, one a line, and plays them as a routine against the running game:
 * taps, drags, keys, waits, expectations and pictures. Play() turns the frames itself until the
 * routine ends, while Start() needs someone else to step the frame loop. Run() gives each step to
 * Do(), and the routines below it report trouble by leaving a reason in _failure. The first step
 * that does so ends the script, and the reason is logged together with its line.
 */
#include "engine/script/Script.h"

#include <atomic>
#include <chrono>
#include <cmath>
#include <stdexcept>
#include <thread>

#include "engine/base/Clock.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Invariant.h"
#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"
#include "engine/draw/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/script/Things.h"

namespace Engine {

namespace {

constexpr double Patience = 10;  // seconds of the game
constexpr double TouchTime = 0.05;
constexpr double DragTime = 0.3;

// A quoted word keeps its opening quote as a mark for IsQuoted() and loses the closing one: tap
// "Play now" # go gives tap and "Play now. Without a closing quote it runs to the end of the line.
// A # starts a comment only where a word could begin.
std::vector<std::string> WordsOf(std::string_view line) {
  std::vector<std::string> words;
  for (size_t at = 0; at < line.size();) {
    if (line[at] == ' ' || line[at] == '\t' || line[at] == '\r') {
      ++at;
    } else if (line[at] == '#') {
      break;
    } else {
      const bool isQuoted = line[at] == '"';
      const size_t end = std::min(line.find_first_of(isQuoted ? "\"" : " \t\r", at + 1), line.size());
      words.emplace_back(line.substr(at, end - at));
      at = end + isQuoted;
    }
  }
  return words;
}

bool IsQuoted(const std::string& word) { return word.starts_with('"'); }

float NumberOf(const std::string& word) {
  const auto number = Invariant::ToFloat(word);
  if (!number) throw std::runtime_error(word + " is no number");
  return *number;
}

// The clock that was there, moved along with the frames that scripts have played. Frames without a window are shorter
// than the time that they stand for.
class PlayedClock : public Clock {
 public:
  static PlayedClock& Instance() {
    static auto& clock = *new PlayedClock;  // other threads may still ask it when a script has ended
    return clock;
  }
  void Begin() {
    // The outer clock is stored and read before this one takes its place. Afterwards Current()
    // would be this clock itself.
    _outer = &Current();
    _begin = Current().UtcMilliseconds();
    SetCurrent(this);
  }
  void Move(double seconds) { _played = _played + seconds; }
  void End() { SetCurrent(_outer); }

  // After 30 frames of 1/60 s _played is about 0.5, which gives _begin + 500.
  int64_t UtcMilliseconds() const override { return _begin + std::llround(_played * 1000); }
  int LocalOffsetSeconds(int64_t utcSeconds) const override { return _outer.load()->LocalOffsetSeconds(utcSeconds); }

 private:
  std::atomic<const Clock*> _outer = nullptr;
  std::atomic<int64_t> _begin = 0;
  std::atomic<double> _played = 0;  // by all scripts: no two taps share a time
};

Node* FindThing(const std::string& word) {
  return IsQuoted(word) ? Things::FindText(word.substr(1)) : Things::Find(word);
}

constexpr const char* NotThere = "it is not there";

// Nothing, when the thing is there and shows the text.
std::string WhatIsWrong(const std::string& thing, const std::string& text) {
  const Node* node = FindThing(thing);
  if (!node) return NotThere;
  const std::string shown = Things::TextOf(*node);
  // Part of the shown text is enough. An empty text is found in any other, so an expectation
  // without one asks only whether the thing is there.
  return shown.find(text) != std::string::npos ? "" : "it shows \"" + shown + "\"";
}

// The cross of whatever lies on top.
Node* FindCross() {
  for (const char* name : {"Close", "BtnClose", "CloseButton", "closeBtn"}) {
    if (Node* cross = Things::FindFree(name)) return cross;
  }
  return nullptr;
}

}  // namespace

Script::Script(std::string_view text, std::filesystem::path pictures) : _pictures(std::move(pictures)) {
  int number = 0;
  for (const std::string& line : Invariant::Split(text, '\n')) {
    // Empty lines and comments count too, so that a failure names the line as an editor shows it.
    ++number;
    auto words = WordsOf(line);
    if (!words.empty()) _steps.push_back({number, std::string(Invariant::Trim(line)), std::move(words)});
  }
}

void Script::Start() { _run = RoutineRunner::Shared().Start(Run(), "script"); }

std::string Script::Play() {
  constexpr double frame = 1.0 / 60;
  auto& clock = PlayedClock::Instance();
  clock.Begin();
  Start();
  while (IsRunning()) {
    // Clock and frame loop get the same 1/60 s, so 60 turns make a second of the game however fast
    // they run.
    clock.Move(frame);
    FrameLoop::Instance().Step(frame);
    // What it waits for may come from another thread.
    if (_isAwaiting) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  clock.End();
  return _failure;
}

Routine Script::Run() {
  for (const Step& step : _steps) {
    co_await Do(step);
    if (_failure.empty()) continue;
    // The comparison works only while _failure is the bare reason, so it has to come before the
    // line is put in front.
    if (_failure == NotThere) _failure += "; what can be tapped: " + Things::Touchable();
    _failure = "line " + std::to_string(step.Line) + ": " + step.Text + ": " + _failure;
    Log::Error(_failure);
    co_return;
  }
}

Routine Script::Do(const Step& step) {
  const std::string& verb = step.Words[0];
  const std::vector<std::string> rest(step.Words.begin() + 1, step.Words.end());
  Input& input = Input::Instance();
  try {
    if (rest.empty()) throw std::runtime_error("something is missing");
    // The number of words decides: two or more are taken as coordinates, a single one as a thing.
    // A quoted text with spaces is still one word.
    if (verb == "tap" && rest.size() > 1) {
      co_await Touch({NumberOf(rest[0]), NumberOf(rest[1])});
    } else if (verb == "tap") {
      Vec2 point;
      co_await Reach(rest[0], &point);
      // Reach() reports through _failure and does not throw, so this has to be asked before the
      // point is used.
      if (_failure.empty()) co_await Touch(point);
    } else if (verb == "drag" && rest.size() > 2) {
      // Read before Reach(), so that a mistyped number fails at once and not after a long wait.
      const Vec2 way{NumberOf(rest[1]), NumberOf(rest[2])};
      Vec2 point;
      co_await Reach(rest[0], &point);
      if (_failure.empty()) co_await Drag(point, point + way);
    } else if (verb == "uncover") {
      co_await Uncover(rest[0]);
    } else if (verb == "wait") {
      co_await RealSeconds(NumberOf(rest[0]));
    } else if (verb == "expect" && rest[0] == "no" && rest.size() > 1) {
      // The check may capture by reference, because this routine and its words stay alive while it
      // awaits the inner one.
      co_await Await([&] { return FindThing(rest[1]) ? "it is there" : ""; });
    } else if (verb == "expect") {
      // The expected text has to be quoted, since substr(1) drops its first character as the mark.
      co_await Await([&] { return WhatIsWrong(rest[0], rest.size() > 1 ? rest[1].substr(1) : ""); });
    } else if (verb == "type") {
      input.Type(step.Text.substr(step.Text.find(rest[0])));
    } else if (verb == "key") {
      input.PressKey(rest[0]);
      // A frame passes between press and release, so the game has a chance to see the key held.
      co_await NextFrame();
      input.ReleaseKey(rest[0]);
    } else if (verb == "picture") {
      co_await SavePicture(rest[0]);
    } else {
      throw std::runtime_error("there is no such step");
    }
  } catch (const std::exception& error) {
    _failure = error.what();
  }
}

// Until the check answers nothing; its answer is the reason for which it would fail.
Routine Script::Await(std::function<std::string()> check) {
  const double end = GameTime::RealNow() + Patience;
  // Makes Play() sleep a millisecond after each frame. Otherwise the ten seconds of Patience, 600
  // frames, could be over before another thread has done its work.
  _isAwaiting = true;
  // Asked once before any frame passes, so a condition that already holds costs no time.
  std::string reason = check();
  while (!reason.empty() && GameTime::RealNow() < end) {
    co_await NextFrame();
    reason = check();
  }
  _isAwaiting = false;
  // Empty when the check came through, otherwise the latest reason and not the first.
  _failure = reason;
}

Routine Script::Reach(std::string thing, Vec2* point) {
  // The thing is captured by value, as the check outlives this call. The point belongs to the
  // caller, who must keep it until the routine has ended; each check that finds the thing writes
  // it anew.
  return Await([thing, point]() -> std::string {
    const Node* node = FindThing(thing);
    if (!node) return NotThere;
    *point = Things::Middle(*node);
    // A point where a tap would still count as a second click is waited out just like an obstacle.
    if (Input::Instance().IsSecondClick(*point)) return "it has only just come there";
    return Things::Obstacle(*node, *point);
  });
}

Routine Script::Uncover(std::string thing) {
  constexpr double Quiet = 1.5;  // seconds in which nothing more opens
  const double end = GameTime::RealNow() + 6 * Patience;
  // The thing must stay free for the whole quiet time. At a look every 0.2 s that is about eight
  // free looks in a row, and any other look starts the count again. After 60 s the step gives up.
  for (double freeSince = GameTime::RealNow(); GameTime::RealNow() - freeSince < Quiet;) {
    const Node* node = FindThing(thing);
    if (GameTime::RealNow() > end) {
      _failure = node ? Things::Obstacle(*node, Things::Middle(*node)) : NotThere;
      co_return;
    }
    co_await RealSeconds(0.2);
    // Looked up again, since the node found before the wait may be gone by now.
    node = FindThing(thing);
    if (node && Things::Obstacle(*node, Things::Middle(*node)).empty()) continue;
    const Node* cross = FindCross();
    // A cross is preferred. Without one the covered thing itself is tapped, and with neither the
    // loop just waits on.
    if (cross || node) co_await Touch(Things::Middle(cross ? *cross : *node));
    freeSince = GameTime::RealNow();
  }
}

// What is shown is read beside the main thread, and may ask for more.
Routine Script::SavePicture(std::string file) {
  const double end = GameTime::RealNow() + Patience;
  _isAwaiting = true;
  for (int quietFrames = 0; quietFrames < 2 && GameTime::RealNow() < end;) {
    // One idle frame is not enough: what has just been read may lead to further requests in the
    // next. When time runs out the picture is taken all the same.
    quietFrames = ThreadPool::IsIdle() ? quietFrames + 1 : 0;
    co_await NextFrame();
  }
  _isAwaiting = false;
  co_await EndOfFrame();
  if (!Screen::Instance().SavePicture((_pictures / file).string())) _failure = "it could not be saved";
}

Routine Script::Touch(Vec2 point) {
  // Worked out once, so that press and release meet the same pixel.
  const Vec2 pixel = Screen::Instance().ToPixels(point);
  Input::Instance().Press(pixel);
  co_await RealSeconds(TouchTime);
  Input::Instance().Release(pixel);
  co_await NextFrame();
}

Routine Script::Drag(Vec2 from, Vec2 to) {
  Input& input = Input::Instance();
  const Screen& screen = Screen::Instance();
  input.Press(screen.ToPixels(from));
  const double begin = GameTime::RealNow();
  // The way follows the time passed and not the number of frames; at 60 frames a second it takes
  // about 18 moves.
  for (double part = 0; part < 1; part = (GameTime::RealNow() - begin) / DragTime) {
    input.Move(screen.ToPixels(Vec2::Lerp(from, to, static_cast<float>(part))));
    co_await NextFrame();
  }
  // The loop ends without having reached part 1, so the last move to the exact target is made
  // here, with a frame of its own before the release.
  input.Move(screen.ToPixels(to));
  co_await NextFrame();
  input.Release(screen.ToPixels(to));
  co_await NextFrame();
}

}  // namespace Engine
