using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for doors, gates, lids and drawers.</summary>
static class Doors
{
    /// <summary>Generates the sound of a door opening, closing or creaking, depending on the sound's name.</summary>
    public static Audio Door(SoundName name)
    {
        double pitch = 1 / name.Size;
        var latch = Material.Wood.Hit(900 * pitch, hardness: .7, decayFactor: .3)
            + (Material.Tin.Hit(1700 * pitch, hardness: .6, decayFactor: .15) * .5).Delayed(.045);
        if (name.HasAny("close*", "shut", "down")) return Close();
        var hinge = name.HasAny("creak*", "*squeak*") ? Creak().Delayed(.08) : Open().Delayed(.07);
        return latch * .8 + hinge;

        Audio Close()
        {
            var air = Noise.Pink(.2, name.Random).BandPass(Exponential((0, 1100), (.2, 450)), resonance: 1) * FadeInOut(.12, .03) * .5;
            var slam = Material.Wood.Hit(330 * pitch, hardness: .6, decayFactor: .8)
                + Material.Skin.Hit(460 * pitch, hardness: .5, decayFactor: .6) + latch.Delayed(.05) * .6;
            return air + slam.Delayed(.19);
        }

        // A dry hinge sticks and slips, slowly at first, until it squeaks.
        Audio Creak() => Hinge(1.1, Exponential((0, 38), (.5, 90), (.8, 260), (1.1, 170)).WithVibrato(5, depth: .12));

        Audio Open()
        {
            var air = Noise.Pink(.26, name.Random).BandPass(Exponential((0, 450), (.26, 1500)), resonance: 1.1) * FadeInOut(.08, .14);
            return air * .45 + Hinge(.24, Exponential((0, 170), (.24, 300))) * .45;
        }

        Audio Hinge(double seconds, Curve slipsPerSecond)
        {
            var metal = Oscillator.Saw(seconds, slipsPerSecond);
            // The wood of the door resonates with the hinge.
            var wood = metal.BandPass(880 * pitch, resonance: 2.5) + metal.BandPass(1750 * pitch, resonance: 3) * .7;
            return wood * FadeInOut(seconds * .3, seconds * .3);
        }
    }

    /// <summary>Generates the sound of a gate, with a squeaking hinge and a bar.</summary>
    public static Audio Gate(SoundName name)
    {
        var bar = Material.Wood.Hit(520, hardness: .7, decayFactor: .5)
            + (Material.Tin.Hit(1250, hardness: .7, decayFactor: .25) * .6).Delayed(.05);
        // A closing gate squeaks before the bar falls into place. An opening gate squeaks after the bar is lifted.
        return IsClosing(name)
            ? Squeak(Exponential((0, 620), (.4, 390))) + bar.Delayed(.4)
            : Squeak(Exponential((0, 380), (.4, 640))) + bar;

        static Audio Squeak(Curve pitch) =>
            Oscillator.Saw(.4, pitch).BandPass(1900, resonance: 1.8) * FadeInOut(.08, .12).WithVibrato(33, depth: .3) * .5;
    }

    /// <summary>Generates the sound of a treasure chest with a creaking lid, which closes with a thud or reveals glittering gold.</summary>
    public static Audio Chest(SoundName name)
    {
        var hasp = Material.Tin.Hit(760, hardness: .7, decayFactor: .4);
        var lid = Creak(name) * 1.3;
        var end = IsClosing(name)
            ? Material.Wood.Hit(230, hardness: .5, decayFactor: 1) : RewardSounds.Sparkle(new("sparkle", name.Take)) * .6;
        return hasp + lid.Delayed(.08) + end.Delayed(.5);
    }

    /// <summary>Generates the sound of a lid made of cardboard or thin wood.</summary>
    public static Audio Lid(SoundName name)
    {
        if (IsClosing(name))
        {
            var closingRub = Rub(Exponential((0, 1900), (.13, 800)));
            return closingRub * .8 + Pat(360).Delayed(.12);
        }
        var openingRub = Rub(Exponential((0, 700), (.13, 2100)));
        return Pat(520) * .6 + openingRub.Delayed(.03) + Bricks.Pop(seconds: .05, startPitch: 400, endPitch: 900).Delayed(.13);

        Audio Rub(Curve frequency) => Noise.Pink(.13, name.Random).BandPass(frequency, resonance: 1.4) * FadeInOut(.03, .03);
        static Audio Pat(double pitch) => Material.Skin.Hit(pitch, hardness: .5, decayFactor: .45);
    }

    /// <summary>Generates the sound of a drawer sliding to its stop. The stop sounds deeper when the drawer closes.</summary>
    public static Audio Drawer(SoundName name)
    {
        Audio opening = SlideToStop(Exponential((0, 600), (.22, 1500)), 560);
        Audio closing = SlideToStop(Exponential((0, 1400), (.22, 600)), 340);
        if (!name.Has("close")) return opening;
        return name.Has("open") ? opening.FollowedBy(closing, gap: .15) : closing;

        Audio SlideToStop(Curve frequency, double stopPitch)
        {
            var slide = Noise.Pink(.22, name.Random).BandPass(frequency, resonance: 1.5) * FadeInOut(.04, .06) * .5;
            var stop =
                Material.Wood.Hit(stopPitch, hardness: .4, decayFactor: .7) + Material.Plastic.Hit(2.2 * stopPitch, hardness: .4) * .4;
            return slide + stop.Delayed(.18);
        }
    }

    /// <summary>Generates the creaking of dry wood: a series of tiny slips at a changing rate.</summary>
    public static Audio Creak(SoundName name)
    {
        var slips = new List<(double, Audio)>();
        double start = 0;
        double interval = .03;
        while (start < .45)
        {
            slips.Add((start, Material.Wood.Hit(560 + 500 * start, hardness: .3, decayFactor: .12) * (.5 + name.Random.Next() * .4)));
            start += interval;
            interval *= start < .2 ? .92 : 1.07;
        }
        return Audio.Mix(slips).LowPass(2600);
    }

    static bool IsClosing(SoundName name) => name.HasAny("close*", "shut");
}
