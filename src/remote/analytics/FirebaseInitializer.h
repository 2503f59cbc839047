#pragma once

#include <string>

namespace Remote {

// Starts the second outside analytics service. Until it is available its events are dropped.
class FirebaseInitializer {
 public:
  static void InitFirebase();
  static bool FirebaseAvailable();
  static std::string GetAppInstanceID();  // empty until the service has told it
};

}  // namespace Remote
