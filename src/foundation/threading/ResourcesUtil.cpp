#include "foundation/threading/ResourcesUtil.h"

#include <malloc.h>

namespace Foundation {

void ResourcesUtil::GCCollect() { malloc_trim(0); }

}  // namespace Foundation
