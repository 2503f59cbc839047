/*
 * Reads JSON text into Value trees and writes them back. For reading, the nlohmann parser reports
 * each piece to Builder, which keeps a stack of the open lists and objects; a finished value goes
 * into the innermost one, or becomes Result when none is open. Faults in the text leave as Error.
 * Writing walks the tree recursively and appends everything to one string.
 */
#include "engine/base/Json.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <limits>
#include <nlohmann/json.hpp>
#include <utility>

#include "engine/base/Invariant.h"

namespace Engine::Json {

namespace {

enum class Rest { IsError, IsIgnored };  // of the text, after the value

// Builds the value while the text is read, so that no second tree is made.
class Builder : public nlohmann::json_sax<nlohmann::json> {
 public:
  Builder(std::string_view text, Repeated repeated, Rest rest) : _text(text), _repeated(repeated), _rest(rest) {}

  bool null() override { return Put(nullptr); }
  bool boolean(bool value) override { return Put(value); }
  bool number_integer(number_integer_t value) override { return PutInteger(value); }
  bool number_unsigned(number_unsigned_t value) override {
    // Too large for int64_t, so it goes on as a double and may lose its last digits.
    if (value > static_cast<uint64_t>(std::numeric_limits<int64_t>::max())) return Put(static_cast<double>(value));
    return PutInteger(static_cast<int64_t>(value));
  }
  bool number_float(number_float_t value, const string_t&) override { return Put(value); }
  bool string(string_t& value) override { return Put(std::move(value)); }
  bool binary(binary_t&) override { return false; }
  bool start_object(size_t) override { return Open(Value::Object()); }
  bool key(string_t& value) override {
    // The check sees earlier members because each was set as soon as its value was complete.
    if (_repeated == Repeated::IsError && _open.back().Has(value)) throw Error("\"" + value + "\" is there twice");
    _keys.back() = std::move(value);
    return true;
  }
  bool end_object() override { return Close(); }
  bool start_array(size_t) override { return Open(Value::List()); }
  bool end_array() override { return Close(); }
  bool parse_error(size_t end, const std::string&, const nlohmann::detail::exception& error) override {
    // An error behind a finished value only means that something else follows. Returning false
    // stops the parser, and Result stays as it is.
    if (_isDone && _rest == Rest::IsIgnored && !TouchesValue(end)) return false;
    throw Error(error.what());
  }

  Value Result;

 private:
  bool PutInteger(int64_t value) {
    const bool isSmall = value >= std::numeric_limits<int32_t>::min() && value <= std::numeric_limits<int32_t>::max();
    return isSmall ? Put(static_cast<int32_t>(value)) : Put(value);
  }

  // The type of the argument decides the kind of Value, which is why PutInteger casts before it
  // calls this.
  bool Put(Value value) {
    if (_open.empty()) {
      Result = std::move(value);
      _isDone = true;
    } else if (_open.back().IsList()) {
      _open.back().Append(std::move(value));
    } else {
      _open.back().Set(_keys.back(), std::move(value));
    }
    return true;
  }

  bool Open(Value empty) {
    // Also bounds how deep WriteValue has to recurse for a tree that was read here.
    constexpr size_t DeepestNesting = 500;
    if (_open.size() >= DeepestNesting) throw Error("nested too deeply");
    _open.push_back(std::move(empty));
    // Lists get a key too, though they never use it, so that both stacks stay equally high.
    _keys.emplace_back();
    return true;
  }

  // The value must leave the stack before Put, which would otherwise add it to itself. In
  // {"a":[1]} the closed list is popped, the object is on top again with its key "a", and the list
  // is set there.
  bool Close() {
    Value done = std::move(_open.back());
    _open.pop_back();
    _keys.pop_back();
    return Put(std::move(done));
  }

  // Whether the text up to there is one word: "12 monkeys" begin with a number, "12monkeys" do not.
  bool TouchesValue(size_t end) const {
    const auto isLetter = [](char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '.' || c == '-'; };
    // For "12 monkeys" the parser fails at "12 m", whose blank shows that the number had ended;
    // "12m" is all letters and digits, so it is an error. "[1]x" passes because of its brackets.
    const std::string_view read = Invariant::Trim(_text.substr(0, end));
    return std::ranges::all_of(read, isLetter);
  }

  const std::string_view _text;
  const Repeated _repeated;
  const Rest _rest;
  bool _isDone = false;
  std::vector<Value> _open;
  std::vector<std::string> _keys;  // the key that waits for its value, one for each open value
};

Value Read(std::string_view text, Repeated repeated, Rest rest) {
  // The byte order mark has to go first: TouchesValue would not count its bytes as letters and
  // would let "12monkeys" pass.
  if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
  Builder builder(text, repeated, rest);
  // The first true makes the parser look past the value, so that parse_error hears of any rest;
  // the second allows comments. The returned bool can be dropped, since faults in the text throw.
  nlohmann::json::sax_parse(text, &builder, nlohmann::json::input_format_t::json, true, true);
  return std::move(builder.Result);
}

void WriteText(const std::string& text, std::string& out) {
  // Bytes that are not valid UTF-8 become replacement characters; by default dump would throw.
  out += nlohmann::json(text).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
}

void NewLine(int indent, int depth, std::string& out) {
  if (indent == 0) return;
  out += '\n';
  out.append(static_cast<size_t>(indent * depth), ' ');
}

void WriteReal(double number, std::string& out) {
  // JSON has no way to write NaN or infinity, so these come back as null.
  if (!std::isfinite(number)) {
    out += "null";
    return;
  }
  const std::string text = Invariant::ToText(number);
  out += text;
  // Keeps it a real number for the reader.
  if (text.find_first_of(".e") == std::string::npos) out += ".0";
}

template <class Items, class Write>
void WriteItems(const Items& items, int indent, int depth, std::string& out, Write write) {
  const char* separator = "";
  for (const auto& item : items) {
    // Gives nothing before the first item and a comma before each later one.
    out += std::exchange(separator, ",");
    NewLine(indent, depth + 1, out);
    write(item);
  }
  // Without items no line is broken, so an empty list stays "[]".
  if (items.begin() != items.end()) NewLine(indent, depth, out);
}

void WriteValue(const Value& value, int indent, int depth, std::string& out) {
  switch (value.GetKind()) {
    case Value::Kind::Null: out += "null"; break;
    case Value::Kind::Text: WriteText(value.AsText(), out); break;
    case Value::Kind::Real: WriteReal(value.AsReal(), out); break;
    case Value::Kind::List:
      out += '[';
      WriteItems(value.AsList(), indent, depth, out,
                 [&](const Value& element) { WriteValue(element, indent, depth + 1, out); });
      out += ']';
      break;
    case Value::Kind::Object:
      out += '{';
      WriteItems(value.AsObject(), indent, depth, out, [&](const auto& member) {
        WriteText(member.first, out);
        out += indent ? ": " : ":";
        WriteValue(member.second, indent, depth + 1, out);
      });
      out += '}';
      break;
    default: out += value.ToText();
  }
}

}  // namespace

Value Parse(std::string_view text, Repeated repeated) { return Read(text, repeated, Rest::IsError); }
Value ParseFirst(std::string_view text) { return Read(text, Repeated::LastCounts, Rest::IsIgnored); }

std::string Write(const Value& value, int indent) {
  std::string out;
  WriteValue(value, indent, 0, out);
  return out;
}

}  // namespace Engine::Json
