using Toybox.Synth;
using static Toybox.Toys.Sounds.AmbientLoop;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the ambient loops of a stream, a beach and the sea.</summary>
static class WaterAmbiences
{
    /// <summary>Generates the ambience of a stream running over stones, with a frog.</summary>
    public static Audio River(SoundRequest request)
    {
        var frequency = Curve.Constant(720).WithVibrato(3 / LoopSeconds, depth: .2).WithVibrato(7 / LoopSeconds, depth: .12);
        var volume = Curve.Constant(.34).WithVibrato(5 / LoopSeconds, depth: .2);
        var stream = Noise.Pink(Seconds, request.Random).BandPass(frequency, resonance: .5) * volume;
        var bubbles = RepeatAtRandom(request, perSecond: 5, loudness: .1, _ => CreateBubble());
        var frog = RepeatAtRandom(request, perSecond: .2, loudness: .05, take => ReptileSounds.Frog(new("frog", take)));
        return (stream + bubbles + frog).MakeLoop(CrossFadeSeconds);

        Audio CreateBubble()
        {
            double startPitch = request.Random.Range(420, 800);
            double endPitch = request.Random.Range(900, 1300);
            return Oscillator.Sine(.08, Curve.Glide(startPitch, endPitch)) * Curve.FadeInOut(.01, .05);
        }
    }

    public static Audio Beach(SoundRequest request)
    {
        var brightness = Curve.Constant(900).WithVibrato(2 / LoopSeconds, depth: .6);
        var volume = Curve.Constant(.4).WithVibrato(2 / LoopSeconds, depth: .75);
        var waves = Noise.Pink(Seconds, request.Random).LowPass(brightness) * volume;
        var gulls = RepeatAtRandom(request, perSecond: .22, loudness: .05, take => BirdSounds.Gull(new("seagull", take)));
        return (waves + gulls).MakeLoop(CrossFadeSeconds);
    }

    public static Audio Sea(SoundRequest request)
    {
        var water = CreateRoomTone(request, 260, loudness: 1.6);
        var bubbles = RepeatAtRandom(request, perSecond: 1.1, loudness: .22, take => BubbleSounds.Bubbles(new("bubbles_short", take)));
        return (water + bubbles).MakeLoop(CrossFadeSeconds);
    }
}
