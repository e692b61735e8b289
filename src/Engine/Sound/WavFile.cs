namespace Engine.Sound;

/// <summary>The plain form of a sound that every other program can play: two channels of 16 bits.</summary>
public static class WavFile
{
    const short PlainSamples = 1, Channels = 2, Bits = 16, PairBytes = 4;
    const int FormatBytes = 16, HeaderBytes = 36;

    public static void Write(string file, IReadOnlyCollection<Vector2> samples, int rate)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write("RIFF"u8);
        writer.Write(HeaderBytes + samples.Count * PairBytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatBytes);
        writer.Write(PlainSamples);
        writer.Write(Channels);
        writer.Write(rate);
        writer.Write(rate * PairBytes);
        writer.Write(PairBytes);
        writer.Write(Bits);
        writer.Write("data"u8);
        writer.Write(samples.Count * PairBytes);
        foreach (var sample in samples)
        {
            writer.Write((short)(sample.X * short.MaxValue));
            writer.Write((short)(sample.Y * short.MaxValue));
        }
        Storage.WriteSafely(Path.GetFullPath(file), bytes.ToArray());
    }
}
