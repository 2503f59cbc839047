/*
 * Times two loads on the node tree: copying a template, and a frame in which a whole board moves.
 * Both build their nodes before the timed loop and go through the shared FrameLoop.
 */
#include <benchmark/benchmark.h>

#include "engine/asset/Catalogue.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/DrawOrder.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"

using namespace Engine;

namespace {

struct Ticking : Component {
  int Ticks = 0;
  void OnUpdate() override { ++Ticks; }
};

// A template of 40 objects, each with a picture, and a hit area on every second one.
std::string FortyObjects() {
  std::string text = R"({"children": {)";
  // The 39 children and their root make 40 objects.
  for (int i = 0; i < 39; ++i) {
    if (i > 0) text += ",";
    text += "\"Object" + std::to_string(i) + R"(": {"at": [1, 2], "SpriteView": {"Order": )" + std::to_string(i) + "}";
    if (i % 2) text += R"(, "BoxArea": [1, 2])";
    text += "}";
  }
  return text + "}}";
}

void CopyTemplateOf40Objects(benchmark::State& state) {
  RegisterEngineComponents();
  ComponentTypes::Register<SpriteView>("SpriteView", "Sprite");
  const Node* source = Catalogue::ReadTemplate(FortyObjects(), "Forty");
  for (auto _ : state) {
    Node* copy = source->Copy();
    state.PauseTiming();
    // The copy is destroyed with the timer stopped, so that only Copy counts and the copies do not
    // pile up.
    copy->DestroyNow();
    FrameLoop::Instance().Step(0);
    state.ResumeTiming();
  }
}
BENCHMARK(CopyTemplateOf40Objects)->Unit(benchmark::kMicrosecond);

// 150 tiles of two pictures each; every tile moves and one changes its place in the order.
void FrameOf150Tiles(benchmark::State& state) {
  Node* board = Node::Create("Board");
  std::vector<Node*> tiles;
  for (int i = 0; i < 150; ++i) {
    Node* tile = board->AddChild("Tile");
    tile->AddComponent<BoxArea>();
    tile->AddComponent<Ticking>();
    tile->AddComponent<SpriteView>()->SetOrder(i / 10);
    tile->AddChild("Picture")->AddComponent<SpriteView>()->SetOrder(i / 10);
    tiles.push_back(tile);
  }
  int frame = 0;
  for (auto _ : state) {
    ++frame;
    // The remainder differs from the last frame's, so no tile is ever set to the place it already
    // has.
    for (Node* tile : tiles) tile->SetLocalPosition({frame % 7 * 0.1f, 0});
    // Frame 20 moves tile 20 from order 2 to 4. Now and then nothing changes: in frame 17, tile 17
    // already has order 1.
    tiles[frame % tiles.size()]->Get<SpriteView>()->SetOrder(frame % 16);
    FrameLoop::Instance().Step(1.0 / 60);
    // Reading the order and the world places keeps their cost in the frame, even if they are
    // worked out only when asked for.
    benchmark::DoNotOptimize(DrawOrder::Now().size());
    for (Node* tile : tiles) benchmark::DoNotOptimize(tile->Child(0)->World());
  }
  board->DestroyNow();
}
BENCHMARK(FrameOf150Tiles)->Unit(benchmark::kMicrosecond);

}  // namespace
