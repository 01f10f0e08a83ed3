#include "tools/pack/FontSubset.hpp"

#include <algorithm>
#include <hb-subset.h>
#include <iconv.h>
#include <memory>
#include <stdexcept>

#include "tools/pack/Freed.hpp"

namespace Pack {
namespace {

using Blob = std::unique_ptr<hb_blob_t, Freed<hb_blob_destroy>>;
using Face = std::unique_ptr<hb_face_t, Freed<hb_face_destroy>>;
using Input = std::unique_ptr<hb_subset_input_t, Freed<hb_subset_input_destroy>>;

void AddRange(std::u32string& to, char32_t from, char32_t last) {
  for (char32_t c = from; c <= last; ++c) to += c;
}

/// The national standard's 7,445 characters, by their codes.
std::u32string StandardCharacters() {
  iconv_t converter = iconv_open("UTF-32LE", "GB2312");
  if (converter == reinterpret_cast<iconv_t>(-1))
    throw std::runtime_error("the characters of GB2312 aren't known here");
  std::u32string all;
  for (int row = 0xa1; row <= 0xf7; ++row)
    for (int cell = 0xa1; cell <= 0xfe; ++cell) {
      char code[2] = {static_cast<char>(row), static_cast<char>(cell)};
      char32_t character = 0;
      char *from = code, *to = reinterpret_cast<char*>(&character);
      std::size_t left = sizeof code, room = sizeof character;
      if (iconv(converter, &from, &left, &to, &room) != static_cast<std::size_t>(-1)) all += character;
    }
  iconv_close(converter);
  return all;
}

}  // namespace

std::u32string CommonCharacters() {
  std::u32string all = StandardCharacters();
  AddRange(all, U' ', U'~');
  AddRange(all, 0xa0, 0xff);
  AddRange(all, 0x2010, 0x2027);  // dashes, quotation marks, dots
  AddRange(all, 0xff01, 0xff5e);  // full-width signs
  std::ranges::sort(all);
  return all;
}

std::u32string RareCharacters() {
  std::u32string all, common = CommonCharacters();
  AddRange(all, 0x3040, 0x30ff);
  AddRange(all, 0x3400, 0x4dbf);
  AddRange(all, 0x4e00, 0x9fff);
  std::erase_if(all, [&](char32_t c) { return std::ranges::binary_search(common, c); });
  return all;
}

std::string SubsetFont(std::string_view font, const std::u32string& characters) {
  Blob blob(hb_blob_create(font.data(), static_cast<unsigned>(font.size()), HB_MEMORY_MODE_READONLY, nullptr,
                           nullptr));
  Face whole(hb_face_create(blob.get(), 0));
  Input input(hb_subset_input_create_or_fail());
  hb_set_t* wanted = hb_subset_input_unicode_set(input.get());
  for (char32_t c : characters) hb_set_add(wanted, c);
  hb_set_t* dropped = hb_subset_input_set(input.get(), HB_SUBSET_SETS_DROP_TABLE_TAG);
  for (hb_tag_t table : {HB_TAG('n', 'a', 'm', 'e'), HB_TAG('G', 'S', 'U', 'B'), HB_TAG('G', 'P', 'O', 'S'),
                         HB_TAG('v', 'h', 'e', 'a'), HB_TAG('v', 'm', 't', 'x')})
    hb_set_add(dropped, table);
  // The box for missing characters keeps its outline, else a name of such characters would be invisible.
  hb_subset_input_set_flags(input.get(), HB_SUBSET_FLAGS_NO_HINTING | HB_SUBSET_FLAGS_NOTDEF_OUTLINE);
  Face part(hb_subset_or_fail(whole.get(), input.get()));
  if (!part) throw std::runtime_error("the font can't be cut down");
  Blob result(hb_face_reference_blob(part.get()));
  unsigned size = 0;
  const char* bytes = hb_blob_get_data(result.get(), &size);
  return {bytes, size};
}

}  // namespace Pack
