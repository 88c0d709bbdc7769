using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Generates accompaniment patterns for a chord: strumming, fingerpicking, arpeggios and stabs.</summary>
sealed class ChordFigure(Chord chord, ChordSpan span)
{
    // MIDI note number of the lowest possible note in a chord.
    const int LowestKey = 55;

    /// <summary>MIDI note numbers of the chord, from the lowest to the highest.</summary>
    readonly int[] keys = chord.GetKeys(LowestKey);

    /// <summary>Returns a block chord, in which all notes start together.</summary>
    public IEnumerable<Note> Play(double beat, double length) => keys.Select(key => new Note(beat, length, key));

    /// <summary>Returns chord stabs (short, simultaneous notes) in the given rhythm.</summary>
    public IEnumerable<Note> Stab(string rhythm, double length, int eighthsPerBeat = 2) =>
        span.ReadRhythm(rhythm, eighthsPerBeat: eighthsPerBeat).SelectMany(stroke => Play(stroke.Beat, length));

    /// <summary>Returns a strumming pattern of downstrokes and upstrokes. The last bar of a phrase has fewer strokes.</summary>
    public IEnumerable<Note> Strum()
    {
        string pattern = span.IsPhraseEnd ? "D...D.DU" : "D.DU.UDU";
        return span.ReadRhythm(pattern, firstStroke: 'D')
            .SelectMany(stroke => stroke.Symbol == 'D' ? StrumDown(stroke.Beat) : StrumUp(stroke.Beat));
    }

    public IEnumerable<Note> Pluck() => PluckStrings(span.IsPhraseEnd ? "01210121" : "01212121", keys, length: 1, upperLoudness: .75);

    /// <summary>Returns an arpeggio from the lowest string up to the highest and back.</summary>
    public IEnumerable<Note> Roll()
    {
        int root = chord.GetBassKey(BassLine.LowestKey);
        int fifth = root + chord.Tones[2];
        int[] strings = [root - Pitch.SemitonesPerOctave, fifth - Pitch.SemitonesPerOctave, .. keys[..3]];
        return PluckStrings(span.IsPhraseEnd ? "01234.3." : "01234321", strings, length: 2, upperLoudness: .7);
    }

    IEnumerable<Note> StrumDown(double beat) => StrumStrings(beat, keys, loudness: 1);

    // Returns the notes of an up-stroke, which is quieter and only sounds the two highest strings.
    IEnumerable<Note> StrumUp(double beat) => StrumStrings(beat, keys.Reverse().Take(2), loudness: .6);

    IEnumerable<Note> StrumStrings(double beat, IEnumerable<int> strings, double loudness)
    {
        const double StringDelay = .025;
        double accent = beat % span.BeatsPerBar == 0 ? 1 : .85;
        return strings.Select((key, i) => new Note(beat + StringDelay * i, .5, key, loudness * accent));
    }

    /// <summary>Returns the notes of a fingerpicking pattern.</summary>
    /// <param name="rhythm">Rhythm pattern. Each digit is the index of the string to pluck, starting with the lowest.</param>
    /// <param name="upperLoudness">Loudness of all strings except the lowest, from 0 to 1.</param>
    IEnumerable<Note> PluckStrings(string rhythm, int[] strings, double length, double upperLoudness) =>
        span.ReadRhythm(rhythm).Select(stroke =>
        {
            int index = stroke.Symbol - '0';
            return new Note(stroke.Beat, length, strings[index], index == 0 ? 1 : upperLoudness);
        });
}
