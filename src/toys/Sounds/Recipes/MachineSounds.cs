using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of household appliances, tools, and objects in schools and doctor's practices.</summary>
static class MachineSounds
{
    // Household appliances

    /// <summary>Generates the sound of a vacuum cleaner sucking up rattling bricks or being switched off.</summary>
    public static Audio Vacuum(SoundName name)
    {
        if (name.Has("off")) return SwitchOff();
        if (name.IsLoop) return Suck(2.25, Oscillator.RoundToWholeCycles(220, seconds: 2)).MakeLoop();
        double seconds = 1.1 * name.Size;
        var suction = Suck(seconds, Exponential((0, 120), (.25, 220), (seconds, 300))) * FadeInOut(.08, .15);
        var pop = Bricks.Pop(seconds: .08, startPitch: 500, endPitch: 900) * .8;
        return suction + pop.Delayed(seconds);

        Audio SwitchOff()
        {
            var motor = Oscillator.WarmSine(seconds: .5, Exponential((0, 330), (.5, 110)), overtones: 1);
            var air = Noise.Pink(.5, name.Random).BandPass(Exponential((0, 1100), (.5, 300)), resonance: 1);
            return (motor + air) * FadeInOut(.02, .2);
        }

        Audio Suck(double length, Curve motorPitch)
        {
            var motor = Oscillator.WarmSine(length, motorPitch, overtones: 1.4) * .35;
            var air = Noise.Pink(length, name.Random).BandPass(motorPitch * 4.5, resonance: 1.1);
            var bricks = Noise.Grains(length - .1, density: 13, name.Random, _ =>
                Material.Plastic.Hit(name.Random.Range(500, 1100), hardness: .4) * name.Random.Range(.2, .5));
            return motor + air + bricks;
        }
    }

    /// <summary>Generates the sound of a kitchen mixer or another small motor.</summary>
    public static Audio Mixer(SoundName name)
    {
        double speed = Oscillator.RoundToWholeCycles(150, seconds: 2);
        if (name.IsLoop) return Mix(2.25, speed).MakeLoop();
        return Mix(.9, Exponential((0, 90), (.2, speed), (.7, speed), (.9, 90))) * FadeInOut(.04, .15);

        Audio Mix(double seconds, Curve rotationSpeed)
        {
            var motor = Oscillator.Saw(seconds, rotationSpeed);
            // The resonance of the bowl makes the motor audible on small speakers.
            var bowl = (motor.LowPass(900) * .5 + motor.BandPass(620, resonance: .9) * 1.6).Saturate(1.3) * Curve.Constant(.7)
                .WithVibrato(6, depth: .3);
            var dough = Noise.Pink(seconds, name.Random).BandPass(700, resonance: 1) * Curve.Constant(.25).WithVibrato(6, depth: .6);
            return bowl + dough;
        }
    }

    /// <summary>Generates the sound of a refrigerator door with a rubber seal and clinking bottles.</summary>
    public static Audio Fridge(SoundName name)
    {
        var bottles = Audio.Mix([(0, Clink(0)), (.06, Clink(1)), (.15, Clink(2))]);
        if (name.HasAny("close*", "shut"))
        {
            var closingSeal =
                Material.Skin.Hit(300, hardness: .3, decayFactor: .7) + Bricks.Pop(seconds: .08, startPitch: 520, endPitch: 260);
            return bottles * .7 + closingSeal.Delayed(.16);
        }
        var openingSeal = Bricks.Pop(seconds: .09, startPitch: 240, endPitch: 560);
        var air = Noise.Pink(.1, name.Random).BandPass(1200, resonance: 1) * Decay(.1, attackSeconds: .02) * .5;
        return openingSeal + air + bottles.Delayed(.13);

        static Audio Clink(int bottle) => Material.Glass.Hit(1500 + 330 * bottle, hardness: .7, decayFactor: .4) * (.5 - .1 * bottle);
    }

    // Clocks and bells

    public static Audio Clock(SoundName name)
    {
        if (name.HasAny("fastforward", "spin"))
        {
            var fastTicks = Audio.Sequence(16, interval: .05, i => Tick(i % 2 == 0 ? 900 : 700) * .8);
            return fastTicks + Springs.Rise(new("rise")) * .3;
        }
        return Audio.Sequence(4, interval: .22,
            i => Tick(i % 2 == 0 ? 820 : 620) + Material.Metal.Hit(1400, hardness: .1, decayFactor: .06) * .1);
    }

    /// <summary>Generates the sound of an alarm clock with a mechanical bell.</summary>
    public static Audio Alarm(SoundName name)
    {
        var lowBell = Material.Bell.Hit(Pitch.FromMidiKey(76), hardness: .3, decayFactor: .25);
        var highBell = Material.Bell.Hit(Pitch.FromMidiKey(79), hardness: .3, decayFactor: .25);
        return Audio.Sequence(14, interval: .055, i => (i % 2 == 0 ? lowBell : highBell) * (i < 12 ? .7 : .4));
    }

    public static Audio Bell(SoundName name)
    {
        double pitch = Pitch.FromMidiKey(name.HasAny("school", "loader") ? 79 : 84);
        var stroke =
            Material.Bell.Hit(pitch, hardness: .6, decayFactor: .9) + Material.Metal.Hit(pitch * 2.4, hardness: .7, decayFactor: .5) * .5;
        if (!name.HasAny("school", "ring", "loader")) return stroke;
        return stroke + (stroke * .8).Delayed(.28) + (stroke * .6).Delayed(.56);
    }

    /// <summary>Generates the sound of a gong whose overtones swell after the stroke.</summary>
    public static Audio Gong(SoundName name)
    {
        double pitch = name.Size < 1 ? 390 : 262;
        var mallet = Material.Skin.Hit(pitch, hardness: .4, decayFactor: .6) * .5;
        double[] overtones = [1, 1.48, 2.07, 2.9, 3.62];
        return mallet + Audio.Mix(overtones.Select((ratio, i) => (0.0, Swell(ratio, i))));

        Audio Swell(double ratio, int i)
        {
            var tone = Oscillator.Sine(2.2, pitch * ratio * name.Random.Range(.995, 1.005));
            return tone * Decay(2.6 - .3 * i, .02 + .07 * i) * (.6 - .09 * i);
        }
    }

    public static Audio Doorbell(SoundName name) => Material.Metal.Hit(Pitch.FromMidiKey(76), hardness: .25, decayFactor: .6)
        + Material.Metal.Hit(Pitch.FromMidiKey(72), hardness: .25, decayFactor: .7).Delayed(.3);

    /// <summary>Generates the warning bell of a railway barrier. Its notes rise when the barrier opens.</summary>
    public static Audio Barrier(SoundName name)
    {
        bool isClosing = name.Has("close*");
        int direction = isClosing ? -1 : 1;
        int[] keys = isClosing ? [84, 79, 76] : [76, 79, 84];
        var winch =
            Audio.Sequence(11, interval: .08, i => Material.Tin.Hit(700 + direction * 22 * (i - 5), hardness: .3, decayFactor: .15) * .35);
        var bell = Audio.Sequence(3, interval: .3, i => Material.Bell.Hit(Pitch.FromMidiKey(keys[i]), hardness: .5, decayFactor: .4) * .7);
        var boom = Material.Wood.Hit(330, hardness: .35, decayFactor: .6) * .6;
        return winch + bell + boom.Delayed(.92);
    }

    // Electronic devices

    /// <summary>Returns the recording of a cash register with a bell and a drawer.</summary>
    public static Audio CashRegister(SoundName name) => RecordedSound.CreateAudio(name, "till").LowPass(4500);

    public static Audio Camera(SoundName name)
    {
        var shutter = Tick(1100) * .8 + Tick(650).Delayed(.06);
        var film = Noise.Pink(.16, name.Random).BandPass(1300, resonance: 2) * FadeInOut(.03, .05).WithVibrato(45, depth: .6) * .4;
        return shutter + film;
    }

    public static Audio Typing(SoundName name)
    {
        var keys = Noise.Grains(name.IsLoop ? 3.1 : .8, density: 7, name.Random, _ =>
            Material.Plastic.Hit(name.Random.Range(700, 1000), hardness: .35, decayFactor: .7) * name.Random.Range(.5, 1));
        return name.IsLoop ? keys.MakeLoop(fadeSeconds: .1) : keys;
    }

    /// <summary>Generates radio static, as between two stations.</summary>
    public static Audio Radio(SoundName name)
    {
        var staticFrequency = Exponential((0, 700), (.35, 1800), (.7, 900));
        var noise = Noise.Pink(.7, name.Random).BandPass(staticFrequency, resonance: 2) * FadeInOut(.03, .1).WithVibrato(9, depth: .4) * .7;
        var whistlePitch = Exponential((0, 900), (.3, 420), (.7, 760)).WithVibrato(5, depth: .1);
        var whistle = Oscillator.Sine(.7, whistlePitch) * FadeInOut(.05, .1) * .3;
        return noise + whistle;
    }

    /// <summary>Generates the reply of a robot: four beeps.</summary>
    public static Audio Robot(SoundName name)
    {
        return Audio.Mix([(0, Beep(4, seconds: .08)), (.13, Beep(0, seconds: .08)), (2 * .13, Beep(3, seconds: .08)),
            (3 * .13, Beep(6, seconds: .2))]);

        static Audio Beep(int step, double seconds)
        {
            var pitch = Exponential((0, Pitch.FromPentatonicStep(step)), (.2, Pitch.FromPentatonicStep(step + 2)));
            return Oscillator.Square(seconds, pitch).LowPass(2600) * FadeInOut(.006, .03);
        }
    }

    public static Audio Phone(SoundName name)
    {
        var high = Beep(4);
        var low = Beep(2);
        var ring = Audio.Sequence(4, interval: .09, i => i % 2 == 0 ? high : low);
        return Audio.Sequence(name.Has("ring") ? 2 : 1, interval: .6, _ => ring);

        static Audio Beep(int step) =>
            Oscillator.WarmSine(seconds: .1, Pitch.FromPentatonicStep(step), overtones: .6) * FadeInOut(.01, .05);
    }

    /// <summary>Generates the ping of a radar, with two echoes.</summary>
    public static Audio Radar(SoundName name)
    {
        var ping = Oscillator.Sine(.24, Exponential((0, 880), (.24, 850))) * Decay(.3, attackSeconds: .01);
        return Audio.Sequence(3, interval: .26, i => ping * Math.Pow(.45, i)).Reverb(amount: .45, seconds: .8);
    }

    /// <summary>Generates the shimmering hum of a scanner or an X-ray machine.</summary>
    public static Audio Scan(SoundName name)
    {
        var lowHum = Oscillator.WarmSine(seconds: 2.25,
            ((Curve)Oscillator.RoundToWholeCycles(392, seconds: 2)).WithVibrato(1, depth: .06), overtones: .7);
        var highHum = Oscillator.Sine(2.25, Oscillator.RoundToWholeCycles(588, seconds: 2)) * .35;
        var scan = (lowHum + highHum) * Curve.Constant(.6).WithVibrato(8, depth: .35);
        return name.IsLoop ? scan.MakeLoop() : scan.CutTo(.8) * FadeInOut(.06, .2);
    }

    // Medical care

    public static Audio Heartbeat(SoundName name)
    {
        return Beat(150) + (Beat(185) * .7).Delayed(.28);

        static Audio Beat(double pitch)
        {
            var lowPitch = Exponential((0, pitch * 1.6), (.05, pitch), (.16, pitch * .8));
            var lowTone = (Oscillator.Sine(.16, lowPitch) * Decay(.2, attackSeconds: .008)).Saturate(2.2) * .6;
            var highPitch = Exponential((0, pitch * 3.4), (.05, pitch * 2.4), (.14, pitch * 2));
            var highTone = Oscillator.Sine(.14, highPitch) * Decay(.15, attackSeconds: .01);
            return lowTone + highTone;
        }
    }

    /// <summary>Generates the sound of a plaster, a bandage or cream being applied.</summary>
    public static Audio Care(SoundName name)
    {
        var cloth = Springs.Cloth(name) * .7;
        var press = Bricks.Pop(seconds: .09, startPitch: 300, endPitch: 520) * .8;
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(2), hardness: .3, decayFactor: .6) * .5;
        return cloth + press.Delayed(.24) + note.Delayed(.3);
    }

    /// <summary>Generates the sound of single drops falling from a bottle.</summary>
    public static Audio Drops(SoundName name)
    {
        var drops = Audio.Sequence(name.IsLoop ? 8 : 3, interval: .28, i => WaterSounds.Bubbles(new("bubble_pop", i)) * .9);
        return name.IsLoop ? drops.CutTo(2.0).MakeLoop(fadeSeconds: .04) : drops;
    }

    // Tools and mechanisms

    /// <summary>Generates the steady clicks of a ratchet, a spanner, a winch or a wheel.</summary>
    public static Audio Ratchet(SoundName name)
    {
        int count = name.IsLoop ? 28 : (int)(7 * name.Size);
        var clicks = Audio.Sequence(count, interval: .08,
            i => Material.Tin.Hit(620 + 60 * (i % 2), hardness: .35, decayFactor: .15) * .6 + Tick(480) * .6);
        return name.IsLoop ? clicks.CutTo(2.0).MakeLoop(fadeSeconds: .08) : clicks;
    }

    /// <summary>Generates the sound of a shaken box with loose objects inside.</summary>
    public static Audio Rattle(SoundName name)
    {
        return Audio.Sequence(4, interval: .14, i => Shake(i % 2 == 0 ? Material.Wood : Material.Plastic));

        Audio Shake(Material material) => Noise.Grains(seconds: .07, density: 60, name.Random, _ =>
            material.Hit(name.Random.Range(520, 1250), hardness: .6, decayFactor: .5) * name.Random.Range(.3, 1));
    }

    /// <summary>Generates the sound of a wheelbarrow with a squeaking wheel and a rattling shovel.</summary>
    public static Audio Wheelbarrow(SoundName name)
    {
        var wheelPitch = Exponential((0, 900), (.08, 1250), (.16, 1000));
        var wheel = Oscillator.Square(.16, wheelPitch).LowPass(3400) * FadeInOut(.04, .06) * .4;
        return Audio.Sequence(3, interval: .34, _ =>
        {
            var shovel = Material.Tin.Hit(name.Random.Range(620, 900), hardness: .6, decayFactor: .3) * .6;
            return wheel + shovel.Delayed(.2);
        });
    }

    /// <summary>Generates the sound of a fishing reel paying out its line.</summary>
    public static Audio Reel(SoundName name)
    {
        const int Count = 34;
        return Audio.Mix(Enumerable.Range(0, Count).Select(i => (.9 * Math.Pow(i / (double)Count, .75), Click(i))));

        static Audio Click(int i) => Material.Plastic.Hit(2500 - 18 * i, hardness: .8, decayFactor: .25) * (1 - .018 * i);
    }

    /// <summary>Generates the sound of a winch with a motor and a clanking chain.</summary>
    public static Audio Winch(SoundName name)
    {
        if (name.IsLoop)
        {
            var loop = Haul(seconds: 2.25, Oscillator.RoundToWholeCycles(118, seconds: 2), 8);
            return new Audio(loop.Samples[..Math.Min(loop.Samples.Length, Audio.ToSampleCount(2.25))]).MakeLoop();
        }
        return Haul(seconds: 1, Exponential((0, 90), (.2, 122), (1, 118)), 4) * FadeInOut(.03, .1);

        static Audio Haul(double seconds, Curve motorPitch, int chainLinks)
        {
            var motor = Oscillator.Saw(seconds, motorPitch).BandPass(540, resonance: .8) * Curve.Constant(.6).WithVibrato(8, depth: .25);
            var chain = Audio.Sequence(chainLinks, interval: .25, _ => Material.Tin.Hit(470, hardness: .8, decayFactor: .5) * .55);
            return motor + chain;
        }
    }

    public static Audio Hammer(SoundName name)
    {
        var stroke = Material.Wood.Hit(310, hardness: .55, decayFactor: .8) + Material.Tin.Hit(900, hardness: .3, decayFactor: .2) * .3;
        return Audio.Sequence(3, interval: .2, _ => stroke);
    }

    /// <summary>Generates the sound of a hand saw with loud forward strokes and soft backward strokes.</summary>
    public static Audio Saw(SoundName name)
    {
        return Audio.Sequence(3, interval: .44, _ => Stroke(seconds: .25, 620) + (Stroke(seconds: .17, 930) * .45).Delayed(.24));

        Audio Stroke(double seconds, double pitch)
        {
            var teethPerSecond = Exponential((0, 90), (seconds / 2, 260), (seconds, 120));
            var teeth = Oscillator.Saw(seconds, teethPerSecond).BandPass(pitch, resonance: 2);
            var sawdust = Noise.Pink(seconds, name.Random).BandPass(pitch * 1.8, resonance: 1.3) * .65;
            return (teeth + sawdust) * FadeInOut(seconds * .35, seconds * .3);
        }
    }

    public static Audio Pen(SoundName name)
    {
        var strokes = Audio.Sequence(15, interval: .13, _ => Stroke());
        bool isLoop = name.IsLoop || name.Text.EndsWith("start");
        return isLoop
            ? strokes.CutTo(1.82).MakeLoop(fadeSeconds: .1)
            : strokes.CutTo(.5) * FadeInOut(.01, .05);

        // The strokes of a pencil vary in length, and those of a brush do not.
        Audio Stroke()
        {
            var paper = Noise.Pink(name.Random.Range(.05, .13), name.Random);
            return paper.BandPass(name.Random.Range(1600, 2600), resonance: 1.6) * FadeInOut(.02, .03);
        }
    }

    // Leisure

    /// <summary>Generates the sound of a referee's whistle with a pea inside.</summary>
    public static Audio PeaWhistle(SoundName name)
    {
        var pitch = Exponential((0, 1500), (.04, 1900), (.5, 1900), (.55, 1700)).WithVibrato(32, depth: .045);
        var whistle = Oscillator.WarmSine(seconds: .55, pitch, overtones: .2) * Curve.Constant(.7).WithVibrato(32, depth: .35);
        var breath = Noise.Pink(.55, name.Random).BandPass(1900, resonance: 5) * .3;
        return (whistle + breath) * FadeInOut(.02, .06);
    }

    /// <summary>Generates the sound of a scratched vinyl record.</summary>
    public static Audio Scratch(SoundName name)
    {
        if (name.Size < 1) return Slip(1);
        return Audio.Mix([(0, Slip(1)), (.14, Slip(1.4)), (2 * .14, Slip(.8))]);

        Audio Slip(double pitch)
        {
            var needle = Noise.Pink(.13, name.Random);
            var groove = Oscillator.Saw(.13, Exponential((0, 180), (.06, 420), (.13, 200))) * .4;
            var frequency = Exponential((0, 600 * pitch), (.06, 1900 * pitch), (.13, 700 * pitch));
            return (needle + groove).BandPass(frequency, resonance: 2) * FadeInOut(.03, .04);
        }
    }

    /// <summary>Generates the sound of a skateboard rolling over a ramp, jumping and landing.</summary>
    public static Audio Skateboard(SoundName name)
    {
        if (name.Has("drop")) return Bricks.Land(name) + Bricks.Knocks(name) * .4;
        var ramp = Roll(.7);
        var jump = Bricks.Knocks(new("up")) * .5;
        var landing = Bricks.Land(name) + Roll(.5) * .8;
        return ramp + jump.Delayed(.7) + landing.Delayed(1.15);

        Audio Roll(double seconds)
        {
            var wheels = Noise.Pink(seconds, name.Random).BandPass(650, resonance: .9);
            var bumps = Noise.Grains(seconds, density: 15, name.Random, _ => Tick(name.Random.Range(300, 420)) * .4);
            return (wheels + bumps) * FadeInOut(.06, .06);
        }
    }

    static Audio Tick(double pitch) => Material.Wood.Hit(pitch, hardness: .4, decayFactor: .25);
}
