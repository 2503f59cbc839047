/*
 * Runs the web client against a local server that answers each path as the test has told it:
 * whole, cut short, late, redirected or too large. A call goes out either as a WebRequest, which
 * Run drives frame by frame, or through WebClient::Send, which gives back the finished answer. The
 * tests then compare outcome, status, body and error text, and look in the folder for files that
 * should or should not be there.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <future>

#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "engine/web/WebClient.h"
#include "engine/web/WebRequest.h"
#include "support/HttpServer.h"
#include "support/TestFolder.h"

namespace Engine {
namespace {

using TestSupport::HttpAnswer;
using TestSupport::HttpRequest;

class WebTest : public testing::Test {
 protected:
  // Frames until the request is done.
  const WebAnswer& Run(WebRequest& request) {
    // The answer returned belongs to the request, which must therefore outlive it.
    request.Send();
    while (!request.IsDone()) Frame();
    return request.Answer();
  }
  // The short sleep gives the server and the network real time, as stepping the frame loop alone
  // would only spin.
  void Frame() {
    FrameLoop::Instance().Step(0.001);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }

  TestSupport::HttpServer Server;
  TestSupport::TestFolder Folder;
};

TEST_F(WebTest, TellsOutcomesApart) {
  Server.Answer("/page", HttpAnswer{.Body = "hello"});
  // Two of five bytes arrive, so the body is "he" and the error speaks of the 3 bytes that are
  // absent.
  Server.Answer("/cut", HttpAnswer{.Body = "hello", .BreakAfter = 2});
  // Far longer than the timeout of half a second used below.
  Server.Answer("/slow", HttpAnswer{.Body = "hello", .DelaySeconds = 20});
  Server.Answer("/moved", HttpAnswer{.Status = 302, .Headers = {{"Location", "/page"}}});
  // A redirect from the web to a local file has to end as an error with an empty body.
  Server.Answer("/lured", HttpAnswer{.Status = 302, .Headers = {{"Location", "file:///etc/hostname"}}});
  std::ofstream(Folder / "a file") << "on disk";
  const struct {
    std::string Url;
    WebOutcome Outcome;
    int Status;
    std::string Body;
    std::string Error;  // a part of it
  } cases[] = {{Server.Address("/page"), WebOutcome::Success, 200, "hello", ""},
               {Server.Address("/moved"), WebOutcome::Success, 200, "hello", ""},
               {Server.Address("/none"), WebOutcome::ProtocolError, 404, "Nothing at /none", "404"},
               {Server.Address("/cut"), WebOutcome::ConnectionError, 200, "he", "3 bytes"},
               {Server.Address("/slow"), WebOutcome::ConnectionError, 0, "", "timed out"},
               {Server.Address("/lured"), WebOutcome::ConnectionError, 0, "", "Protocol \"file\""},
               {"http://127.0.0.1:1/", WebOutcome::ConnectionError, 0, "", "nobody answers: "},
               {FileAddress(Folder / "a file"), WebOutcome::Success, 0, "on disk", ""},
               {FileAddress(Folder / "no file"), WebOutcome::ConnectionError, 0, "", "open file"}};
  for (const auto& expected : cases) {
    const WebCall call{.Url = expected.Url, .TimeoutSeconds = 0.5};
    WebRequest request(call);
    // Each address is fetched twice, through frames on this thread and by a direct call on another
    // one, and both must tell the same.
    for (const WebAnswer& answer : {Run(request), std::async([&] { return WebClient::Send(call); }).get()}) {
      EXPECT_EQ(answer.Outcome, expected.Outcome) << expected.Url;
      EXPECT_EQ(answer.Status, expected.Status) << expected.Url;
      EXPECT_EQ(answer.Body, expected.Body) << expected.Url;
      // An empty expected text is found in any error, so the next line is what proves that a
      // success carries none.
      EXPECT_NE(answer.Error.find(expected.Error), std::string::npos) << expected.Url << ": " << answer.Error;
      EXPECT_EQ(answer.Error.empty(), answer.IsSuccess());
    }
  }
}

TEST_F(WebTest, FindsNobodyWhileServersMayNotBeReached) {
  // The switch is static and outlasts the test. It is turned on again before the check, or later
  // tests would not reach their server.
  WebClient::SetOnline(false);
  const WebAnswer answer = WebClient::Send({.Url = Server.Address("/page")});
  WebClient::SetOnline(true);
  EXPECT_TRUE(answer.Error.starts_with(WebAnswer::NobodyThere)) << answer.Error;
}

TEST_F(WebTest, AnAnswerWithoutEndFillsNothing) {
  Server.Answer("/endless", HttpAnswer{.Body = std::string(100'000, 'x')});
  // The empty name keeps the answer in memory, the other one sends it to a file. The limit of half
  // the body must hold both ways.
  for (const std::string file : {"", "file"}) {
    WebCall call{.Url = Server.Address("/endless"), .LargestBody = 50'000};
    if (!file.empty()) call.File = Folder / file;
    const WebAnswer answer = WebClient::Send(call);
    EXPECT_EQ(answer.Outcome, WebOutcome::DataError);
    EXPECT_EQ(answer.Error, "The answer is too large");
    EXPECT_LE(answer.Body.size(), 50'000u);
  }
  // What was written before the limit was reached must be gone too.
  EXPECT_FALSE(std::filesystem::exists(Folder / "file"));
}

TEST_F(WebTest, SendsBodiesAndHeaders) {
  Server.Answer("/", [](const HttpRequest& request) {
    return HttpAnswer{.Body = request.Method + " " + request.Header("x-token") + " " + request.Body};
  });
  // A space becomes %20, the ampersand %26 so that it does not split the fields, and é its two
  // UTF-8 bytes, %C3%A9.
  WebCall call = WebCall::PostForm(Server.Address("/form?x=1"), {{"object", "a b&c"}, {"title", "é"}});
  call.Headers.emplace_back("X-Token", "t");
  EXPECT_EQ(WebClient::Send(call).Body, "POST t object=a%20b%26c&title=%C3%A9");
  // Requests are found by the path without its query. With none recorded, at(0) throws and the
  // test fails.
  const HttpRequest request = Server.Requests("/form").at(0);
  EXPECT_EQ(request.Query, "x=1");
  EXPECT_EQ(request.Header("content-type"), "application/x-www-form-urlencoded");
}

TEST_F(WebTest, AFileIsThereOnlyAfterSuccess) {
  const std::string body(3'000'000, 'x');
  Server.Answer("/whole", HttpAnswer{.Body = body});
  Server.Answer("/cut", HttpAnswer{.Body = body, .BreakAfter = 1'000'000});
  // Thirty pieces at 0.05 seconds each take about 1.5 seconds, which leaves time to abort after a
  // tenth.
  Server.Answer("/slow", HttpAnswer{.Body = body, .PieceBytes = 100'000, .PieceSeconds = 0.05});
  // Nobody has made the folder "new" here, so the client has to.
  WebRequest whole({.Url = Server.Address("/whole"), .File = Folder / "new/whole"});
  EXPECT_TRUE(Run(whole).IsSuccess());
  EXPECT_EQ(whole.Progress(), 1);
  EXPECT_EQ(std::filesystem::file_size(Folder / "new/whole"), body.size());

  WebRequest cut({.Url = Server.Address("/cut"), .File = Folder / "cut"});
  EXPECT_FALSE(Run(cut).IsSuccess());
  EXPECT_FALSE(std::filesystem::exists(Folder / "cut"));

  WebRequest slow({.Url = Server.Address("/slow"), .File = Folder / "slow"});
  slow.Send();
  while (slow.Progress() < 0.1) Frame();
  // While the call runs, the file already stands under its final name. Its presence alone
  // therefore does not mean that it is whole.
  EXPECT_TRUE(std::filesystem::exists(Folder / "slow"));
  // The request is done at once, without a frame, but the file is expected to be gone only after
  // the next one.
  slow.Abort();
  EXPECT_TRUE(slow.IsDone());
  EXPECT_EQ(slow.Answer().Outcome, WebOutcome::ConnectionError);
  Frame();
  EXPECT_FALSE(std::filesystem::exists(Folder / "slow"));
}

TEST_F(WebTest, AStreamMayEndTheCall) {
  Server.Answer("/stream", HttpAnswer{.Body = std::string(1'000'000, 'x')});
  size_t taken = 0;
  WebCall call{.Url = Server.Address("/stream")};
  call.OnHead = [](const WebAnswer& head) { return head.Header("content-length") == "1000000"; };
  // The piece is counted before the comparison, so the one that reaches 100,000 is included and
  // ends the call. The total is thus at least that much, yet below the full million.
  call.OnPiece = [&](const WebAnswer&, std::string_view piece) { return (taken += piece.size()) < 100'000; };
  WebRequest request(call);
  EXPECT_EQ(Run(request).Outcome, WebOutcome::DataError);
  EXPECT_GE(taken, 100'000u);
  EXPECT_LT(taken, 1'000'000u);
}

TEST_F(WebTest, TheTestServerLogsRequestsAsLinesOfJson) {
  Server.LogTo(Folder / "log");
  WebClient::Send(WebCall::Post(Server.Address("/gone?a=b"), "text\n", "text/plain"));
  // One request was sent, so the whole log is a single line and parses as one value. The path has
  // no answer set, hence the 404.
  const Value line = Json::Parse(Files::ReadText(Folder / "log").value());
  EXPECT_EQ(line["path"].AsText(), "/gone");
  EXPECT_EQ(line["query"].AsText(), "a=b");
  EXPECT_EQ(line["body"].AsText(), "text\n");
  EXPECT_EQ(line["status"].AsInt(), 404);
}

}  // namespace
}  // namespace Engine
