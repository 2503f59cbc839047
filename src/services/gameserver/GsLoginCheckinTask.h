#pragma once

#include "services/gameserver/IGsTask.h"

namespace Services {

// Makes a new device known to the server, which answers with a GsUserInfo.
class GsLoginCheckinTask : public IGsTask {
 public:
  std::string GsPathProperty() const override { return "/game/login/checkin"; }
  std::set<std::string> GsCommonPropertys() const override {
    return {"app_id",    "device", "v",   "region", "model",        "os_v",      "source",  "language",
            "time_zone", "font",   "sim", "locale", "cpu_max_freq", "cpu_cores", "mem_size"};
  }
  void OnData(Engine::Value& request, GsService&) const override { request.Set("user_id", ""); }
};

}  // namespace Services
