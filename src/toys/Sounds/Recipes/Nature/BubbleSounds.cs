using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of bubbles.</summary>
static class BubbleSounds
{
    public static Audio Bubbles(SoundName name)
    {
        if (name.HasAny("pop", "ontap")) return Burst(name);
        double seconds = name.IsLoop ? 3.25 : .5 * name.Size;
        double bubblesPerSecond = name.IsLoop ? 9 : 14;
        var bubbles = Noise.Grains(seconds - .1, bubblesPerSecond, name.Random, _ =>
            WaterTones.Bubble(name.Random.Range(360, 1050), name.Random.Range(.04, .09)) * name.Random.Range(.4, 1));
        return name.IsLoop ? bubbles.MakeLoop() : bubbles;
    }

    // Generates the sound of a single bursting soap bubble.
    static Audio Burst(SoundName name)
    {
        var bubble = WaterTones.Bubble(name.Random.Range(500, 800), seconds: .07);
        var pop = TapSounds.Pop(seconds: .04, startPitch: 900, endPitch: 1500);
        return bubble + pop * .3;
    }
}
