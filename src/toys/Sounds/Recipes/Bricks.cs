using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of bricks, doors and other plastic or wooden objects.</summary>
static class Bricks
{
    /// <summary>Generates the sound of a brick clicking onto a peg.</summary>
    public static Audio Click(SoundName name)
    {
        double pitch = name.Random.Range(.95, 1.05) / name.Size;
        var snap = Material.Plastic.Hit(3300 * pitch, hardness: 1, decayFactor: .5) * .9;
        var peg = Material.Plastic.Hit(1700 * pitch, hardness: .8) * .7;
        var hollowBrick = Material.Plastic.Hit(620 * pitch, hardness: .45, decayFactor: 1.2);
        var thump = Oscillator.Sine(.06, Exponential((0, 420 * pitch), (.06, 270 * pitch))) * Decay(.07, attackSeconds: .002) * .45;
        return snap + peg + hollowBrick.Delayed(.018) + thump.Delayed(.018);
    }

    /// <summary>Generates the sound of a brick being pulled off a peg, with a small pop at the end.</summary>
    public static Audio Unclick(SoundName name)
    {
        var brick = Material.Plastic.Hit(900 * name.Random.Range(.95, 1.05), hardness: .6) * .7;
        var peg = Material.Plastic.Hit(2900, hardness: .9, decayFactor: .4) * .5;
        var pop = Pop(seconds: .05, startPitch: 520, endPitch: 1150) * .7;
        return brick + peg + pop.Delayed(.018);
    }

    /// <summary>
    /// Generates the sound of a falling brick that bounces and settles. For names such as "bricks_drop", several bricks fall.
    /// </summary>
    public static Audio Drop(SoundName name)
    {
        int brickCount = name.HasAny("bricks*", "*drop", "dropping") ? 4 : 1;
        var hits = new List<(double, Audio)>();
        for (int brick = 0; brick < brickCount; brick++)
        {
            double pitch = name.Random.Range(480, 760);
            double start = brick * .07;
            double interval = .12;
            double loudness = 1;
            for (int bounce = 0; bounce < 4; bounce++)
            {
                var hit = Material.Plastic.Hit(pitch * (1 + .03 * bounce), hardness: .8, decayFactor: 1.3)
                    + Material.Plastic.Hit(pitch * 4.3, hardness: .9, decayFactor: .8);
                hits.Add((start, hit * loudness));
                start += interval;
                interval *= .6;
                loudness *= .5;
            }
        }
        return Audio.Mix(hits);
    }

    /// <summary>Generates the sound of going down a playground slide: a slide whistle over friction noise.</summary>
    public static Audio Slide(SoundName name)
    {
        var pegs = Audio.Sequence((int)(6 * name.Size), interval: .032,
            i => Material.Plastic.Hit(1500 + 90 * i, hardness: .7, decayFactor: .3) * 1.2);
        var frequency = Exponential((0, 700), (.12, 1500), (.22, 900));
        var friction = Noise.Pink(.22 * name.Size, name.Random).BandPass(frequency, resonance: 1.2) * FadeInOut(.05, .12);
        return pegs + friction;
    }

    /// <summary>Generates the sound of a button being pressed and springing back.</summary>
    public static Audio Press(SoundName name)
    {
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Number % 5 - 2), hardness: .45, decayFactor: .45);
        var click = Material.Plastic.Hit(2600, hardness: .9, decayFactor: .6) * .7;
        var release = Material.Plastic.Hit(3300, hardness: .9, decayFactor: .5) * .4;
        return note + click + release.Delayed(.07);
    }

    public static Audio Switch(SoundName name)
    {
        bool isOn = !name.HasAny("off", "stop", "close", "red");
        return isOn ? Click(1700, 2800) : Click(2300, 1500);

        static Audio Click(double firstPitch, double secondPitch) =>
            Material.Plastic.Hit(firstPitch, hardness: .8) * .7 + Material.Plastic.Hit(secondPitch, hardness: .8).Delayed(.05);
    }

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
        return Pat(520) * .6 + openingRub.Delayed(.03) + Pop(seconds: .05, startPitch: 400, endPitch: 900).Delayed(.13);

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

    /// <summary>Generates the sound of a heavy toy landing softly.</summary>
    public static Audio Land(SoundName name)
    {
        double pitch = 1 / name.Size;
        var body = Oscillator.WarmSine(.16, Exponential((0, 430 * pitch), (.07, 210 * pitch))) * Decay(.18, attackSeconds: .003);
        var shell = Material.Plastic.Hit(430 * pitch, hardness: .35) * .45;
        var dust = Noise.Pink(.06, name.Random).LowPass(900) * Decay(.06) * .5;
        return body + shell + dust;
    }

    /// <summary>Generates the sound of a soft collision between two toys.</summary>
    public static Audio Bump(SoundName name)
    {
        var pitch = Exponential((0, 300), (.03, 420), (.25, 260)).WithVibrato(26, depth: .05);
        var wobble = Oscillator.WarmSine(.25, pitch) * Decay(.3, attackSeconds: .003);
        var knock = Material.Wood.Hit(380, hardness: .4, decayFactor: .6) * .6;
        return wobble + knock;
    }

    /// <summary>Generates the sound of a single footstep. Consecutive takes alternate between the left and the right foot.</summary>
    public static Audio Step(SoundName name)
    {
        double pitch = GetFootPitch(name) * (1 + .06 * name.Take);
        bool hasHooves = name.HasAny("pony", "horse", "cow", "lamb");
        var foot = hasHooves
            ? Material.Wood.Hit(pitch, hardness: .15, decayFactor: .5) : Material.Plastic.Hit(pitch, hardness: .15, decayFactor: 1.1);
        var ground = Noise.Pink(.08, name.Random).LowPass(name.Has("grass") ? 2500 : 1100) * FadeInOut(.01, .06) * .5;
        return (foot + ground) * FadeInOut(.007, .03);
    }

    /// <summary>Generates the sound of three knocks of wood on wood, with a rising or falling pitch.</summary>
    public static Audio Knocks(SoundName name)
    {
        bool isFalling = name.HasAny("right", "down");
        return Audio.Sequence(3, interval: .09, i =>
        {
            int noteIndex = isFalling ? 2 - i : i;
            int step = noteIndex - 3 + name.Take;
            return Material.Wood.Hit(Pitch.FromPentatonicStep(step), hardness: .4, decayFactor: .8) * (1 - .2 * i);
        });
    }

    /// <summary>Generates the sound of rolling stones.</summary>
    public static Audio Rocks(SoundName name)
    {
        double seconds = .5 * name.Size;
        var stones = Noise.Grains(seconds, density: 16, name.Random, progress =>
            Material.Wood.Hit(name.Random.Range(220, 620), hardness: .4, decayFactor: .5) * (1 - .7 * progress));
        var rumble = Noise.Pink(seconds, name.Random).LowPass(420) * FadeInOut(.05, .3) * .5;
        return stones + rumble;
    }

    /// <summary>Generates the sound of a page being turned.</summary>
    public static Audio Page(SoundName name)
    {
        var rustle = Springs.Rustle(new("leaves_small", name.Take)) * .8;
        var frequency = Exponential((0, 800), (.2, 2300), (.3, 1100));
        var swish = Noise.Pink(.3, name.Random).BandPass(frequency, resonance: 1.1) * FadeInOut(.16, .05) * .7;
        var thud = Noise.Pink(.06, name.Random).LowPass(1600) * Decay(.07, attackSeconds: .002);
        var tap = Material.Skin.Hit(480, hardness: .4, decayFactor: .3) * .4;
        return rustle + swish + (thud + tap).Delayed(.29);
    }

    /// <summary>Generates the flick of a card or photo, or three flicks for dealt cards.</summary>
    public static Audio Card(SoundName name)
    {
        int count = name.HasAny("deal", "sweep", "away") ? 3 : 1;
        return Audio.Sequence(count, interval: .08, i => Flick(1 + .08 * i));

        Audio Flick(double pitch)
        {
            var frequency = Exponential((0, 800 * pitch), (.05, 2000 * pitch), (.1, 1100 * pitch));
            var air = Noise.Pink(.1, name.Random).BandPass(frequency, resonance: 1.6) * FadeInOut(.03, .05);
            var snap = Material.Plastic.Hit(900 * pitch, hardness: .25) * .25;
            return air + snap.Delayed(.06);
        }
    }

    /// <summary>
    /// Generates the sound of a sticker being pressed on, followed by the sound of the object in its picture, if there is one.
    /// </summary>
    public static Audio Sticker(SoundName name)
    {
        var paper = Noise.Pink(.07, name.Random).LowPass(1400) * Decay(.08, attackSeconds: .006) * .9;
        var pop = Pop(seconds: .07, startPitch: 380, endPitch: 720) * .6;
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep((int)(name.Random.Next() * 6)), hardness: .4, decayFactor: .6) * .5;
        var pat = paper + pop + note.Delayed(.06);
        var picture = new SoundName(name.Text.Replace("sticker", ""));
        var recipe = RecipeBook.Find(picture);
        return recipe.Words == "*" ? pat : pat + Loudness.Normalize(recipe.Generate(picture), -30).Delayed(.12);
    }

    /// <summary>Generates a short tone with a quickly rising or falling pitch. Many recipes use it as a soft attack.</summary>
    /// <param name="startPitch">Frequency at the start, in hertz.</param>
    /// <param name="endPitch">Frequency at the end, in hertz.</param>
    public static Audio Pop(double seconds, double startPitch, double endPitch)
    {
        var tone = Oscillator.WarmSine(seconds, Exponential((0, startPitch), (seconds, endPitch)), overtones: .25);
        return tone * Decay(seconds * 1.6, attackSeconds: .003) * FadeInOut(.001, seconds * .3);
    }

    static bool IsClosing(SoundName name) => name.HasAny("close*", "shut");

    static double GetFootPitch(SoundName name)
    {
        if (name.HasAny("cow", "pony", "horse")) return 300;
        return name.HasAny("chicken", "duck", "rooster", "lamb", "pig") ? 620 : 450;
    }
}
