#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"

namespace GameCore {
class LevelPlayData;
}

namespace GameView {

// An overlay for testers, which the developers' panel of the levels opens: names the board on screen, can outline the
// board and the stage row, and leads out of the level.
class DebugView : public Engine::Component {
 public:
  static constexpr const char* KeyGameViewEnableDebugPanel = "KeyGameViewEnableDebugPanel";

  void OnCreated() override;  // hides it
  void Init();                // shows it, if it was left open
  void SetLevel(GameCore::LevelPlayData& board);
  void SetRedRectSize(Engine::Vec2 boardPosition, Engine::Vec2 boardSize, Engine::Vec2 stagingPosition,
                      Engine::Vec2 stagingSize);
  void ClickRectButton();
  void OnClickEntranceBtn();      // opens or closes it, for later levels too
  void SetActiveForScreenShot();  // nothing but the board's names

  static void Describe(Engine::TypeBuilder<DebugView>& type);

 private:
  Engine::Ref<Engine::TextView> _levelText;
  Engine::Ref<Engine::Node> _redRect;
  Engine::Ref<Engine::SpriteView> _checkerBoardRedRect;
  Engine::Ref<Engine::SpriteView> _stagingRedRect;
  Engine::Ref<Engine::Node> _debugPanel;
  bool _isShowRedRect = false;
  bool _enableDebugPanel = false;
};

}  // namespace GameView
