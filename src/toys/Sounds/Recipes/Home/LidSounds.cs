using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of lids, chests and drawers.</summary>
static class LidSounds
{
    /// <summary>
    /// Generates the sound of a treasure chest: a creaking lid, followed by glittering gold if it opens or a thud if it closes.
    /// </summary>
    public static Audio Chest(SoundRequest request)
    {
        var hasp = Material.Tin.Hit(760, hardness: .7, decayFactor: .4);
        var lid = Creak(request) * 1.3;
        var end = request.IsClosing
            ? Material.Wood.Hit(230, hardness: .5, decayFactor: 1) : MagicSounds.Sparkle(new("sparkle", request.Take)) * .6;
        return hasp + lid.Delayed(.08) + end.Delayed(.5);
    }

    /// <summary>Generates the sound of a light lid, made of cardboard or thin wood, being opened or closed.</summary>
    public static Audio Lid(SoundRequest request)
    {
        if (request.IsClosing)
        {
            var closingRub = Rub(Glide(1900, 800));
            return closingRub * .8 + Pat(360).Delayed(.12);
        }
        var openingRub = Rub(Glide(700, 2100));
        return Pat(520) * .6 + openingRub.Delayed(.03) + TapSounds.Pop(seconds: .05, startPitch: 400, endPitch: 900).Delayed(.13);

        Audio Rub(Curve frequency) => Noise.Pink(.13, request.Random).BandPass(frequency, resonance: 1.4) * FadeInOut(.03, .03);
        static Audio Pat(double pitch) => Material.Skin.Hit(pitch, hardness: .5, decayFactor: .45);
    }

    /// <summary>
    /// Generates the sound of a drawer sliding open or shut until it hits its stop. The stop sounds deeper when the drawer closes.
    /// </summary>
    public static Audio Drawer(SoundRequest request)
    {
        Audio opening = SlideToStop(Glide(600, 1500), 560);
        Audio closing = SlideToStop(Glide(1400, 600), 340);
        if (!request.Has("close")) return opening;
        return request.Has("open") ? opening.FollowedBy(closing, gap: .15) : closing;

        Audio SlideToStop(Curve frequency, double stopPitch)
        {
            var slide = Noise.Pink(.22, request.Random).BandPass(frequency, resonance: 1.5) * FadeInOut(.04, .06) * .5;
            var stop =
                Material.Wood.Hit(stopPitch, hardness: .4, decayFactor: .7) + Material.Plastic.Hit(2.2 * stopPitch, hardness: .4) * .4;
            return slide + stop.Delayed(.18);
        }
    }

    /// <summary>Generates the creak of dry wood: a series of tiny stick-slip clicks at a changing rate.</summary>
    public static Audio Creak(SoundRequest request)
    {
        var slips = new List<(double Start, Audio Sound)>();
        foreach (double time in GetSlipTimes())
        {
            double loudness = .5 + request.Random.Next() * .4;
            slips.Add((time, Material.Wood.Hit(560 + 500 * time, hardness: .3, decayFactor: .12) * loudness));
        }
        return Audio.Mix(slips).LowPass(2600);
    }

    /// <summary>Returns the times of the stick-slip clicks in a creak, in seconds. The clicks speed up and then slow down.</summary>
    static IEnumerable<double> GetSlipTimes()
    {
        const double Seconds = .45;
        const double FastestTime = .2;
        const double SpeedUpFactor = .92, SlowDownFactor = 1.07;
        double time = 0;
        double interval = .03;
        while (time < Seconds)
        {
            yield return time;
            time += interval;
            interval *= time < FastestTime ? SpeedUpFactor : SlowDownFactor;
        }
    }
}
