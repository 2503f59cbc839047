/*
 * Runs download jobs and their queue against a test HTTP server with scripted answers, then
 * compares callbacks, files on disk and the requests that arrived. Tests start a job and step the
 * frame loop by hand until the job's state or the shared Trace shows what they wait for. Many
 * cases run one job several times, or two jobs on one address, because what matters is what an
 * earlier attempt leaves for the next.
 */
#include <gtest/gtest.h>
#include <sys/resource.h>

#include <chrono>
#include <csignal>
#include <fstream>
#include <thread>

#include "engine/base/Clock.h"
#include "engine/base/FrameLoop.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/FileUtils.h"
#include "foundation/data/Guid.h"
#include "foundation/download/ITextureDecoder.h"
#include "foundation/download/QVDownloadManager.h"
#include "foundation/download/QVDownloadQueue.h"
#include "foundation/download/QVFileDownloader.h"
#include "foundation/download/QVResumableDownloader.h"
#include "foundation/download/QVTextureDownloader.h"
#include "support/FaultRecorder.h"
#include "support/HttpServer.h"
#include "support/TestFolder.h"

// A picture for the texture jobs; the drawing side has the real one.
class Engine::Texture {
 public:
  std::string Content;
};

namespace Foundation {
namespace {

using TestSupport::HttpAnswer;
using TestSupport::HttpRequest;

// Where ReadText yields nothing, "(none)" takes its place, so a comparison fails with a visible
// value.
std::string Read(const std::string& path) { return Engine::Files::ReadText(path).value_or("(none)"); }

class DownloadTest : public testing::Test {
 protected:
  // This body runs before the members are destroyed, so the manager shared by the tests is reset
  // while Server, Folder and Trace still exist for the jobs' callbacks.
  ~DownloadTest() override { QVDownloadManager::Reset(); }

  // Each job made here writes its destination and its outcome into Trace, so "first- first+ "
  // means one failure followed by one success. The callbacks hold this, so a job must not report
  // once the fixture is gone.
  template <class Downloader>
  std::shared_ptr<Downloader> Make(const std::string& path, const std::string& des) {
    auto job = std::make_shared<Downloader>();
    job->SetUrl(Server.Address(path), Folder / des);
    job->SuccessCallbacks.Add([this, des](QVDownloaderInterface&) { Trace += des + "+ "; });
    job->FailCallbacks.Add([this, des](QVDownloaderInterface&, const std::string&) { Trace += des + "- "; });
    return job;
  }
  template <class Condition>
  void FramesUntil(Condition condition) {
    // The loop has no limit of its own, so the condition must be one that is bound to come true.
    // The sleep lets real time pass for the server, whatever length the step claims.
    while (!condition()) {
      Engine::FrameLoop::Instance().Step(0.001);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
  }
  // Starts the job and waits for its end.
  bool Run(QVDownloaderInterface& job) {
    // Tests run the same job again after a failure, which relies on Start leaving the old end
    // state at once; otherwise the wait would end on the result of the previous run.
    job.Start();
    FramesUntil([&] { return job.State() == DownloaderState::Success || job.State() == DownloaderState::Fail; });
    return job.State() == DownloaderState::Success;
  }
  // Counts the direct entries of the folder, so a partial file left beside its destination shows
  // up as one too many.
  size_t FilesLeft() const {
    return std::distance(std::filesystem::directory_iterator(Folder / ""), std::filesystem::directory_iterator());
  }

  TestSupport::TestFolder Folder;
  TestSupport::HttpServer Server;
  std::string Trace;
};

TEST_F(DownloadTest, JobsForOneAddressShareOneTransfer) {
  // The body goes out as 300, 300, 300 and 100 bytes with pauses between them. That leaves time
  // for the second job to join, and gives it more than two progress steps.
  Server.Answer("/file", HttpAnswer{.Body = std::string(1'000, 'x'), .PieceBytes = 300, .PieceSeconds = 0.02});
  const auto first = Make<QVFileDownloader>("/file", "first");
  const auto second = Make<QVFileDownloader>("/file", "second");
  std::vector<int> percents;
  second->ProgressCallbacks.Add([&](QVDownloaderInterface&, int percent) { percents.push_back(percent); });
  first->Start();
  second->Start();
  // Starting a job that is already active must add neither a request nor a second "first+ " to
  // Trace.
  first->Start();
  EXPECT_TRUE(QVDownloadManager::Instance()->DownloaderStillActive(*second));
  second->Stop();  // it began nothing
  FramesUntil([&] { return second->State() == DownloaderState::Success; });
  EXPECT_EQ(Trace, "first+ second+ ");
  EXPECT_EQ(Server.Requests().size(), 1u);
  EXPECT_EQ(Read(Folder / "first").size(), 1'000u);
  // Both jobs succeed, but only the destination of the job that began the transfer is written:
  // there is no file "second".
  EXPECT_EQ(FilesLeft(), 1u);
  EXPECT_TRUE(std::is_sorted(percents.begin(), percents.end()) && percents.size() > 2);
}

TEST_F(DownloadTest, AFailedTransferLeavesTheOldFileAndNothingBesides) {
  std::ofstream(Folder / "file") << "old";
  const std::string body(100'000, 'x');
  Server.Answer("/cut", HttpAnswer{.Body = body, .BreakAfter = 50'000});
  Server.Answer("/broken", HttpAnswer{.Status = 500});
  Server.Answer("/stuck", HttpAnswer{.Body = body, .PieceBytes = 50'000, .PieceSeconds = 30});
  // The three answers fail in different ways: the connection breaks halfway, the status is an
  // error, or the server pauses for 30 seconds after half the body. Only the last gets 0 as its
  // second limit, so that the job gives up during the pause.
  for (const char* path : {"/cut", "/broken", "/stuck"}) {
    const auto job = Make<QVFileDownloader>(path, "file");
    job->SetTimeoutSeconds(300, std::string(path) == "/stuck" ? 0 : 10);
    EXPECT_FALSE(Run(*job)) << path;
    EXPECT_NE(job->ErrorMsg(), "") << path;
  }
  EXPECT_EQ(Read(Folder / "file"), "old");
  EXPECT_EQ(FilesLeft(), 1u);
  Server.Answer("/whole", HttpAnswer{.Body = "new"});
  EXPECT_TRUE(Run(*Make<QVFileDownloader>("/whole", "file")));
  EXPECT_EQ(Read(Folder / "file"), "new");
}

TEST_F(DownloadTest, AStartAfterAStopGetsATransferOfItsOwn) {
  std::string body;
  // Joined numbers make a body of 88,890 bytes in which a lost, doubled or misplaced stretch shows
  // up when the text is compared; a body of equal letters would hide it.
  for (int i = 0; i < 20'000; ++i) body += std::to_string(i);
  Server.Answer("/file", HttpAnswer{.Body = body, .ETag = "\"1\"", .PieceBytes = 30'000, .PieceSeconds = 0.01});
  const auto first = Make<QVResumableDownloader>("/file", "first");
  const auto second = Make<QVResumableDownloader>("/file", "first");
  // The first pass stops one job and starts another with the same address and destination; the
  // second pass stops and restarts the same job.
  for (const auto& restarted : {second, first}) {
    Trace.clear();
    bool isUnderway = false;
    // The callback of the previous pass refers to an isUnderway that no longer exists, so it has
    // to go before first is started again.
    first->ProgressCallbacks.Clear();
    first->ProgressCallbacks.Add([&](QVDownloaderInterface&, int percent) { isUnderway = percent > 5; });
    first->Start();
    FramesUntil([&] { return isUnderway; });
    first->Stop();
    restarted->Start();
    FramesUntil([&] { return restarted->State() == DownloaderState::Success; });
    // Both jobs write "first" into Trace. When the other job takes over, the stopped one reports
    // its failure and the new one its success. When the stopped job itself is restarted, only the
    // success is reported.
    EXPECT_EQ(Trace, restarted == first ? "first+ " : "first- first+ ");
    EXPECT_EQ(Read(Folder / "first"), body);
    EXPECT_EQ(FilesLeft(), 1u);
  }
}

TEST_F(DownloadTest, AStayInTheBackgroundIsNoSilenceOfTheServer) {
  Engine::SetClock clock(1'700'000'000'000);
  Engine::Clock::SetCurrent(&clock);
  Server.Answer("/file", HttpAnswer{.Body = std::string(1'000, 'x'), .PieceBytes = 500, .PieceSeconds = 0.05});
  const auto job = Make<QVFileDownloader>("/file", "file");
  job->Start();
  Engine::FrameLoop::Instance().Step(0.001);
  // The clock jumps one hour ahead without a single frame in between. The job must not take that
  // gap for an hour in which the server sent nothing.
  clock.Milliseconds += 3'600'000;  // no frames meanwhile
  EXPECT_TRUE(Run(*job));
  // The clock is a local of this test, so it must not stay the current one after the test ends.
  Engine::Clock::SetCurrent(nullptr);
}

TEST_F(DownloadTest, ABrokenTransferGoesOnWhereItStopped) {
  std::string body;
  for (int i = 0; i < 20'000; ++i) body += std::to_string(i);
  const auto job = Make<QVResumableDownloader>("/file", "file");
  // The partial file is named after the destination and the MD5 of the address, so a later run for
  // the same address finds it again.
  const std::string partial = Folder / "file." + CSVUtils::MD5EncryptString(job->Url());
  // The break comes after 40,000 bytes of each answer, not of the whole body. Two failed runs
  // therefore store 40,000 and then 80,000 bytes, and the third asks for the remaining 8,890.
  Server.Answer("/file", HttpAnswer{.Body = body, .ETag = "\"1\"", .BreakAfter = 40'000});
  EXPECT_FALSE(Run(*job));
  EXPECT_EQ(Read(partial), body.substr(0, 40'000));
  EXPECT_FALSE(Run(*job));
  EXPECT_EQ(Read(partial), body.substr(0, 80'000));
  Server.Answer("/file", HttpAnswer{.Body = body, .ETag = "\"1\""});
  EXPECT_TRUE(Run(*job));
  EXPECT_EQ(Read(Folder / "file"), body);
  EXPECT_EQ(FilesLeft(), 1u);
  const auto requests = Server.Requests();
  EXPECT_EQ(requests.at(0).Header("range"), "bytes=0-");
  EXPECT_EQ(requests.at(2).Header("range"), "bytes=80000-");
  // With If-Range the server sends the rest only if the tag still matches, and the whole body
  // otherwise.
  EXPECT_EQ(requests.at(2).Header("if-range"), "\"1\"");
}

TEST_F(DownloadTest, OnAFullDiskNothingStaysThatTakesTheLastRoom) {
  // Writing past the file size limit raises SIGXFSZ, which ends the process by default. With the
  // signal ignored, the write fails with an error, much as on a full disk.
  signal(SIGXFSZ, SIG_IGN);
  rlimit before;
  getrlimit(RLIMIT_FSIZE, &before);
  // 20,000 bytes per file is too little for either 100,000-byte write. Only the soft limit is
  // lowered, since a process without privileges could not raise the hard one again.
  const rlimit full{20'000, before.rlim_max};
  Server.Answer("/film", HttpAnswer{.Body = std::string(100'000, 'x'), .ETag = "\"1\""});
  setrlimit(RLIMIT_FSIZE, &full);
  EXPECT_FALSE(Run(*Make<QVResumableDownloader>("/film", "film")));
  EXPECT_FALSE(FileUtils::WriteAllBytesAsync(Folder / "picture", FileUtils::Bytes(100'000)).get().Success);
  setrlimit(RLIMIT_FSIZE, &before);
  // A broken connection leaves its part for the next run, but here even the resumable job must
  // remove what it wrote.
  EXPECT_EQ(FilesLeft(), 0u);
}

TEST_F(DownloadTest, PartsOfTwoVersionsNeverComeTogether) {
  const std::string old(1'000, 'o');
  // Mixing 600 old bytes with the last 900 fresh ones would also give 1,500 bytes, so the contents
  // are compared and not just the size.
  const std::string fresh(1'500, 'f');
  const struct {
    const char* Name;
    HttpAnswer Second;
    // True where the second run must succeed by taking the fresh body from its beginning, false
    // where the answer cannot be used and the run must fail.
    bool IsWhole;
  } cases[] = {
      {"no ranges", {.Body = fresh, .Ranges = false}, true},
      {"changed", {.Body = fresh, .ETag = "\"2\""}, true},
      {"changed since", {.Body = fresh, .Headers = {{"Last-Modified", "Tue, 02 Jan 2024 00:00:00 GMT"}}}, true},
      {"wrong part", {.Status = 206, .Body = fresh, .Headers = {{"Content-Range", "bytes 0-1499/1500"}}}, false},
      {"status", {.Status = 404}, false}};
  for (const auto& expected : cases) {
    Server.Answer("/file", HttpAnswer{.Body = old, .ETag = "\"1\"", .BreakAfter = 600});
    const auto job = Make<QVResumableDownloader>("/file", "file");
    EXPECT_FALSE(Run(*job));
    Server.Answer("/file", expected.Second);
    EXPECT_EQ(Run(*job), expected.IsWhole) << expected.Name;
    if (!expected.IsWhole) {
      // A refused answer also costs the old part. The next run then starts from nothing and gets
      // the fresh body whole.
      EXPECT_EQ(FilesLeft(), 0u) << expected.Name;
      Server.Answer("/file", HttpAnswer{.Body = fresh});
      EXPECT_TRUE(Run(*job)) << expected.Name;
    }
    EXPECT_EQ(Read(Folder / "file"), fresh) << expected.Name;
    // The failing cases expect an empty folder, so the finished file must not remain for the next
    // case.
    std::filesystem::remove(Folder / "file");
  }
}

TEST_F(DownloadTest, WithoutAnETagTheDateVouchesForAPart) {
  const std::string body(1'000, 'x');
  for (const std::string date : {"Mon, 01 Jan 2024 00:00:00 GMT", ""}) {
    HttpAnswer answer{.Body = body, .BreakAfter = 600};
    if (!date.empty()) answer.Headers = {{"Last-Modified", date}};
    Server.Answer("/file", answer);
    const auto job = Make<QVResumableDownloader>("/file", "file");
    EXPECT_FALSE(Run(*job));
    answer.BreakAfter.reset();
    Server.Answer("/file", answer);
    EXPECT_TRUE(Run(*job));
    // With a date the 600 stored bytes can be checked against the server's version and are kept.
    // With neither tag nor date nothing ties them to it, so the job begins at 0 again.
    EXPECT_EQ(Server.Requests().back().Header("range"), date.empty() ? "bytes=0-" : "bytes=600-");
    EXPECT_EQ(Server.Requests().back().Header("if-range"), date);
    EXPECT_EQ(Read(Folder / "file"), body);
    EXPECT_EQ(FilesLeft(), 1u);
  }
}

TEST_F(DownloadTest, TheNextDownloadToAPlaceRemovesWhatKilledOnesLeft) {
  // Only the name ending in a Guid looks like an abandoned part. "file.txt" has the same beginning
  // but must stay, which leaves it and the new "file".
  std::ofstream(Folder / ("file." + Guid::New())) << "begun";
  std::ofstream(Folder / "file.txt") << "another file";
  Server.Answer("/file", HttpAnswer{.Body = "new"});
  EXPECT_TRUE(Run(*Make<QVFileDownloader>("/file", "file")));
  EXPECT_EQ(FilesLeft(), 2u);
}

TEST_F(DownloadTest, APictureIsFetchedOnceAndThenLoadedFromItsDestination) {
  struct Decoder : ITextureDecoder {
    std::shared_ptr<Engine::Texture> Decode(std::string_view bytes) override {
      // Null marks bytes that are no picture; the damaged file at the end of the test depends on
      // this.
      return bytes.starts_with("picture") ? std::make_shared<Engine::Texture>(std::string(bytes)) : nullptr;
    }
  } decoder;
  ITextureDecoder::SetCurrent(&decoder);
  Server.Answer("/image", HttpAnswer{.Body = "picture 1"});
  const auto job = Make<QVTextureDownloader>("/image", "cache/image");
  EXPECT_TRUE(Run(*job));
  // A new job with the same destination succeeds without a request, because the picture is already
  // there.
  EXPECT_TRUE(Run(*Make<QVTextureDownloader>("/image", "cache/image")));
  EXPECT_EQ(job->ImageTexture()->Content, "picture 1");
  EXPECT_EQ(Server.Requests().size(), 1u);

  Server.Answer("/slow", HttpAnswer{.Body = "picture 2", .DelaySeconds = 0.05});
  const auto slow = Make<QVTextureDownloader>("/slow", "cache/slow");
  slow->Start();
  // Two frames claim a minute each while hardly any real time passes. Such long steps must not
  // make the job give up on an answer that takes 0.05 seconds.
  for (int i = 0; i < 2; ++i) Engine::FrameLoop::Instance().Step(60);
  EXPECT_TRUE(Run(*slow));

  Server.Answer("/silent", HttpAnswer{.DelaySeconds = 30});
  const auto waiting = Make<QVTextureDownloader>("/silent", "cache/none");
  waiting->SetTimeoutSeconds(300, 0);
  EXPECT_FALSE(Run(*waiting));

  // The file exists but does not decode, so the job has to fetch the picture again, which makes
  // the second request for this address.
  std::ofstream(Folder / "cache/image") << "damaged";
  EXPECT_TRUE(Run(*job));
  EXPECT_EQ(Server.Requests("/image").size(), 2u);
}

TEST_F(DownloadTest, TheQueueStartsTheNewestFirstOneAtATime) {
  for (const char* path : {"/a", "/b", "/c", "/d"}) Server.Answer(path, HttpAnswer{.Body = path});
  QVDownloadQueue queue;
  queue.SetMaxConcurrent(1);
  queue.OneItemSuccess.Add([&](QVDownloadQueue&, QVDownloaderInterface& job) {
    Trace += job.Des().back();
    // Adding from inside the callback puts d ahead of the older a, and it also keeps the queue
    // from finishing early: QueueFinished comes once, after a.
    if (Trace == "c") queue.Add(Server.Address("/d"), Folder / "d");
  });
  int finished = 0;
  queue.QueueFinished.Add([&] { ++finished; });
  for (const std::string name : {"a", "b", "c"}) queue.Add(Server.Address("/" + name), Folder / name);
  const auto again = std::make_shared<QVFileDownloader>();
  again->SetUrl(Server.Address("/a"), Folder / "x");
  // The address of a is already queued, so the job is refused even though its destination differs.
  EXPECT_FALSE(queue.AddToLast(again));
  queue.Remove(Server.Address("/b"));
  queue.Resume();
  EXPECT_EQ(queue.GetWorkingQueue().size(), 1u);
  FramesUntil([&] { return Trace.size() == 3; });
  // c is the newest at the start, b was removed, d arrives when c ends, and a is left for last.
  EXPECT_EQ(Trace, "cda");
  EXPECT_EQ(finished, 1);
}

TEST_F(DownloadTest, JobsThatFailAtOnceNeverExceedTheLimitAndAPausedQueueKeepsItsFailures) {
  // No folder can be made where a file has this name, so the jobs below fail before they send a
  // request.
  std::ofstream(Folder / "blocked") << "a file where a folder is needed";
  Server.Answer("/late", HttpAnswer{.Status = 503, .DelaySeconds = 0.05});
  QVDownloadQueue queue;
  queue.OneItemFail.Add(
      [&](QVDownloadQueue&, QVDownloaderInterface& job, const std::string&) { Trace += job.Des().back(); });
  for (const std::string name : {"a", "b", "c", "d", "e"}) {
    const auto job = std::make_shared<QVResumableDownloader>();
    job->SetUrl(Server.Address("/" + name), Folder / ("blocked/" + name));
    queue.AddToLast(job);
  }
  queue.Resume();
  // No frame has been stepped yet: all five failures happen inside Resume, one after the other, in
  // the order in which AddToLast lined them up.
  EXPECT_EQ(Trace, "abcde");
  EXPECT_TRUE(Server.Requests().empty());

  queue.Add(Server.Address("/late"), Folder / "l");
  queue.Pause();
  FramesUntil([&] { return !queue.GetWorkingQueue().empty(); });
  EXPECT_EQ(queue.GetWorkingQueue().front()->State(), DownloaderState::Pending);
  // The failure of l is held back while the queue is paused; its letter reaches Trace only after
  // Resume.
  EXPECT_EQ(Trace, "abcde");
  queue.Resume();
  FramesUntil([&] { return Trace == "abcdel"; });
}

}  // namespace
}  // namespace Foundation
