#pragma once

#include <string_view>

#include "engine/base/Delegate.h"
#include "framework/popup/PopupParam.h"

// The popups that belong to the running level: they go with it.
namespace GameView::LevelPopups {

// Opens a popup by its class name. closed is also called when it cannot open: the level goes on either way. When the
// level has gone, nobody is told any more.
void Push(std::string_view popupClass, const Framework::PopupParam& param, Engine::Action closed);
bool IsOpen(std::string_view popupClass);
// Closes the topmost one of the class, if one is open.
void Close(std::string_view popupClass);
void CloseAll();  // the level is left

}  // namespace GameView::LevelPopups
