using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of winches, reels and ratchets.</summary>
static class WinchSounds
{
    /// <summary>Generates the steady clicking of a ratchet, such as that of a spanner or a winch.</summary>
    public static Audio Ratchet(SoundRequest request)
    {
        int count = request.IsLoop ? 28 : (int)(7 * request.Size);
        var clicks = Audio.Sequence(count, interval: .08,
            i => Material.Tin.Hit(620 + 60 * (i % 2), hardness: .35, decayFactor: .15) * .6 + ClockSounds.Tick(480) * .6);
        return request.IsLoop ? clicks.CutTo(2.0).MakeLoop(fadeSeconds: .08) : clicks;
    }

    /// <summary>Generates the sound of a fishing reel paying out its line.</summary>
    public static Audio Reel(SoundRequest request)
    {
        const int Count = 34;
        return Audio.Mix(Enumerable.Range(0, Count).Select(i => (.9 * Math.Pow(i / (double)Count, .75), Click(i))));

        static Audio Click(int i) => Material.Plastic.Hit(2500 - 18 * i, hardness: .8, decayFactor: .25) * (1 - .018 * i);
    }

    /// <summary>Generates the sound of a winch with a motor and a clanking chain.</summary>
    public static Audio Winch(SoundRequest request)
    {
        if (request.IsLoop)
            return Haul(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(118), chainLinks: 8).CutTo(SoundLoop.UncutSeconds).MakeLoop();
        return Haul(seconds: 1, Exponential((0, 90), (.2, 122), (1, 118)), chainLinks: 4) * FadeInOut(.03, .1);

        static Audio Haul(double seconds, Curve motorPitch, int chainLinks)
        {
            var motor = Oscillator.Saw(seconds, motorPitch).BandPass(540, resonance: .8) * Curve.Constant(.6).WithVibrato(8, depth: .25);
            var chain = Audio.Sequence(chainLinks, interval: .25, _ => Material.Tin.Hit(470, hardness: .8, decayFactor: .5) * .55);
            return motor + chain;
        }
    }
}
