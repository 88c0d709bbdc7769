using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of whales and dolphins.</summary>
static class WhaleSounds
{
    /// <summary>Generates the slow song of a whale, with bubbles.</summary>
    public static Audio Whale(SoundRequest request)
    {
        double pitch = GetWhalePitch(request);
        var melody = Exponential((0, pitch), (.4, pitch * 1.5), (.7, pitch * 1.35), (1.1, pitch * .9)).WithVibrato(5, depth: .02);
        var song = Oscillator.WarmSine(seconds: 1.1, melody, overtones: .7) * FadeInOut(.2, .4);
        return (song + SeaAnimalSounds.CreateBubbles(request) * .3).Reverb(amount: .4, seconds: .8);
    }

    static double GetWhalePitch(SoundRequest request)
    {
        if (request.HasAny("calf", "baby", "small")) return 480;
        return request.Has("narwhal") ? 290 : 210;
    }

    /// <summary>Generates the sound of a dolphin: accelerating clicks, followed by a rising whistle.</summary>
    public static Audio Dolphin(SoundRequest request)
    {
        var click = Material.Plastic.Hit(2100, hardness: .6, decayFactor: .25) * .6;
        var clicks = Audio.Mix(Enumerable.Range(0, 14).Select(i => (.045 * i - .0013 * i * i, click)));
        var whistlePitch = Exponential((0, 1500), (.12, 2300), (.25, 1800), (.42, 2900));
        var whistle = Oscillator.WarmSine(seconds: .42, whistlePitch, overtones: .2) * FadeInOut(.04, .08);
        return clicks + whistle.Delayed(.45);
    }
}
