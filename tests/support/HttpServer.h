#pragma once

#include <atomic>
#include <condition_variable>
#include <cstddef>
#include <functional>
#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <vector>

namespace TestSupport {

struct HttpRequest {
  std::string Method;
  std::string Path;
  std::string Query;
  /// Names in lower case.
  std::map<std::string, std::string> Headers;
  std::string Body;

  std::string Header(const std::string& lowerCaseName) const;
};

/// What the server answers: an ordinary page by default, or one with a fault for the client to cope with.
struct HttpAnswer {
  int Status = 200;
  std::string Body = {};
  std::map<std::string, std::string> Headers = {};
  /// Sent along, and compared with "If-Range", as a header "Last-Modified" is.
  std::string ETag = {};
  /// Whether a "Range" is honoured; otherwise the whole body comes with status 200.
  bool Ranges = true;
  /// Silence before the first byte of the answer.
  double DelaySeconds = 0;
  /// With a size, the body goes out in pieces with a pause after each.
  std::size_t PieceBytes = 0;
  double PieceSeconds = 0;
  /// The connection breaks off after so many bytes of the body.
  std::optional<std::size_t> BreakAfter = {};
};

/// A real HTTP server on the loopback for tests: one table of paths and answers, a thread per connection.
/// A path that ends in "/" answers everything below it that has no entry of its own; others get a 404.
class HttpServer {
 public:
  using Handler = std::function<HttpAnswer(const HttpRequest&)>;

  /// Port 0 takes any free one.
  explicit HttpServer(int port = 0);
  ~HttpServer();
  HttpServer(const HttpServer&) = delete;
  HttpServer& operator=(const HttpServer&) = delete;

  int Port() const { return _port; }
  std::string Address(const std::string& path = "") const;

  void Answer(const std::string& path, HttpAnswer answer);
  void Answer(const std::string& path, Handler handler);

  /// The requests received so far, in order; only those of one path when it is given.
  std::vector<HttpRequest> Requests(const std::string& path = "") const;
  /// Appends every request to a file from now on, one JSON object a line.
  void LogTo(const std::string& file);

 private:
  void Accept();
  void Serve(int connection);
  HttpAnswer Find(const HttpRequest& request) const;
  void Record(const HttpRequest& request, int status);
  void SendAnswer(int connection, const HttpRequest& request, const HttpAnswer& answer);
  bool Send(int connection, const char* bytes, std::size_t count) const;
  void Sleep(double seconds) const;

  int _listener = -1;
  int _port = 0;
  std::atomic<bool> _closing = false;
  mutable std::mutex _mutex;
  mutable std::condition_variable _closed;
  std::map<std::string, Handler> _table;
  std::vector<HttpRequest> _requests;
  std::string _logFile;
  std::vector<int> _connections;
  std::vector<std::thread> _workers;
  std::thread _acceptor;
};

}  // namespace TestSupport
