using NVorbis;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>A sound that was recorded, from a file that is a part of its assembly. What is made of it can be shaped like any other
/// sound.</summary>
public sealed class Recorded
{
    readonly Dictionary<string, string> tags;

    Recorded(Stream file)
    {
        using var reader = new VorbisReader(file);
        var samples = new float[reader.TotalSamples];
        int read = reader.ReadSamples(samples);
        Sound = new Audio(samples[..read]).Faster((double)reader.SampleRate / Audio.Rate);
        tags = reader.Tags.All.ToDictionary(tag => tag.Key, tag => tag.Value[0], StringComparer.OrdinalIgnoreCase);
    }

    public Audio Sound { get; }

    /// <summary>What the file says about itself.</summary>
    public string Tag(string name) => tags[name];

    /// <summary>The recording of a recipe: no two takes are equally high.</summary>
    /// <param name="speed">Above 1 it is shorter and higher, as of somebody smaller.</param>
    public static Audio Play(SoundName name, string file, double speed = 1, Type? from = null) =>
        Open($"Recordings.{file}", from).Sound.Faster(speed * name.Dice.Between(.96, 1.04));

    /// <param name="from">Any type of the assembly that the file is embedded in; without one it is a file of the toy box.</param>
    public static Recorded Open(string name, Type? from = null)
    {
        using var file = (from ?? typeof(Recorded)).Assembly.GetManifestResourceStream(name)
            ?? throw new ArgumentException($"There is no recording named '{name}'.");
        return new(file);
    }
}
