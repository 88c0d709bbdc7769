using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>"Am7": a root and the half-tones above it.</summary>
public sealed record Chord(int Root, int[] Tones)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9], ["add9"] = [0, 4, 7, 14], ["sus"] = [0, 5, 7], ["dim"] = [0, 3, 6],
    };

    public static Chord Read(string name)
    {
        int root = name.Length > 1 && name[1] is ('#' or 'b') ? 2 : 1;
        return kinds.TryGetValue(name[root..], out var tones) ? new(Pitch.ParseNote(name.AsSpan(0, root)), tones)
            : throw new FormatException($"No chord is called '{name}'.");
    }

    /// <summary>
    /// The chord's keys within one octave above the lowest. As every chord stays in the same octave, the hand moves
    /// little from one to the next, which is what makes a row of chords sound smooth.
    /// </summary>
    public int[] Keys(int lowest) => [.. Tones.Select(tone => lowest + ((Root + tone - lowest) % 12 + 12) % 12).Distinct().Order()];

    /// <summary>The root in the octave above the lowest key.</summary>
    public int Bass(int lowest) => lowest + ((Root - lowest) % 12 + 12) % 12;
}
