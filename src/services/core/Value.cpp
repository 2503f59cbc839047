#include "services/core/Value.h"

#include <charconv>

#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "foundation/data/Crypto.h"
#include "foundation/log/LogManager.h"

namespace Services {

namespace Invariant = Engine::Invariant;

namespace {

Engine::Value WithoutNullMembers(Engine::Value value) {
  if (value.IsList()) {
    for (Engine::Value& element : value.MakeList()) element = WithoutNullMembers(std::move(element));
  } else if (value.IsObject()) {
    Engine::Value::Object kept;
    for (auto& [key, member] : value.MakeObject()) {
      if (!member.IsNull()) kept.Set(key, WithoutNullMembers(std::move(member)));
    }
    return kept;
  }
  return value;
}

// The length of the letter in UTF-8 that begins at this place.
size_t LetterBytes(const std::string& text, size_t at) {
  size_t end = at + 1;
  while (end < text.size() && (text[end] & 0xC0) == 0x80) ++end;
  return end - at;
}

std::optional<uint64_t> ToUlong(std::string_view text) {
  text = Invariant::Trim(text);
  uint64_t number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return number;
}

}  // namespace

Value::Value(std::shared_ptr<Engine::Value> json) : _json(std::move(json)) {
  if (_json->IsNull()) _json = nullptr;
}

Value Value::FromJson(std::string_view json) {
  if (Invariant::Trim(json).empty()) return nullptr;
  try {
    return WithoutNullMembers(Engine::Json::ParseFirst(json));
  } catch (const Engine::Json::Error&) {
    Foundation::LogManager::LogFatal("[Logic] [FromJson]", std::current_exception(), std::nullopt,
                                     Foundation::FatalLevel::P2);
    return nullptr;
  }
}

std::string Value::ToJson() const { return Engine::Json::Write(_json ? *_json : Plain()); }

Engine::Value Value::Plain() const {
  if (_json) return *_json;
  if (_bytes) return Foundation::Crypto::ToBase64({reinterpret_cast<const char*>(_bytes->data()), _bytes->size()});
  if (!_object) return nullptr;
  Engine::Value::Object members;
  for (const Engine::MemberInfo& member : _table->Type->Members) members.Set(member.Alias, member.Get(_object.get()));
  return members;
}

std::string Value::GetMemberKey(const Engine::MemberInfo& member) {
  if (member.Alias != member.Name || member.Name.empty()) return member.Alias;
  return Invariant::ToLower(member.Name.substr(0, 1)) + member.Name.substr(1);
}

Value Value::Get(const std::string& key) const {
  if (_json && _json->IsObject()) {
    Engine::Value* member = _json->MakeObject().Find(key);
    return member ? Value(std::shared_ptr<Engine::Value>(_json, member)) : Value();
  }
  Value found;
  EachObject([&](const std::string& each, const Value& value) {
    if (each == key) found = value;
    return each != key;
  });
  return found;
}

Value Value::Get(const std::vector<std::string>& keys) const {
  Value value = *this;
  for (const std::string& key : keys) value = value.Get(key);
  return value;
}

void Value::EachObject(const EachObjectCallback& visit) const {
  if (_json && _json->IsObject()) {
    for (auto& [key, member] : _json->MakeObject()) {
      if (!visit(key, Value(std::shared_ptr<Engine::Value>(_json, &member)))) return;
    }
  } else if (_json && _json->IsList()) {
    for (size_t i = 0; i < _json->Count(); ++i) {
      if (!visit(std::to_string(i), Value(std::shared_ptr<Engine::Value>(_json, &_json->MakeList()[i])))) return;
    }
  } else if (_json && _json->IsText()) {
    const std::string& text = _json->AsText();
    for (size_t at = 0, i = 0; at < text.size(); at += LetterBytes(text, at), ++i) {
      if (!visit(std::to_string(i), text.substr(at, LetterBytes(text, at)))) return;
    }
  } else if (_bytes) {
    for (size_t i = 0; i < _bytes->size(); ++i) {
      if (!visit(std::to_string(i), static_cast<int32_t>((*_bytes)[i]))) return;
    }
  } else if (_object) {
    for (const Engine::MemberInfo& member : _table->Type->Members) {
      if (!visit(GetMemberKey(member), member.Get(_object.get()))) return;
    }
  }
}

void Value::EachArray(const EachArrayCallback& visit) const {
  if (_object || (_json && _json->IsObject())) return;
  EachObject([&](const std::string&, const Value& element) {
    visit(element);
    return true;
  });
}

int Value::ArrayLength() const { return static_cast<int>(_json ? _json->Count() : _bytes ? _bytes->size() : 0); }

Value Value::GetDictionary() const {
  if (IsNull() || (_json && _json->IsObject())) return *this;
  Engine::Value::Object members;
  EachObject([&](const std::string& key, const Value& member) {
    members.Set(key, member.Plain());
    return true;
  });
  return members;
}

template <class Number>
Number Value::Parsed(std::optional<Number> number) const {
  if (!number) throw std::invalid_argument("\"" + StringValue() + "\" is no such number");
  return *number;
}

int32_t Value::IntValue() const {
  return _json && _json->IsText() ? Parsed(Invariant::ToInt(_json->AsText())) : static_cast<int32_t>(LongValue());
}

uint32_t Value::UintValue() const {
  if (!_json || !_json->IsText()) return static_cast<uint32_t>(LongValue());
  const uint64_t number = UlongValue();
  return Parsed(std::in_range<uint32_t>(number) ? std::optional(static_cast<uint32_t>(number)) : std::nullopt);
}

int64_t Value::LongValue() const {
  if (IsNull()) return 0;
  return _json && _json->IsNumber() ? _json->AsLong() : Parsed(Invariant::ToLong(StringValue()));
}

uint64_t Value::UlongValue() const {
  return _json && _json->IsText() ? Parsed(ToUlong(_json->AsText())) : static_cast<uint64_t>(LongValue());
}

float Value::FloatValue() const {
  return _json && _json->IsText() ? Parsed(Invariant::ToFloat(_json->AsText())) : static_cast<float>(DoubleValue());
}

double Value::DoubleValue() const {
  if (IsNull()) return 0;
  return _json && _json->IsNumber() ? _json->AsReal() : Parsed(Invariant::ToDouble(StringValue()));
}

bool Value::BooleanValue() const {
  if (!_json) return !IsNull();
  if (_json->IsNumber()) return _json->AsReal() != 0;
  if (!_json->IsText()) return _json->AsBool(true);
  const std::string text(Invariant::Trim(_json->AsText()));
  const bool isTrue = Invariant::EqualsIgnoringCase(text, "true");
  if (!isTrue && !Invariant::EqualsIgnoringCase(text, "false")) {
    throw std::invalid_argument("\"" + text + "\" is neither true nor false");
  }
  return isTrue;
}

std::string Value::StringValue() const { return _json ? _json->ToText() : Plain().ToText(); }

Engine::Value Value::GetValue(std::type_index type) const {
  if (type == typeid(int32_t)) return IntValue();
  if (type == typeid(uint32_t)) return UintValue();
  if (type == typeid(int64_t)) return LongValue();
  if (type == typeid(uint64_t)) return UlongValue();
  if (type == typeid(float)) return FloatValue();
  if (type == typeid(double)) return DoubleValue();
  if (type == typeid(bool)) return BooleanValue();
  if (type == typeid(std::string)) return StringValue();
  return Plain();
}

void Value::ReadMember(const Engine::MemberInfo& member, void* object) const {
  const Engine::Value* entry = _json->AsObject().Find(GetMemberKey(member));
  if (entry) member.Set(object, Value(*entry).GetValue(member.Type()));
}

}  // namespace Services
