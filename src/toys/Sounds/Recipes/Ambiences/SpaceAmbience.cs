using Toybox.Synth;
using static Toybox.Toys.Sounds.AmbientLoop;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the ambient loop of outer space.</summary>
static class SpaceAmbience
{
    /// <summary>
    /// Generates the ambience of outer space: three tones that slowly swell and fade. The number in the sound's name sets their pitch.
    /// </summary>
    public static Audio Space(SoundRequest request)
    {
        double basePitch = Pitch.FromPentatonicStep(request.Name.LastNumber % 5 - 10);
        var air = CreateRoomTone(request, 300, loudness: .8);
        var stars = RepeatAtRandom(request, perSecond: .4, loudness: .04, take => RewardSounds.Star(new("star", take)));
        return (air + Drift(basePitch, 1) + Drift(basePitch * 1.5, 2) + Drift(basePitch * 2.25, 3) + stars).MakeLoop(CrossFadeSeconds);

        // Generates a slow tone that swells and fades several times within the ambience.
        static Audio Drift(double pitch, double cycles)
        {
            var volume = Curve.Constant(.12).WithVibrato(cycles / LoopSeconds, depth: .8);
            return Oscillator.WarmSine(Seconds, Oscillator.RoundToWholeCycles(pitch, LoopSeconds), overtones: .6) * volume;
        }
    }
}
