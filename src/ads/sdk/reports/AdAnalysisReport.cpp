/*
 * Hands each advert event on to the list of reporters by a pointer to the matching interface
 * method, with the arguments unchanged. AddReporter fills that list and also picks out the
 * ESAdReporter, which has methods beyond those passed on here.
 */
#include "ads/sdk/reports/AdAnalysisReport.h"

namespace Ads {

void AdAnalysisReport::AddReporter(const std::shared_ptr<IAdAnalysisReporter>& reporter) {
  _reporters.Add(reporter);
  // The cast gives null for other kinds of reporter, so the search goes on with the next one
  // added. Once one is found it is kept; a second ESAdReporter would still join the list.
  if (!_esReporter) _esReporter = std::dynamic_pointer_cast<ESAdReporter>(reporter);
}

void AdAnalysisReport::OnAdRequest(const std::string& requestSource, const std::string& adUnitId, AdType type) {
  // The source comes before the unit id. Both are strings, so swapping them would compile and mix
  // up the reports.
  _reporters.Tell(&IAdAnalysisReporter::OnAdRequest, requestSource, adUnitId, type);
}

void AdAnalysisReport::OnAdWillShow(const std::string& placement, AdType type) {
  _reporters.Tell(&IAdAnalysisReporter::OnAdWillShow, placement, type);
}

void AdAnalysisReport::OnAdLoaded(const QVAdInfo& info) { _reporters.Tell(&IAdAnalysisReporter::OnAdLoaded, info); }

void AdAnalysisReport::OnAdDisplayed(const QVAdInfo& info) {
  _reporters.Tell(&IAdAnalysisReporter::OnAdDisplayed, info);
}

void AdAnalysisReport::OnAdHidden(const QVAdInfo& info) { _reporters.Tell(&IAdAnalysisReporter::OnAdHidden, info); }

void AdAnalysisReport::OnAdClick(const QVAdInfo& info) { _reporters.Tell(&IAdAnalysisReporter::OnAdClick, info); }

void AdAnalysisReport::OnAdLoadFailed(const std::string& message, const QVAdError& error) {
  _reporters.Tell(&IAdAnalysisReporter::OnAdLoadFailed, message, error);
}

void AdAnalysisReport::OnDisplayFailed(const QVAdInfo& info, const QVAdError& error) {
  _reporters.Tell(&IAdAnalysisReporter::OnDisplayFailed, info, error);
}

void AdAnalysisReport::OnAdRevenuePaid(const QVAdInfo& info) {
  _reporters.Tell(&IAdAnalysisReporter::OnAdRevenuePaid, info);
}

void AdAnalysisReport::OnUserRewarded(const QVAdInfo& info, const QVReward& reward) {
  _reporters.Tell(&IAdAnalysisReporter::OnUserRewarded, info, reward);
}

void AdAnalysisReport::OnAdRequestStarted(const std::string& adUnitId, AdType type) {
  // Unlike OnAdRequest this carries no source; ESAdReporter fills it in from the latest request of
  // the same type.
  _reporters.Tell(&IAdAnalysisReporter::OnAdRequestStarted, adUnitId, type);
}

}  // namespace Ads
