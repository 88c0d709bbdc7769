using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of splashing water and mud.</summary>
static class SplashSounds
{
    public static Audio Splash(SoundRequest request)
    {
        double size = request.Size;
        var brightness = Exponential((0, 6000), (.08, 5000 / size), (.45 * size, 700));
        var splash = Noise.Pink(.45 * size, request.Random).LowPass(brightness) * Decay(.5 * size, attackSeconds: .012);
        var spray = Noise.White(.4 * size, request.Random).BandPass(3600, resonance: .9) * FadeInOut(.03, .3 * size) * .2;
        var plunge = Oscillator.Sine(.12, Glide(260 / size, 120 / size)) * Decay(.14) * .7;
        var drops = Noise.Grains(.35 * size, density: 26, request.Random, progress =>
            WaterTones.Bubble(request.Random.Range(450, 1300), seconds: .05) * (1 - progress));
        return splash + spray + plunge + (drops * .55).Delayed(.06);
    }

    /// <summary>Generates the splat of mud, dough or sauce.</summary>
    public static Audio Splat(SoundRequest request)
    {
        const double ThudSeconds = .16;
        var mud = Noise.Pink(.22, request.Random).LowPass(Exponential((0, 1900), (.2, 350)), resonance: 1.6)
            * Decay(.24, attackSeconds: .004);
        var thud = Oscillator.WarmSine(ThudSeconds, Exponential((0, 420), (.07, 150), (ThudSeconds, 210))) * Decay(.2) * .7;
        return mud + thud + WaterTones.Drip(new(.14, 330, Volume: .6, Seconds: .08), new(.23, 460, Volume: .4));
    }

    /// <summary>Generates the sound of water sloshing back and forth in a full bucket that is bumped into.</summary>
    public static Audio Slosh(SoundRequest request)
    {
        var bucket = Material.Plastic.Hit(330, hardness: .4) * .5 + Material.Tin.Hit(520, hardness: .4, decayFactor: .5) * .3;
        var waves = Audio.Sequence(2, interval: .19, i =>
        {
            var frequency = i == 0 ? Glide(500, 1250) : Glide(1000, 450);
            return Noise.Pink(.24, request.Random).BandPass(frequency, resonance: 1.1) * FadeInOut(.1, .12) * (1 - .3 * i);
        });
        var bubbles = Noise.Grains(seconds: .38, density: 22, request.Random,
            _ => WaterTones.Bubble(request.Random.Range(380, 800)) * request.Random.Range(.2, .5));
        return bucket + (waves + bubbles).Delayed(.04);
    }
}
