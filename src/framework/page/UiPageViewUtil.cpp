/*
 * Writes the page view's messages to the engine log behind a common prefix; errors are also
 * reported as fatal ones.
 */
#include "framework/page/UiPageViewUtil.h"

#include "engine/base/Log.h"
#include "foundation/log/LogManager.h"

namespace Framework {

void UiPageViewUtil::Log(const std::string& msg) { Engine::Log::Info("PageView -- " + msg); }

void UiPageViewUtil::LogError(const std::string& msg) {
  Log(msg);
  Foundation::LogManager::LogFatal(msg, nullptr, Foundation::LogModules::PageView, Foundation::FatalLevel::P1);
}

}  // namespace Framework
