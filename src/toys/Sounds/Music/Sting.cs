using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Composes short fanfares for rewards. The motif and the instrument depend on the name of the sound.</summary>
static class Sting
{
    /// <summary>Melodies of the fanfares, as steps of the pentatonic scale. Each step is an eighth note.</summary>
    static readonly int[][] motifs =
    [
        [0, 2, 3, 5], [3, 3, 4, 3, 5], [5, 3, 2, 3, 5], [0, 0, 3, Rest, 5], [2, 3, 2, 4, 3, 5], [5, 4, 3, 4, 5], [0, 3, 2, 5, 3],
        [3, 5, 6, Rest, 5],
    ];
    static readonly string[] players = ["marimba", "xylophone", "steeldrum", "ukulele", "clarinet", "musicbox", "banjo", "piano"];

    const int Rest = -100;

    public static Audio Compose(SoundName name)
    {
        var motif = name.Random.Pick<int[]>(motifs);
        var player = Instrument.Find(name.Random.Pick<string>(players));
        bool brief = name.Has("1shot");
        const double Eighth = .15;
        var notes = new List<(double, Audio)>();
        for (int i = 0; i < motif.Length; i++)
            if (motif[i] != Rest) notes.Add((i * Eighth, player.CreateNote(Key(motif[i]), Eighth)));
        if (brief) return Audio.Mix(notes);

        double end = (motif.Length + 1) * Eighth;
        foreach (int key in (int[])[60, 64, 67, 72])
            notes.Add((end + .02 * (key - 60) / 4, Instrument.Find("ukulele").CreateNote(key, .8) * .5));
        notes.Add((end, player.CreateNote(72, .6)));
        notes.Add((end, Instrument.Find("bass").CreateNote(60, .6) * .6));
        return Audio.Mix(notes);

        static int Key(int step) => (int)Math.Round(69 + 12 * Math.Log2(Pitch.FromPentatonicStep(step - 5) / 440));
    }

    /// <summary>Generates sneaky bassoon music for a character that is up to mischief.</summary>
    public static Audio ComposeSneaking(SoundName name)
    {
        // Length of an eighth note in the music of the train wash, in seconds. This sound is played during that music.
        const double Eighth = 30.0 / 112;
        (double Eighths, int Key)[] steps = [(0, 57), (1, 60), (2, 64), (2.5, 63), (3, 64), (4, 67), (4.5, 66), (5, 67)];
        return Audio.Mix(steps.Select(step => (step.Eighths * Eighth, Instrument.Find("bassoon").CreateNote(step.Key, .11))))
            + Audio.Sequence(2, Eighth / 2, i => Instrument.Find("xylophone").CreateNote(67 + 5 * i, .1) * .7).Delayed(6 * Eighth);
    }
}
