/*
 * Counts frames and real time and rewrites a text about once a second, then starts counting anew.
 */
#include "game/view/controller/PerfMonitor.h"

#include "engine/base/GameTime.h"
#include "engine/device/MemoryUse.h"
#include "engine/scene/Node.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "game/view/widgets/ScreenFit.h"

namespace GameView {

void PerfMonitor::OnCreated() {
  ScreenFit::FitPlace(*Owner());
  Owner()->SetActive(Framework::InfrastructureConfigMgr::Instance().IsDebug());
}

void PerfMonitor::OnUpdate() {
  ++_frames;
  _seconds += Engine::GameTime::RealDelta();
  // Also keeps the division below away from zero seconds.
  if (_seconds < 1) return;
  // Adding 0.5 rounds to the nearest whole number: 59 frames in 1.01 s give 58.4, shown as 58.
  const int rate = static_cast<int>(static_cast<float>(_frames) / _seconds + 0.5f);
  _text->SetText(std::to_string(rate) + " fps   " + std::to_string(Engine::MemoryUse()) + " MB");
  _frames = 0;
  _seconds = 0;
}

void PerfMonitor::Describe(Engine::TypeBuilder<PerfMonitor>& type) { type.Members<&PerfMonitor::_text>(); }

}  // namespace GameView
