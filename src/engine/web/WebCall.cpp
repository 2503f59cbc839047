/*
 * Builds POST calls and translates between paths and file addresses. Escape is the common part:
 * PostForm uses it for names and values, FileAddress for a whole path, and PathOf undoes it.
 */
#include "engine/web/WebCall.h"

#include <charconv>

#include "engine/base/Invariant.h"

namespace Engine {

namespace {

std::string Escape(std::string_view text, std::string_view kept) {
  constexpr char Digits[] = "0123456789ABCDEF";
  std::string escaped;
  for (const unsigned char c : text) {
    const bool isPlain = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9');
    if (isPlain || kept.find(static_cast<char>(c)) != std::string_view::npos) {
      escaped += static_cast<char>(c);
    } else {
      // One byte becomes three characters: a space, 0x20, gives "%20". The loop takes bytes as
      // unsigned, so that those above 127 still index Digits correctly.
      escaped += {'%', Digits[c >> 4], Digits[c & 15]};
    }
  }
  return escaped;
}

}  // namespace

std::string WebAnswer::Header(std::string_view name) const {
  for (const auto& [header, value] : Headers) {
    if (Invariant::EqualsIgnoringCase(header, name)) return value;
  }
  return {};
}

WebCall WebCall::Post(std::string url, std::string body, std::string contentType) {
  WebCall call;
  call.Url = std::move(url);
  call.Method = "POST";
  call.Headers.emplace_back("Content-Type", std::move(contentType));
  call.Body = std::move(body);
  return call;
}

WebCall WebCall::PostForm(std::string url, const WebHeaders& fields) {
  std::string body;
  for (const auto& [name, value] : fields) {
    if (!body.empty()) body += '&';
    // '&' and '=' within a field are escaped, so the bare ones only separate. The '=' also keeps
    // the body from being empty after the first field.
    body += Escape(name, "-._~") + '=' + Escape(value, "-._~");
  }
  return Post(std::move(url), std::move(body), "application/x-www-form-urlencoded");
}

std::string FileAddress(const std::filesystem::path& path) {
  return "file://" + Escape(std::filesystem::absolute(path).string(), "/-._~");
}

std::filesystem::path PathOf(std::string_view fileAddress) {
  constexpr std::string_view Start = "file://";
  if (!fileAddress.starts_with(Start)) return {};
  std::string path;
  for (std::string_view rest = fileAddress.substr(Start.size()); !rest.empty(); rest.remove_prefix(1)) {
    int code = 0;
    // Both characters must be digits of the number: "%41" gives "A", while "%4z" stays as it is.
    if (rest.size() > 2 && rest[0] == '%' && std::from_chars(&rest[1], &rest[3], code, 16).ptr == &rest[3]) {
      path += static_cast<char>(code);
      rest.remove_prefix(2);
    } else {
      path += rest[0];
    }
  }
  return path;
}

}  // namespace Engine
