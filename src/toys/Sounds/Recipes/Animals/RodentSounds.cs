using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of rodents and rabbits.</summary>
static class RodentSounds
{
    public static Audio Mouse(SoundRequest request)
    {
        const double SqueakSeconds = .07;
        var squeak = Oscillator.Sine(SqueakSeconds, Exponential((0, 1700), (.035, 2300), (SqueakSeconds, 1900))) * FadeInOut(.015, .03);
        return Audio.Sequence(3, interval: .12, _ => squeak);
    }

    public static Audio Squirrel(SoundRequest request)
    {
        bool isWrong = request.Has("incorrect");
        var pitch = Glide(1250, isWrong ? 800 : 1700);
        var chirp = Oscillator.WarmSine(seconds: .05, pitch, overtones: .5) * FadeInOut(.008, .025);
        var click = Material.Wood.Hit(900, hardness: .3, decayFactor: .15) * .3;
        return Audio.Sequence(isWrong ? 2 : 5, interval: .09, _ => chirp + click);
    }

    public static Audio Rabbit(SoundRequest request)
    {
        var rabbit = new SpeechVoice { Pitch = 620, Age = 2.4, Breathiness = .15 };
        var sniffing = DogSounds.Snuffle(request) * .6;
        var call = AnimalCall.Create(request, rabbit, "mi", seconds: .16, pitches: [0, 4, 2]) * .7;
        return sniffing + call.Delayed(.5);
    }

    /// <summary>Generates the sound of a beaver: gnawing, followed by a splash of its tail.</summary>
    public static Audio Beaver(SoundRequest request)
    {
        var gnawing = Audio.Sequence(6, interval: .075, i =>
        {
            var teeth = Material.Wood.Hit(i % 2 == 0 ? 980 : 860, hardness: .6, decayFactor: .15);
            var shavings = Noise.Pink(.04, request.Random).BandPass(1900, resonance: 1.5) * FadeInOut(.01, .02) * .5;
            return teeth + shavings;
        });
        var tail = SplashSounds.Splash(new("splash", request.Take));
        return gnawing * .6 + tail.Delayed(.6);
    }

    /// <summary>Generates the sound of a hamster running in a squeaky wheel.</summary>
    public static Audio Hamster(SoundRequest request)
    {
        var steps =
            Audio.Sequence(12, interval: .055, i => Material.Plastic.Hit(i % 2 == 0 ? 950 : 800, hardness: .4, decayFactor: .4) * .5);
        var squeak = Oscillator.Sine(.07, Glide(2300, 2700)) * FadeInOut(.02, .03) * .35;
        return steps + Audio.Sequence(3, interval: .22, _ => squeak);
    }
}
