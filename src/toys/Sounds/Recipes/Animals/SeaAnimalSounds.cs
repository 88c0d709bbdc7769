using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises sounds for sea animals that have no voice, such as fish.</summary>
static class SeaAnimalSounds
{
    /// <summary>Generates the sound of a fish opening and closing its mouth.</summary>
    public static Audio Fish(SoundRequest request) => Audio.Sequence(3, interval: .17,
        i => TapSounds.Pop(seconds: .1, startPitch: 300 + 40 * i, endPitch: 720 + 90 * i) * (i == 1 ? .7 : 1));

    /// <summary>Generates the sound of a shark swimming past and snapping.</summary>
    public static Audio Shark(SoundRequest request)
    {
        const double WaterSeconds = .7;
        var frequency = Exponential((0, 300), (.5, 900), (WaterSeconds, 500));
        var water = Noise.Pink(WaterSeconds, request.Random).BandPass(frequency, resonance: 1.3) * FadeInOut(.45, .15);
        var snap = Material.Wood.Hit(640, hardness: .8, decayFactor: .4) + CreateBubbles(request) * .6;
        return water + snap.Delayed(.68);
    }

    /// <summary>Generates the sound of an octopus: its suckers pop off one after another.</summary>
    public static Audio Octopus(SoundRequest request)
    {
        return Audio.Mix(Enumerable.Range(0, 8).Select(i => (i * .085 + request.Random.Range(0, .02), PullOff(i))));

        static Audio PullOff(int suctionCup) =>
            TapSounds.Pop(seconds: .035, startPitch: 420 * Math.Pow(1.1, suctionCup), endPitch: 1250 * Math.Pow(1.1, suctionCup));
    }

    public static Audio Seahorse(SoundRequest request) =>
        RecordedSound.CreateAudio(request, "horse", speed: 1.9) * .7 + CreateBubbles(request) * .9;

    /// <summary>Generates the sound of a turtle: two strokes of the flippers.</summary>
    public static Audio Turtle(SoundRequest request) => Audio.Sequence(2, interval: .5, _ =>
    {
        const double StrokeSeconds = .42;
        var brightness = Exponential((0, 500), (.15, 1500), (StrokeSeconds, 400));
        var water = Noise.Pink(StrokeSeconds, request.Random).LowPass(brightness) * FadeInOut(.12, .25);
        var bubble = TapSounds.Pop(seconds: .08, startPitch: 400, endPitch: 700) * .4;
        return water + bubble.Delayed(.3);
    });

    public static Audio CreateBubbles(SoundRequest request) => BubbleSounds.Bubbles(new("bubbles", request.Take));
}
