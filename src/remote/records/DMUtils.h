#pragma once

#include <string>
#include <vector>

#include "engine/base/Value.h"

namespace Remote {

// The forms in which event records are stored and travel.
struct DMUtils {
  // The file of a kit's or the uploader's records. Its folder is made for the owner alone: records hold keys.
  static std::string GetFileRecordPath(const std::string& name);

  // A record's JSON with "~" for the player's home folder, whose name is often the player's own.
  static std::string HideHome(std::string json, std::string home);

  // {header..., batchKey: [newest, ..., oldest]}. A record that cannot be read is logged and left out.
  static std::string CombineRecords(const Engine::Value::Object& header, const std::string& batchKey,
                                    const std::vector<std::string>& records);

  // AES in ECB mode as Base64. The key must have 16, 24 or 32 characters.
  static std::string GetEncryptContent(const std::string& content, const std::string& key);
  static std::string GetAESDecryptString(const std::string& text, const std::string& key);

  // The form in which the experiments' service takes a JSON text, signed with the key. Nothing is URL-encoded.
  static std::string SignedForm(const std::string& json, const std::string& key);
};

}  // namespace Remote
