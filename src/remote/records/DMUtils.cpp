#include "remote/records/DMUtils.h"

#include <cctype>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "foundation/data/Crypto.h"
#include "foundation/log/LogManager.h"
#include "remote/records/DMRecordItem.h"

namespace Remote {

using namespace Engine;
using Foundation::Crypto;

std::string DMUtils::GetFileRecordPath(const std::string& name) {
  const std::filesystem::path folder = Folders::Persistent() / "DMFileLog";
  if (std::filesystem::create_directories(folder)) {
    std::filesystem::permissions(folder, std::filesystem::perms::owner_all);
  }
  return folder / (name + ".data");
}

std::string DMUtils::HideHome(std::string json, std::string home) {
  while (home.ends_with('/')) home.pop_back();
  if (!home.starts_with('/')) return json;
  home = Json::Write(home);
  home = home.substr(1, home.size() - 2);  // as it stands within a text
  for (size_t at = json.find(home); at != std::string::npos; at = json.find(home, at + 1)) {
    const char next = json[at + home.size()];
    const bool isLongerName = std::isalnum(static_cast<unsigned char>(next)) || next == '-' || next == '_';
    if (!isLongerName) json.replace(at, home.size(), "~");
  }
  return json;
}

std::string DMUtils::CombineRecords(const Value::Object& header, const std::string& batchKey,
                                    const std::vector<std::string>& records) {
  Value::Object batch = header;
  Value::List events;
  for (auto record = records.rbegin(); record != records.rend(); ++record) {
    DMRecordItem item;
    try {
      ReadInto(Json::Parse(*record), item);
      Value event = Json::Parse(item.Content);
      if (!event.IsObject()) throw Json::Error("no object");
      events.push_back(std::move(event));
    } catch (...) {
      Foundation::LogManager::LogFatal("这一条有问题:" + item.Content, std::current_exception(),
                                       Foundation::LogModules::Drummet, Foundation::FatalLevel::P1);
    }
  }
  batch.Set(batchKey, std::move(events));
  return Json::Write(std::move(batch));
}

std::string DMUtils::GetEncryptContent(const std::string& content, const std::string& key) {
  return Crypto::ToBase64(Crypto::AesEcbEncrypt(content, key));
}

std::string DMUtils::GetAESDecryptString(const std::string& text, const std::string& key) {
  return Crypto::AesEcbDecrypt(Crypto::FromBase64(text), key);
}

std::string DMUtils::SignedForm(const std::string& json, const std::string& key) {
  return "object=" + json + "&title=" + Crypto::HmacSha256(json, key) + "&title_index=6";
}

}  // namespace Remote
