#pragma once

namespace Story {

void RegisterEntryComponents();

}  // namespace Story
