using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesis settings for running water, which is a mix of low noise, high noise and single drops.</summary>
sealed record WaterFlow(double AirPitch, double AirVolume, double HissPitch, double HissVolume, double DropsPerSecond)
{
    public double MinDropPitch { get; init; } = 420;
    public double MaxDropPitch { get; init; } = 1300;

    /// <summary>
    /// Generates the sound of a steady flow. It is slightly longer than requested, so that it can be looped or faded out.
    /// </summary>
    public Audio Generate(double seconds, SeededRandom random)
    {
        var air = Noise.Pink(seconds + .25, random).BandPass(Flutter(AirPitch, rate: 2.3, depth: .12), resonance: .8);
        var hiss = Noise.White(seconds + .25, random).BandPass(Flutter(HissPitch, rate: 3.7, depth: .1), resonance: .8);
        var drops = Noise.Grains(seconds + .15, DropsPerSecond, random, _ =>
            WaterTones.Bubble(random.Range(MinDropPitch, MaxDropPitch), seconds: .045) * random.Range(.2, .6));
        return air * AirVolume + hiss * HissVolume + drops;

        Curve Flutter(double pitch, double rate, double depth) =>
            Curve.Constant(pitch).WithVibrato(Oscillator.RoundToWholeCycles(rate, seconds), depth);
    }
}
