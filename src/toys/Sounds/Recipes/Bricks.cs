using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for bricks, buttons and other small toys.</summary>
static class Bricks
{
    /// <summary>Time in which a sliding brick passes a peg, in seconds.</summary>
    const double PegSeconds = .018;

    static readonly Strike pegTip = new(Material.Plastic, Pitch: 3300, Hardness: 1, DecayFactor: .5, Loudness: .9);
    static readonly Strike pegSide = new(Material.Plastic, Pitch: 1700, Hardness: .8, Loudness: .7);
    static readonly Strike landingBrick = new(Material.Plastic, Pitch: 620, Hardness: .45, DecayFactor: 1.2);
    static readonly Strike pulledBrick = new(Material.Plastic, Pitch: 900, Hardness: .6, Loudness: .7);
    static readonly Strike releasedPeg = new(Material.Plastic, Pitch: 2900, Hardness: .9, DecayFactor: .4, Loudness: .5);
    static readonly Strike pushedButton = new(Material.Plastic, Pitch: 2600, Hardness: .9, DecayFactor: .6, Loudness: .7);
    static readonly Strike releasedButton = new(Material.Plastic, Pitch: 3300, Hardness: .9, DecayFactor: .5, Loudness: .4);

    /// <summary>Generates the sound of a brick clicking onto a peg.</summary>
    public static Audio Click(SoundName name)
    {
        double pitch = name.Random.Range(.95, 1.05) / name.Size;
        var thump = Oscillator.Sine(.06, Exponential((0, 420 * pitch), (.06, 270 * pitch))) * Decay(.07, attackSeconds: .002) * .45;
        return pegTip.Play(pitch) + pegSide.Play(pitch) + landingBrick.Play(pitch).Delayed(PegSeconds) + thump.Delayed(PegSeconds);
    }

    /// <summary>Generates the sound of a brick being pulled off a peg, with a small pop at the end.</summary>
    public static Audio Unclick(SoundName name)
    {
        var pop = Pop(seconds: .05, startPitch: 520, endPitch: 1150) * .7;
        return pulledBrick.Play(name.Random.Range(.95, 1.05)) + releasedPeg.Play() + pop.Delayed(PegSeconds);
    }

    /// <summary>
    /// Generates the sound of a falling brick that bounces and settles. For names such as "bricks_drop", several bricks fall.
    /// </summary>
    public static Audio Drop(SoundName name)
    {
        int brickCount = name.HasAny("bricks*", "*drop", "dropping") ? 4 : 1;
        return Audio.Sequence(brickCount, interval: .07, _ => Bounce(name.Random.Range(480, 760)));
    }

    // Generates the sound of a brick that bounces several times and comes to rest.
    static Audio Bounce(double pitch)
    {
        const double IntervalFactor = .6, LoudnessFactor = .5, PitchRise = .03;
        var rattle = Material.Plastic.Hit(pitch * 4.3, hardness: .9, decayFactor: .8);
        return Audio.Sequence(4, interval: .12, IntervalFactor, i =>
        {
            var brick = Material.Plastic.Hit(pitch * (1 + PitchRise * i), hardness: .8, decayFactor: 1.3);
            return (brick + rattle) * Math.Pow(LoudnessFactor, i);
        });
    }

    /// <summary>Generates the sound of a brick that slides over a row of pegs.</summary>
    public static Audio Slide(SoundName name)
    {
        int pegCount = (int)(6 * name.Size);
        var pegs = Audio.Sequence(pegCount, interval: .032,
            i => Material.Plastic.Hit(1500 + 90 * i, hardness: .7, decayFactor: .3) * 1.2);
        var friction = Noise.Pink(.22 * name.Size, name.Random).BandPass(Exponential((0, 700), (.12, 1500), (.22, 900)), resonance: 1.2);
        return pegs + friction * FadeInOut(.05, .12);
    }

    /// <summary>Generates the sound of a button being pressed and springing back.</summary>
    public static Audio Press(SoundName name)
    {
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Number % 5 - 2), hardness: .45, decayFactor: .45);
        return note + pushedButton.Play() + releasedButton.Play().Delayed(.07);
    }

    public static Audio Switch(SoundName name)
    {
        bool isOn = !name.HasAny("off", "stop", "close", "red");
        return isOn ? Click(1700, 2800) : Click(2300, 1500);

        static Audio Click(double firstPitch, double secondPitch) =>
            Material.Plastic.Hit(firstPitch, hardness: .8) * .7 + Material.Plastic.Hit(secondPitch, hardness: .8).Delayed(.05);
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

    static double GetFootPitch(SoundName name)
    {
        if (name.HasAny("cow", "pony", "horse")) return 300;
        return name.HasAny("chicken", "duck", "rooster", "lamb", "pig") ? 620 : 450;
    }
}
