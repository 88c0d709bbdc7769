using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises bathroom sounds, such as scrubbing and flushing.</summary>
static class BathroomSounds
{
    /// <summary>Generates the sound of a soapy brush scrubbing back and forth.</summary>
    public static Audio Scrub(SoundRequest request)
    {
        const int StrokeCount = 12;
        const int StrokesWithoutLoop = 4;
        const double StrokeSeconds = .25;
        const double Seconds = StrokeCount * StrokeSeconds;
        var strokes = Audio.Sequence(StrokeCount, StrokeSeconds, i =>
        {
            var frequency = i % 2 == 0 ? Glide(900, 1700) : Glide(1500, 800);
            var bristles = FadeInOut(.08, .11).WithVibrato(46, depth: .25);
            return Noise.Pink(.24, request.Random).BandPass(frequency, resonance: 1.3).LowPass(3200) * bristles;
        });
        var foam = Noise.Grains(Seconds - .15, density: 6, request.Random, _ =>
            WaterTones.Bubble(request.Random.Range(600, 1200), seconds: .04) * .3);
        var scrubbing = strokes + foam + Audio.Silence(Seconds);
        return request.IsLoop ? scrubbing.CutToLoop(Seconds) : scrubbing.CutTo(StrokesWithoutLoop * StrokeSeconds);
    }

    /// <summary>Generates the sound of a short shower, followed by bubbles.</summary>
    public static Audio Rinse(SoundRequest request)
    {
        var shower = StreamSounds.Stream(new("spray_short", request.Take));
        var bubbles = Audio.Sequence(4, interval: .1, i => WaterTones.Bubble(Pitch.FromPentatonicStep(i), seconds: .08) * .6);
        return shower + bubbles.Delayed(.55);
    }

    /// <summary>Generates the sound of a flushing toilet.</summary>
    public static Audio Flush(SoundRequest request)
    {
        const double WaterSeconds = 1.6;
        var button = Material.Plastic.Hit(560, hardness: .6);
        var waterFrequency = Exponential((0, 400), (.6, 2600), (WaterSeconds, 380)).WithVibrato(5, depth: .35);
        var water = Noise.Pink(WaterSeconds, request.Random).BandPass(waterFrequency, resonance: 1.1) * FadeInOut(.55, .7);
        var bubbles = Noise.Grains(seconds: 1.5, density: 22, request.Random,
            progress => WaterTones.Bubble(request.Random.Range(300, 800)) * (.6 - .4 * progress));
        var gurgle = WaterTones.Drip(new(1.5, 170, Volume: .9, Seconds: .14), new(1.68, 240, Volume: .7, Seconds: .1));
        return button + water + bubbles + gurgle;
    }

    public static Audio Pee(SoundRequest request)
    {
        var drops = Noise.Grains(seconds: 1.5, density: 55, request.Random,
            _ => WaterTones.Bubble(request.Random.Range(700, 1500), seconds: .035) * request.Random.Range(.3, .7));
        var trickle = drops + Noise.Pink(1.5, request.Random).BandPass(1100, resonance: 1) * .12;
        return request.IsLoop ? trickle.MakeLoop() : trickle * FadeInOut(.1, .4);
    }
}
