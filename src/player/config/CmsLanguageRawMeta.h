#pragma once

#include "remote/config/CmsLanguageRawMeta.h"

namespace Player {

// A row of "cms_language": one text of the game in every language.
using Remote::CmsLanguageRawMeta;

}  // namespace Player
