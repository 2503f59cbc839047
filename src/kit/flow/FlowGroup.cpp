#include "kit/flow/FlowGroup.h"

#include "engine/base/MainThread.h"
#include "foundation/log/LogManager.h"

namespace App {

// What one action leaves its group with. It works once, however often the action says that it has finished. An action
// that fails, or whose owner goes before it has finished, drops it: then it leaves by itself, a frame later, since
// whoever is being destroyed now must not start the next step.
class FlowGroup::Ticket {
 public:
  explicit Ticket(std::shared_ptr<FlowGroup> group) : _group(std::move(group)) {}
  ~Ticket() {
    if (_group) Engine::MainThread::Post([group = _group] { group->Leave(); });
  }
  Ticket(const Ticket&) = delete;
  Ticket& operator=(const Ticket&) = delete;

  void Use() {
    if (const auto group = std::exchange(_group, nullptr)) group->Leave();
  }

 private:
  std::shared_ptr<FlowGroup> _group;
};

void FlowGroup::Run(const std::vector<FlowChanceAction>& actions, const Framework::FlowActionPtr& step) {
  if (actions.empty()) return step->Complete();
  const std::shared_ptr<FlowGroup> group(new FlowGroup(actions.size(), step));
  for (const FlowChanceAction& action : actions) {
    Foundation::LogManager::Guard("A flow's action failed", "FlowChance", Foundation::FatalLevel::P1, [&] {
      const auto ticket = std::make_shared<Ticket>(group);
      action([ticket] { ticket->Use(); });
    });
  }
}

void FlowGroup::Leave() {
  if (--_running == 0) _step->Complete();
}

}  // namespace App
