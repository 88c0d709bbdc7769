namespace Toybox.Synth;

/// <summary>Writes sounds to 16-bit WAV files.</summary>
public static class WaveFile
{
    /// <summary>Writes samples to a WAV file. The samples of multiple channels must be interleaved.</summary>
    public static void Write(string path, ReadOnlySpan<float> samples, int channels = 1)
    {
        const int HeaderLength = 36;
        const int FormatLength = 16;
        const short Pcm = 1;
        const int BytesPerSample = 2;
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(HeaderLength + samples.Length * BytesPerSample);
        file.Write("WAVEfmt "u8);
        file.Write(FormatLength);
        file.Write(Pcm);
        file.Write((short)channels);
        file.Write(Audio.SampleRate);
        file.Write(Audio.SampleRate * BytesPerSample * channels);
        file.Write((short)(BytesPerSample * channels));
        file.Write((short)(8 * BytesPerSample));
        file.Write("data"u8);
        file.Write(samples.Length * BytesPerSample);
        foreach (float sample in samples) file.Write((short)Math.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
