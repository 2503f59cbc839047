/*
 * Drives the bot as a loop through the screen: TriggerClick schedules Step, Step makes one action,
 * and the report that it has finished arrives in OnClickTileFinished or OnUsePropFinished, which
 * record it and call TriggerClick again. StartSimulate sets the loop going. A null creator means
 * that the bot is off or done, and then the reports are ignored. Once the level is finished,
 * Finish saves the record and sets the mode to None.
 */
#include "tools/bot/run/LevelBotRunnerWithView.h"

#include "foundation/threading/CoroutineUtil.h"
#include "game/core/GameManager.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/tiles/TileViewHelper.h"
#include "tools/bot/LevelBotUtils.h"
#include "tools/bot/record/LevelBotHistoricUserActionCreator.h"
#include "tools/bot/record/LevelBotRemoteUserActionCreator.h"
#include "tools/bot/strategy/LevelBotStrategicUserActionCreator.h"

namespace Tools {

namespace {

constexpr float SecondsBeforeFirstStep = 0.2f;
constexpr float SecondsBetweenSteps = 0.5f;

// Hints would keep the bot's taps from the tiles.
void ChangeLevelScreen(bool isForBot) {
  GameView::BeginnerGuideControl::SetAllowed(!isForBot);
  GameView::TileViewHelper::ShowsTileNumbers = isForBot;
}

}  // namespace

LevelBotRunnerWithView::LevelBotRunnerWithView(const GameView::GameViewService& service)
    : _levelBotUserActionHandler(service) {
  // The flag is const and read once, so the destructor undoes the screen change exactly when this
  // constructor made it, whatever Finish has done to the mode since.
  if (!_isInLevelBotMode) return;
  const LevelBotPlayerMode mode = LevelBotConfig::GetLevelBotMode();
  if (mode != LevelBotPlayerMode::None) {
    _levelBotUserActionRecorder.emplace();  // first: the strategy draws by the run's number
    _userActionCreator = GetUserActionCreator(mode);
  }
  ChangeLevelScreen(true);
}

LevelBotRunnerWithView::~LevelBotRunnerWithView() {
  if (_isInLevelBotMode) ChangeLevelScreen(false);
}

std::unique_ptr<IUserActionCreator> LevelBotRunnerWithView::GetUserActionCreator(LevelBotPlayerMode mode) {
  switch (mode) {
    case LevelBotPlayerMode::AutoRun: return std::make_unique<LevelBotStrategicUserActionCreator>();
    case LevelBotPlayerMode::LocalHistoryRun: return std::make_unique<LevelBotHistoricUserActionCreator>();
    case LevelBotPlayerMode::ServerHistoryRun: return std::make_unique<LevelBotRemoteUserActionCreator>();
    default: return nullptr;
  }
}

void LevelBotRunnerWithView::StartSimulate() {
  if (_userActionCreator) TriggerClick(SecondsBeforeFirstStep);
}

void LevelBotRunnerWithView::OnClickTileFinished(const GameCore::ActionList& actions) {
  // This also guards the recorder, which is empty unless a mode was chosen.
  if (!_userActionCreator) return;
  _levelBotUserActionRecorder->OnClickTileFinished(actions);
  TriggerClick(SecondsBetweenSteps);
}

void LevelBotRunnerWithView::OnUsePropFinished(Player::AssetEnum prop, const GameCore::ActionList& actions) {
  if (!_userActionCreator) return;
  _levelBotUserActionRecorder->OnUsePropFinished(prop, actions);
  TriggerClick(SecondsBetweenSteps);
}

void LevelBotRunnerWithView::TriggerClick(float delay) {
  // The end of the level is checked before the status of the part, so that a finished level
  // reaches Finish instead of the plain return below.
  if (LevelBotUtils::IsLevelFinished()) return Finish();
  const GameCore::PartStatus status = GameCore::GameManager::Instance().GetPartStatus();
  _isReviving = status == GameCore::PartStatus::Failed && _userActionCreator->IsPropNext();
  // After a part the screen comes back with the next one.
  if (status != GameCore::PartStatus::OnGoing && !_isReviving) return;
  Foundation::CoroutineUtil::DispatchAfter(delay, Bind(this, &LevelBotRunnerWithView::Step));
}

void LevelBotRunnerWithView::Step() {
  const auto action = _userActionCreator->CreateUserAction();
  // A handled action needs no new timer, as its finished report triggers the next step. A tap
  // without target tiles never reaches the screen, so nothing would report back, and the next try
  // is scheduled here.
  if (action && !_levelBotUserActionHandler.HandleUserAction(*action)) TriggerClick(SecondsBetweenSteps);
}

void LevelBotRunnerWithView::Finish() {
  _levelBotUserActionRecorder->SaveUserActionMeta();
  _userActionCreator.reset();
  LevelBotConfig::SetLevelBotMode(LevelBotPlayerMode::None);
}

}  // namespace Tools
