using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of bubbles.</summary>
static class BubbleSounds
{
    public static Audio Bubbles(SoundRequest request)
    {
        if (request.HasAny("pop", "ontap")) return Burst(request);
        double seconds = request.IsLoop ? 3.25 : .5 * request.Size;
        double bubblesPerSecond = request.IsLoop ? 9 : 14;
        var bubbles = Noise.Grains(seconds - .1, bubblesPerSecond, request.Random, _ =>
            WaterTones.Bubble(request.Random.Range(360, 1050), request.Random.Range(.04, .09)) * request.Random.Range(.4, 1));
        return request.IsLoop ? bubbles.MakeLoop() : bubbles;
    }

    // Generates the sound of a single bursting soap bubble.
    static Audio Burst(SoundRequest request)
    {
        var bubble = WaterTones.Bubble(request.Random.Range(500, 800), seconds: .07);
        var pop = TapSounds.Pop(seconds: .04, startPitch: 900, endPitch: 1500);
        return bubble + pop * .3;
    }
}
