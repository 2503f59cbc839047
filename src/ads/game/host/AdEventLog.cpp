/*
 * Writes one log line for an event, with each parameter as a pair in brackets: keys a and b with
 * values x and y end the line as “[a, x],[b, y]”.
 */
#include "ads/game/host/AdEventLog.h"

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"

namespace Ads {

void AdEventLog::Print(const char* channel, const std::string& name, const Engine::Value::Object& param) {
  std::vector<std::string> pairs;
  for (const auto& [key, value] : param) pairs.push_back("[" + key + ", " + value.ToText() + "]");
  Foundation::LogManager::LogInfo("【Adlog】[" + std::string(channel) + "]: Name: " + name +
                                  " , params: " + Engine::Invariant::Join(pairs, ","));
}

}  // namespace Ads
