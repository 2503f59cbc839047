#pragma once

#include <string>

namespace Foundation {

// The device's identifiers as texts, each asked anew, with the names of their kind and of their status.
class QVIDs {
 public:
  static void Init();
  static std::string GetCUID();
  static std::string GetCUIDType();  // "GAID", "UUID", "IDFA", "IDFV" or "NULL"
  static std::string GetCUIDCode();  // "NOT_ERR", "NOT_INIT", "NOT_GOT" or "INIT_ERR"
  static std::string GetGAID();
  static std::string GetGAIDCode();
  static std::string GetIDFA() { return ""; }
  static std::string GetIDFACode() { return "NOT_GOT"; }
  static std::string GetIDFV() { return ""; }
  static std::string GetIDFVCode() { return "NOT_GOT"; }
};

}  // namespace Foundation
