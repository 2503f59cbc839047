#pragma once

namespace GameView {

// Makes the widgets of a level known to view templates.
void RegisterWidgetComponents();

}  // namespace GameView
