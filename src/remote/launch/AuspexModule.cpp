/*
 * Starts the loading of both table sets and finishes the launch step in the callback, after the
 * kept mock values are in the rows.
 */
#include "remote/launch/AuspexModule.h"

#include "remote/config/QVAuspex.h"
#include "remote/debug/DebugAuspexMock.h"

namespace Remote {

Engine::Routine AuspexModule::Launch() {
  QVAuspex::Instance().Initialize(_configTables, _cmsTables, _audienceProvider, Engine::Bind(this, [this] {
                                    DebugAuspexMock().MockAll();
                                    Finish();
                                  }));
  co_return;
}

}  // namespace Remote
