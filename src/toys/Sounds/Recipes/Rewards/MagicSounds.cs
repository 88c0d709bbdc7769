using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises magical sounds for objects that appear, vanish, sparkle or grow.</summary>
static class MagicSounds
{
    public static Audio Appear(SoundRequest request)
    {
        int firstStep = (request.Name.LastNumber + request.Take) % 3;
        return Melody.Play(Material.Marimba, interval: .055, ring: .6, steps: [firstStep, 2 + firstStep, 5 + firstStep])
            + TapSounds.Pop(seconds: .06, startPitch: 300, endPitch: 800) * .4;
    }

    public static Audio Vanish(SoundRequest request) =>
        Melody.Play(Material.Marimba, interval: .055, ring: .5, steps: [5, 2, 0]) + SlideSounds.Swish(new("swish_small_out")) * .3;

    /// <summary>Generates a sparkle of many tiny bells.</summary>
    public static Audio Sparkle(SoundRequest request)
    {
        int count = (int)(9 * request.Size);
        return Audio.Mix(Enumerable.Range(0, count).Select(i => (i * .06 + request.Random.Range(0, .025), Ring(i)))).Reverb(amount: .2);

        Audio Ring(int i)
        {
            int step = 5 + (int)(request.Random.Next() * 6);
            return Material.Metal.Hit(Pitch.FromPentatonicStep(step), hardness: .2, decayFactor: .35) * (.9 - .6 * i / count);
        }
    }

    /// <summary>Generates the sound of a growing plant: ascending notes over a rising tone.</summary>
    public static Audio Grow(SoundRequest request)
    {
        int step = request.Name.LastNumber;
        var notes = Melody.Play(Material.Marimba, interval: .09, ring: .6, steps: [step, 1 + step, 2 + step, 4 + step]);
        var stemPitch = Glide(180, 430 + 40 * step).WithVibrato(14, depth: .02);
        var stem = Oscillator.WarmSine(seconds: .45, stemPitch, overtones: .8) * FadeInOut(.06, .15) * .3;
        return notes + stem;
    }

    public static Audio Teleport(SoundRequest request)
    {
        var beam = Oscillator.Sine(.7, Glide(300, 1200).WithVibrato(18, depth: .15)) * FadeInOut(.08, .3) * .5;
        return (beam + Sparkle(new("sparkle")) * .4).Reverb(amount: .25, seconds: .5);
    }
}
