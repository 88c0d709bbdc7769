using Toybox.Synth;
using static Toybox.Toys.Sounds.AmbientLoop;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the ambient loops of a stream, a beach and the sea.</summary>
static class WaterAmbiences
{
    /// <summary>Generates the ambience of a stream running over stones, with a frog.</summary>
    public static Audio River(SoundName name)
    {
        var frequency = Curve.Constant(720).WithVibrato(3 / LoopSeconds, depth: .2).WithVibrato(7 / LoopSeconds, depth: .12);
        var volume = Curve.Constant(.34).WithVibrato(5 / LoopSeconds, depth: .2);
        var stream = Noise.Pink(Seconds, name.Random).BandPass(frequency, resonance: .5) * volume;
        var bubbles = RepeatAtRandom(name, perSecond: 5, loudness: .1, _ => CreateBubble());
        var frog = RepeatAtRandom(name, perSecond: .2, loudness: .05, take => ReptileSounds.Frog(new("frog", take)));
        return (stream + bubbles + frog).MakeLoop(CrossFadeSeconds);

        Audio CreateBubble()
        {
            double startPitch = name.Random.Range(420, 800);
            double endPitch = name.Random.Range(900, 1300);
            return Oscillator.Sine(.08, Curve.Glide(startPitch, endPitch)) * Curve.FadeInOut(.01, .05);
        }
    }

    public static Audio Beach(SoundName name)
    {
        var brightness = Curve.Constant(900).WithVibrato(2 / LoopSeconds, depth: .6);
        var volume = Curve.Constant(.4).WithVibrato(2 / LoopSeconds, depth: .75);
        var waves = Noise.Pink(Seconds, name.Random).LowPass(brightness) * volume;
        var gulls = RepeatAtRandom(name, perSecond: .22, loudness: .05, take => BirdSounds.Gull(new("seagull", take)));
        return (waves + gulls).MakeLoop(CrossFadeSeconds);
    }

    public static Audio Sea(SoundName name)
    {
        var water = CreateRoomTone(name, 260, loudness: 1.6);
        var bubbles = RepeatAtRandom(name, perSecond: 1.1, loudness: .22, take => BubbleSounds.Bubbles(new("bubbles_short", take)));
        return (water + bubbles).MakeLoop(CrossFadeSeconds);
    }
}
