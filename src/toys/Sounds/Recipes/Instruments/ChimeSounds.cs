using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of jingle bells, chimes and music boxes.</summary>
static class ChimeSounds
{
    public static Audio Jingle(SoundRequest request) =>
        Audio.Sequence(4, interval: .15, i => Shake(request.Random) * (i % 2 == 0 ? 1 : .6));

    /// <summary>Generates the sound of a single shake of jingle bells.</summary>
    static Audio Shake(SeededRandom random)
    {
        return Audio.Mix(Enumerable.Range(0, 6).Select(_ => (random.Range(0, .03), Ring())));

        Audio Ring() => Material.Metal.Hit(random.Range(2300, 3600), hardness: .15, decayFactor: .3) * .25;
    }

    public static Audio Chimes(SoundRequest request)
    {
        bool isGlass = request.HasAny("crystal", "glass");
        int[] steps = [2, 4, 3, 0];
        return Audio.Sequence(steps.Length, interval: .28, i => Ring(steps[i])).Reverb(amount: .25, seconds: .6);

        Audio Ring(int step) => isGlass
            ? Material.Glass.Hit(Pitch.FromPentatonicStep(step + 3), hardness: .3, decayFactor: 1.5)
            : Material.Bell.Hit(Pitch.FromPentatonicStep(step - 5), hardness: .25, decayFactor: .8);
    }

    /// <summary>Generates a lullaby on a music box that is winding down.</summary>
    public static Audio Lullaby(SoundRequest request)
    {
        int[] keys = [79, 76, 72, 79, 76, 72, 67];
        var musicBox = RecordedNotes.ForInstrument("musicbox");
        return Audio.Mix(keys.Select((key, i) => (i * (.24 + .015 * i), musicBox.CreateNote(key, maxSeconds: .9))));
    }
}
