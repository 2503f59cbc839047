// A frame of the title over a reward, while its letters grow onto their arc.

#include <benchmark/benchmark.h>

#include "engine/base/Files.h"
#include "engine/scene/Node.h"
#include "kit/animation/TextSteps.h"

namespace {

void TitleOnItsArc(benchmark::State& state) {
  Engine::Folders::SetPackage(VELMORA_PACKAGE_FOLDER);
  Engine::Node* node = Engine::Node::Create("Title");
  auto* label = node->AddComponent<Engine::TextView>();
  auto* arise = node->AddComponent<App::AnimationScriptTextArise>();
  auto* curve = node->AddComponent<App::AnimationScriptTextCircleCurve>();
  auto* both = node->AddComponent<App::AnimationScriptTextCurveArise>();
  label->SetText("Congratulations!");
  // All three scripts work on the same label, as the combined one drives the other two.
  arise->textLabel = curve->textLabel = both->textLabel = label;
  arise->nextDelay = 1000;
  both->ariseAni = arise;
  both->curveAni = curve;
  // Plays only after the label and both partners are set.
  both->PlayAni();
  // Called directly, without a frame loop, so the time holds this script's update and no other
  // component's.
  for (auto _ : state) both->OnUpdate();
  node->DestroyNow();
}
BENCHMARK(TitleOnItsArc)->Unit(benchmark::kMicrosecond);

}  // namespace
