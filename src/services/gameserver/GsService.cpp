#include "services/gameserver/GsService.h"

#include "services/core/LogicException.h"
#include "services/gameserver/Gs.h"
#include "services/gameserver/GsHttpClient.h"
#include "services/gameserver/GsLoginCheckinTask.h"
#include "services/http/Http.h"
#include "services/storage/Storage.h"

namespace Services {

namespace {

constexpr const char* UserInfoKey = "gs.userinfo";

std::unique_ptr<IGsClient> MakeClient(const std::string& baseURL, IRouter& router) {
  if (!std::regex_search(baseURL, std::regex(Http::Pattern))) {
    throw std::invalid_argument("not support baseURL " + baseURL);
  }
  return std::make_unique<GsHttpClient>(baseURL, router);
}

// {"code":0,"data":…} is a success, {"code":17,"message":"…"} a failure.
Result Unwrap(const Result& reply) {
  if (!reply.IsOk()) return reply;
  const Value code = reply.Data.Get("code");
  const int number = code.IntValue();
  if (!code.IsNull() && number == 0) return Result(reply.Data.Get("data"));
  return {number, reply.Data.Get("message").StringValue()};
}

}  // namespace

GsService::GsService(const std::string& baseURL, IRouter& router)
    : _router(router), _client(MakeClient(baseURL, router)) {
  Use(std::regex("^/autologin"), [this](const std::string&, const Value&, const ResultCallback& result) {
    Answer(result, [this] { return Result(GetUserInfo()); });
  });
}

bool GsService::Send(const std::string& uri, const Value& data, const ResultCallback& result) {
  if (!Router::Send(uri, data, result)) Answer(result, [this, uri, data] { return SendData(uri, data); });
  return true;
}

void GsService::Answer(const ResultCallback& result, std::function<Result()> work) {
  _taskQueue.Run([result, work = std::move(work)] { result(Result::Of(work)); });
}

GsUser GsService::GetUserInfo() {
  if (const GsUser current = Gs::GetUserInfo()) return current;
  GsUser user = Storage::Get(UserInfoKey, _router).GetObject<GsUserInfo>();
  if (!user) {
    user = SendTask(GsLoginCheckinTask()).GetObject<GsUserInfo>();
    if (!user || user->Id.empty()) throw std::runtime_error("the game server knows no user");
    Storage::Set(UserInfoKey, user, _router);
  }
  Gs::SetUserInfo(user);
  return user;
}

void GsService::OnCommonData(Engine::Value& request, const KeySet& keySet) {
  const Engine::Value fields = Engine::Describe(Fields);
  for (const auto& [key, value] : fields.AsObject()) {
    if (!keySet || keySet->contains(key)) request.Set(key, value);
  }
  if (keySet && keySet->contains("user_id")) request.Set("user_id", GetUserInfo()->Id);
}

Result GsService::SendData(const std::string& path, const Value& data) {
  const auto task = data.As<IGsTask>();
  Value request = task ? Value(task->Members()) : data.GetDictionary();
  if (request.IsNull()) request = Engine::Value::Object();
  if (task) {
    OnCommonData(*request.Json(), task->GsCommonPropertys());
    task->OnData(*request.Json(), *this);
  } else if (!data.IsNull()) {
    OnCommonData(*request.Json(), std::nullopt);
  }
  return Exchange(path, request);
}

Value GsService::SendTask(const IGsTask& task) {
  Value request = Engine::Value::Object();
  OnCommonData(*request.Json(), task.GsCommonPropertys());
  task.OnData(*request.Json(), *this);
  const Result result = Exchange(Gs::GetTaskPath(task), request);
  LogicException::Check(result);
  return result.Data;
}

Result GsService::Exchange(const std::string& path, const Value& request) {
  return Unwrap(Atomic<Result>().Get([&](const auto& setter) {
    if (!_client->Send(path, request, setter)) setter({Result::ERRNO_NOT_IMPLEMENTED, "not implemented"});
  }));
}

}  // namespace Services
