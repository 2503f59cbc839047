/*
 * Gives the values of alignment and placement their names; each list is built at its first use,
 * and the parameter only picks the overload.
 */
#include "engine/text/TextStyle.h"

namespace Engine {

const EnumNames<TextAlign>& NamesOf(TextAlign) {
  static const EnumNames<TextAlign> names{
      {"Left", TextAlign::Left}, {"Centre", TextAlign::Centre}, {"Right", TextAlign::Right}};
  return names;
}

const EnumNames<TextPlace>& NamesOf(TextPlace) {
  static const EnumNames<TextPlace> names{
      {"Top", TextPlace::Top}, {"Middle", TextPlace::Middle}, {"Bottom", TextPlace::Bottom}};
  return names;
}

}  // namespace Engine
