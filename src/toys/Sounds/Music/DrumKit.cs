using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recorded drums and the letters that stand for them in scores: bass drum (k), rim (s), shaker (h), brush (b), wood block (w), jingle
/// bells (j) and tom (t).
/// </summary>
static class DrumKit
{
    // In the order of the recordings.
    const string Letters = "kshbwjt";

    /// <summary>Returns the index of a drum. Throws a <see cref="FormatException"/> if there is no drum with this letter.</summary>
    public static int ParseDrum(string letter)
    {
        int drum = Letters.IndexOf(letter, StringComparison.Ordinal);
        return drum >= 0 ? drum : throw new FormatException($"No drum is called '{letter}'. There are: {Letters}.");
    }

    public static Audio Hit(string letter) => Hit(ParseDrum(letter));

    /// <summary>Returns the sound of the drum with the given index.</summary>
    public static Audio Hit(int drum) => RecordedNotes.ForInstrument("drums")[drum];
}
