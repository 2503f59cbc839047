/*
 * Builds a notification from a table row and a moment, and packs what a tap on it has to tell.
 */
#include "app/push/LocalPushInfo.h"

namespace App {

LocalPushInfo LocalPushInfo::CreatePushInfo(const Player::ConfigClientPushRawMeta& row,
                                            Foundation::DateTime deliveryTime) {
  LocalPushInfo info;
  info.Title = row.GetTitle();
  info.Body = row.GetDes();
  info.DeliveryTime = deliveryTime;
  info._pushId = row.PushId;
  info._pushType = Engine::ValueTraits<Player::PushType>::ToValue(row.Type).AsText();
  return info;
}

std::string LocalPushInfo::GetExtraData() const {
  // ReportLastPushClick reads the parts by position, so their order and the bar must stay.
  return std::to_string(_pushId) + "|" + _pushType + "|" + DeliveryTime.ToText("HH:mm");
}

}  // namespace App
