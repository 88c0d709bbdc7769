namespace Toybox.Engine.Tests;

public sealed class CurveTests
{
    [Fact]
    public void Curve_is_smooth_at_its_keys_and_constant_outside()
    {
        const float Step = .001f;
        var curve = new KeyframeCurve((2, 5), (0, 1), (1, 3));
        Assert.Equal([1, 1, 3, 5, 5], new[] { -1f, 0, 1, 2, 9 }.Select(curve.Evaluate));

        float slopeBefore = (curve.Evaluate(1) - curve.Evaluate(1 - Step)) / Step;
        float slopeAfter = (curve.Evaluate(1 + Step) - curve.Evaluate(1)) / Step;
        Assert.Equal(slopeBefore, slopeAfter, .05f);
    }

    [Fact]
    public void Curve_can_be_linear_eased_or_empty()
    {
        Assert.Equal(.25f, KeyframeCurve.Linear((0, 0), (1, 1), (2, 0)).Evaluate(.25f), 1e-5f);
        Assert.Equal(.15625f, KeyframeCurve.EaseInOut().Evaluate(.25f), 1e-5f);
        Assert.Equal(0, new KeyframeCurve(Array.Empty<Keyframe>()).Evaluate(3));
    }

    [Fact]
    public void Gradient_interpolates_colours_and_opacity()
    {
        var gradient = new Gradient((.5f, new(100, 0, 0)), (1, new(200, 0, 0))) { Opacity = KeyframeCurve.Linear((0, 1), (1, 0)) };
        Assert.Equal([100, 100, 150, 200], new[] { 0, .5f, .75f, 3 }.Select(progress => (int)gradient.Evaluate(progress).Red));
        Assert.Equal(.25f, gradient.OpacityAt(.75f));
    }
}
