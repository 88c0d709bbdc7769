using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of fireworks and confetti.</summary>
static class CelebrationSounds
{
    public static Audio Fireworks(SoundRequest request)
    {
        bool isLong = request.HasAny("long", "mixed", "multi", "fireworks") && !request.Has("short");
        return Audio.Sequence(isLong ? 3 : 1, interval: .42, i => Explode(request.Random.Range(.85, 1.2)) * (1 - .12 * i))
            .Reverb(amount: .18);

        Audio Explode(double pitch)
        {
            var rocket = Oscillator.Sine(.32, Glide(420 * pitch, 1150 * pitch)) * FadeInOut(.1, .08) * .3;
            var blast = Noise.Pink(.4, request.Random).LowPass(Glide(1800, 300)) * Decay(.45, attackSeconds: .004);
            var boom = Oscillator.Sine(.2, Glide(190, 80)) * Decay(.25) * .8;
            var sparks = Noise.Grains(seconds: .5, density: 24, request.Random, CreateSpark);
            return rocket + (blast + boom + sparks).Delayed(.33);
        }

        Audio CreateSpark(double progress)
        {
            int step = 5 + (int)(request.Random.Next() * 5);
            return Material.Metal.Hit(Pitch.FromPentatonicStep(step), hardness: .2, decayFactor: .15) * .22 * (1 - progress);
        }
    }

    /// <summary>Generates the sound of a confetti cannon, followed by rustling and sparkling paper.</summary>
    public static Audio Confetti(SoundRequest request)
    {
        var cannon = TapSounds.Pop(seconds: .09, startPitch: 260, endPitch: 620);
        var blast = Noise.Pink(.15, request.Random).LowPass(2000) * Decay(.15) * .9;
        var paper = RustleSounds.Rustle(new("leaves_long")) * .5 + MagicSounds.Sparkle(new("sparkles_short")) * .35;
        return cannon + blast + paper.Delayed(.06);
    }
}
