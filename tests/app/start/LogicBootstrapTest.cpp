#include <gtest/gtest.h>

#include "app/start/LogicBootstrap.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "engine/scene/Node.h"
#include "remote/analytics/EsAppCommonFields.h"
#include "services/core/Boot.h"
#include "standin/StandInServer.h"
#include "support/TestFolder.h"

using Engine::Value;

TEST(LogicBootstrap, EventsNameTheUserOfTheGameServerOnceItIsKnown) {
  const TestSupport::TestFolder folder;
  const TestSupport::StandInServer server({}, {});
  const Value settings = Value::Object{
      {"GameServerUrl", server.Address()}, {"StoreKey", std::string(32, 'k')}, {"StoreIv", std::string(16, 'i')}};
  Engine::Folders::SetPackage(folder / "package");
  // The file must lie in the package before the component is added, so that the start can read the
  // server's address.
  Engine::Files::WriteSafely(folder / "package/resources/BasicModuleConfig/InfrastructureConfig.json",
                             Engine::Json::Write(settings));
  const auto user = [] {
    Value::Object event;
    return Remote::EsAppCommonFields::GetParamAfterAddAppCommonFields(event).GetOr("bp_user_id", Value());
  };

  Engine::Node* node = Engine::Node::Create("Services");
  node->AddComponent<App::LogicBootstrap>();
  Engine::FrameLoop::Instance().Step(0);
  EXPECT_EQ(user(), Value(""));
  while (user() == Value("")) Engine::FrameLoop::Instance().Step(0);
  EXPECT_EQ(user(), Value("u-1"));
  node->DestroyNow();
  Services::Boot::Reset();
}
