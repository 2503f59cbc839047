/*
 * Builds what a table host offers: an index with a version and digests, and zip archives of texts.
 */
#pragma once

#include <map>
#include <string>

#include "RemoteFixture.h"
#include "engine/base/Files.h"
#include "foundation/data/CSVUtils.h"
#include "remote/config/ZipWriter.h"

using Texts = std::map<std::string, std::string>;  // table name to text

inline std::string Index(int version, const Texts& tables) {
  Engine::Value::Object files;
  for (const auto& [name, text] : tables) {
    // The digest is taken of the plain text, not of the archive it travels in.
    files.Set(name + ".csv", Engine::Value::Object{{"Md5", Foundation::CSVUtils::MD5EncryptString(text)}});
  }
  return Engine::Json::Write(
      Engine::Value::Object{{"Data", Engine::Value::Object{{"Version", version}}}, {"Resource", files}});
}

// An archive of files by name, as bytes.
inline std::string Zip(const std::string& path, const Texts& files) {
  Remote::ZipWriter archive(path);
  for (const auto& [name, text] : files) archive.Add(name, text);
  // Closed first, so that the file is complete when it is read back.
  archive.Close();
  return Engine::Files::ReadText(path).value();
}
