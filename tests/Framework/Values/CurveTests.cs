/*
 * Compares generated curves and sine functions with values that can be worked out by hand.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CurveTests
{
    [Fact]
    public void Jump_curve_is_a_single_soft_arch()
    {
        var curve = Utils.JumpCurve;
        // Repeated reads return the same curve object, so a change to its keys would reach all its
        // users.
        Assert.Same(curve, Utils.JumpCurve);
        Assert.Equal(11, curve.Keys.Count);
        for (float t = 0; t <= 1; t += .05f) Assert.Equal(MathF.Sin(t * MathF.PI), curve.Evaluate(t), .02f);
    }

    [Fact]
    public void Sine_curve_can_be_positive_and_decay()
    {
        var positiveCurve = Utils.SineCurve(iterations: 10, frequency: 1, amplitude: 1, decay: false, positive: true);
        // A positive curve swings around .5 and not around 0: it starts at .5, peaks at 1 and
        // comes back to .5.
        Assert.Equal(.5f, positiveCurve.Evaluate(0));
        Assert.Equal(1, positiveCurve.Evaluate(.5f));
        Assert.Equal(.5f, MathF.Round(positiveCurve.Evaluate(1), 5));

        var decayingCurve = Utils.SineCurve(iterations: 10, frequency: 1, amplitude: 1, decay: true, positive: true);
        // Decay also removes the offset of .5, so the curve ends at 0.
        Assert.Equal(0, decayingCurve.Evaluate(1));

        Assert.Empty(Utils.SineCurve(iterations: -1, frequency: 1, amplitude: 1).Keys);
    }

    [Fact]
    public void Sine_wave_has_its_peak_after_a_quarter_of_its_period() => Assert.Equal(1, Utils.Sine(.25f), 1e-6f);

    /// <summary>
    /// With a frequency of 1 the peak lies at .5, and its height is the amplitude.
    /// </summary>
    [Fact]
    public void Sine_wave_can_have_another_frequency_and_amplitude() =>
        Assert.Equal(3, Utils.Sin(.5f, frequency: 1, amplitude: 3), 1e-6f);
}
