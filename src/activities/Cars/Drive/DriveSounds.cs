using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.Cars;

/// <summary>Sounds of the desert road.</summary>
static class DriveSounds
{
    public static readonly SoundBook Book = new("road")
    {
        Recipes =
        [
            new("dusk", Loudness: -39, CreateDesertAmbience) { Kind = SoundKind.Ambience },
            new("burner", Loudness: -29, CreateBurner),
        ],
    };

    /// <summary>Generates the ambience of the desert: warm wind, and crickets that answer each other.</summary>
    static Audio CreateDesertAmbience(SoundRequest request)
    {
        const double Seconds = 9;
        const double FadeSeconds = 1;
        const double CricketsPerSecond = 1.6;
        var random = request.Random;
        Curve meanWindPitch = 420, meanWindVolume = .3;
        var windPitch = meanWindPitch.WithVibrato(1 / Seconds, depth: .3);
        var windVolume = meanWindVolume.WithVibrato(2 / Seconds, depth: .4);
        var wind = Noise.Pink(Seconds + FadeSeconds, random).BandPass(windPitch, resonance: .8) * windVolume;
        var crickets = Noise.Grains(Seconds - FadeSeconds, CricketsPerSecond, random,
            _ => CreateCricket(random.Range(1900, 2500)) * random.Range(.3, 1));
        return (wind + crickets).MakeLoop(FadeSeconds);
    }

    /// <summary>Generates the short roar of a balloon's gas burner.</summary>
    static Audio CreateBurner(SoundRequest request)
    {
        var flamePitch = Linear((0, 380), (.2, 900), (.9, 420));
        var flame = Noise.Pink(.9, request.Random).BandPass(flamePitch, resonance: .6) * FadeInOut(.12, .5);
        var hum = Oscillator.WarmSine(seconds: .5, Exponential((0, 220), (.4, 420)), overtones: .4) * FadeInOut(.1, .3) * .3;
        return flame + hum;
    }

    static Audio CreateCricket(double pitch) =>
        Audio.Sequence(5, interval: .055, _ => Oscillator.Sine(.04, pitch) * FadeInOut(.01, .02) * .03);
}
