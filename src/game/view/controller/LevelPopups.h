#pragma once

#include <string_view>

#include "engine/base/Delegate.h"
#include "framework/popup/PopupParam.h"

namespace GameView::LevelPopups {

// Opens a popup by its class name. closed is also called when it cannot open: the level goes on either way.
void Push(std::string_view popupClass, const Framework::PopupParam& param, Engine::Action closed);
// Closes the topmost one of the class, if one is open.
void Close(std::string_view popupClass);

}  // namespace GameView::LevelPopups
