#pragma once

#include "engine/base/Event.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/TweenComponent.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/api/IGuideItem.h"

namespace GameCore {
class LevelPlayData;
}

namespace GameView {

class GameViewService;

// The board of the running part: makes the views of its tiles, lets them fly in, keeps them as the rules say and
// hands taps on. Its picture's size is the space for the tiles.
class CheckerBoardView : public Engine::Component, public ICheckerBoardView, public IGuideItem {
 public:
  // Shows the running part. The tiles of the first part fall in one by one; a later part slides in as a whole, and
  // then didAppear is called when the slide begins.
  void Init(GameViewService& service, bool isFirstPart, Engine::Action didAppear);
  Engine::Event<GameCore::LevelPlayData&> PartShown;  // its views are there or on their way

  // Lays it out for the screen; offset: what is kept free at the bottom. Once per level, before Init.
  void AutoLayout(float offset);
  void FitAnew(float growth);  // to a screen that has become so many times as high
  Engine::Vec2 GetSize() const;

  void FlyToCore(GameCore::TileData& tile, Engine::Action finish) override;
  void AddTileView(const GameCore::TileList& addedTiles, bool needDelay, bool playAnim, Engine::Action finish) override;
  void UpdateTileView(const GameCore::TileList& tiles) override;
  void TransformTileView(const GameCore::TileList& tiles) override;
  Engine::Node* GetEffectParentView() override { return _effectParentView.Get(); }
  void Shuffle(const GameCore::TileList& tiles, Engine::Action finish) override;

  GuideItemType GetItemType() override { return GuideItemType::Tile; }
  void StartGuide(bool isStrong) override;

  static void Describe(Engine::TypeBuilder<CheckerBoardView>& type);

 private:
  void InitTileViews(const GameCore::TileList& tiles, Engine::Action didAppear);
  void ShowTilesAppearAnim(const GameCore::TileList& tiles, bool needDelay, bool needAnimation, Engine::Action finish);
  void PlayNextPartAnimation();
  void ClickTileView(GameCore::TileData& tile);

  Engine::Ref<Engine::Node> _effectParentView;
  Engine::Ref<Engine::TweenComponent> _nextPartAnimation;  // the slide
  GameViewService* _service = nullptr;
  float _lift = 0;  // that a screen of another height has brought
  bool _isFirstPart = true;
};

}  // namespace GameView
