/*
 * Holds an effect's settings by name and converts materials to template values and back. A name
 * that was never set yields the caller's fallback or null. Only the effect and the numbers are
 * written out: pictures and the back colour do not survive the round trip.
 */
#include "engine/draw/Material.h"

namespace Engine {

const EnumNames<Effect>& NamesOf(Effect) {
  static const EnumNames<Effect> names{{"Plain", Effect::Plain},     {"Grey", Effect::Grey}, {"Fade", Effect::Fade},
                                       {"Rounded", Effect::Rounded}, {"Ring", Effect::Ring}, {"Rotate", Effect::Rotate},
                                       {"Letters", Effect::Letters}};
  return names;
}

// Hands out one shared object, so a number set on it changes all its users.
Material::Ptr Material::Grey() {
  static const Ptr grey = Make(Effect::Grey);
  return grey;
}

bool Material::IsForWholeCall() const {
  // Grey at its full amount, set or by default, can share a call; at 0.5 it cannot.
  return _effect == Effect::Fade || _effect == Effect::Ring || _effect == Effect::Rotate ||
         (_effect == Effect::Grey && Number("Amount", 1) != 1);
}

float Material::Number(std::string_view name, float otherwise) const { return _numbers.GetOr(name, otherwise); }

void Material::SetNumber(std::string_view name, float value) { _numbers.Set(std::string(name), value); }

Texture::Ptr Material::Picture(std::string_view name) const { return _pictures.GetOr(name, nullptr); }

void Material::SetPicture(std::string_view name, Texture::Ptr texture) {
  _pictures.Set(std::string(name), std::move(texture));
}

Value ValueTraits<Material::Ptr>::ToValue(const Material::Ptr& material) {
  if (!material) return {};
  Value::Object value{{"Effect", ValueTraits<Effect>::ToValue(material->GetEffect())}};
  for (const auto& [name, number] : material->Numbers()) value.Set(name, number);
  return value;
}

bool ValueTraits<Material::Ptr>::FromValue(const Value& value, Material::Ptr& out) {
  if (value.IsNull()) {
    out = nullptr;
    return true;
  }
  // The argument of NamesOf only selects the overload.
  const Effect* effect = NamesOf(Effect::Plain).Find(value.IsText() ? value.AsText() : value["Effect"].AsText());
  if (!effect) return false;
  auto material = Material::Make(*effect);
  for (const auto& [name, number] : value.AsObject()) {
    if (name == "Effect") continue;
    // One entry that is not a number fails the whole read; out stays as it was, being assigned
    // only at the end.
    if (!number.IsNumber()) return false;
    material->SetNumber(name, number.AsFloat());
  }
  out = std::move(material);
  return true;
}

}  // namespace Engine
