/*
 * Checks how the HTTP service turns data into a request and an answer into a result, against a
 * local server that records requests. Requests go through a router that matches the HTTP address
 * pattern, as they do for other callers. The tests cover the blocking, callback and routine forms
 * of sending.
 */
#include <gmock/gmock.h>

#include "engine/base/FrameLoop.h"
#include "services/http/Http.h"
#include "services/http/HttpService.h"
#include "support/FaultRecorder.h"
#include "support/HttpServer.h"

using namespace Services;
using testing::HasSubstr;
using testing::StartsWith;

namespace {

class HttpTest : public testing::Test {
 protected:
  HttpTest() { Bus.Use(std::regex(Http::Pattern), Service); }

  TestSupport::FaultRecorder Faults;
  TestSupport::HttpServer Server;
  std::shared_ptr<HttpService> Service = std::make_shared<HttpService>();
  Router Bus;
};

struct Reply {
  std::string Name;
  // The alias lets the JSON key "name" fill the member Name.
  static void Describe(Engine::TypeBuilder<Reply>& type) { type.Member("Name", &Reply::Name).Alias("name"); }
};

}  // namespace

TEST_F(HttpTest, TheDataDecidesTheRequest) {
  Server.Answer("/", TestSupport::HttpAnswer());
  // Null data makes a GET and other data a POST. Text goes as it is, HttpContent brings its own
  // media type, and an object is written as JSON. Only the start of the header is compared,
  // because a charset may follow.
  const std::tuple<Value, const char*, const char*, const char*> cases[] = {
      {nullptr, "GET", "", ""},
      {"a text", "POST", "text/plain", "a text"},
      {std::make_shared<HttpContent>(HttpContent{"<a/>", "application/xml"}), "POST", "application/xml", "<a/>"},
      {Engine::Value::Object{{"a", 1}}, "POST", "application/json", R"({"a":1})"},
  };
  for (const auto& [data, method, mediaType, body] : cases) {
    Bus.Send(Server.Address("/a"), data);
    const auto request = Server.Requests().back();
    EXPECT_EQ(request.Method, method);
    EXPECT_THAT(request.Header("content-type"), StartsWith(mediaType));
    EXPECT_EQ(request.Body, body);
  }
}

TEST_F(HttpTest, TheAnswerFollowsStatusAndMediaType) {
  const auto of = [](const char* mediaType) { return std::map<std::string, std::string>{{"Content-Type", mediaType}}; };
  // Of these statuses only 200 gives data; 201 and 204 end up in Errmsg like 404, as path, status
  // and body. JSON types are parsed, other text is kept, and the rest becomes Base64, so the bytes
  // of "hello" read "aGVsbG8=". Broken JSON still counts as 200, but without data.
  const std::tuple<TestSupport::HttpAnswer, int, const char*> cases[] = {
      {{.Body = "[1,2]", .Headers = of("application/json; charset=utf-8")}, 200, "[1,2]"},
      {{.Body = "[1,", .Headers = of("text/json")}, 200, ""},
      {{.Body = "hello", .Headers = of("text/html")}, 200, "hello"},
      {{.Body = "hello", .Headers = of("image/png")}, 200, "aGVsbG8="},  // bytes
      {{.Status = 201, .Body = "made", .Headers = of("text/plain")}, 201, "/a [201] made"},
      {{.Status = 204}, 204, "/a [204] "},
      {{.Status = 404, .Body = "gone"}, 404, "/a [404] gone"},
  };
  for (const auto& [answer, number, text] : cases) {
    Server.Answer("/a", answer);
    const Result result = Bus.Send(Server.Address("/a"), nullptr);
    EXPECT_EQ(result.Errno, number);
    // Only the end is compared, since the messages begin with the server's address, which the
    // table leaves out.
    EXPECT_THAT(result.IsOk() ? result.Data.StringValue() : result.Errmsg, testing::EndsWith(text));
  }
}

TEST_F(HttpTest, RequestsRunSideBySideAndEndInTime) {
  using TestSupport::HttpAnswer;
  Server.Answer("/slow", HttpAnswer{.DelaySeconds = 30});
  Server.Answer("/fast", HttpAnswer{.Body = R"({"name":"x"})", .Headers = {{"Content-Type", "application/json"}}});
  // Set before the requests are sent. With an answer delayed by 30 seconds, the slow request can
  // only end by this limit, which turns it into a 500.
  Service->Timeout = 1;
  std::promise<Result> slow;
  Bus.Send(Server.Address("/slow"), nullptr, [&](const Result& result) { slow.set_value(result); });
  Atomic<std::shared_ptr<Reply>> reply;
  const auto routine =
      Engine::RoutineRunner::Shared().Start(Http::Post<Reply>(Server.Address("/fast"), {}, reply, Bus));
  while (routine.IsRunning()) Engine::FrameLoop::Instance().Step(0);
  EXPECT_EQ(reply.Get()->Name, "x");
  // Waits until the callback has filled the promise, so that the callback cannot outlive the local
  // variables it refers to.
  EXPECT_EQ(slow.get_future().get().Errno, 500);
}
