using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Generates an accompaniment from the chords of a score, for parts without written notes. Rhythms are patterns with one character for each
/// eighth note. Every fourth bar has fewer notes, because the melody ends a phrase there.
/// </summary>
static class Accompaniment
{
    /// <summary>Returns the notes of an accompaniment during a single chord.</summary>
    /// <param name="style">Name of the accompaniment's style, such as "strum" or "waltz".</param>
    /// <param name="start">Start of the chord, in beats.</param>
    /// <param name="beats">Length of the chord, in beats.</param>
    public static IEnumerable<Note> CreateNotes(string style, Chord chord, double start, double beats, double beatsPerBar)
    {
        int[] keys = chord.GetKeys(55);
        int root = chord.GetBassKey(52);
        int fifth = root + chord.Tones[2];
        double barPosition = start % beatsPerBar;
        bool isPhraseEnd = (int)(start / beatsPerBar) % 4 == 3;
        switch (style)
        {
            // "D" is a down-stroke. "U" is a lighter up-stroke that only plays the two highest strings.
            case "strum":
                return Eighths(isPhraseEnd ? "D...D.DU" : "D.DU.UDU", (beat, stroke) =>
                    (stroke == 'D' ? keys : keys.Reverse().Take(2)).Select((key, i) =>
                        new Note(beat + .025 * i, .5, key, (stroke == 'D' ? 1 : .6) * (beat % beatsPerBar == 0 ? 1 : .85))));
            case "pluck":
                return Eighths(isPhraseEnd ? "01210121" : "01212121", (beat, letter) =>
                    [new(beat, 1, keys[letter - '0'], letter == '0' ? 1 : .75)]);
            // Arpeggio from the lowest string to the highest and back.
            case "roll":
                int[] harp = [root - 12, fifth - 12, .. keys[..3]];
                return Eighths(isPhraseEnd ? "01234.3." : "01234321", (beat, letter) =>
                    [new(beat, 2, harp[letter - '0'], letter == '0' ? 1 : .7)]);
            case "stabs":
                return Eighths(isPhraseEnd ? ".x.x.x.." : ".x.x.x.x", (beat, _) => keys.Select(key => new Note(beat, .3, key)));
            case "hold":
                return keys.Select(key => new Note(start, beats, key));
            case "waltz":
                return Eighths("..x.x.", (beat, _) => keys.Select(key => new Note(beat, .6, key)));
            // There are three eighth notes in each beat, for tunes in compound time.
            case "jig":
                return Eighths("..x", (beat, _) => keys.Select(key => new Note(beat, .3, key)), perBeat: 3);
            case "roots":
                string steps = beatsPerBar switch { 3 => "r.....", 2 => "r.f.", _ => "r...f..." };
                double length = Math.Min(beats, beatsPerBar == 3 ? 2.6 : .45 * beatsPerBar);
                int lowFifth = fifth > 62 ? fifth - 12 : fifth;
                return Eighths(steps, (beat, letter) => [new(beat, length, beat == start || letter == 'r' ? root : lowFifth)]);
            case "octaves":
                return Eighths("r.oR.ror", (beat, letter) =>
                    [new(beat, .42, letter == 'o' ? root + 12 : root, letter == 'o' ? .7 : 1)]);
            default:
                throw new FormatException(
                    $"No way to play chords is called '{style}'. There are: strum, pluck, roll, stabs, hold, waltz, jig, roots, octaves.");
        }

        IEnumerable<Note> Eighths(string pattern, Func<double, char, IEnumerable<Note>> play, int perBeat = 2)
        {
            for (double offset = 0; offset < beats - .01; offset += 1.0 / perBeat)
            {
                char letter = pattern[(int)Math.Round((barPosition + offset) * perBeat) % pattern.Length];
                // A new chord must be audible at once, even if the pattern has a rest here.
                if (letter == '.' && offset == 0) letter = style switch { "strum" => 'D', "roots" or "octaves" => 'r', _ => '.' };
                if (letter == '.') continue;
                foreach (var note in play(start + offset, letter)) yield return note;
            }
        }
    }
}
