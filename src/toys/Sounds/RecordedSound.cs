using NVorbis;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recording from an Ogg Vorbis file that is embedded in an assembly. Sound recipes can process it like synthesised audio.
/// </summary>
public sealed class RecordedSound
{
    readonly float[] samples;
    readonly double sampleRateRatio;

    /// <summary>Loads an embedded recording.</summary>
    /// <param name="from">Any type in the assembly that contains the file. Null for the assembly of the toys.</param>
    public RecordedSound(string name, Type? from = null)
    {
        using var file = (from ?? typeof(RecordedSound)).Assembly.GetManifestResourceStream(name)
            ?? throw new ArgumentException($"There is no recording named '{name}'.");
        using var reader = new VorbisReader(file);
        samples = new float[reader.TotalSamples];
        int read = reader.ReadSamples(samples);
        samples.AsSpan(read).Clear();
        sampleRateRatio = (double)reader.SampleRate / Audio.SampleRate;
        Keys = ReadKeys(reader);
    }

    /// <summary>Loads a recording as the audio of a sound recipe. Each take has a slightly different pitch.</summary>
    /// <param name="speed">Playback speed. Above 1, the sound is shorter and higher, like that of a smaller animal.</param>
    public static Audio CreateAudio(SoundRequest request, string file, double speed = 1, Type? from = null) =>
        new RecordedSound($"Recordings.{file}", from).GetPart(0, partCount: 1, speed * request.Random.Range(.96, 1.04));

    /// <summary>
    /// MIDI note numbers of the notes in a recording of an instrument. All notes have the same length. Empty for other recordings.
    /// </summary>
    public int[] Keys { get; }

    public Audio FullRecording => GetPart(0, partCount: 1);

    /// <summary>Splits the recording into parts of equal length, and returns one of them.</summary>
    /// <param name="part">Index of the part.</param>
    /// <param name="partCount">Number of parts in the recording.</param>
    public Audio GetPart(int part, int partCount, double speed = 1)
    {
        int length = samples.Length / partCount;
        return new Audio(samples[(part * length)..((part + 1) * length)]).SpeedUp(sampleRateRatio * speed);
    }

    static int[] ReadKeys(VorbisReader reader)
    {
        string? keys = reader.Tags.GetTagSingle("KEYS");
        return string.IsNullOrEmpty(keys) ? [] : [.. keys.Split(' ').Select(int.Parse)];
    }
}
