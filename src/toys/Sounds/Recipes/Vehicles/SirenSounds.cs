using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of sirens.</summary>
static class SirenSounds
{
    /// <summary>Generates a soft two-tone siren. The notes are a fourth apart.</summary>
    public static Audio Siren(SoundRequest request)
    {
        double lowPitch = Pitch.FromMidiKey(64);
        double highPitch = Pitch.FromMidiKey(69);
        var pitch = Linear((0, lowPitch), (.48, lowPitch), (.52, highPitch), (.98, highPitch), (1, lowPitch));
        var wail = Oscillator.WarmSine(seconds: 1, pitch, overtones: 1.3).LowPass(1800) * .8;
        return request.IsLoop || request.Has("alarm") ? (wail + wail.Delayed(1)).MakeLoop(fadeSeconds: 1) : wail * FadeInOut(.03, .1);
    }

    /// <summary>Generates the sound of a car alarm.</summary>
    public static Audio CarAlarm(SoundRequest request)
    {
        var pitch = Exponential((0, 620), (.14, 1250), (.28, 640));
        var howl = Oscillator.Square(.28, pitch).LowPass(2600) * FadeInOut(.02, .04);
        return Audio.Sequence(3, interval: .3, _ => howl);
    }
}
