using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Request to synthesise one take of a sound. Recipes adapt the sound to the words in its name. For example, "small" makes it shorter.
/// </summary>
/// <param name="take">Index of the take. The takes of a sound differ slightly and are played in turn.</param>
public sealed class SoundRequest(SoundName name, int take = 0)
{
    // Difference between the seeds of two takes. A prime number, so that the takes of other sounds hardly ever have the same seeds.
    const uint SeedsPerTake = 7919;

    // Multipliers of the size for names with a word for small or for large objects.
    const double SmallSize = .7, LargeSize = 1.35;

    static readonly string[] smallWords =
        ["small", "short", "baby", "mini", "quick", "little", "calf", "piglet", "kitten", "lamb", "chick"];
    static readonly string[] largeWords = ["big", "large", "larger", "long", "full"];

    public SoundRequest(string name, int take = 0) : this(new SoundName(name), take) { }

    public SoundName Name => name;

    /// <summary>Index of the take. The takes of a sound differ slightly and are played in turn.</summary>
    public int Take => take;

    /// <summary>Random number generator for the sound. It is seeded by the name and the take, so that the result is reproducible.</summary>
    public SeededRandom Random { get; } = new((uint)NameHash.Compute(name.Text) + (uint)take * SeedsPerTake);

    /// <inheritdoc cref="SoundName.IsLoop"/>
    public bool IsLoop => name.IsLoop;

    /// <summary>Whether the sound's name says that something closes, for example a door.</summary>
    public bool IsClosing => HasAny("close*", "shut");

    /// <summary>
    /// Size multiplier from the words in the sound's name: below 1 for small or short objects and young animals, above 1 for large or long
    /// objects, otherwise 1.
    /// </summary>
    public double Size
    {
        get
        {
            if (HasAny(smallWords)) return SmallSize;
            return HasAny(largeWords) ? LargeSize : 1;
        }
    }

    /// <inheritdoc cref="SoundName.Has"/>
    public bool Has(string word) => name.Has(word);

    /// <inheritdoc cref="SoundName.HasAny"/>
    public bool HasAny(params ReadOnlySpan<string> words) => name.HasAny(words);
}
