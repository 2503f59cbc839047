/*
 * Fetches user and advertising identifiers from a native object that is called by member name.
 * Each answer arrives as nested pairs of strings in a std::any, and ToCuid or ToId turns the names
 * in it into enum values. The async calls take the same path, with the conversion done inside the
 * listener. SetCUID has to come before Init, because Init sets the context that IsInit tests.
 */
#include "foundation/system/IDs.h"

#include <stdexcept>

#include "engine/base/OrderedMap.h"
#include "foundation/system/NativeObject.h"

namespace Foundation {

namespace {

// NameOf uses the enum value as a position here, so the entries must stand in the order of the
// enum values: IDFV is 3 and comes fourth.
const Engine::OrderedMap<std::string, CUIDType> CuidTypes{{"GAID", CUIDType::GAID},
                                                          {"UUID", CUIDType::UUID},
                                                          {"IDFA", CUIDType::IDFA},
                                                          {"IDFV", CUIDType::IDFV},
                                                          {"NULL", CUIDType::Null}};
const Engine::OrderedMap<std::string, IDsError> Errors{{"NOT_ERR", IDsError::NOT_ERR},
                                                       {"NOT_INIT", IDsError::NOT_INIT},
                                                       {"NOT_GOT", IDsError::NOT_GOT},
                                                       {"INIT_ERR", IDsError::INIT_ERR}};

template <class Enum>
Enum ToEnum(const Engine::OrderedMap<std::string, Enum>& names, const std::string& name) {
  const Enum* found = names.Find(name);
  if (!found) throw std::invalid_argument("There is no value " + name);
  return *found;
}

// As the phone's side hands them over, kind and error by name.
using NativeId = std::pair<std::string, std::string>;
using NativeCuid = std::pair<NativeId, std::string>;

// The cast needs exactly this pair type in the std::any and throws std::bad_any_cast on another.
// An unknown name of a kind or error throws in ToEnum.
IDs::Cuid ToCuid(const std::any& result) {
  const auto& [id, error] = std::any_cast<const NativeCuid&>(result);
  return {{id.first, ToCUIDType(id.second)}, ToIDsError(error)};
}

IDs::Id ToId(const std::any& result) {
  const auto& [id, error] = std::any_cast<const NativeId&>(result);
  return {id, ToIDsError(error)};
}

}  // namespace

CUIDType ToCUIDType(const std::string& name) { return ToEnum(CuidTypes, name); }
IDsError ToIDsError(const std::string& name) { return ToEnum(Errors, name); }
std::string NameOf(CUIDType type) { return CuidTypes.EntryAt(static_cast<size_t>(type)).first; }
std::string NameOf(IDsError error) { return Errors.EntryAt(static_cast<size_t>(error)).first; }

// Never deleted, so it can still be used while other static objects are destroyed.
IDs& IDs::Instance() {
  static auto* ids = new IDs;
  return *ids;
}

// Looks the native object up at the first use and keeps it, so that SetCUID works before Init.
NativeObject& IDs::Native() {
  if (!_androidIDs) {
    _androidIDs =
        std::any_cast<std::shared_ptr<NativeObject>>(NativeClasses::Find("com.velmora.tiles.ids.IDs")->Get("instance"));
  }
  return *_androidIDs;
}

void IDs::Init() {
  if (!_context) {
    _context = std::any_cast<std::shared_ptr<NativeObject>>(
        NativeClasses::Find("com.velmora.tiles.Player")->Get("currentActivity"));
  }
  // The context is looked up just once, but each call of Init passes init on.
  Native().Call("init", {_context});
}

// After Init the id is dropped without an error. Returns the object itself, so that Init can be
// chained to it.
IDs& IDs::SetCUID(const std::string& cuid) {
  if (!IsInit()) Native().Call("setCUID", {cuid});
  return *this;
}

IDs::Cuid IDs::GetCUID() { return ToCuid(Native().Call("getCUID")); }
IDs::Id IDs::GetGAID() { return ToId(Native().Call("getGAID")); }

void IDs::GetCUIDAsync(std::shared_ptr<Callback<Cuid>> callback) {
  // The type is spelled out because the receiver casts the std::any to exactly this std::function;
  // a bare lambda would fail that cast. The captured shared_ptr keeps the callback alive until the
  // answer comes.
  const std::function<void(const std::any&)> listener = [callback](const std::any& result) {
    callback->OnComplete(ToCuid(result));
  };
  Native().Call("getCUIDAsync", {listener});
}

void IDs::GetGAIDAsync(std::shared_ptr<Callback<Id>> callback) {
  const std::function<void(const std::any&)> listener = [callback](const std::any& result) {
    callback->OnComplete(ToId(result));
  };
  Native().Call("getGAIDAsync", {listener});
}

}  // namespace Foundation
