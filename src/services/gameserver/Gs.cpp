#include "services/gameserver/Gs.h"

namespace Services {

namespace {
Atomic<GsUser>& Current() {
  static auto* current = new Atomic<GsUser>;  // stays for the login that runs while the program ends
  return *current;
}
}  // namespace

GsUser Gs::GetUserInfo() { return Current().Get(); }
void Gs::SetUserInfo(GsUser user) { Current().Set(std::move(user)); }

Engine::Routine Gs::AutoLogin(Atomic<Result>& result, IRouter& router) {
  return router.Send(std::string(Pattern) + "/autologin", nullptr, result);
}

std::string Gs::GetTaskPath(const IGsTask& task) {
  const std::string path = task.GsPathProperty();
  if (path.empty()) throw LogicException("task not found GsPathProperty", Result::ERRNO_INTERNAL_SERVER_ERROR);
  return path;
}

}  // namespace Services
