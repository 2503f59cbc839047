/*
 * Starts a thousand tweens on the nodes of one tree and times the frame loop while it advances
 * them.
 */
#include <benchmark/benchmark.h>

#include "engine/base/FrameLoop.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"

using namespace Engine;

namespace {

// A frame of 1,000 running tweens: half of them move, a quarter scale, a quarter fade.
void Frame1000Tweens(benchmark::State& state) {
  Node* root = Node::Create("root");
  for (int i = 0; i < 1000; ++i) {
    Node* node = root->AddChild("tile");
    auto* view = node->AddComponent<SpriteView>();
    // Odd numbers move, those with remainder 2 by four scale, and multiples of four fade.
    Tween tween = i % 2   ? Tween::Move(*node, {1, 2}, 1)
                  : i % 4 ? Tween::Scale(*node, 1.2f, 1)
                          : Tween::Fade(*view, 0, 1);
    // Without an end, all tweens still run however many iterations the library chooses.
    tween.Loops(TweenRun::Endless, LoopKind::Yoyo);
  }
  FrameLoop::Instance().Step(0.01);
  for (auto _ : state) FrameLoop::Instance().Step(0.016);
  root->DestroyNow();
  FrameLoop::Instance().Step(0);
}
BENCHMARK(Frame1000Tweens)->Unit(benchmark::kMicrosecond);

}  // namespace
