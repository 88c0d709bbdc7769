using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of a doctor's practice.</summary>
static class MedicalSounds
{
    public static Audio Heartbeat(SoundRequest request)
    {
        return Beat(150) + (Beat(185) * .7).Delayed(.28);

        static Audio Beat(double pitch)
        {
            var lowPitch = Exponential((0, pitch * 1.6), (.05, pitch), (.16, pitch * .8));
            var lowTone = (Oscillator.Sine(.16, lowPitch) * Decay(.2, attackSeconds: .008)).Saturate(2.2) * .6;
            var highPitch = Exponential((0, pitch * 3.4), (.05, pitch * 2.4), (.14, pitch * 2));
            var highTone = Oscillator.Sine(.14, highPitch) * Decay(.15, attackSeconds: .01);
            return lowTone + highTone;
        }
    }

    /// <summary>Generates the sound of a plaster, a bandage or cream being applied.</summary>
    public static Audio Care(SoundRequest request)
    {
        var cloth = ClothSounds.Cloth(request) * .7;
        var press = TapSounds.Pop(seconds: .09, startPitch: 300, endPitch: 520) * .8;
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(2), hardness: .3, decayFactor: .6) * .5;
        return cloth + press.Delayed(.24) + note.Delayed(.3);
    }

    /// <summary>Generates the sound of drops falling one by one from a bottle.</summary>
    public static Audio Drops(SoundRequest request)
    {
        var drops = Audio.Sequence(request.IsLoop ? 8 : 3, interval: .28, i => BubbleSounds.Bubbles(new("bubble_pop", i)) * .9);
        return request.IsLoop ? drops.CutTo(2.0).MakeLoop(fadeSeconds: .04) : drops;
    }
}
