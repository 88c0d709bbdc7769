using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises steam whistles, whistling kettles and referees' whistles.</summary>
static class WhistleSounds
{
    /// <summary>Generates the sound of a steam whistle: a short and a long blast. In a tunnel, it echoes.</summary>
    public static Audio Whistle(SoundRequest request)
    {
        var pipes = RecordedSound.CreateAudio(request, "steam-whistle", speed: 1.2);
        var call = HornSounds.CutOff(pipes, seconds: .24).FollowedBy(HornSounds.CutOff(pipes, seconds: .6), gap: .08);
        if (!request.Has("tunnel")) return call.Reverb(amount: .18);
        var echo = call.LowPass(1200) * .35;
        return (call + echo.Delayed(.45)).Reverb(amount: .4, seconds: .6);
    }

    /// <summary>Generates the sound of a whistling kettle with a rising pitch.</summary>
    public static Audio Kettle(SoundRequest request)
    {
        var pitch = Exponential((0, 1500), (.7, 2500), (1.2, 2560)).WithVibrato(23, depth: .01);
        var whistle = Oscillator.Sine(1.2, pitch) * .5;
        var steam = Noise.White(1.2, request.Random).BandPass(Exponential((0, 2000), (.7, 3600)), resonance: 1.2) * .5;
        return (whistle + steam) * FadeInOut(.6, .12);
    }

    /// <summary>Generates the trill of a referee's pea whistle.</summary>
    public static Audio PeaWhistle(SoundRequest request)
    {
        var pitch = Exponential((0, 1500), (.04, 1900), (.5, 1900), (.55, 1700)).WithVibrato(32, depth: .045);
        var whistle = Oscillator.WarmSine(seconds: .55, pitch, overtones: .2) * Curve.Constant(.7).WithVibrato(32, depth: .35);
        var breath = Noise.Pink(.55, request.Random).BandPass(1900, resonance: 5) * .3;
        return (whistle + breath) * FadeInOut(.02, .06);
    }
}
