/*
 * Sends pool mistakes to the log as fatal entries, with the pool's text carried by an exception
 * that is never thrown here.
 */
#include "framework/data/pool/RecyclablePoolRegistry.h"

#include <stdexcept>

#include "foundation/log/LogManager.h"

namespace Framework {

void ReportPoolFault(const std::string& message, const std::string& pool) {
  using namespace Foundation;
  LogManager::LogFatal(message, std::make_exception_ptr(std::runtime_error(pool)), LogModules::Recyclable,
                       FatalLevel::P2);
}

}  // namespace Framework
