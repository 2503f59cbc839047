/*
 * Runs the steps in their order, each under its own guard, so the rest still run.
 */
#include "app/start/LaunchList.h"

#include "foundation/log/LogManager.h"

namespace App {

void LaunchList::Run(const Steps& steps) {
  for (const LaunchStep& step : steps) {
    Foundation::LogManager::Guard("冷启动异常：" + step.Name, "Launch", Foundation::FatalLevel::P0, step.Work);
  }
}

}  // namespace App
