namespace Toybox.Synth;

/// <summary>Writes 16-bit WAV files, to listen and to measure.</summary>
public static class WaveFile
{
    public static void Write(string path, ReadOnlySpan<float> samples, int channels = 1)
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(36 + samples.Length * 2);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(Audio.Rate);
        file.Write(Audio.Rate * 2 * channels);
        file.Write((short)(2 * channels));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(samples.Length * 2);
        foreach (float sample in samples) file.Write((short)Math.Round(Math.Clamp(sample, -1, 1) * 32767));
    }
}
