/*
 * Lets the story show tips and popups through the game's own managers and read the current level.
 * Popups are known by their class, both when shown and when hidden.
 */
#include "app/story/VelmoraMainStoryProvider.h"

#include "framework/popup/PopupManager.h"
#include "framework/tips/TipsManager.h"
#include "game/core/level/LevelManager.h"

namespace App {

using Framework::PopupManager;
using Framework::TipsManager;

int VelmoraMainStoryProvider::GetCurLeveIndex() { return GameCore::LevelManager::Instance().GetCurrentLevelIndex(); }

// The tip stays for 3 seconds unless HideToast ends it sooner.
void VelmoraMainStoryProvider::Toast(const std::string& message) { TipsManager::Instance()->ShowTips(message, 3); }
void VelmoraMainStoryProvider::HideToast() { TipsManager::Instance()->HideTips(); }

void VelmoraMainStoryProvider::Show(const Engine::ComponentClass& popup, const Framework::PopupParam& param,
                                    const Engine::Action& popupCloseAction) {
  // The close action travels with the popup to the manager; it isn't called here.
  PopupManager::Instance().Push(popup, param, popupCloseAction);
}

void VelmoraMainStoryProvider::Hide(const Engine::ComponentClass& popup) { PopupManager::Instance().Pop(popup); }

}  // namespace App
