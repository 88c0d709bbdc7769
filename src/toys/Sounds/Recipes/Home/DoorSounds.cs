using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of doors and gates.</summary>
static class DoorSounds
{
    /// <summary>Generates the sound of a door. The sound's name determines whether it opens, creaks open or slams shut.</summary>
    public static Audio Door(SoundRequest request)
    {
        double pitch = 1 / request.Size;
        if (request.IsClosing || request.Has("down")) return Slam(pitch, request.Random);
        bool creaks = request.HasAny("creak*", "*squeak*");
        var opening = creaks ? Creak(pitch).Delayed(.08) : SwingOpen(pitch, request.Random).Delayed(.07);
        return Latch(pitch) * .8 + opening;
    }

    /// <summary>Generates the sound of a gate opening or closing, with a squeaky hinge and a wooden bar.</summary>
    public static Audio Gate(SoundRequest request)
    {
        var bar = Material.Wood.Hit(520, hardness: .7, decayFactor: .5)
            + (Material.Tin.Hit(1250, hardness: .7, decayFactor: .25) * .6).Delayed(.05);
        // A closing gate squeaks before the bar falls into place. An opening gate squeaks after the bar is lifted.
        return request.IsClosing
            ? Squeak(Glide(620, 390)) + bar.Delayed(.4)
            : Squeak(Glide(380, 640)) + bar;

        static Audio Squeak(Curve pitch) =>
            Oscillator.Saw(.4, pitch).BandPass(1900, resonance: 1.8) * FadeInOut(.08, .12).WithVibrato(33, depth: .3) * .5;
    }

    static Audio Latch(double pitch)
    {
        var wood = Material.Wood.Hit(900 * pitch, hardness: .7, decayFactor: .3);
        var bolt = Material.Tin.Hit(1700 * pitch, hardness: .6, decayFactor: .15) * .5;
        return wood + bolt.Delayed(.045);
    }

    static Audio Slam(double pitch, SeededRandom random)
    {
        var air = Noise.Pink(.2, random).BandPass(Glide(1100, 450), resonance: 1) * FadeInOut(.12, .03) * .5;
        var wood = Material.Wood.Hit(330 * pitch, hardness: .6, decayFactor: .8);
        var frame = Material.Skin.Hit(460 * pitch, hardness: .5, decayFactor: .6);
        var slam = wood + frame + Latch(pitch).Delayed(.05) * .6;
        return air + slam.Delayed(.19);
    }

    static Audio SwingOpen(double pitch, SeededRandom random)
    {
        var air = Noise.Pink(.26, random).BandPass(Glide(450, 1500), resonance: 1.1) * FadeInOut(.08, .14);
        return air * .45 + Hinge(pitch, seconds: .24, Glide(170, 300)) * .45;
    }

    // Generates the creak of a dry hinge, which sticks and slips, slowly at first, until it squeaks.
    static Audio Creak(double pitch) =>
        Hinge(pitch, seconds: 1.1, Exponential((0, 38), (.5, 90), (.8, 260), (1.1, 170)).WithVibrato(5, depth: .12));

    static Audio Hinge(double pitch, double seconds, Curve slipsPerSecond)
    {
        var metal = Oscillator.Saw(seconds, slipsPerSecond);
        // The wood of the door resonates with the hinge.
        var wood = metal.BandPass(880 * pitch, resonance: 2.5) + metal.BandPass(1750 * pitch, resonance: 3) * .7;
        return wood * FadeInOut(seconds * .3, seconds * .3);
    }
}
