using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Musical chord, such as "Am7".</summary>
/// <param name="Root">Interval from C to the root, in semitones.</param>
/// <param name="Tones">Interval from the root to each chord tone, in semitones.</param>
public sealed record Chord(int Root, int[] Tones)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["add9"] = [0, 4, 7, 14],
        ["sus"] = [0, 5, 7],
        ["dim"] = [0, 3, 6],
    };

    /// <summary>Parses a chord symbol, such as "Am7".</summary>
    public static Chord Parse(string name)
    {
        int rootLength = name.Length > 1 && name[1] is ('#' or 'b') ? 2 : 1;
        string kind = name[rootLength..];
        if (!kinds.TryGetValue(kind, out int[]? tones)) throw new FormatException($"No chord is called '{name}'.");
        return new(Pitch.ParseNote(name.AsSpan(0, rootLength)), tones);
    }

    /// <summary>
    /// Returns the MIDI note numbers of the chord, voiced within the octave that starts at <paramref name="lowest"/>. If all chords of a
    /// tune use the same octave, the voice leading is smooth.
    /// </summary>
    public int[] GetKeys(int lowest) => [.. Tones.Select(tone => MoveIntoOctave(Root + tone, lowest)).Distinct().Order()];

    /// <summary>Returns the MIDI note number of the chord's root in the octave that starts at <paramref name="lowest"/>.</summary>
    public int GetBassKey(int lowest) => MoveIntoOctave(Root, lowest);

    static int MoveIntoOctave(int key, int lowest) => lowest + ((key - lowest) % 12 + 12) % 12;
}
