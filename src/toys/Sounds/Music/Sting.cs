using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Composes short fanfares for rewards. The melody and the instrument depend on the name of the sound.</summary>
static class Sting
{
    /// <summary>Melodies of the reward fanfares, as steps of the pentatonic scale. Each step is an eighth note.</summary>
    static readonly int[][] motifs =
    [
        [0, 2, 3, 5], [3, 3, 4, 3, 5], [5, 3, 2, 3, 5], [0, 0, 3, Rest, 5], [2, 3, 2, 4, 3, 5], [5, 4, 3, 4, 5], [0, 3, 2, 5, 3],
        [3, 5, 6, Rest, 5],
    ];
    static readonly string[] instruments = ["marimba", "xylophone", "steeldrum", "ukulele", "clarinet", "musicbox", "banjo", "piano"];

    const int Rest = -100;

    // MIDI note numbers of a C major chord, from middle C to the C above it.
    static readonly int[] cMajor = [60, 64, 67, 72];

    public static Audio Compose(SoundName name)
    {
        // Length of an eighth note in a reward fanfare, in seconds.
        const double Eighth = .15;
        int[] motif = name.Random.Pick<int[]>(motifs);
        var melodyInstrument = Instrument.Find(name.Random.Pick<string>(instruments));
        var notes = new List<(double, Audio)>();
        for (int i = 0; i < motif.Length; i++)
            if (motif[i] != Rest) notes.Add((i * Eighth, melodyInstrument.CreateNote(GetKey(motif[i]), Eighth)));
        if (!name.Has("1shot")) AddFinalChord(notes, (motif.Length + 1) * Eighth, melodyInstrument);
        return Audio.Mix(notes);
    }

    static void AddFinalChord(List<(double, Audio)> notes, double start, Instrument melodyInstrument)
    {
        var ukulele = Instrument.Find("ukulele");
        var bass = Instrument.Find("bass");
        int lowestKey = cMajor[0];
        foreach (int key in cMajor)
        {
            // The higher strings of the ukulele are strummed slightly later.
            double stringStart = start + .02 * (key - lowestKey) / 4;
            notes.Add((stringStart, ukulele.CreateNote(key, seconds: .8) * .5));
        }
        notes.Add((start, melodyInstrument.CreateNote(cMajor[^1], seconds: .6)));
        notes.Add((start, bass.CreateNote(lowestKey, seconds: .6) * .6));
    }

    /// <summary>Returns the MIDI note number of a step of the pentatonic scale.</summary>
    static int GetKey(int step)
    {
        const int StepsPerOctave = 5, KeysPerOctave = 12, ConcertPitchKey = 69;
        const double ConcertPitch = 440;
        double pitch = Pitch.FromPentatonicStep(step - StepsPerOctave);
        return (int)Math.Round(ConcertPitchKey + KeysPerOctave * Math.Log2(pitch / ConcertPitch));
    }

    /// <summary>Generates sneaky bassoon music for a character that is up to mischief.</summary>
    public static Audio ComposeSneaking(SoundName name)
    {
        // Length of an eighth note in the music of the train wash, in seconds. This sound is played during that music.
        const double Eighth = 30.0 / 112;
        (double Eighths, int Key)[] melody = [(0, 57), (1, 60), (2, 64), (2.5, 63), (3, 64), (4, 67), (4.5, 66), (5, 67)];
        var bassoon = Instrument.Find("bassoon");
        var xylophone = Instrument.Find("xylophone");
        var footsteps = Audio.Mix(melody.Select(note => (note.Eighths * Eighth, bassoon.CreateNote(note.Key, seconds: .11))));
        var answer = Audio.Sequence(2, Eighth / 2, i => xylophone.CreateNote(67 + 5 * i, seconds: .1) * .7);
        return footsteps + answer.Delayed(6 * Eighth);
    }
}
