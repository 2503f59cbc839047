/*
 * Builds one crowded scene and times three stages of showing it: stepping a frame, collecting the
 * draw calls, and making the finished picture. Every benchmark owns a FullScene, whose constructor
 * fits the screen before it fills the node tree and whose destructor takes the tree down again, so
 * one benchmark's sprites do not weigh on the next. Screen and FrameLoop are singletons that all
 * of them share.
 */
#include <benchmark/benchmark.h>

#include <string>

#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

using namespace Engine;

namespace {

SpriteView* AddSprite(Node* parent, const std::string& name, Vec2 at, int order) {
  Node* node = parent->AddChild(name);
  node->SetLocalPosition(at);
  auto* view = node->AddComponent<SpriteView>();
  view->SetSprite(name);
  view->SetOrder(order);
  return view;
}

// A level's screen: 150 stacked tiles, 300 other sprites, 30 texts.
class FullScene {
 public:
  FullScene() {
    Screen::Instance().SetPixelSize(1170, 2532);
    Screen::Instance().Fit();
    AddSprite(_root, "Background/kerf01_story_game_0000_v2", {}, -10);
    for (int i = 0; i < 150; ++i) {
      const int layer = i / 30;
      // A layer has 6 columns and 5 rows, and odd layers stand half a step aside. Tile 37 is in
      // layer 1, column 1, row 1, at x = -4.4 + 1.48 + 0.74 = -2.18 and y = 6 - 1.5 - 0.75 = 3.75.
      const Vec2 at{-4.4f + static_cast<float>(i % 6) * 1.48f + static_cast<float>(layer % 2) * 0.74f,
                    6 - static_cast<float>(i % 30 / 6) * 1.5f - static_cast<float>(layer % 2) * 0.75f};
      Node* tile = _root->AddChild("Tile");
      tile->SetLocalPosition(at);
      tile->AddComponent<SortingGroup>()->SetOrder(10 + i);
      AddSprite(tile, "Common/tile_bg", {}, 0);
      // Adding 1001 keeps the number four digits long, so substr(2) leaves two with the leading
      // zero: i = 0 gives "01" and tile_1001, i = 35 gives tile_1036.
      AddSprite(tile, "Common/tile_10" + std::to_string(i % 36 + 1001).substr(2), {0, 0.17f}, 1);
      if (layer < 4) AddSprite(tile, "Common/tile_shade", {}, 2)->SetAlpha(0.5f);
    }
    for (int i = 0; i < 30; ++i) {
      const Vec2 at{-5 + static_cast<float>(i % 6) * 2, -3 - static_cast<float>(i / 6) * 1.5f};
      for (int part = 0; part < 10; ++part) AddSprite(_root, "Common/badge_count", at, 200 + part);
      auto* text = _root->AddChild("Text")->AddComponent<TextView>();
      text->Owner()->SetLocalPosition(at);
      text->SetText(std::to_string(i * 997));
      text->SetOrder(300);
    }
  }
  ~FullScene() { _root->DestroyNow(); }

  // Child 0 is the background, so the tiles are children 1 to 150. Another child added before them
  // would shift this index.
  Node* TopTile() const { return _root->Child(150); }

 private:
  Node* _root = Node::Create("Scene");
};

// One frame without drawing, while a tile moves.
void FrameOfFullScene(benchmark::State& state) {
  const FullScene scene;
  float x = 0;
  for (auto _ : state) {
    scene.TopTile()->SetLocalPosition({x += 0.001f, 0});
    FrameLoop::Instance().Step(1.0 / 60);
  }
}
BENCHMARK(FrameOfFullScene)->Unit(benchmark::kMicrosecond);

// Sorting and collecting everything that the driver is told. isReordered: a tile changes its place in the order.
void CollectFullScene(benchmark::State& state) {
  const FullScene scene;
  auto* group = scene.TopTile()->Get<SortingGroup>();
  const bool isReordered = state.range(0) != 0;
  for (auto _ : state) {
    // The last tile has order 10 + 149 = 159, and the lowest bit flips it between 159 and 158, the
    // order of the tile before it.
    if (isReordered) group->SetOrder(group->Order() ^ 1);
    Screen::Instance().Draw();
  }
  state.counters["calls"] = Screen::Instance().CallCount();
  state.counters["quads"] = Screen::Instance().QuadCount();
}
BENCHMARK(CollectFullScene)->ArgName("reordered")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

// The whole picture through the machine's driver, read back.
void PictureOfFullScene(benchmark::State& state) {
  const FullScene scene;
  Screen::Instance().Picture();  // hands the pictures to the driver
  for (auto _ : state) benchmark::DoNotOptimize(Screen::Instance().Picture());
}
BENCHMARK(PictureOfFullScene)->Unit(benchmark::kMillisecond);

}  // namespace
