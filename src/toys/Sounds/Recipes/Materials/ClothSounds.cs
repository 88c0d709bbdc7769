using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of cloth and umbrellas.</summary>
static class ClothSounds
{
    /// <summary>Generates the sound of cloth, such as a towel or a curtain: two soft rubs.</summary>
    public static Audio Cloth(SoundRequest request)
    {
        return Rub(1500) + (Rub(600) * .8).Delayed(.17);

        Audio Rub(double endFrequency) =>
            Noise.Pink(.16, request.Random).BandPass(Exponential((0, 800), (.16, endFrequency)), resonance: .9) * FadeInOut(.06, .08);
    }

    /// <summary>Generates the sound of an umbrella opening.</summary>
    public static Audio Unfold(SoundRequest request)
    {
        var slide = Noise.Pink(.2, request.Random).BandPass(Exponential((0, 700), (.2, 1900)), resonance: 1.4) * FadeInOut(.1, .03) * .6;
        var air = Noise.Pink(.14, request.Random).LowPass(Exponential((0, 3000), (.14, 600))) * Decay(.15, attackSeconds: .003);
        var cloth = Material.Skin.Hit(430, hardness: .6, decayFactor: .6) + air;
        var catchClick = Material.Tin.Hit(1900, hardness: .6, decayFactor: .12) * .4;
        return slide + cloth.Delayed(.2) + catchClick.Delayed(.24);
    }
}
