#pragma once

namespace Pack {

/// Gives what a library of C has made back to it: `std::unique_ptr<hb_blob_t, Freed<hb_blob_destroy>>`.
template <auto Free>
struct Freed {
  void operator()(auto* object) const { Free(object); }
};

}  // namespace Pack
