/*
 * Builds a whole WAV file in memory, a 44 byte header and then the samples with the channels
 * taking turns, and writes it at once.
 */
#include "kit/WavFile.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <fstream>
#include <stdexcept>
#include <string>

namespace Norvane::Sounds {

namespace {

void Put(std::string& bytes, std::uint32_t value, int size)
{
    for (int i = 0; i < size; ++i)
        bytes += static_cast<char>(value >> (8 * i) & 0xff);
}

}  // namespace

// There must be at least one channel, and none may be shorter than the first, whose length holds
// for all.
void WriteWav(const std::filesystem::path& path, const std::vector<const Sound*>& channels, int sampleRate)
{
    const auto width = static_cast<std::uint32_t>(2 * channels.size());
    const std::size_t length = channels.front()->samples.size();
    const auto size = static_cast<std::uint32_t>(width * length);
    const auto rate = static_cast<std::uint32_t>(sampleRate);

    std::string bytes;
    bytes.reserve(44 + size);
    bytes += "RIFF";
    Put(bytes, 36 + size, 4);
    bytes += "WAVEfmt ";
    Put(bytes, 16, 4);
    Put(bytes, 1, 2);
    Put(bytes, width / 2, 2);
    Put(bytes, rate, 4);
    Put(bytes, rate * width, 4);
    Put(bytes, width, 2);
    Put(bytes, 16, 2);
    bytes += "data";
    Put(bytes, size, 4);
    // Clamping keeps loud samples from wrapping round. A negative sample keeps its two's
    // complement in the low two bytes: -1 is stored as ff ff.
    for (std::size_t i = 0; i < length; ++i)
        for (const Sound* channel : channels)
            Put(bytes, static_cast<std::uint32_t>(std::lround(32767 * std::clamp(channel->samples[i], -1.0f, 1.0f))),
                2);

    std::ofstream file(path, std::ios::binary);
    file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    // Closing flushes the buffer, so a full disk shows in the check below.
    file.close();
    if (!file)
        throw std::runtime_error("can't write " + path.string());
}

}  // namespace Norvane::Sounds
