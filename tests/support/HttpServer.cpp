/*
 * Serves prepared or computed answers over HTTP on the loopback. Accept runs on a thread of its
 * own and starts a worker for each connection; Serve takes that through Receive, Find, Record and
 * SendAnswer and closes it, so a connection carries one request. The mutex guards the table, the
 * requests, the log file's name and the lists of connections and workers, but it is not held while
 * a handler runs or bytes are sent. The destructor first wakes the threads that sleep or wait,
 * then joins them.
 */
#include "support/HttpServer.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <fstream>
#include <stdexcept>

#include "engine/base/Json.h"

namespace TestSupport {

namespace {

std::string Lower(std::string text) {
  // The parameter is unsigned because tolower is undefined for negative characters other than EOF.
  std::transform(text.begin(), text.end(), text.begin(), [](unsigned char c) { return std::tolower(c); });
  return text;
}

const char* Reason(int status) {
  switch (status) {
    case 200: return "OK";
    case 206: return "Partial Content";
    case 302: return "Found";
    case 400: return "Bad Request";
    case 403: return "Forbidden";
    case 404: return "Not Found";
    case 416: return "Range Not Satisfiable";
    case 500: return "Internal Server Error";
    case 503: return "Service Unavailable";
    default: return "Status";
  }
}

/// Reads one whole request; false when the client has gone.
bool Receive(int connection, HttpRequest& request) {
  std::string text;
  char piece[16384];
  std::size_t headEnd;
  // The head may come in several pieces. What arrives after its blank line already belongs to the
  // body and stays in the text.
  while ((headEnd = text.find("\r\n\r\n")) == std::string::npos) {
    const ssize_t got = recv(connection, piece, sizeof piece, 0);
    if (got <= 0) return false;
    text.append(piece, got);
  }

  std::size_t line = text.find("\r\n");
  const std::string first = text.substr(0, line);
  const std::size_t space = first.find(' ');
  // For "GET /a?b=1 HTTP/1.1" the spaces are at 3 and 10, so six characters from 4 on give
  // "/a?b=1", which splits into the path "/a" and the query "b=1".
  std::string target = first.substr(space + 1, first.rfind(' ') - space - 1);
  request.Method = first.substr(0, space);
  const std::size_t mark = target.find('?');
  request.Path = target.substr(0, mark);
  request.Query = mark == std::string::npos ? "" : target.substr(mark + 1);
  // Here line is the line break before the next header. The last header's own break is at headEnd,
  // which ends the loop, at once if there are no headers.
  while (line < headEnd) {
    const std::size_t start = line + 2;
    line = text.find("\r\n", start);
    const std::size_t colon = text.find(':', start);
    // Skips a line without a colon: the one found then lies in a later line or is npos.
    if (colon >= line) continue;
    const std::size_t value = text.find_first_not_of(' ', colon + 1);
    request.Headers[Lower(text.substr(start, colon - start))] = text.substr(value, line - value);
  }

  // A client that sends this may hold its body back until it is told to go on.
  if (Lower(request.Header("expect")) == "100-continue") {
    const std::string go = "HTTP/1.1 100 Continue\r\n\r\n";
    send(connection, go.data(), go.size(), MSG_NOSIGNAL);
  }
  const std::string length = request.Header("content-length");
  const std::size_t expected = length.empty() ? 0 : std::stoul(length);
  // The reads for the head may have brought some or all of the body, so only the remainder is
  // awaited.
  request.Body = text.substr(headEnd + 4);
  while (request.Body.size() < expected) {
    const ssize_t got = recv(connection, piece, sizeof piece, 0);
    if (got <= 0) return false;
    request.Body.append(piece, got);
  }
  return true;
}

}  // namespace

std::string HttpRequest::Header(const std::string& lowerCaseName) const {
  const auto found = Headers.find(lowerCaseName);
  return found == Headers.end() ? "" : found->second;
}

HttpServer::HttpServer(int port) {
  _listener = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  const int yes = 1;
  // Lets a fixed port be bound again soon after an earlier server used it.
  setsockopt(_listener, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_port = htons(port);
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  socklen_t size = sizeof address;
  // With port 0 the system chooses one, and getsockname tells which.
  if (bind(_listener, reinterpret_cast<sockaddr*>(&address), size) != 0 || listen(_listener, 64) != 0 ||
      getsockname(_listener, reinterpret_cast<sockaddr*>(&address), &size) != 0) {
    close(_listener);
    throw std::runtime_error("No test server on port " + std::to_string(port));
  }
  _port = ntohs(address.sin_port);
  _acceptor = std::thread([this] { Accept(); });
}

HttpServer::~HttpServer() {
  {
    std::lock_guard lock(_mutex);
    _closing = true;
    // Wakes workers that wait in recv or send. Serve erases and closes a connection under the same
    // lock, so no descriptor in this list is closed already.
    for (int connection : _connections) shutdown(connection, SHUT_RDWR);
  }
  _closed.notify_all();
  shutdown(_listener, SHUT_RDWR);
  // Only the acceptor adds workers, so once it has ended the list can be walked without the lock.
  // The workers need that lock to finish, which is why it was released above.
  _acceptor.join();
  for (std::thread& worker : _workers) worker.join();
  close(_listener);
}

std::string HttpServer::Address(const std::string& path) const {
  return "http://127.0.0.1:" + std::to_string(_port) + path;
}

void HttpServer::Answer(const std::string& path, HttpAnswer answer) {
  // A fixed answer becomes a handler that returns a copy for each request, so Find needs to know
  // only one kind.
  Answer(path, [answer = std::move(answer)](const HttpRequest&) { return answer; });
}

void HttpServer::Answer(const std::string& path, Handler handler) {
  std::lock_guard lock(_mutex);
  _table[path] = std::move(handler);
}

std::vector<HttpRequest> HttpServer::Requests(const std::string& path) const {
  std::lock_guard lock(_mutex);
  std::vector<HttpRequest> chosen;
  std::copy_if(_requests.begin(), _requests.end(), std::back_inserter(chosen),
               [&](const HttpRequest& request) { return path.empty() || request.Path == path; });
  return chosen;
}

void HttpServer::LogTo(const std::string& file) {
  std::lock_guard lock(_mutex);
  _logFile = file;
}

void HttpServer::Accept() {
  while (true) {
    const int connection = accept4(_listener, nullptr, nullptr, SOCK_CLOEXEC);
    std::lock_guard lock(_mutex);
    // Checked under the lock in which the destructor sets it, so a connection accepted at the last
    // moment is closed here and gets no worker.
    if (_closing) {
      if (connection >= 0) close(connection);
      return;
    }
    if (connection < 0) continue;
    _connections.push_back(connection);
    _workers.emplace_back([this, connection] { Serve(connection); });
  }
}

void HttpServer::Serve(int connection) {
  HttpRequest request;
  if (Receive(connection, request)) {
    HttpAnswer answer;
    // An exception that left the worker's thread would end the whole test program, so it becomes
    // an answer with status 500.
    try {
      answer = Find(request);
    } catch (const std::exception& error) {
      answer.Status = 500;
      answer.Body = error.what();
    }
    // Recorded before the answer goes out, so a client that has its answer will find its request
    // in Requests. The status is the handler's; a 206 or 416 is only decided in SendAnswer.
    Record(request, answer.Status);
    SendAnswer(connection, request, answer);
  }
  std::lock_guard lock(_mutex);
  std::erase(_connections, connection);
  close(connection);
}

HttpAnswer HttpServer::Find(const HttpRequest& request) const {
  // Copied out so that it runs without the lock and may itself call Answer or Requests.
  Handler handler;
  {
    std::lock_guard lock(_mutex);
    std::string path = request.Path;
    auto found = _table.find(path);
    while (found == _table.end() && path.size() > 1) {
      // Goes up one level at a time and keeps the final slash: "/a/b/c" tries "/a/b/", "/a/" and
      // then "/".
      path.resize(path.find_last_of('/', path.size() - 2) + 1);
      found = _table.find(path);
    }
    if (found != _table.end()) handler = found->second;
  }
  return handler ? handler(request) : HttpAnswer{.Status = 404, .Body = "Nothing at " + request.Path};
}

void HttpServer::Record(const HttpRequest& request, int status) {
  std::lock_guard lock(_mutex);
  _requests.push_back(request);
  if (_logFile.empty()) return;
  Engine::Value headers = Engine::Value::Object();
  for (const auto& [name, value] : request.Headers) headers.Set(name, value);
  const Engine::Value line =
      Engine::Value::Object{{"method", request.Method}, {"path", request.Path}, {"query", request.Query},
                            {"headers", headers},       {"body", request.Body}, {"status", status}};
  // Written under the lock, so lines from several workers do not mix.
  std::ofstream(_logFile, std::ios::app) << Engine::Json::Write(line) << "\n";
}

void HttpServer::SendAnswer(int connection, const HttpRequest& request, const HttpAnswer& answer) {
  Sleep(answer.DelaySeconds);

  int status = answer.Status;
  std::size_t start = 0;
  std::size_t end = answer.Body.size();
  const std::string range = request.Header("range");
  const std::string ifRange = request.Header("if-range");
  std::string head;
  const auto date = answer.Headers.find("Last-Modified");
  // With "If-Range" a range counts only if the client's copy is still current; otherwise the whole
  // body goes out with status 200.
  const bool isSame =
      ifRange.empty() || ifRange == answer.ETag || (date != answer.Headers.end() && ifRange == date->second);
  if (status == 200 && answer.Ranges && range.starts_with("bytes=") && isSame) {
    const std::size_t dash = range.find('-');
    start = std::stoul(range.substr(6, dash - 6));
    // The last byte is included: with a body of 10 bytes, "bytes=2-5" gives start 2 and end 6,
    // "bytes=2-" leaves end at 10, and "bytes=12-" leads to 416.
    if (dash + 1 < range.size()) end = std::min(end, std::stoul(range.substr(dash + 1)) + 1);
    if (start >= end) {
      status = 416;
      head += "Content-Range: bytes */" + std::to_string(answer.Body.size()) + "\r\n";
      start = end = 0;
    } else {
      status = 206;
      head += "Content-Range: bytes " + std::to_string(start) + "-" + std::to_string(end - 1) + "/" +
              std::to_string(answer.Body.size()) + "\r\n";
    }
  }
  if (!answer.ETag.empty()) head += "ETag: " + answer.ETag + "\r\n";
  for (const auto& [name, value] : answer.Headers) head += name + ": " + value + "\r\n";
  head = "HTTP/1.1 " + std::to_string(status) + " " + Reason(status) + "\r\n" + head +
         "Content-Length: " + std::to_string(end - start) + "\r\nConnection: close\r\n\r\n";
  if (!Send(connection, head.data(), head.size()) || request.Method == "HEAD") return;

  // The head has already promised the full length, so the client can tell that the body broke off.
  // For start 2, end 6 and BreakAfter 3 it stops at 5, after three of four bytes.
  const std::size_t stop = std::min(end, start + answer.BreakAfter.value_or(end));
  const std::size_t piece = answer.PieceBytes == 0 ? std::max<std::size_t>(end, 1) : answer.PieceBytes;
  for (std::size_t at = start; at < stop; at += piece) {
    if (!Send(connection, answer.Body.data() + at, std::min(piece, stop - at))) return;
    Sleep(answer.PieceSeconds);
  }
  shutdown(connection, SHUT_WR);
}

bool HttpServer::Send(int connection, const char* bytes, std::size_t count) const {
  while (count > 0) {
    // May take fewer bytes than offered, hence the loop. MSG_NOSIGNAL turns a connection closed by
    // the client into an error result instead of a signal that ends the program.
    const ssize_t sent = send(connection, bytes, count, MSG_NOSIGNAL);
    if (sent <= 0) return false;
    bytes += sent;
    count -= sent;
  }
  return true;
}

void HttpServer::Sleep(double seconds) const {
  if (seconds <= 0) return;
  std::unique_lock lock(_mutex);
  // Waiting releases the mutex, so other connections go on meanwhile, and closing the server cuts
  // the pause short.
  _closed.wait_for(lock, std::chrono::duration<double>(seconds), [this] { return _closing.load(); });
}

}  // namespace TestSupport
