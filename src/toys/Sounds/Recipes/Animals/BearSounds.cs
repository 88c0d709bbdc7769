using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of bears and similar animals.</summary>
static class BearSounds
{
    /// <summary>Generates the growl of a bear.</summary>
    public static Audio Bear(SoundRequest request)
    {
        var bear = new SpeechVoice { Pitch = 120, Age = .3, Roughness = .5, Breathiness = .15, CutoffFrequency = 1900, Tremolo = (19, .6) };
        return AnimalCall.Create(request, bear, "gRRo@m", seconds: .9, pitches: [0, 2, 3, 0, -3]);
    }

    /// <summary>Generates the sound of a panda: two high bleats.</summary>
    public static Audio Panda(SoundRequest request)
    {
        var panda = new SpeechVoice { Pitch = 380, Age = 2, Breathiness = .08, Tremolo = (6.5, .35) };
        return panda.Call("mi", seconds: .2, pitches: [0, 5, 4])
            .FollowedBy(AnimalCall.Create(request, panda, "miAe", seconds: .42, pitches: [2, 6, 1]), gap: .08);
    }

    /// <summary>Generates the snoring grunt of a koala.</summary>
    public static Audio Koala(SoundRequest request)
    {
        var koala = new SpeechVoice { Pitch = 130, Age = .9, Roughness = .7, Breathiness = .5, CutoffFrequency = 1900 };
        var breathOut = (koala with { Breathiness = .8 }).Call("hu", seconds: .3, pitches: [-4, -6]);
        return koala.Call("hRR", seconds: .4, pitches: [5, 2, 0]).FollowedBy(breathOut, gap: .1);
    }

    /// <summary>Generates the growl of an old teddy bear with a growler, as it is tipped over.</summary>
    public static Audio Teddy(SoundRequest request)
    {
        const double GrowlSeconds = .75;
        var stuffing = Noise.Pink(.12, request.Random).LowPass(700) * FadeInOut(.02, .07) * .5;
        var growlPitch = Exponential((0, 210), (.12, 330), (.4, 300), (GrowlSeconds, 190));
        var growl = Oscillator.Saw(GrowlSeconds, growlPitch).BandPass(820, resonance: 1.4) * FadeInOut(.05, .3);
        return stuffing + growl.Delayed(.1);
    }
}
