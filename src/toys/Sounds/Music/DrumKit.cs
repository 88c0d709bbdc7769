using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recorded drum hits. Scores use a letter for each drum: bass drum (k), rim (s), shaker (h), brush (b), wood block (w), jingle bells (j)
/// and tom (t).
/// </summary>
static class DrumKit
{
    // Letters of the drums, in the order of their recordings.
    const string Letters = "kshbwjt";

    /// <summary>Returns the index of the drum with the given letter. Throws a <see cref="FormatException"/> if there is none.</summary>
    public static int ParseDrum(string letter)
    {
        int drum = Letters.IndexOf(letter, StringComparison.Ordinal);
        return drum >= 0 ? drum : throw new FormatException($"No drum is called '{letter}'. There are: {Letters}.");
    }

    public static Audio Hit(string letter) => Hit(ParseDrum(letter));

    /// <summary>Returns a recorded hit of the drum with the given index.</summary>
    public static Audio Hit(int drum) => RecordedNotes.ForInstrument("drums")[drum];
}
