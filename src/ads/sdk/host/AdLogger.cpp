/*
 * Puts a common prefix before developers' lines, with the advert's type where one is given, and
 * hands faults to the host.
 */
#include "ads/sdk/host/AdLogger.h"

#include "ads/sdk/QVAdManager.h"
#include "foundation/log/LogManager.h"

namespace Ads {

void AdLogger::Log(const std::string& message) { Foundation::LogManager::LogInfo("[Adlog]: " + message); }

void AdLogger::Log(AdType type, const std::string& message) {
  Foundation::LogManager::LogInfo("[Adlog]-" + NameOf(type) + ": " + message);
}

void AdLogger::LogFatal(const std::string& message, const std::exception_ptr& exception) {
  // The provider is reached only through the host, so without one the call does nothing.
  if (QVAdManager::HasHost()) QVAdManager::BasicAdProvider().LogFatal(message, exception);
}

}  // namespace Ads
