using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the movement sounds of small, silent animals, such as snails.</summary>
static class CrawlingAnimalSounds
{
    /// <summary>Generates the sound of a snail gliding slowly over wet ground.</summary>
    public static Audio Snail(SoundRequest request)
    {
        const double Seconds = 1.1;
        var pitch = Exponential((0, 230), (.5, 300), (.7, 250), (Seconds, 390)).WithVibrato(3, depth: .03);
        var slide = Oscillator.WarmSine(Seconds, pitch, overtones: .9) * FadeInOut(.25, .2) * .8;
        var slime = Audio.Sequence(3, interval: .35, _ => SplashSounds.Splat(new("splat", request.Take)) * .25);
        return slide + slime;
    }

    /// <summary>Generates the sound of a crawling worm that contracts and stretches.</summary>
    public static Audio Worm(SoundRequest request)
    {
        var contraction = Oscillator.WarmSine(seconds: .2, Glide(420, 260), overtones: .6) * FadeInOut(.04, .04);
        var stretch = Oscillator.WarmSine(seconds: .16, Glide(260, 560), overtones: .6) * FadeInOut(.02, .05);
        return Audio.Sequence(2, interval: .42, _ => contraction + stretch.Delayed(.2));
    }

    public static Audio Spider(SoundRequest request)
    {
        return Scurry(1500).FollowedBy(Scurry(1400), gap: .14);

        static Audio Scurry(double pitch) =>
            Audio.Sequence(8, interval: .045, i => Material.Plastic.Hit(pitch + 120 * (i % 4), hardness: .35, decayFactor: .3));
    }

    public static Audio Crab(SoundRequest request)
    {
        var firstClaw = Material.Wood.Hit(1250, hardness: .8, decayFactor: .35);
        var secondClaw = Material.Wood.Hit(1500, hardness: .8, decayFactor: .35) * .8;
        return Audio.Sequence(2, interval: .3, _ => firstClaw + secondClaw.Delayed(.09));
    }

    /// <summary>Generates the slow footsteps of a tortoise.</summary>
    public static Audio Tortoise(SoundRequest request) => Audio.Sequence(3, interval: .38, i =>
    {
        var foot = Material.Wood.Hit(330 - 20 * (i % 2), hardness: .25, decayFactor: .7);
        var ground = Noise.Pink(.18, request.Random).BandPass(900, resonance: 1) * FadeInOut(.08, .08) * .35;
        return foot + ground;
    });
}
