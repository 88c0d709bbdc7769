using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of household appliances, tools, and objects in schools and doctor's practices.</summary>
static class MachineSounds
{
    static Audio Tick(double pitch) => Material.Wood.Hit(pitch, .4, .25);

    /// <summary>Generates the sound of a vacuum cleaner that sucks up rattling bricks or is switched off.</summary>
    public static Audio Vacuum(SoundName name)
    {
        if (name.Has("off"))
            return (Oscillator.WarmSine(.5, Exponential((0, 330), (.5, 110)), 1)
                + Noise.Pink(.5, name.Random).BandPass(Exponential((0, 1100), (.5, 300)), 1)) * FadeInOut(.02, .2);
        double seconds = name.IsLoop ? 2.25 : 1.1 * name.Size;
        var hum = name.IsLoop ? (Curve)Oscillator.LoopPitch(220, 2) : Exponential((0, 120), (.25, 220), (seconds, 300));
        var air = Oscillator.WarmSine(seconds, hum, 1.4) * .35 + Noise.Pink(seconds, name.Random).BandPass(hum * 4.5, 1.1);
        var rattle = Noise.Grains(seconds - .1, 13, name.Random, _ =>
            Material.Plastic.Hit(name.Random.Range(500, 1100), .4) * name.Random.Range(.2, .5));
        return name.IsLoop
            ? (air + rattle).MakeLoop() : (air + rattle) * FadeInOut(.08, .15) + (Bricks.Pop(.08, 500, 900) * .8).Delayed(seconds);
    }

    /// <summary>Generates the sound of a kitchen mixer or another small motor.</summary>
    public static Audio Mixer(SoundName name)
    {
        double seconds = name.IsLoop ? 2.25 : .9;
        double turns = Oscillator.LoopPitch(150, 2);
        var pitch = name.IsLoop ? (Curve)turns : Exponential((0, 90), (.2, turns), (.7, turns), (seconds, 90));
        var motor = Oscillator.Saw(seconds, pitch);
        // The resonance of the bowl makes the motor audible on small speakers.
        var hum = (motor.LowPass(900) * .5 + motor.BandPass(620, .9) * 1.6).Saturate(1.3) * ((Curve).7).WithVibrato(6, .3)
            + Noise.Pink(seconds, name.Random).BandPass(700, 1) * ((Curve).25).WithVibrato(6, .6);
        return name.IsLoop ? hum.MakeLoop() : hum * FadeInOut(.04, .15);
    }

    public static Audio Clock(SoundName name)
    {
        if (name.HasAny("fastforward", "spin"))
            return Audio.Sequence(16, .05, i => Tick(i % 2 == 0 ? 900 : 700) * .8) + Springs.Rise(new("rise")) * .3;
        return Audio.Sequence(4, .22, i => Tick(i % 2 == 0 ? 820 : 620) + Material.Metal.Hit(1400, .1, .06) * .1);
    }

    /// <summary>Generates the sound of an alarm clock with a mechanical bell.</summary>
    public static Audio Alarm(SoundName name) =>
        Audio.Sequence(14, .055, i => Material.Bell.Hit(Pitch.FromMidiKey(i % 2 == 0 ? 76 : 79), .3, .25) * (i < 12 ? .7 : .4));

    /// <summary>Generates the sound of a referee's whistle with a pea inside.</summary>
    public static Audio PeaWhistle(SoundName name) =>
        (Oscillator.WarmSine(.55, Exponential((0, 1500), (.04, 1900), (.5, 1900), (.55, 1700)).WithVibrato(32, .045),
        .2) * ((Curve).7).WithVibrato(32, .35)
            + Noise.Pink(.55, name.Random).BandPass(1900, 5) * .3) * FadeInOut(.02, .06);

    public static Audio Bell(SoundName name)
    {
        double pitch = Pitch.FromMidiKey(name.HasAny("school", "loader") ? 79 : 84);
        Audio Ring() => Material.Bell.Hit(pitch, .6, .9) + Material.Metal.Hit(pitch * 2.4, .7, .5) * .5;
        return name.HasAny("school", "ring", "loader") ? Ring() + (Ring() * .8).Delayed(.28) + (Ring() * .6).Delayed(.56) : Ring();
    }

    /// <summary>Generates the sound of a refrigerator door with a rubber seal and clinking bottles.</summary>
    public static Audio Fridge(SoundName name)
    {
        var bottles = Audio.Mix(new[] { 0, .06, .15 }.Select((at, i) => (at, Material.Glass.Hit(1500 + 330 * i, .7, .4) * (.5 - .1 * i))));
        return name.HasAny("close*", "shut") ? bottles * .7 + (Material.Skin.Hit(300, .3, .7) + Bricks.Pop(.08, 520, 260)).Delayed(.16)
            : Bricks.Pop(.09, 240, 560) + Noise.Pink(.1, name.Random).BandPass(1200, 1) * Decay(.1, .02) * .5 + bottles.Delayed(.13);
    }

    /// <summary>Generates the sound of a gong whose overtones swell after the stroke.</summary>
    public static Audio Gong(SoundName name)
    {
        double pitch = name.Size < 1 ? 390 : 262;
        return Material.Skin.Hit(pitch, .4, .6) * .5 + Audio.Mix(new[] { 1, 1.48, 2.07, 2.9, 3.62 }.Select((ratio, i) =>
            (0.0, Oscillator.Sine(2.2, pitch * ratio * name.Random.Range(.995, 1.005)) * Decay(2.6 - .3 * i, .02 + .07 * i)
                * (.6 - .09 * i))));
    }

    /// <summary>Returns the recording of a cash register with a bell and a drawer.</summary>
    public static Audio Register(SoundName name) => RecordedSound.CreateAudio(name, "till").LowPass(4500);

    public static Audio Camera(SoundName name) => Tick(1100) * .8 + Tick(650).Delayed(.06)
        + Noise.Pink(.16, name.Random).BandPass(1300, 2) * FadeInOut(.03, .05).WithVibrato(45, .6) * .4;

    public static Audio Typing(SoundName name)
    {
        var keys = Noise.Grains(name.IsLoop ? 3.1 : .8, 7, name.Random, _ =>
            Material.Plastic.Hit(name.Random.Range(700, 1000), .35, .7) * name.Random.Range(.5, 1));
        return name.IsLoop ? keys.MakeLoop(.1) : keys;
    }

    /// <summary>Generates the noise of a radio between two stations.</summary>
    public static Audio Radio(SoundName name) =>
        Noise.Pink(.7, name.Random).BandPass(Exponential((0, 700), (.35, 1800), (.7, 900)), 2) * FadeInOut(.03, .1).WithVibrato(9, .4) * .7
        + Oscillator.Sine(.7, Exponential((0, 900), (.3, 420), (.7, 760)).WithVibrato(5, .1)) * FadeInOut(.05, .1) * .3;

    /// <summary>Generates the reply of a robot: four beeps.</summary>
    public static Audio Robot(SoundName name) => Audio.Mix(new[] { 4, 0, 3, 6 }.Select((step, i) => (i * .13,
        Oscillator.Square(i < 3
        ? .08 : .2,
        Exponential((0, Pitch.FromPentatonicStep(step)), (.2, Pitch.FromPentatonicStep(step + 2)))).LowPass(2600) * FadeInOut(.006, .03))));

    public static Audio Doorbell(SoundName name) =>
        Material.Metal.Hit(Pitch.FromMidiKey(76), .25, .6) + Material.Metal.Hit(Pitch.FromMidiKey(72), .25, .7).Delayed(.3);

    public static Audio Phone(SoundName name) => Audio.Sequence(name.Has("ring") ? 2 : 1, .6, _ =>
        Audio.Mix(new[] { 7, 5, 7, 5 }.Select((step, i) =>
            (i * .09, Oscillator.WarmSine(.1, Pitch.FromPentatonicStep(step - 3), .6) * FadeInOut(.01, .05)))));

    /// <summary>Generates the ping of a radar, with two echoes.</summary>
    public static Audio Radar(SoundName name) =>
        Audio.Sequence(3, .26,
        i => Oscillator.Sine(.24, Exponential((0, 880), (.24, 850))) * Decay(.3, .01) * Math.Pow(.45, i)).Reverb(.45, .8);

    /// <summary>Generates the shimmering hum of a scanner or an X-ray machine.</summary>
    public static Audio Scan(SoundName name)
    {
        var scan = (Oscillator.WarmSine(2.25, ((Curve)Oscillator.LoopPitch(392, 2)).WithVibrato(1, .06), .7)
            + Oscillator.Sine(2.25, Oscillator.LoopPitch(588, 2)) * .35) * ((Curve).6).WithVibrato(8, .35);
        return name.IsLoop ? scan.MakeLoop() : new Audio(scan.Samples[..Audio.ToSampleCount(.8)]) * FadeInOut(.06, .2);
    }

    public static Audio Heartbeat(SoundName name)
    {
        Audio Beat(double pitch) =>
            (Oscillator.Sine(.16, Exponential((0, pitch * 1.6), (.05, pitch), (.16, pitch * .8))) * Decay(.2, .008)).Saturate(2.2) * .6
                + Oscillator.Sine(.14, Exponential((0, pitch * 3.4), (.05, pitch * 2.4), (.14, pitch * 2))) * Decay(.15, .01);
        return Beat(150) + (Beat(185) * .7).Delayed(.28);
    }

    /// <summary>Generates the steady clicks of a ratchet, a spanner, a winch or a wheel.</summary>
    public static Audio Ratchet(SoundName name)
    {
        var clicks = Audio.Sequence(name.IsLoop ? 28 : (int)(7 * name.Size), .08, i => Material.Tin.Hit(620 + 60 * (i % 2), .35, .15) * .6
            + Tick(480) * .6);
        return name.IsLoop ? new Audio(clicks.Samples[..Audio.ToSampleCount(2.0)]).MakeLoop(.08) : clicks;
    }

    /// <summary>Generates the sound of a shaken box with loose objects inside.</summary>
    public static Audio Rattle(SoundName name) => Audio.Sequence(4, .14, i => Noise.Grains(.07, 60, name.Random, _ =>
        (i % 2 == 0 ? Material.Wood : Material.Plastic).Hit(name.Random.Range(520, 1250), .6, .5) * name.Random.Range(.3, 1)));

    /// <summary>Generates the sound of a wheelbarrow with a squeaking wheel and a rattling shovel.</summary>
    public static Audio Wheelbarrow(SoundName name) => Audio.Sequence(3, .34, _ =>
        Oscillator.Square(.16, Exponential((0, 900), (.08, 1250), (.16, 1000))).LowPass(3400) * FadeInOut(.04, .06) * .4
            + (Material.Tin.Hit(name.Random.Range(620, 900), .6, .3) * .6).Delayed(.2));

    /// <summary>Generates the sound of a fishing reel whose line runs out.</summary>
    public static Audio Reel(SoundName name) => Audio.Mix(Enumerable.Range(0, 34).Select(i =>
        (.9 * Math.Pow(i / 34.0, .75), Material.Plastic.Hit(2500 - 18 * i, .8, .25) * (1 - .018 * i))));

    /// <summary>Generates the sound of a winch with a motor and a clanking chain.</summary>
    public static Audio Winch(SoundName name)
    {
        double seconds = name.IsLoop ? 2.25 : 1;
        var haul = Oscillator.Saw(seconds, name.IsLoop ? Oscillator.LoopPitch(118, 2) : Exponential((0, 90), (.2, 122), (seconds, 118)))
            .BandPass(540, .8) * ((Curve).6).WithVibrato(8, .25)
                + Audio.Sequence(name.IsLoop ? 8 : 4, .25, _ => Material.Tin.Hit(470, .8, .5) * .55);
        return name.IsLoop
            ? new Audio(haul.Samples[..Math.Min(haul.Samples.Length, Audio.ToSampleCount(2.25))]).MakeLoop() : haul * FadeInOut(.03, .1);
    }

    /// <summary>Generates the warning bell of a railway barrier. Its notes rise when the barrier opens.</summary>
    public static Audio Barrier(SoundName name)
    {
        int direction = name.HasAny("close*") ? -1 : 1;
        var winch = Audio.Sequence(11, .08, i => Material.Tin.Hit(700 + direction * 22 * (i - 5), .3, .15) * .35);
        var bell = Audio.Sequence(3, .3, i =>
            Material.Bell.Hit(Pitch.FromMidiKey((direction > 0 ? i : 2 - i) switch { 0 => 76, 1 => 79, _ => 84 }), .5, .4) * .7);
        return winch + bell + (Material.Wood.Hit(330, .35, .6) * .6).Delayed(.92);
    }

    public static Audio Hammer(SoundName name) =>
        Audio.Sequence(3, .2, i => Material.Wood.Hit(310, .55, .8) + Material.Tin.Hit(900, .3, .2) * .3);

    /// <summary>Generates the sound of a hand saw with loud forward strokes and soft backward strokes.</summary>
    public static Audio Saw(SoundName name)
    {
        Audio Stroke(double seconds, double pitch) =>
            (Oscillator.Saw(seconds, Exponential((0, 90), (seconds / 2, 260), (seconds, 120))).BandPass(pitch, 2)
            + Noise.Pink(seconds, name.Random).BandPass(pitch * 1.8, 1.3) * .65) * FadeInOut(seconds * .35, seconds * .3);
        return Audio.Sequence(3, .44, _ => Stroke(.25, 620) + (Stroke(.17, 930) * .45).Delayed(.24));
    }

    public static Audio Pen(SoundName name)
    {
        // The strokes of a pencil vary in length, and those of a brush do not.
        var lines = Audio.Sequence(15, .13, i =>
            Noise.Pink(name.Random.Range(.05, .13), name.Random).BandPass(name.Random.Range(1600, 2600), 1.6) * FadeInOut(.02, .03));
        return name.Text.EndsWith("start") || name.IsLoop ? new Audio(lines.Samples[..Audio.ToSampleCount(1.82)]).MakeLoop(.1)
            : new Audio(lines.Samples[..Audio.ToSampleCount(.5)]) * FadeInOut(.01, .05);
    }

    /// <summary>Generates the sound of a plaster, a bandage or cream that is applied.</summary>
    public static Audio Care(SoundName name) => Springs.Cloth(name) * .7 + (Bricks.Pop(.09, 300, 520) * .8).Delayed(.24)
        + (Material.Marimba.Hit(Pitch.FromPentatonicStep(2), .3, .6) * .5).Delayed(.3);

    /// <summary>Generates the sound of single drops that fall from a bottle.</summary>
    public static Audio Drops(SoundName name)
    {
        var drops = Audio.Sequence(name.IsLoop ? 8 : 3, .28, i => WaterSounds.Bubbles(new("bubble_pop", i)) * .9);
        return name.IsLoop ? new Audio(drops.Samples[..Audio.ToSampleCount(2.0)]).MakeLoop(.04) : drops;
    }

    /// <summary>Generates the sound of a scratched vinyl record.</summary>
    public static Audio Scratch(SoundName name)
    {
        Audio Slip(double pitch) => (Noise.Pink(.13, name.Random) + Oscillator.Saw(.13, Exponential((0, 180), (.06, 420), (.13, 200))) * .4)
            .BandPass(Exponential((0, 600 * pitch), (.06, 1900 * pitch), (.13, 700 * pitch)), 2) * FadeInOut(.03, .04);
        return Audio.Mix(new[] { 1, 1.4, .8 }.Take(name.Size < 1 ? 1 : 3).Select((pitch, i) => (i * .14, Slip(pitch))));
    }

    /// <summary>Generates the sound of a skateboard that rolls over a ramp, jumps and lands.</summary>
    public static Audio Skateboard(SoundName name)
    {
        Audio Roll(double seconds) => (Noise.Pink(seconds, name.Random).BandPass(650, .9)
            + Noise.Grains(seconds, 15, name.Random, _ => Tick(name.Random.Range(300, 420)) * .4)) * FadeInOut(.06, .06);
        return name.Has("drop") ? Bricks.Land(name) + Bricks.Knocks(name) * .4 : Roll(.7) + (Bricks.Knocks(new("up")) * .5).Delayed(.7)
            + (Bricks.Land(name) + Roll(.5) * .8).Delayed(1.15);
    }
}
