using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of sea animals.</summary>
static class SeaAnimalSounds
{
    /// <summary>Generates the slow song of a whale, with bubbles.</summary>
    public static Audio Whale(SoundName name)
    {
        double pitch = GetWhalePitch(name);
        var melody = Exponential((0, pitch), (.4, pitch * 1.5), (.7, pitch * 1.35), (1.1, pitch * .9)).WithVibrato(5, depth: .02);
        var song = Oscillator.WarmSine(seconds: 1.1, melody, overtones: .7) * FadeInOut(.2, .4);
        return (song + CreateBubbles(name) * .3).Reverb(amount: .4, seconds: .8);
    }

    /// <summary>Generates the sound of a dolphin: accelerating clicks, followed by a rising whistle.</summary>
    public static Audio Dolphin(SoundName name)
    {
        var click = Material.Plastic.Hit(2100, hardness: .6, decayFactor: .25) * .6;
        var clicks = Audio.Mix(Enumerable.Range(0, 14).Select(i => (.045 * i - .0013 * i * i, click)));
        var whistlePitch = Exponential((0, 1500), (.12, 2300), (.25, 1800), (.42, 2900));
        var whistle = Oscillator.WarmSine(seconds: .42, whistlePitch, overtones: .2) * FadeInOut(.04, .08);
        return clicks + whistle.Delayed(.45);
    }

    public static Audio Seal(SoundName name)
    {
        var seal = new SpeechVoice { Pitch = 270, Age = 1.2, Roughness = .45, CutoffFrequency = 2600, Breathiness = .15 };
        return Audio.Sequence(3, interval: .26, i => seal.Call("AR", seconds: .15, pitches: [3, 5, -1]) * (1 - .1 * i));
    }

    /// <summary>Generates the sound of a fish opening and closing its mouth.</summary>
    public static Audio Fish(SoundName name) => Audio.Sequence(3, interval: .17,
        i => Bricks.Pop(seconds: .1, startPitch: 300 + 40 * i, endPitch: 720 + 90 * i) * (i == 1 ? .7 : 1));

    /// <summary>Generates the sound of a shark swimming past and snapping.</summary>
    public static Audio Shark(SoundName name)
    {
        var water = Noise.Pink(.7, name.Random).BandPass(Exponential((0, 300), (.5, 900), (.7, 500)), resonance: 1.3) * FadeInOut(.45, .15);
        var snap = Material.Wood.Hit(640, hardness: .8, decayFactor: .4) + CreateBubbles(name) * .6;
        return water + snap.Delayed(.68);
    }

    /// <summary>Generates the sound of an octopus, whose suction cups let go one after the other.</summary>
    public static Audio Octopus(SoundName name)
    {
        return Audio.Mix(Enumerable.Range(0, 8).Select(i => (i * .085 + name.Random.Range(0, .02), PullOff(i))));

        static Audio PullOff(int suctionCup) =>
            Bricks.Pop(seconds: .035, startPitch: 420 * Math.Pow(1.1, suctionCup), endPitch: 1250 * Math.Pow(1.1, suctionCup));
    }

    public static Audio Seahorse(SoundName name) => RecordedSound.CreateAudio(name, "horse", speed: 1.9) * .7 + CreateBubbles(name) * .9;

    /// <summary>Generates the sound of a turtle: two strokes of the flippers.</summary>
    public static Audio Turtle(SoundName name) => Audio.Sequence(2, interval: .5, _ =>
    {
        var water = Noise.Pink(.42, name.Random).LowPass(Exponential((0, 500), (.15, 1500), (.42, 400))) * FadeInOut(.12, .25);
        var bubble = Bricks.Pop(seconds: .08, startPitch: 400, endPitch: 700) * .4;
        return water + bubble.Delayed(.3);
    });

    static double GetWhalePitch(SoundName name)
    {
        if (name.HasAny("calf", "baby", "small")) return 480;
        return name.Has("narwhal") ? 290 : 210;
    }

    static Audio CreateBubbles(SoundName name) => WaterSounds.Bubbles(new("bubbles", name.Take));
}
