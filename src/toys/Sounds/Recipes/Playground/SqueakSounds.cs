using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of squeaking toys and swings.</summary>
static class SqueakSounds
{
    /// <summary>Generates the sound of a rubber duck being squeezed and released.</summary>
    public static Audio Squeak(SoundRequest request)
    {
        double basePitch = request.HasAny("toy", "duck*", "heartbeat") ? 760 : 560;
        return Squeeze(seconds: .13, 1.35) + (Squeeze(seconds: .17, 1.18) * .7).Delayed(.17);

        Audio Squeeze(double seconds, double bend)
        {
            var pitch = Exponential((0, basePitch), (seconds * .4, basePitch * bend), (seconds, basePitch * .95))
                .WithVibrato(34, depth: .02);
            return Oscillator.Square(seconds, pitch).LowPass(2400, resonance: 1.5) * FadeInOut(.015, seconds * .4);
        }
    }

    /// <summary>Generates the sound of a swing with squeaking hinges.</summary>
    public static Audio Swing(SoundRequest request)
    {
        Audio up = Creak(startPitch: 310, endPitch: 470);
        Audio down = Creak(startPitch: 430, endPitch: 290) * .85;
        bool isOnlyUp = request.Has("up") && !request.Has("down");
        bool isOnlyDown = request.Has("down") && !request.Has("up");
        if (isOnlyUp) return up;
        return isOnlyDown ? down : up + down.Delayed(.55);

        static Audio Creak(double startPitch, double endPitch)
        {
            const double Seconds = .42;
            var pitch = Exponential((0, startPitch), (.3, endPitch), (Seconds, endPitch * .96)).WithVibrato(29, depth: .03);
            return Oscillator.Saw(Seconds, pitch).BandPass(1700, resonance: 1.6) * FadeInOut(.12, .16);
        }
    }

    /// <summary>Generates the sound of a rubber traffic cone bending and straightening again.</summary>
    public static Audio Cone(SoundRequest request)
    {
        var touch = Material.Skin.Hit(380, hardness: .2, decayFactor: .5);
        var pitch = Glide(330, 290).WithVibrato(15, depth: .16);
        var wobble = Oscillator.WarmSine(seconds: .3, pitch, overtones: .5) * Decay(.35, attackSeconds: .01) * .7;
        return touch + wobble.Delayed(.03);
    }
}
