using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of toy bricks clicking together, coming apart, falling and sliding.</summary>
static class BrickSounds
{
    /// <summary>Time that a brick takes to slide onto or off a peg, in seconds.</summary>
    const double PegSeconds = .018;

    static readonly Strike pegTip = new(Material.Plastic, Pitch: 3300, Hardness: 1, DecayFactor: .5, Loudness: .9);
    static readonly Strike pegSide = new(Material.Plastic, Pitch: 1700, Hardness: .8, Loudness: .7);
    static readonly Strike landingBrick = new(Material.Plastic, Pitch: 620, Hardness: .45, DecayFactor: 1.2);
    static readonly Strike pulledBrick = new(Material.Plastic, Pitch: 900, Hardness: .6, Loudness: .7);
    static readonly Strike releasedPeg = new(Material.Plastic, Pitch: 2900, Hardness: .9, DecayFactor: .4, Loudness: .5);

    /// <summary>Generates the sound of a brick clicking onto a peg.</summary>
    public static Audio Click(SoundRequest request)
    {
        double pitch = request.Random.Range(.95, 1.05) / request.Size;
        var thump = Oscillator.Sine(.06, Glide(420 * pitch, 270 * pitch)) * Decay(.07, attackSeconds: .002) * .45;
        return pegTip.Play(pitch) + pegSide.Play(pitch) + landingBrick.Play(pitch).Delayed(PegSeconds) + thump.Delayed(PegSeconds);
    }

    /// <summary>Generates the sound of a brick being pulled off a peg, with a small pop at the end.</summary>
    public static Audio Unclick(SoundRequest request)
    {
        var pop = TapSounds.Pop(seconds: .05, startPitch: 520, endPitch: 1150) * .7;
        return pulledBrick.Play(request.Random.Range(.95, 1.05)) + releasedPeg.Play() + pop.Delayed(PegSeconds);
    }

    /// <summary>
    /// Generates the sound of a brick falling, bouncing and settling. For names such as "bricks_drop", several bricks fall.
    /// </summary>
    public static Audio Drop(SoundRequest request)
    {
        int brickCount = request.HasAny("bricks*", "*drop", "dropping") ? 4 : 1;
        return Audio.Sequence(brickCount, interval: .07, _ => Bounce(request.Random.Range(480, 760)));
    }

    // Generates the sound of a brick that bounces several times and comes to rest.
    static Audio Bounce(double pitch)
    {
        const double IntervalFactor = .6, LoudnessFactor = .5, PitchRise = .03;
        var rattle = Material.Plastic.Hit(pitch * 4.3, hardness: .9, decayFactor: .8);
        return Audio.Sequence(4, interval: .12, IntervalFactor, i =>
        {
            var brick = Material.Plastic.Hit(pitch * (1 + PitchRise * i), hardness: .8, decayFactor: 1.3);
            return (brick + rattle) * Math.Pow(LoudnessFactor, i);
        });
    }

    /// <summary>Generates the sound of a brick sliding over a row of pegs.</summary>
    public static Audio Slide(SoundRequest request)
    {
        int pegCount = (int)(6 * request.Size);
        var pegs = Audio.Sequence(pegCount, interval: .032,
            i => Material.Plastic.Hit(1500 + 90 * i, hardness: .7, decayFactor: .3) * 1.2);
        var friction = Noise.Pink(.22 * request.Size, request.Random)
            .BandPass(Exponential((0, 700), (.12, 1500), (.22, 900)), resonance: 1.2);
        return pegs + friction * FadeInOut(.05, .12);
    }
}
