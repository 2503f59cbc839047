#pragma once

namespace Home {

// Makes the components of this folder known to view templates.
void RegisterHomeComponents();

}  // namespace Home
