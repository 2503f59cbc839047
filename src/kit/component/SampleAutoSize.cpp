/*
 * Shrinks the owner's node evenly when the screen is smaller than the design size, and never
 * enlarges it. The fit is made at creation; each enable and late update then only compares the
 * screen with the size last fitted.
 */
#include "kit/component/SampleAutoSize.h"

#include <algorithm>
#include <sstream>
#include <utility>

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "framework/layout/LayoutControl.h"

namespace App {

namespace {

void LogNumbers(std::initializer_list<float> numbers) {
  std::ostringstream line;
  line << "AutoSizeScale  ";
  const char* between = "";
  for (const float number : numbers) line << std::exchange(between, " ") << number;
  Foundation::LogManager::LogInfo(line.str());
}

}  // namespace

void SampleAutoSize::Follow() {
  if (_screen != Framework::LayoutControl::GetScreenSize()) AutoSizeScale();
}

void SampleAutoSize::AutoSizeScale() {
  // Remembering the size here is what keeps Follow quiet. A change of autoWidth or autoHeight
  // alone does not refit; call this method for that.
  const Engine::Vec2 screen = _screen = Framework::LayoutControl::GetScreenSize();
  const float width = autoWidth > 0 ? autoWidth : Framework::LayoutControl::GetStandardWidth();
  const float height = autoHeight > 0 ? autoHeight : Framework::LayoutControl::GetStandardHeight();
  const Engine::Vec2 scale{screen.X / width, screen.Y / height};
  // The tighter axis decides, with 1 as the ceiling: 900 x 1600 against 1000 x 2000 gives 0.9 and
  // 0.8, so 0.8.
  const float smallest = std::min({scale.X, scale.Y, 1.0f});
  Owner()->SetLocalScale(smallest);
  LogNumbers({scale.X, screen.X, width});
  LogNumbers({scale.Y, screen.Y, height});
  LogNumbers({scale.X, scale.Y, smallest});
}

}  // namespace App
