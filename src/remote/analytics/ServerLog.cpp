/*
 * Hands one event to the channels in turn and lets each decide by its bit of the platform sum; a
 * sum of 20 means Flurry (4) and Firebase (16). Experiment actions take another way, straight to
 * QVAuspex and without the online check here.
 */
#include "remote/analytics/ServerLog.h"

#include "engine/web/WebClient.h"
#include "remote/analytics/AppsFlyerLog.h"
#include "remote/analytics/EsLog.h"
#include "remote/analytics/FirebaseLog.h"
#include "remote/analytics/FlurryLog.h"
#include "remote/config/QVAuspex.h"

namespace Remote {

void ServerLog::Log(int platform, const std::string& eventName, Engine::Value::Object& param) {
  EsLog().DoLog(platform, eventName, param);  // first: it completes the event
  // Without consent the outside services were not even started.
  if (!Engine::WebClient::IsOnline()) return;
  // The channels share one param, so a field added by an earlier one is seen by the later ones.
  FlurryLog().DoLog(platform, eventName, param);
  AppsFlyerLog().DoLog(platform, eventName, param);
  FirebaseLog().DoLog(platform, eventName, param);
}

void ServerLog::LogABAppAction(const std::string& action, int value) {
  QVAuspex::Instance().LogAppAction(action, value);
}
void ServerLog::LogABAppActionFloat(const std::string& action, float value) {
  QVAuspex::Instance().LogAppAction(action, value);
}
void ServerLog::LogABFeatureAction(const std::string& featureId, const std::string& action, int value) {
  QVAuspex::Instance().LogFeatureAction(featureId, action, value);
}

}  // namespace Remote
