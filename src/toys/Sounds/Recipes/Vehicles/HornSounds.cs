using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises vehicle horns.</summary>
static class HornSounds
{
    /// <summary>Generates the sound of a car horn: two short honks.</summary>
    public static Audio Horn(SoundRequest request)
    {
        var honk = RecordedSound.CreateAudio(request, "car-horn", request.HasAny("race", "rcrs", "police*") ? 1.19 : 1);
        return honk.FollowedBy(honk, gap: .07);
    }

    /// <summary>Generates the sound of a truck's air horn: a short and a long blast.</summary>
    public static Audio AirHorn(SoundRequest request)
    {
        var horn = RecordedSound.CreateAudio(request, "train-horn", speed: 1.12);
        return CutOff(horn, seconds: .2).FollowedBy(CutOff(horn, seconds: .55), gap: .08);
    }

    public static Audio ShipHorn(SoundRequest request)
    {
        string recording = request.Has("ferry") ? "ferry-horn" : "ship-horn";
        double speed = request.Has("boat") ? 1.3 : 1;
        return RecordedSound.CreateAudio(request, recording, speed);
    }

    /// <summary>Generates the sound of a bulb horn, as on bicycles and carts.</summary>
    public static Audio BulbHorn(SoundRequest request)
    {
        return Honk(seconds: .13, startPitch: 520, endPitch: 560).FollowedBy(Honk(seconds: .24, startPitch: 410, endPitch: 350), gap: .05);

        static Audio Honk(double seconds, double startPitch, double endPitch)
        {
            var pitch = Glide(startPitch, endPitch);
            return Oscillator.Saw(seconds, pitch).BandPass(1350, resonance: 1.1) * FadeInOut(.02, .04);
        }
    }

    /// <summary>Generates the warning beeps of a reversing vehicle.</summary>
    public static Audio Reversing(SoundRequest request)
    {
        var beep = Oscillator.WarmSine(seconds: .2, 1180, overtones: .3) * FadeInOut(.006, .02);
        return Audio.Sequence(3, interval: .42, _ => beep);
    }

    /// <summary>Trims a recorded horn to the given length, with a short fade-out.</summary>
    public static Audio CutOff(Audio horn, double seconds) => horn.CutTo(seconds) * FadeInOut(.01, .06);
}
