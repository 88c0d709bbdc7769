using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises short sounds that give feedback when the player taps something.</summary>
static class TapSounds
{
    /// <summary>
    /// Generates the sound of tapping a toy: a short wooden note. Its pitch rises with each take (see <see cref="SoundRequest.Take"/>).
    /// </summary>
    public static Audio Tap(SoundRequest request)
    {
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(request.Take) / request.Size, hardness: .35, decayFactor: .35) * .8;
        var pop = Pop(seconds: .06, startPitch: 380 / request.Size, endPitch: 820 / request.Size) * .55;
        return note + pop;
    }

    public static Audio Pop(SoundRequest request) =>
        Pop(seconds: .075 * request.Size, startPitch: 330 / request.Size, endPitch: 950 / request.Size * request.Random.Range(.9, 1.1));

    /// <summary>Generates a pop: a short tone with a rapid pitch sweep. Many recipes use it as a soft attack.</summary>
    /// <param name="startPitch">Frequency at the start, in hertz.</param>
    /// <param name="endPitch">Frequency at the end, in hertz.</param>
    public static Audio Pop(double seconds, double startPitch, double endPitch)
    {
        var tone = Oscillator.WarmSine(seconds, Exponential((0, startPitch), (seconds, endPitch)), overtones: .25);
        return tone * Decay(seconds * 1.6, attackSeconds: .003) * FadeInOut(.001, seconds * .3);
    }
}
