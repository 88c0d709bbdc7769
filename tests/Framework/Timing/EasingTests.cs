using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class EasingTests
{
    const double Pi = Math.PI;
    const double S = 1.70158;
    const double S2 = 2.5949094;

    static readonly (string Name, Func<float, float> Ease, Func<double, double> Expected)[] curves =
    [
        ("Quadratic in", Easing.Quadratic.In, k => k * k),
        ("Quadratic out", Easing.Quadratic.Out, k => (2 - k) * k),
        ("Quadratic both", Easing.Quadratic.InOut, k => k < .5 ? 2 * k * k : -.5 * ((2 * k - 1) * (2 * k - 3) - 1)),
        ("Cubic in", Easing.Cubic.In, k => Math.Pow(k, 3)),
        ("Cubic out", Easing.Cubic.Out, k => Math.Pow(k - 1, 3) + 1),
        ("Cubic both", Easing.Cubic.InOut, k => k < .5 ? 4 * Math.Pow(k, 3) : .5 * (Math.Pow(2 * k - 2, 3) + 2)),
        ("Cubic both, as a tween", Tween.CubicInOut, k => k < .5 ? 4 * Math.Pow(k, 3) : .5 * (Math.Pow(2 * k - 2, 3) + 2)),
        ("Quartic in", Easing.Quartic.In, k => Math.Pow(k, 4)),
        ("Quartic out", Easing.Quartic.Out, k => 1 - Math.Pow(k - 1, 4)),
        ("Quartic both", Easing.Quartic.InOut, k => k < .5 ? 8 * Math.Pow(k, 4) : -.5 * (Math.Pow(2 * k - 2, 4) - 2)),
        ("Quintic in", Easing.Quintic.In, k => Math.Pow(k, 5)),
        ("Quintic out", Easing.Quintic.Out, k => Math.Pow(k - 1, 5) + 1),
        ("Quintic both", Easing.Quintic.InOut, k => k < .5 ? 16 * Math.Pow(k, 5) : .5 * (Math.Pow(2 * k - 2, 5) + 2)),
        ("Sinusoidal in", Easing.Sinusoidal.In, k => 1 - Math.Cos(k * Pi / 2)),
        ("Sinusoidal out", Easing.Sinusoidal.Out, k => Math.Sin(k * Pi / 2)),
        ("Sinusoidal both", Easing.Sinusoidal.InOut, k => .5 * (1 - Math.Cos(k * Pi))),
        ("Exponential in", Easing.Exponential.In, k => k == 0 ? 0 : Math.Pow(2, 10 * (k - 1))),
        ("Exponential out", Easing.Exponential.Out, k => k == 1 ? 1 : 1 - Math.Pow(2, -10 * k)),
        ("Exponential both", Easing.Exponential.InOut, k => k is 0 or 1 ? k
            : k < .5 ? .5 * Math.Pow(2, 10 * (2 * k - 1)) : .5 * (2 - Math.Pow(2, -10 * (2 * k - 1)))),
        ("Circular in", Easing.Circular.In, k => 1 - Math.Sqrt(1 - k * k)),
        ("Circular out", Easing.Circular.Out, k => Math.Sqrt(1 - (k - 1) * (k - 1))),
        ("Circular both", Easing.Circular.InOut, k => k < .5 ? -.5 * (Math.Sqrt(1 - 4 * k * k) - 1)
            : .5 * (Math.Sqrt(1 - (2 * k - 2) * (2 * k - 2)) + 1)),
        ("Elastic in", Easing.Elastic.In, k => k is 0 or 1 ? k : Math.Pow(2, 10 * (k - 1)) * Math.Sin((k - 1.1) * -2 * Pi / .4)),
        ("Elastic out", Easing.Elastic.Out, k => k is 0 or 1 ? k : Math.Pow(2, -10 * k) * Math.Sin((k - .1) * 2 * Pi / .4) + 1),
        ("Elastic both", Easing.Elastic.InOut, k => k < .5 ? -.5 * Math.Pow(2, 10 * (2 * k - 1)) * Math.Sin((2 * k - 1.1) * 2 * Pi / .4)
            : .5 * Math.Pow(2, -10 * (2 * k - 1)) * Math.Sin((2 * k - 1.1) * 2 * Pi / .4) + 1),
        ("Back in", Easing.Back.In, k => k * k * ((S + 1) * k - S)),
        ("Back in, farther", k => Easing.Back.In(k, 3), k => k * k * (4 * k - 3)),
        ("Back out", Easing.Back.Out, k => (k - 1) * (k - 1) * ((S + 1) * (k - 1) + S) + 1),
        ("Back both", Easing.Back.InOut, k => k < .5 ? 2 * k * k * ((S2 + 1) * 2 * k - S2)
            : .5 * ((2 * k - 2) * (2 * k - 2) * ((S2 + 1) * (2 * k - 2) + S2) + 2)),
        ("Bounce in", Easing.Bounce.In, k => 1 - Bounce(1 - k)),
        ("Bounce out", Easing.Bounce.Out, Bounce),
        ("Bounce both", Easing.Bounce.InOut, k => k < .5 ? .5 * (1 - Bounce(1 - 2 * k)) : .5 * Bounce(2 * k - 1) + .5),
        ("Middle", k => Tween.EaseMiddle(k, 0, 1, 1),
            k => 3 * Math.Pow(k, 5) - 7.5 * Math.Pow(k, 4) + 9 * Math.Pow(k, 3) - 6 * k * k + 2.5 * k),
    ];

    static double Bounce(double k) => k < 1 / 2.75 ? 7.5625 * k * k
        : k < 2 / 2.75 ? 7.5625 * Math.Pow(k - 1.5 / 2.75, 2) + .75
        : k < 2.5 / 2.75 ? 7.5625 * Math.Pow(k - 2.25 / 2.75, 2) + .9375
        : 7.5625 * Math.Pow(k - 2.625 / 2.75, 2) + .984375;

    public static IEnumerable<TheoryDataRow<int>> All =>
        curves.Select((curve, i) => new TheoryDataRow<int>(i) { TestDisplayName = curve.Name });

    [Theory]
    [MemberData(nameof(All))]
    public void Curve_matches_its_formula(int index)
    {
        var (_, ease, expected) = curves[index];
        for (int i = 0; i <= 40; i++) Assert.Equal(expected(i / 40.0), ease(i / 40f), 2e-5);
    }

    [Fact]
    public void Curves_start_at_0_and_end_at_1_except_for_the_elastic_one()
    {
        foreach (var (name, ease, _) in curves)
        {
            if (name != "Elastic both") Assert.Equal((name, 0, 1), (name, ease(0), ease(1)));
        }
        Assert.Equal(-.00049, Math.Round(Easing.Elastic.InOut(0), 5));
        Assert.Equal(1.00049, Math.Round(Easing.Elastic.InOut(1), 5));
    }

    [Fact]
    public void Tweens_change_their_start_value_by_the_given_amount()
    {
        (string, Func<float, float, float, float, float> Curve, Func<float, float> Ease)[] tweens =
        [
            ("Quad in", Tween.QuadIn, Easing.Quadratic.In), ("Quad out", Tween.QuadOut, Easing.Quadratic.Out),
            ("Quad both", Tween.QuadInOut, Easing.Quadratic.InOut), ("Cubic in", Tween.CubicIn, Easing.Cubic.In),
            ("Cubic out", Tween.CubicOut, Easing.Cubic.Out), ("Bounce", Tween.BounceOut, Easing.Bounce.Out),
            ("Back in", Tween.BackIn, Easing.Back.In), ("Back out", Tween.BackOut, Easing.Back.Out),
            ("Linear", Tween.Linear, Easing.Linear),
        ];

        foreach (var (name, curve, ease) in tweens)
        {
            for (float t = 0; t <= 2; t += .5f)
                Assert.Equal((name, MathF.Round(10 + 20 * ease(t / 2), 3)), (name, MathF.Round(curve(t, 10, 20, 2), 3)));
        }
        Assert.Equal(40, Tween.Linear(3, 10, 20, 2));
        Assert.Equal(new(1, 2, 5), Tween.QuadIn(1, new(1, 2, 3), new Vector3(0, 0, 8), duration: 2));
        Assert.Equal(new(1, 2, 9), Tween.QuadOut(1, new(1, 2, 3), new Vector3(0, 0, 8), 2));
    }
}
