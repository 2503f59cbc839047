#pragma once

#include <memory>

#include "engine/base/Describe.h"

namespace Services {

// Who the player is for the game server. Not changed any more once it is the current one.
struct GsUserInfo {
  std::string Id;
  Engine::Value::Object Config;
  std::string LuaFuncConfig;
  std::string AppAdjustfuuu;
  std::string AppInternalControl;
  int64_t Time = 0;
  std::string Region;
  std::string FirstRegion;
  bool EnFc = false;

  static void Describe(Engine::TypeBuilder<GsUserInfo>& type) {
    type.Member("Id", &GsUserInfo::Id).Alias("user_id");
    type.Member("Config", &GsUserInfo::Config).Alias("config");
    type.Member("LuaFuncConfig", &GsUserInfo::LuaFuncConfig).Alias("lua_func_config");
    type.Member("AppAdjustfuuu", &GsUserInfo::AppAdjustfuuu).Alias("app_adjustfuuu");
    type.Member("AppInternalControl", &GsUserInfo::AppInternalControl).Alias("app_internal_control");
    type.Member("Time", &GsUserInfo::Time).Alias("time");
    type.Member("Region", &GsUserInfo::Region).Alias("region");
    type.Member("FirstRegion", &GsUserInfo::FirstRegion).Alias("first_region");
    type.Member("EnFc", &GsUserInfo::EnFc).Alias("en_fc");
  }
};

using GsUser = std::shared_ptr<GsUserInfo>;

}  // namespace Services
