using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class EasingTests
{
    /// <summary>Progress values at which the easing curves are sampled, from 0 to 1.</summary>
    static readonly float[] samples = [.2f, .4f, .6f, .8f, .95f];

    static readonly (string Name, Func<float, float> Ease, double[] ExpectedValues)[] curves =
    [
        ("Quadratic in", Easing.Quadratic.In, [.04, .16, .36, .64, .9025]),
        ("Quadratic out", Easing.Quadratic.Out, [.36, .64, .84, .96, .9975]),
        ("Quadratic both", Easing.Quadratic.InOut, [.08, .32, .68, .92, .995]),
        ("Cubic in", Easing.Cubic.In, [.008, .064, .216, .512, .8574]),
        ("Cubic out", Easing.Cubic.Out, [.488, .784, .936, .992, .9999]),
        ("Cubic both", Easing.Cubic.InOut, [.032, .256, .744, .968, .9995]),
        ("Cubic both, as a tween", Tween.CubicInOut, [.032, .256, .744, .968, .9995]),
        ("Quartic in", Easing.Quartic.In, [.0016, .0256, .1296, .4096, .8145]),
        ("Quartic out", Easing.Quartic.Out, [.5904, .8704, .9744, .9984, 1]),
        ("Quartic both", Easing.Quartic.InOut, [.0128, .2048, .7952, .9872, 1]),
        ("Quintic in", Easing.Quintic.In, [.0003, .0102, .0778, .3277, .7738]),
        ("Quintic out", Easing.Quintic.Out, [.6723, .9222, .9898, .9997, 1]),
        ("Quintic both", Easing.Quintic.InOut, [.0051, .1638, .8362, .9949, 1]),
        ("Sinusoidal in", Easing.Sinusoidal.In, [.0489, .191, .4122, .691, .9215]),
        ("Sinusoidal out", Easing.Sinusoidal.Out, [.309, .5878, .809, .9511, .9969]),
        ("Sinusoidal both", Easing.Sinusoidal.InOut, [.0955, .3455, .6545, .9045, .9938]),
        ("Exponential in", Easing.Exponential.In, [.0039, .0156, .0625, .25, .7071]),
        ("Exponential out", Easing.Exponential.Out, [.75, .9375, .9844, .9961, .9986]),
        ("Exponential both", Easing.Exponential.InOut, [.0078, .125, .875, .9922, .999]),
        ("Circular in", Easing.Circular.In, [.0202, .0835, .2, .4, .6878]),
        ("Circular out", Easing.Circular.Out, [.6, .8, .9165, .9798, .9987]),
        ("Circular both", Easing.Circular.InOut, [.0417, .2, .8, .9583, .9975]),
        ("Elastic in", Easing.Elastic.In, [.0039, -.0156, .0625, -.25, .5]),
        ("Elastic out", Easing.Elastic.Out, [1.25, .9375, 1.0156, .9961, 1.001]),
        ("Elastic both", Easing.Elastic.InOut, [-.0078, -.125, 1.125, 1.0078, 1]),
        ("Back in", Easing.Back.In, [-.0465, -.0994, -.029, .2942, .7806]),
        ("Back in, farther", static progress => Easing.Back.In(progress, 3), [-.088, -.224, -.216, .128, .722]),
        ("Back out", Easing.Back.Out, [.7058, 1.029, 1.0994, 1.0465, 1.0039]),
        ("Back both", Easing.Back.InOut, [-.0926, .0899, .9101, 1.0926, 1.0112]),
        ("Bounce in", Easing.Bounce.In, [.06, .2275, .09, .6975, .9811]),
        ("Bounce out", Easing.Bounce.Out, [.3025, .91, .7725, .94, .9845]),
        ("Bounce both", Easing.Bounce.InOut, [.1138, .3488, .6512, .8862, .9941]),
        ("Middle", static progress => Tween.EaseMiddle(progress, 0, 1, 1), [.321, .4547, .5453, .679, .8889]),
    ];

    public static IEnumerable<TheoryDataRow<int>> All =>
        curves.Select((curve, i) => new TheoryDataRow<int>(i) { TestDisplayName = curve.Name });

    [Theory]
    [MemberData(nameof(All))]
    public void Curve_has_its_expected_shape(int index)
    {
        var (_, ease, expectedValues) = curves[index];
        Assert.Equal(expectedValues, samples.Select(progress => Math.Round(ease(progress), 4)),
            static (expected, actual) => Math.Abs(expected - actual) < .00015);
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
        const float Start = 10;
        const float Change = 20;
        const float Duration = 2;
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
            for (float time = 0; time <= Duration; time += .5f)
            {
                float expected = Start + Change * ease(time / Duration);
                Assert.Equal((name, MathF.Round(expected, 3)), (name, MathF.Round(curve(time, Start, Change, Duration), 3)));
            }
        }
    }

    [Fact]
    public void Linear_tween_continues_after_its_end() => Assert.Equal(40, Tween.Linear(3, 10, 20, 2));

    [Fact]
    public void Vectors_can_be_tweened()
    {
        Assert.Equal(new(1, 2, 5), Tween.QuadIn(1, new(1, 2, 3), new Vector3(0, 0, 8), duration: 2));
        Assert.Equal(new(1, 2, 9), Tween.QuadOut(1, new(1, 2, 3), new Vector3(0, 0, 8), 2));
    }
}
