#include "services/gameserver/GsHttpClient.h"

#include "foundation/log/LogManager.h"
#include "services/http/HttpContent.h"

namespace Services {

using Foundation::LogManager;

bool GsHttpClient::Send(const std::string& path, const Value& data, const ResultCallback& result) {
  const auto content = std::make_shared<HttpContent>(HttpContent{data.ToJson(), "application/json; charset=utf-8"});
  LogManager::LogInfo("[Logic] [GS] " + path + " " + content->Body);
  return _router.Send(BaseURL + path, content, [path, result](const Result& answer) {
    LogManager::LogInfo("[Logic] [GS] [" + std::to_string(answer.Errno) + "] " + path + " " + answer.Errmsg + " " +
                        answer.Data.ToJson());
    result(answer);
  });
}

}  // namespace Services
