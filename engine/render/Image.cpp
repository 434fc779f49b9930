/*
 * Turns PNG and JPEG data into RGBA pixels, and pixels back into PNG data, by way of libpng's
 * simplified interface and libjpeg. DecodeImage picks a decoder by the first bytes. Each decoder
 * reads the header, checks the size before it reserves memory for the pixels, and only then
 * decodes straight into the Image. What the libraries complain about comes out as a
 * std::runtime_error with their own message.
 */
#include "engine/render/Image.h"

#include <png.h>

#include <csetjmp>
#include <cstdio>
#include <stdexcept>

// jpeglib.h wants stdio before it
#include <jpeglib.h>

namespace engine {
namespace {

// At 4 bytes a pixel this holds one picture to 256 million bytes.
constexpr uint64_t kMostPixels = 64'000'000;

// The sides are widened to 64 bits so that their product can't wrap: 100,000 x 100,000 stays
// 10,000,000,000 and is refused, while 8000 x 8000 is just at the limit and passes.
void CheckSize(uint64_t width, uint64_t height) {
  if (width == 0 || height == 0 || width * height > kMostPixels) {
    throw std::runtime_error("picture of " + std::to_string(width) + " x " + std::to_string(height) +
                             " pixels");
  }
}

Image DecodePng(std::string_view bytes) {
  png_image png{};
  png.version = PNG_IMAGE_VERSION;
  if (!png_image_begin_read_from_memory(&png, bytes.data(), bytes.size())) {
    throw std::runtime_error(std::string("PNG: ") + png.message);
  }
  // libpng converts to this whatever the data holds, so grey and palette pictures get four bytes a
  // pixel too.
  png.format = PNG_FORMAT_RGBA;
  try {
    CheckSize(png.width, png.height);
    Image image(static_cast<int>(png.width), static_cast<int>(png.height));
    if (!png_image_finish_read(&png, nullptr, image.pixels.data(), 0, nullptr)) {
      throw std::runtime_error(std::string("PNG: ") + png.message);
    }
    return image;
  } catch (...) {
    // The size check and the allocation can throw while libpng still holds its reading state,
    // which no destructor would free.
    png_image_free(&png);
    throw;
  }
}

struct JpegReader {
  jpeg_decompress_struct state;
  jpeg_error_mgr errors;
  std::jmp_buf failed;
  char message[JMSG_LENGTH_MAX];
};

// The C library can't carry exceptions, so it jumps back into the function below, which holds only plain
// data.
[[noreturn]] void FailJpeg(j_common_ptr state) {
  auto* reader = static_cast<JpegReader*>(state->client_data);
  // Written before the jump, since the message is what the caller throws once setjmp has returned
  // a second time.
  state->err->format_message(state, reader->message);
  std::longjmp(reader->failed, 1);
}

// Both steps set the jump target anew, as longjmp may only go back to a function that is still
// running.
bool BeginJpeg(JpegReader& reader, std::string_view bytes) {
  if (setjmp(reader.failed)) return false;
  jpeg_mem_src(&reader.state, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
  jpeg_read_header(&reader.state, TRUE);
  // Has to stand between reading the header, which chooses a default colour space, and the start
  // of decompression. Alpha becomes 255.
  reader.state.out_color_space = JCS_EXT_RGBA;
  return true;
}

bool FinishJpeg(JpegReader& reader, uint8_t* pixels, size_t rowBytes) {
  if (setjmp(reader.failed)) return false;
  jpeg_start_decompress(&reader.state);
  // Reading a row moves output_scanline on, which ends the loop.
  while (reader.state.output_scanline < reader.state.output_height) {
    JSAMPROW row = pixels + reader.state.output_scanline * rowBytes;
    jpeg_read_scanlines(&reader.state, &row, 1);
  }
  jpeg_finish_decompress(&reader.state);
  return true;
}

Image DecodeJpeg(std::string_view bytes) {
  JpegReader reader{};
  reader.state.err = jpeg_std_error(&reader.errors);
  reader.errors.error_exit = FailJpeg;
  reader.errors.emit_message = [](j_common_ptr, int) {};
  jpeg_create_decompress(&reader.state);
  reader.state.client_data = &reader;
  std::unique_ptr<jpeg_decompress_struct, void (*)(jpeg_decompress_struct*)> owner(
      &reader.state, [](jpeg_decompress_struct* state) { jpeg_destroy_decompress(state); });
  if (!BeginJpeg(reader, bytes)) throw std::runtime_error(std::string("JPEG: ") + reader.message);
  CheckSize(reader.state.image_width, reader.state.image_height);
  Image image(static_cast<int>(reader.state.image_width), static_cast<int>(reader.state.image_height));
  if (!FinishJpeg(reader, image.pixels.data(), static_cast<size_t>(image.width) * 4)) {
    throw std::runtime_error(std::string("JPEG: ") + reader.message);
  }
  return image;
}

}  // namespace

Image DecodeImage(std::string_view bytes) {
  if (bytes.starts_with("\x89PNG")) return DecodePng(bytes);
  if (bytes.starts_with("\xFF\xD8")) return DecodeJpeg(bytes);
  throw std::runtime_error("neither a PNG nor a JPEG picture");
}

std::string EncodePng(const Image& image) {
  png_image png{};
  png.version = PNG_IMAGE_VERSION;
  png.width = static_cast<png_uint_32>(image.width);
  png.height = static_cast<png_uint_32>(image.height);
  png.format = PNG_FORMAT_RGBA;
  // An upper bound to reserve; writing replaces it with the true size, to which the string is then
  // cut.
  png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
  std::string bytes(size, '\0');
  if (!png_image_write_to_memory(&png, bytes.data(), &size, 0, image.pixels.data(), 0, nullptr)) {
    throw std::runtime_error(std::string("PNG: ") + png.message);
  }
  bytes.resize(size);
  return bytes;
}

}  // namespace engine
