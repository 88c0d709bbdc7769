using NVorbis;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// A sound that was recorded, from a file that is a part of its assembly. What is made of it can be shaped like any other.
/// </summary>
public sealed class RecordedSound
{
    readonly float[] samples;
    readonly double sampleRateRatio;

    /// <param name="from">Any type of the assembly that the file is embedded in; without one it is a file of the toy box.</param>
    public RecordedSound(string name, Type? from = null)
    {
        using var file = (from ?? typeof(RecordedSound)).Assembly.GetManifestResourceStream(name)
            ?? throw new ArgumentException($"There is no recording named '{name}'.");
        using var reader = new VorbisReader(file);
        samples = new float[reader.TotalSamples];
        int read = reader.ReadSamples(samples);
        samples.AsSpan(read).Clear();
        sampleRateRatio = (double)reader.SampleRate / Audio.Rate;
        Keys = reader.Tags.GetTagSingle("KEYS") is { Length: > 0 } keys ? [.. keys.Split(' ').Select(int.Parse)] : [];
    }

    /// <summary>The recording of a recipe: no two takes are equally high.</summary>
    /// <param name="speed">Above 1 it is shorter and higher, as of somebody smaller.</param>
    public static Audio Play(SoundName name, string file, double speed = 1, Type? from = null) =>
        new RecordedSound($"Recordings.{file}", from).Part(0, 1, speed * name.Random.Range(.96, 1.04));

    /// <summary>The notes of an instrument that it holds one after the other, equally long.</summary>
    public int[] Keys { get; }

    public Audio FullRecording => Part(0, 1);

    public Audio Part(int part, int parts, double speed = 1)
    {
        int length = samples.Length / parts;
        return new Audio(samples[(part * length)..((part + 1) * length)]).Faster(sampleRateRatio * speed);
    }
}
