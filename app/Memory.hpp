#pragma once

/// Has memory ready that the game is sure to need. The system hands out new memory page by page, and within
/// the first frames that would cost more than all they do.
void ReserveMemory();
