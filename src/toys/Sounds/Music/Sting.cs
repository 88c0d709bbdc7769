using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Composes stings: short musical phrases for rewards and jokes.</summary>
static class Sting
{
    /// <summary>
    /// Melodies of the reward fanfares. Each number is a degree of the pentatonic scale, played as an eighth note. Null is a rest.
    /// </summary>
    static readonly int?[][] motifs =
    [
        [0, 2, 3, 5], [3, 3, 4, 3, 5], [5, 3, 2, 3, 5], [0, 0, 3, null, 5], [2, 3, 2, 4, 3, 5], [5, 4, 3, 4, 5], [0, 3, 2, 5, 3],
        [3, 5, 6, null, 5],
    ];
    static readonly string[] instruments = ["marimba", "xylophone", "steeldrum", "ukulele", "clarinet", "musicbox", "banjo", "piano"];

    // MIDI note numbers of a C major chord, from middle C to the C above it.
    static readonly int[] cMajor = [60, 64, 67, 72];

    /// <summary>Composes a reward fanfare. The melody and the instrument are random, seeded by the sound's name and take.</summary>
    public static Audio Compose(SoundRequest request)
    {
        // Length of an eighth note, in seconds.
        const double Eighth = .15;
        // Step of the pentatonic scale for the number 0 in the motifs: middle C.
        const int FirstStep = -5;
        int?[] motif = request.Random.Pick<int?[]>(motifs);
        var instrument = Instrument.Find(request.Random.Pick<string>(instruments));
        var notes = new List<(double Start, Audio Note)>();
        foreach (var (i, degree) in motif.Index())
        {
            if (degree is not { } step) continue;
            int key = Pitch.GetPentatonicKey(FirstStep + step);
            notes.Add((i * Eighth, instrument.CreateNote(key, Eighth)));
        }
        if (!request.Has("1shot")) notes.AddRange(PlayFinalChord((motif.Length + 1) * Eighth, instrument));
        return Audio.Mix(notes);
    }

    static IEnumerable<(double Start, Audio Note)> PlayFinalChord(double start, Instrument melodyInstrument)
    {
        const double StrumSecondsPerSemitone = .005;
        var ukulele = Instrument.Find("ukulele");
        int lowestKey = cMajor[0];
        int highestKey = cMajor[^1];
        // The higher strings of the ukulele are strummed slightly later.
        foreach (int key in cMajor)
            yield return (start + StrumSecondsPerSemitone * (key - lowestKey), ukulele.CreateNote(key, seconds: .8) * .5);
        yield return (start, melodyInstrument.CreateNote(highestKey, seconds: .6));
        yield return (start, Instrument.Find("bass").CreateNote(lowestKey, seconds: .6) * .6);
    }

    /// <summary>Composes sneaky bassoon music for a character who is up to mischief.</summary>
    public static Audio ComposeSneaking(SoundRequest request)
    {
        // Length of an eighth note in the music of the train wash, in seconds. This sound is played during that music.
        const double Eighth = 30.0 / 112;
        const int FirstAnswerKey = 67, AnswerInterval = 5;
        (double Eighths, int Key)[] melody = [(0, 57), (1, 60), (2, 64), (2.5, 63), (3, 64), (4, 67), (4.5, 66), (5, 67)];
        var bassoon = Instrument.Find("bassoon");
        var xylophone = Instrument.Find("xylophone");
        var footsteps = Audio.Mix(melody.Select(note => (note.Eighths * Eighth, bassoon.CreateNote(note.Key, seconds: .11))));
        var answer = Audio.Sequence(2, Eighth / 2, i => xylophone.CreateNote(FirstAnswerKey + AnswerInterval * i, seconds: .1) * .7);
        return footsteps + answer.Delayed(6 * Eighth);
    }
}
