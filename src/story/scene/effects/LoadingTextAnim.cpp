/*
 * Cycles a text view through four strings: ShowNext writes the current one, moves the index on
 * modulo the list size and restarts the countdown, which OnUpdate runs down by the frame time.
 */
#include "story/scene/effects/LoadingTextAnim.h"

#include <array>

#include "engine/base/GameTime.h"

namespace Story {

namespace {
constexpr std::array TextStrList{"Loading", "Loading.", "Loading..", "Loading..."};
}

void LoadingTextAnim::OnStart() { ShowNext(); }

void LoadingTextAnim::OnUpdate() {
  _curTime -= Engine::GameTime::Delta();
  if (_curTime <= 0) ShowNext();
}

void LoadingTextAnim::ShowNext() {
  if (_loadingText) _loadingText->SetText(TextStrList[_index]);
  _index = (_index + 1) % TextStrList.size();
  // Restarts from the full interval, so a long frame still advances one string.
  _curTime = Interval;
}

void LoadingTextAnim::Describe(Engine::TypeBuilder<LoadingTextAnim>& type) {
  type.Members<&LoadingTextAnim::_loadingText, &LoadingTextAnim::Interval>();
}

}  // namespace Story
