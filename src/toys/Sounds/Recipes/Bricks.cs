using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of bricks, doors and other plastic or wooden objects.</summary>
static class Bricks
{
    /// <summary>Generates the sound of a brick that clicks onto a peg.</summary>
    public static Audio Click(SoundName name)
    {
        double size = name.Random.Range(.95, 1.05) / name.Size;
        // Mix of a snap, the resonance of the hollow brick, and a low thump.
        return Material.Plastic.Hit(3300 * size, 1, .5) * .9 + Material.Plastic.Hit(1700 * size, .8) * .7
            + Material.Plastic.Hit(620 * size, .45, 1.2).Delayed(.018)
            + (Oscillator.Sine(.06, Exponential((0, 420 * size), (.06, 270 * size))) * Decay(.07, .002) * .45).Delayed(.018);
    }

    /// <summary>Generates the sound of a brick that is pulled off a peg, with a small pop at the end.</summary>
    public static Audio Unclick(SoundName name) =>
        Material.Plastic.Hit(900 * name.Random.Range(.95, 1.05), .6) * .7 + Material.Plastic.Hit(2900, .9, .4) * .5
            + (Pop(.05, 520, 1150) * .7).Delayed(.018);

    /// <summary>
    /// Generates the sound of a falling brick that bounces and settles. For names such as "bricks_drop", several bricks fall.
    /// </summary>
    public static Audio Drop(SoundName name)
    {
        var parts = new List<(double, Audio)>();
        bool many = name.HasAny("bricks*", "*drop", "dropping");
        for (int brick = 0; brick < (many ? 4 : 1); brick++)
        {
            double pitch = name.Random.Range(480, 760);
            double at = brick * .07;
            double gap = .12;
            double loud = 1;
            for (int bounce = 0; bounce < 4; bounce++, at += gap, gap *= .6, loud *= .5)
                parts.Add((at, (Material.Plastic.Hit(pitch * (1 + .03 * bounce), .8, 1.3)
                    + Material.Plastic.Hit(pitch * 4.3, .9, .8)) * loud));
        }
        return Audio.Mix(parts);
    }

    /// <summary>Generates the sound of a plastic object that slides over plastic pegs.</summary>
    public static Audio Slide(SoundName name) =>
        Audio.Sequence((int)(6 * name.Size), .032, i => Material.Plastic.Hit(1500 + 90 * i, .7, .3) * 1.2)
        + Noise.Pink(.22 * name.Size, name.Random).BandPass(Exponential((0, 700), (.12, 1500), (.22, 900)), 1.2) * FadeInOut(.05, .12);

    /// <summary>Generates the sound of a button that is pressed and springs back.</summary>
    public static Audio Press(SoundName name)
    {
        double pitch = Pitch.FromPentatonicStep(name.Number % 5 - 2);
        return Material.Marimba.Hit(pitch, .45, .45) + Material.Plastic.Hit(2600, .9, .6) * .7
            + (Material.Plastic.Hit(3300, .9, .5) * .4).Delayed(.07);
    }

    public static Audio Switch(SoundName name)
    {
        bool isOn = !name.HasAny("off", "stop", "close", "red");
        return Material.Plastic.Hit(isOn ? 1700 : 2300, .8) * .7 + Material.Plastic.Hit(isOn ? 2800 : 1500, .8).Delayed(.05);
    }

    /// <summary>Generates the sound of a door that opens, closes or creaks, depending on the sound's name.</summary>
    public static Audio Door(SoundName name)
    {
        double size = 1 / name.Size;
        var latch = Material.Wood.Hit(900 * size, .7, .3) + (Material.Tin.Hit(1700 * size, .6, .15) * .5).Delayed(.045);
        if (name.HasAny("close*", "shut", "down"))
            return Noise.Pink(.2, name.Random).BandPass(Exponential((0, 1100), (.2, 450)), 1) * FadeInOut(.12, .03) * .5
                + (Material.Wood.Hit(330 * size, .6, .8) + Material.Skin.Hit(460 * size, .5, .6) + latch.Delayed(.05) * .6).Delayed(.19);
        // A dry hinge sticks and slips, slowly at first, until it squeaks.
        if (name.HasAny("creak*", "*squeak*"))
            return latch * .8 + Hinge(1.1, Exponential((0, 38), (.5, 90), (.8, 260), (1.1, 170)).WithVibrato(5, .12)).Delayed(.08);
        var air = Noise.Pink(.26, name.Random).BandPass(Exponential((0, 450), (.26, 1500)), 1.1) * FadeInOut(.08, .14);
        return latch * .8 + (air * .45 + Hinge(.24, Exponential((0, 170), (.24, 300))) * .45).Delayed(.07);

        Audio Hinge(double seconds, Curve slips)
        {
            var metal = Oscillator.Saw(seconds, slips);
            // The wood of the door resonates with the hinge.
            return (metal.BandPass(880 * size, 2.5) + metal.BandPass(1750 * size, 3) * .7) * FadeInOut(seconds * .3, seconds * .3);
        }
    }

    /// <summary>Generates the sound of a gate, with a squeaking hinge and a bar.</summary>
    public static Audio Gate(SoundName name)
    {
        bool closes = name.HasAny("close*", "shut");
        return Oscillator.Saw(.4, closes ? Exponential((0, 620), (.4, 390)) : Exponential((0, 380), (.4, 640))).BandPass(1900, 1.8)
            * FadeInOut(.08, .12).WithVibrato(33, .3) * .5
            + (Material.Wood.Hit(520, .7, .5) + (Material.Tin.Hit(1250, .7, .25) * .6).Delayed(.05)).Delayed(closes ? .4 : 0);
    }

    /// <summary>Generates the sound of a treasure chest with a creaking lid, which closes with a thud or reveals glittering gold.</summary>
    public static Audio Chest(SoundName name) => Material.Tin.Hit(760, .7, .4) + (Creak(name) * 1.3).Delayed(.08)
        + (name.HasAny("close*", "shut")
            ? Material.Wood.Hit(230, .5, 1) : RewardSounds.Sparkle(new("sparkle", name.Variant)) * .6).Delayed(.5);

    /// <summary>Generates the sound of a lid made of cardboard or thin wood.</summary>
    public static Audio Lid(SoundName name)
    {
        bool closes = name.HasAny("close*", "shut");
        var rub = Noise.Pink(.13, name.Random).BandPass(closes
            ? Exponential((0, 1900), (.13, 800)) : Exponential((0, 700), (.13, 2100)), 1.4)
            * FadeInOut(.03, .03);
        var pat = Material.Skin.Hit(closes ? 360 : 520, .5, .45);
        return closes ? rub * .8 + pat.Delayed(.12) : pat * .6 + rub.Delayed(.03) + Pop(.05, 400, 900).Delayed(.13);
    }

    /// <summary>Generates the sound of a drawer that slides to its stop. The stop of a closing drawer sounds deeper.</summary>
    public static Audio Drawer(SoundName name)
    {
        Audio Run(double from, double to, double stop) => Noise.Pink(.22, name.Random).BandPass(Exponential((0, from), (.22, to)), 1.5)
            * FadeInOut(.04, .06) * .5 + (Material.Wood.Hit(stop, .4, .7) + Material.Plastic.Hit(2.2 * stop, .4) * .4).Delayed(.18);
        Audio opened = Run(600, 1500, 560);
        Audio closed = Run(1400, 600, 340);
        return !name.Has("close") ? opened : name.Has("open") ? opened.FollowedBy(closed, .15) : closed;
    }

    /// <summary>Generates the creaking of dry wood: a series of tiny slips at a changing rate.</summary>
    public static Audio Creak(SoundName name)
    {
        var slips = new List<(double, Audio)>();
        for (double at = 0, gap = .03; at < .45; at += gap, gap *= at < .2 ? .92 : 1.07)
            slips.Add((at, Material.Wood.Hit(560 + 500 * at, .3, .12) * (.5 + name.Random.Next() * .4)));
        return Audio.Mix(slips).LowPass(2600);
    }

    /// <summary>Generates the sound of a heavy toy that lands softly.</summary>
    public static Audio Land(SoundName name)
    {
        double size = 1 / name.Size;
        var body = Oscillator.WarmSine(.16, Exponential((0, 430 * size), (.07, 210 * size))) * Decay(.18, .003);
        return body + Material.Plastic.Hit(430 * size, .35) * .45 + Noise.Pink(.06, name.Random).LowPass(900) * Decay(.06) * .5;
    }

    /// <summary>Generates the sound of a soft collision between two toys.</summary>
    public static Audio Bump(SoundName name) =>
        Oscillator.WarmSine(.25, Exponential((0, 300), (.03, 420), (.25, 260)).WithVibrato(26, .05)) * Decay(.3, .003)
            + Material.Wood.Hit(380, .4, .6) * .6;

    /// <summary>Generates the sound of a single footstep. Consecutive takes alternate between the left and the right foot.</summary>
    public static Audio Step(SoundName name)
    {
        double pitch = name.HasAny("cow", "pony", "horse") ? 300 : name.HasAny("chicken", "duck", "rooster", "lamb", "pig") ? 620 : 450;
        bool hooves = name.HasAny("pony", "horse", "cow", "lamb");
        return ((hooves ? Material.Wood : Material.Plastic).Hit(pitch * (1 + .06 * name.Variant), .15, hooves ? .5 : 1.1)
            + Noise.Pink(.08, name.Random).LowPass(name.Has("grass") ? 2500 : 1100) * FadeInOut(.01, .06) * .5) * FadeInOut(.007, .03);
    }

    /// <summary>Generates the sound of three knocks of wood on wood, with a rising or falling pitch.</summary>
    public static Audio Knocks(SoundName name) =>
        Audio.Sequence(3, .09,
        i => Material.Wood.Hit(Pitch.FromPentatonicStep((name.HasAny("right", "down") ? 2 - i : i) - 3 + name.Variant), .4, .8)
            * (1 - .2 * i));

    /// <summary>Generates the sound of rolling stones.</summary>
    public static Audio Rocks(SoundName name) => Noise.Grains(.5 * name.Size, 16, name.Random, at =>
        Material.Wood.Hit(name.Random.Range(220, 620), .4, .5) * (1 - .7 * at))
            + Noise.Pink(.5 * name.Size, name.Random).LowPass(420) * FadeInOut(.05, .3) * .5;

    /// <summary>Generates the sound of a page that is turned.</summary>
    public static Audio Page(SoundName name) => (Springs.Rustle(new("leaves_small", name.Variant)) * .8
        + Noise.Pink(.3, name.Random).BandPass(Exponential((0, 800), (.2, 2300), (.3, 1100)), 1.1) * FadeInOut(.16, .05) * .7)
        + (Noise.Pink(.06, name.Random).LowPass(1600) * Decay(.07, .002) + Material.Skin.Hit(480, .4, .3) * .4).Delayed(.29);

    /// <summary>Generates the flick of a card or photo. If cards are dealt, there are three flicks.</summary>
    public static Audio Card(SoundName name)
    {
        Audio Flick(double pitch)
        {
            var path = Exponential((0, 800 * pitch), (.05, 2000 * pitch), (.1, 1100 * pitch));
            return Noise.Pink(.1, name.Random).BandPass(path, 1.6) * FadeInOut(.03, .05)
                + (Material.Plastic.Hit(900 * pitch, .25) * .25).Delayed(.06);
        }
        int count = name.HasAny("deal", "sweep", "away") ? 3 : 1;
        return Audio.Sequence(count, .08, i => Flick(1 + .08 * i));
    }

    /// <summary>
    /// Generates the sound of a sticker that is pressed on, followed by the sound of the object in its picture, if there is one.
    /// </summary>
    public static Audio Sticker(SoundName name)
    {
        var pat = Noise.Pink(.07, name.Random).LowPass(1400) * Decay(.08, .006) * .9 + Pop(.07, 380, 720) * .6
            + (Material.Marimba.Hit(Pitch.FromPentatonicStep((int)(name.Random.Next() * 6)), .4, .6) * .5).Delayed(.06);
        var picture = new SoundName(name.Text.Replace("sticker", ""));
        var recipe = RecipeBook.Find(picture);
        return recipe.Words == "*" ? pat : pat + Loudness.Normalize(recipe.Generate(picture), -30).Delayed(.12);
    }

    /// <summary>Generates a short tone with a quickly rising or falling pitch. Many recipes use it as a soft attack.</summary>
    /// <param name="from">Frequency at the start, in hertz.</param>
    /// <param name="to">Frequency at the end, in hertz.</param>
    public static Audio Pop(double seconds, double from, double to) =>
        Oscillator.WarmSine(seconds, Exponential((0, from), (seconds, to)), .25) * Decay(seconds * 1.6, .003) * FadeInOut(.001,
        seconds * .3);
}
