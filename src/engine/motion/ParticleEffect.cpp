/*
 * Reads particle effects from JSON and keeps them by name. Describe ties each setting's name in
 * the file to a member of ParticleSource, and FromValue looks up every entry through that table,
 * so reading needs no code for single settings. Named wraps this with the file access and falls
 * back to an empty effect when something throws.
 */
#include "engine/motion/ParticleEffect.h"

#include <stdexcept>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/NamedAssets.h"

namespace Engine {

Value ValueTraits<Range>::ToValue(Range range) { return Value::List{range.Low, range.High}; }

bool ValueTraits<Range>::FromValue(const Value& value, Range& out) {
  // Goes through Vec2 so that a range accepts the same forms as a pair of numbers.
  Vec2 pair;
  if (!ValueTraits<Vec2>::FromValue(value, pair)) return false;
  out = {pair.X, pair.Y};
  return true;
}

// [seconds, count]
template <>
struct ValueTraits<ParticleSource::Burst> {
  static Value ToValue(const ParticleSource::Burst& burst) { return Value::List{burst.Time, burst.Count}; }
  static bool FromValue(const Value& value, ParticleSource::Burst& out) {
    out = {value[0].AsFloat(), value[1].AsInt()};
    // The count must be a whole number: [0.5, 10] is a burst of ten particles at half a second.
    return value.Count() == 2 && value[0].IsNumber() && value[1].IsInteger();
  }
};

// These names are the only ones that files may use. A new member of ParticleSource cannot be set
// from a file until it has a line here.
void ParticleSource::Describe(TypeBuilder<ParticleSource>& type) {
  type.Member("seconds", &ParticleSource::Seconds);
  type.Member("loop", &ParticleSource::IsLooping);
  type.Member("delay", &ParticleSource::Delay);
  type.Member("rate", &ParticleSource::Rate);
  type.Member("bursts", &ParticleSource::Bursts);
  type.Member("sprites", &ParticleSource::Sprites);
  type.Member("colors", &ParticleSource::Colors);
  type.Member("life", &ParticleSource::Life);
  type.Member("size", &ParticleSource::Size);
  type.Member("speed", &ParticleSource::Speed);
  type.Member("direction", &ParticleSource::Direction);
  type.Member("rotation", &ParticleSource::Rotation);
  type.Member("spin", &ParticleSource::Spin);
  type.Member("area", &ParticleSource::Area);
  type.Member("radius", &ParticleSource::Radius);
  type.Member("gravity", &ParticleSource::Gravity);
  type.Member("drag", &ParticleSource::Drag);
  type.Member("alpha", &ParticleSource::Alpha);
  type.Member("grow", &ParticleSource::Grow);
  type.Member("world", &ParticleSource::StaysInWorld);
}

ParticleEffect::Ptr ParticleEffect::FromValue(const Value& file) {
  auto effect = std::make_shared<ParticleEffect>();
  // A single source is wrapped in a list so that both forms take the same loop.
  const Value::List sources = file.IsList() ? file.AsList() : Value::List{file};
  for (const Value& source : sources) {
    // Starts from the defaults of ParticleSource, and settings that the file leaves out keep them.
    ParticleSource& read = effect->Sources.emplace_back();
    for (const auto& [name, value] : source.AsObject()) {
      const MemberInfo* member = TypeOf<ParticleSource>().FindMember(name);
      if (!member) throw std::runtime_error("there is no setting " + name);
      if (!member->Set(&read, value)) throw std::runtime_error(name + " cannot be " + value.ToText());
    }
    // Reached when the file gives an empty list, since Colors begins with one entry; afterwards
    // there is at least one colour to pick.
    if (read.Colors.empty()) read.Colors.emplace_back();
  }
  return effect;
}

ParticleEffect::Ptr ParticleEffect::Named(const std::string& name) {
  static auto& effects = *new NamedAssets<Ptr::element_type>;
  return effects.Get(name, [&] {
    Ptr effect = std::make_shared<ParticleEffect>();
    Guarded("effect " + name, [&] {
      const auto text = Files::ReadText(Folders::Package() / "effects" / (name + ".json"));
      if (!text) throw std::runtime_error("there is no such file");
      // Replaces the empty effect only after the whole file was read, so a fault never leaves half
      // of the sources.
      effect = FromValue(Json::Parse(*text));
    });
    return effect;
  });
}

}  // namespace Engine
