using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the diesel engines of trucks and tractors.</summary>
static class DieselSounds
{
    /// <summary>Generates the sound of a knocking diesel engine, for trucks, buses and diggers.</summary>
    public static Audio Diesel(SoundRequest request)
    {
        const double KnockInterval = 1 / 11.0;
        var motor = EngineSounds.Run(request);
        // A seamless loop needs a whole number of knocks. A single sound fades out before its last knock.
        int silentKnocks = request.IsLoop ? 0 : 1;
        int count = (int)Math.Round(motor.Seconds / KnockInterval - silentKnocks);
        var knocks = Audio.Sequence(count, KnockInterval, i => Knock(i % 2 == 0 ? 420 : 360));
        var engine = Loudness.Normalize(motor, -24) + Loudness.Normalize(knocks, -23);
        return new(engine.Samples[..motor.Samples.Length]) { Loops = motor.Loops };

        static Audio Knock(double pitch) =>
            Material.Skin.Hit(pitch, hardness: .9, decayFactor: .2) + Material.Tin.Hit(1150, hardness: .8, decayFactor: .08) * .5;
    }

    /// <summary>Generates the sound of a tractor's single-cylinder engine.</summary>
    public static Audio Tractor(SoundRequest request)
    {
        if (request.IsLoop)
        {
            const int StrokeCount = 16;
            var strokes = Audio.Sequence(StrokeCount, SoundLoop.Seconds / StrokeCount, i => Fire(i % 2 == 0 ? 1 : .75));
            return (strokes + Audio.Silence(SoundLoop.Seconds)).CutToLoop();
        }
        const int LastStroke = 10;
        return Audio.Mix(Enumerable.Range(0, LastStroke + 1).Select(i => (GetStartTime(i), Fire(.6 + .04 * i))));

        // Returns the start time of an engine stroke, in seconds. The engine speeds up and then slows down.
        static double GetStartTime(int stroke)
        {
            const double StrokeInterval = .105, MaxHaste = .03;
            double haste = MaxHaste * Math.Sin(Math.PI * stroke / LastStroke) * stroke / 4;
            return StrokeInterval * stroke - haste;
        }

        Audio Fire(double loudness)
        {
            var cylinder = Material.Skin.Hit(330, hardness: .8, decayFactor: .35);
            var exhaust = Noise.Pink(.06, request.Random).BandPass(950, resonance: 1.4) * Decay(.07, attackSeconds: .002) * .9;
            return (cylinder + exhaust) * loudness;
        }
    }
}
