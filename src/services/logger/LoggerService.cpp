#include "services/logger/LoggerService.h"

#include <filesystem>
#include <fstream>

#include "engine/base/Invariant.h"
#include "foundation/data/DateTime.h"

namespace Services {

namespace {

const std::regex& TagRegex() {
  static const std::regex regex("^/([a-z0-9A-Z]+)");
  return regex;
}

void Append(const std::string& path, const std::string& line) {
  std::filesystem::create_directories(std::filesystem::path(path).parent_path());
  std::ofstream file(path, std::ios::binary | std::ios::app);
  if (!(file << line).flush()) throw std::runtime_error("cannot write " + path);
}

}  // namespace

LoggerService::LoggerService(std::string basePath) : _basePath(std::move(basePath)) {
  Use(TagRegex(), [this](const std::string& uri, const Value& data, const ResultCallback&) {
    std::smatch match;
    std::regex_search(uri, match, TagRegex());
    const std::string tag = Engine::Invariant::ToUpper(match[1].str());
    const auto now = Foundation::DateTime::Now();
    _taskQueue.Run([this, tag, now, message = data.StringValue()] {
      Append(_basePath + "-" + now.ToText("yyyyMMdd") + ".log",
             "[" + now.ToText("yyyy-MM-dd hh:mm:ss zz") + "] [" + tag + "] [Logic] " + message + "\r\n");
    });
  });
}

}  // namespace Services
