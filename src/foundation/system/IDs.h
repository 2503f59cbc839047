#pragma once

#include <memory>
#include <string>
#include <utility>

namespace Foundation {

class NativeObject;

// The kind of a customer user id.
enum class CUIDType { GAID = 0, UUID = 1, IDFA = 2, IDFV = 3, Null = 4 };
enum class IDsError { NOT_ERR = 0, NOT_INIT = 1, NOT_GOT = 2, INIT_ERR = 3 };

// Both throw on a name that the enumeration lacks. The name of CUIDType::Null is "NULL".
CUIDType ToCUIDType(const std::string& name);
IDsError ToIDsError(const std::string& name);
std::string NameOf(CUIDType type);
std::string NameOf(IDsError error);

// Receives an identifier later, on the thread of the phone's side.
template <class Result>
class Callback {
 public:
  virtual ~Callback() = default;
  virtual void OnComplete(Result result) = 0;
};

// The identifier library of the phone's side.
class IDs {
 public:
  using Cuid = std::pair<std::pair<std::string, CUIDType>, IDsError>;
  using Id = std::pair<std::string, IDsError>;

  static IDs& Instance();

  void Init();
  bool IsInit() const { return _context != nullptr; }
  IDs& SetCUID(const std::string& cuid);  // only before Init
  Cuid GetCUID();
  Id GetGAID();
  void GetCUIDAsync(std::shared_ptr<Callback<Cuid>> callback);
  void GetGAIDAsync(std::shared_ptr<Callback<Id>> callback);
  Id GetIDFA() const { return {"", IDsError::NOT_GOT}; }
  Id GetIDFV() const { return {"", IDsError::NOT_GOT}; }

 private:
  NativeObject& Native();

  std::shared_ptr<NativeObject> _context;
  std::shared_ptr<NativeObject> _androidIDs;
};

}  // namespace Foundation
