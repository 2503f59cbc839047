/*
 * Names the fates and the fields of an answer, so that data such as the advert scripts can refer
 * to them.
 */
#include "app/adverts/AdvertAnswer.h"

namespace App {

const Engine::EnumNames<AdvertFate>& NamesOf(AdvertFate) {
  // Static, since callers get a reference that must outlive the call.
  static const Engine::EnumNames<AdvertFate> names{
      {"Shown", AdvertFate::Shown}, {"Fails", AdvertFate::Fails}, {"Vanishes", AdvertFate::Vanishes}};
  return names;
}

void AdvertAnswer::Describe(Engine::TypeBuilder<AdvertAnswer>& type) {
  type.Member("Seconds", &AdvertAnswer::Seconds);
  type.Member("Error", &AdvertAnswer::Error);
  type.Member("Network", &AdvertAnswer::Network);
  type.Member("Revenue", &AdvertAnswer::Revenue);
  type.Member("Length", &AdvertAnswer::Length);
  type.Member("Fate", &AdvertAnswer::Fate);
}

}  // namespace App
