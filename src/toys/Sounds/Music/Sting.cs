using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>A few bars of joy for a reward: a motif, an instrument and a closing chord, chosen by the name.</summary>
static class Sting
{
    /// <summary>Steps of the friendly scale, one an eighth; a negative hundred is a rest.</summary>
    static readonly int[][] motifs =
    [
        [0, 2, 3, 5], [3, 3, 4, 3, 5], [5, 3, 2, 3, 5], [0, 0, 3, Rest, 5], [2, 3, 2, 4, 3, 5], [5, 4, 3, 4, 5], [0, 3, 2, 5, 3],
        [3, 5, 6, Rest, 5],
    ];
    static readonly string[] players = ["marimba", "xylophone", "steeldrum", "ukulele", "clarinet", "musicbox", "banjo", "piano"];

    const int Rest = -100;

    public static Audio Play(SoundName name)
    {
        var motif = name.Dice.Pick<int[]>(motifs);
        var player = Instrument.Find(name.Dice.Pick<string>(players));
        bool brief = name.Has("1shot");
        const double Eighth = .15;
        var notes = new List<(double, Audio)>();
        for (int i = 0; i < motif.Length; i++)
            if (motif[i] != Rest) notes.Add((i * Eighth, player.Play(Key(motif[i]), Eighth)));
        if (brief) return Audio.Mix(notes);

        double end = (motif.Length + 1) * Eighth;
        foreach (int key in (int[])[60, 64, 67, 72])
            notes.Add((end + .02 * (key - 60) / 4, Instrument.Find("ukulele").Play(key, .8) * .5));
        notes.Add((end, player.Play(72, .6)));
        notes.Add((end, Instrument.Find("bass").Play(60, .6) * .6));
        return Audio.Mix(notes);

        static int Key(int step) => (int)Math.Round(69 + 12 * Math.Log2(Pitch.Step(step - 5) / 440));
    }
}
