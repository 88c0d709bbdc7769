using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Generates notes from the chords of a score, for parts without a line of their own. Patterns have one character for each eighth note.
/// Every fourth bar is sparser, since a melody ends its phrase there and other parts answer.
/// </summary>
static class Accompaniment
{
    public static IEnumerable<Note> Play(string style, Chord chord, double start, double beats, double beatsPerBar)
    {
        int[] keys = chord.Keys(55);
        int root = chord.Bass(52);
        int fifth = root + chord.Tones[2];
        double place = start % beatsPerBar;
        bool isPhraseEnd = (int)(start / beatsPerBar) % 4 == 3;
        switch (style)
        {
            // Down on the beat, up between; the up-stroke touches only the thin strings.
            case "strum":
                return Eighths(isPhraseEnd ? "D...D.DU" : "D.DU.UDU", (at, stroke) =>
                    (stroke == 'D' ? keys : keys.Reverse().Take(2)).Select((key, i) =>
                        new Note(at + .025 * i, .5, key, (stroke == 'D' ? 1 : .6) * (at % beatsPerBar == 0 ? 1 : .85))));
            case "pluck":
                return Eighths(isPhraseEnd ? "01210121" : "01212121", (at, letter) =>
                    [new(at, 1, keys[letter - '0'], letter == '0' ? 1 : .75)]);
            // From the deep strings up to the high ones and back.
            case "roll":
                int[] harp = [root - 12, fifth - 12, .. keys[..3]];
                return Eighths(isPhraseEnd ? "01234.3." : "01234321", (at, letter) =>
                    [new(at, 2, harp[letter - '0'], letter == '0' ? 1 : .7)]);
            case "stabs":
                return Eighths(isPhraseEnd ? ".x.x.x.." : ".x.x.x.x", (at, _) => keys.Select(key => new Note(at, .3, key)));
            case "hold":
                return keys.Select(key => new Note(start, beats, key));
            case "waltz":
                return Eighths("..x.x.", (at, _) => keys.Select(key => new Note(at, .6, key)));
            // Three eighths to a beat, for melodies that have so many.
            case "jig":
                return Eighths("..x", (at, _) => keys.Select(key => new Note(at, .3, key)), perBeat: 3);
            case "roots":
                string steps = beatsPerBar switch { 3 => "r.....", 2 => "r.f.", _ => "r...f..." };
                double length = Math.Min(beats, beatsPerBar == 3 ? 2.6 : .45 * beatsPerBar);
                int second = fifth > 62 ? fifth - 12 : fifth;
                return Eighths(steps, (at, letter) => [new(at, length, at == start || letter == 'r' ? root : second)]);
            case "octaves":
                return Eighths("r.oR.ror", (at, letter) => [new(at, .42, letter == 'o' ? root + 12 : root, letter == 'o' ? .7 : 1)]);
            default:
                throw new FormatException(
                    $"No way to play chords is called '{style}'. There are: strum, pluck, roll, stabs, hold, waltz, jig, roots, octaves.");
        }

        IEnumerable<Note> Eighths(string pattern, Func<double, char, IEnumerable<Note>> play, int perBeat = 2)
        {
            for (double at = 0; at < beats - .01; at += 1.0 / perBeat)
            {
                char letter = pattern[(int)Math.Round((place + at) * perBeat) % pattern.Length];
                // A chord that enters between the strokes is heard at once.
                if (letter == '.' && at == 0) letter = style switch { "strum" => 'D', "roots" or "octaves" => 'r', _ => '.' };
                if (letter == '.') continue;
                foreach (var note in play(start + at, letter)) yield return note;
            }
        }
    }
}
