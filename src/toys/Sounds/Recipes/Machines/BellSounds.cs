using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of bells and gongs.</summary>
static class BellSounds
{
    public static Audio Bell(SoundRequest request)
    {
        double pitch = Pitch.FromMidiKey(request.HasAny("school", "loader") ? 79 : 84);
        var stroke =
            Material.Bell.Hit(pitch, hardness: .6, decayFactor: .9) + Material.Metal.Hit(pitch * 2.4, hardness: .7, decayFactor: .5) * .5;
        if (!request.HasAny("school", "ring", "loader")) return stroke;
        return stroke + (stroke * .8).Delayed(.28) + (stroke * .6).Delayed(.56);
    }

    public static Audio Doorbell(SoundRequest request) => Material.Metal.Hit(Pitch.FromMidiKey(76), hardness: .25, decayFactor: .6)
        + Material.Metal.Hit(Pitch.FromMidiKey(72), hardness: .25, decayFactor: .7).Delayed(.3);

    /// <summary>Generates the sound of a gong whose overtones swell after the stroke.</summary>
    public static Audio Gong(SoundRequest request)
    {
        double pitch = request.Size < 1 ? 390 : 262;
        var mallet = Material.Skin.Hit(pitch, hardness: .4, decayFactor: .6) * .5;
        double[] overtones = [1, 1.48, 2.07, 2.9, 3.62];
        return mallet + Audio.Mix(overtones.Select((ratio, i) => (0.0, Swell(ratio, i))));

        Audio Swell(double ratio, int i)
        {
            var tone = Oscillator.Sine(2.2, pitch * ratio * request.Random.Range(.995, 1.005));
            return tone * Decay(2.6 - .3 * i, .02 + .07 * i) * (.6 - .09 * i);
        }
    }

    /// <summary>
    /// Generates the sound of a level-crossing barrier with a warning bell. The notes of the bell rise when the barrier opens, and fall
    /// when it closes.
    /// </summary>
    public static Audio Barrier(SoundRequest request)
    {
        bool isClosing = request.Has("close*");
        int direction = isClosing ? -1 : 1;
        int[] keys = isClosing ? [84, 79, 76] : [76, 79, 84];
        var winch =
            Audio.Sequence(11, interval: .08, i => Material.Tin.Hit(700 + direction * 22 * (i - 5), hardness: .3, decayFactor: .15) * .35);
        var bell = Audio.Sequence(3, interval: .3, i => Material.Bell.Hit(Pitch.FromMidiKey(keys[i]), hardness: .5, decayFactor: .4) * .7);
        var boom = Material.Wood.Hit(330, hardness: .35, decayFactor: .6) * .6;
        return winch + bell + boom.Delayed(.92);
    }
}
