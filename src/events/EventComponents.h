#pragma once

namespace Events {

// Makes the components of this folder known to view templates.
void RegisterEventComponents();

}  // namespace Events
