#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

enum class WebOutcome {
  Running,
  Success,
  ConnectionError,  // no connection, broken off, timed out or aborted
  ProtocolError,    // the server answered with an error status
  DataError         // the body could not be taken
};

// Names are compared without regard to case; a name may occur several times.
using WebHeaders = std::vector<std::pair<std::string, std::string>>;

// What came back, as far as it has.
struct WebAnswer {
  WebOutcome Outcome = WebOutcome::Running;
  int Status = 0;     // of HTTP; 0 for files
  std::string Error;  // empty on success; names the status of a ProtocolError
  static constexpr std::string_view NobodyThere = "nobody answers: ";  // the error begins so when no server runs there
  WebHeaders Headers;
  std::string Body;  // empty when it went to a file or to OnPiece

  bool IsSuccess() const { return Outcome == WebOutcome::Success; }
  std::string Header(std::string_view name) const;  // empty when there is none
};

// One exchange with an http, https or file address. Certificates are checked, redirections followed.
struct WebCall {
  std::string Url = {};
  std::string Method = "GET";
  WebHeaders Headers = {};
  std::string Body = {};
  std::string Proxy = {};          // its address; empty: as the environment says
  double TimeoutSeconds = 0;       // for the whole exchange; 0: none
  int64_t LargestBody = 32 << 20;  // bytes; an answer with more fails, so that none fills the memory or the disk

  // Where the body goes instead of into memory: to a file that is gone again unless the call succeeds, or piece by
  // piece to a function that answers false to end the call. The body of an error answer always goes into memory.
  std::filesystem::path File = {};
  std::function<bool(const WebAnswer& head, std::string_view piece)> OnPiece = {};
  // Told once, before the first piece; false ends the call.
  std::function<bool(const WebAnswer& head)> OnHead = {};

  static WebCall Post(std::string url, std::string body, std::string contentType);
  static WebCall PostForm(std::string url, const WebHeaders& fields);
};

// The file address of a path, and back; other addresses give an empty path.
std::string FileAddress(const std::filesystem::path& path);
std::filesystem::path PathOf(std::string_view fileAddress);

}  // namespace Engine
