#pragma once

#include "services/core/Boot.h"
#include "services/core/TaskQueue.h"
#include "services/gameserver/GsCommonFields.h"
#include "services/gameserver/GsUserInfo.h"
#include "services/gameserver/IGsClient.h"
#include "services/gameserver/IGsTask.h"

namespace Services {

// The game server behind "gameserver://". "/autologin" answers with the player's GsUserInfo, from memory, from the
// store or, on a new device, from the server. Every other path goes to the server, with an IGsTask, a dictionary or
// nothing; a dictionary gets all common fields. Requests run one at a time.
class GsService : public Router {
 public:
  // baseURL: of the server, http or https; others throw. router: where the store and the web are.
  explicit GsService(const std::string& baseURL, IRouter& router = Boot::Instance());

  using Router::Send;
  bool Send(const std::string& uri, const Value& data, const ResultCallback& result) override;

  const GsCommonFields Fields = GsCommonFields::OfThisDevice();

 private:
  using KeySet = std::optional<std::set<std::string>>;  // none: all of them

  // Runs the work on the queue and answers with what it gives or how it fails.
  void Answer(const ResultCallback& result, std::function<Result()> work);
  GsUser GetUserInfo();
  void OnCommonData(Engine::Value& request, const KeySet& keySet);
  Result SendData(const std::string& path, const Value& data);
  Value SendTask(const IGsTask& task);  // throws when the server refuses it
  Result Exchange(const std::string& path, const Value& request);

  IRouter& _router;
  const std::unique_ptr<IGsClient> _client;
  TaskQueue _taskQueue;
};

}  // namespace Services
