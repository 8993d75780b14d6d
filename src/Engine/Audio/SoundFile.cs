using System.Buffers.Binary;
using NVorbis;

namespace Engine;

/// <summary>Reads a sound file from start to end. Samples are floats from -1 to 1, with the channels interleaved.</summary>
internal abstract class SoundFile : IDisposable
{
    public int Rate { get; protected init; }
    public int Channels { get; protected init; }

    /// <summary>The number of samples in each channel.</summary>
    public long Length { get; protected init; }

    /// <summary>Fills the array with the next samples.</summary>
    /// <returns>The number of floats that were written, or 0 at the end of the file.</returns>
    public abstract int Read(float[] samples);

    public abstract void Dispose();

    /// <summary>Opens a sound file. Detects the format from the content instead of the file name.</summary>
    public static SoundFile Open(string path)
    {
        using var file = File.OpenRead(path);
        Span<byte> start = stackalloc byte[4];
        file.ReadAtLeast(start, 4, throwOnEndOfStream: false);
        return start.SequenceEqual("OggS"u8) ? new OggFile(path)
            : start.SequenceEqual("RIFF"u8) ? new WavFile(path)
            : throw new InvalidDataException($"{path}: this is no sound; expected an OGG Vorbis or WAV file.");
    }

    private sealed class OggFile : SoundFile
    {
        private readonly VorbisReader reader;

        /// <summary>The end of looping music, which the file repeats before its start. Empty in other files, and null until it is read.</summary>
        private float[]? lead;
        private readonly int leadLength;

        /// <summary>The number of floats that haven't been read yet.</summary>
        private long left;

        /// <remarks>The tag LOOPSTART is the number of samples before the music begins.</remarks>
        public OggFile(string path)
        {
            reader = new VorbisReader(path);
            _ = int.TryParse(reader.Tags.GetTagSingle("LOOPSTART"), out var start);
            (Rate, Channels, Length) = (reader.SampleRate, reader.Channels, reader.TotalSamples - start);
            (leadLength, left) = (start * Channels, Length * Channels);
        }

        /// <summary>
        /// Reads the next samples. Blends the end of looping music into the samples before its start, because the compression changes the waveform a
        /// little, so the music would otherwise click each time it starts again.
        /// </summary>
        public override int Read(float[] samples)
        {
            if (lead == null) reader.ReadSamples(lead = new float[leadLength], 0, leadLength);
            var count = reader.ReadSamples(samples, 0, samples.Length);
            for (var i = 0; i < count; i++, left--)
            {
                if (left > leadLength) continue;
                var at = leadLength - left;
                samples[i] = float.Lerp(samples[i], lead[at], at / (float)leadLength);
            }

            return count;
        }

        public override void Dispose() => reader.Dispose();
    }

    private sealed class WavFile : SoundFile
    {
        private readonly byte[] bytes;
        private int at;
        private readonly int end;

        public WavFile(string path)
        {
            bytes = File.ReadAllBytes(path);
            // The 12-byte file header is followed by chunks: a 4-letter name, the length, and that many bytes, padded to an even number.
            for (at = 12; at + 8 <= bytes.Length; at += Number(at + 4) + 8 + (Number(at + 4) & 1))
            {
                var name = bytes.AsSpan(at, 4);
                if (name.SequenceEqual("fmt "u8))
                {
                    var (form, bits) = (bytes[at + 8], bytes[at + 22]);
                    if (form != 1 || bits != 16)
                        throw new InvalidDataException($"{path}: {bits} bits in form {form}; expected 16 bits without compression.");
                    (Channels, Rate) = (bytes[at + 10], Number(at + 12));
                }
                else if (name.SequenceEqual("data"u8) && Channels > 0)
                {
                    end = (int)Math.Min(bytes.Length, at + 8L + (uint)Number(at + 4));
                    at += 8;
                    Length = (end - at) / 2 / Channels;
                    return;
                }
            }

            throw new InvalidDataException($"{path}: the WAV file has no sound in it.");
        }

        public override int Read(float[] samples)
        {
            var count = Math.Min(samples.Length, (end - at) / 2);
            for (var i = 0; i < count; i++, at += 2)
                samples[i] = BinaryPrimitives.ReadInt16LittleEndian(bytes.AsSpan(at)) / 32768f;
            return count;
        }

        public override void Dispose() { }

        private int Number(int place) => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(place));
    }
}
