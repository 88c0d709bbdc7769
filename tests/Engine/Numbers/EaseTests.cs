namespace Toybox.Engine.Tests;

public sealed class EaseTests
{
    [Fact]
    public void Easing_functions_are_continuous_and_end_at_1()
    {
        const float Step = .01f;
        foreach (var field in typeof(Ease).GetFields().Where(field => field.FieldType == typeof(Ease)))
        {
            var ease = (Ease)field.GetValue(null)!;
            Assert.Equal(0, ease.Evaluate(0));
            Assert.Equal(1, ease.Evaluate(1));
            for (float t = 0; t < 1; t += Step)
            {
                float change = MathF.Abs(ease.Evaluate(t + Step) - ease.Evaluate(t));
                Assert.True(change < .2f, $"{field.Name} jumps at {t}");
            }
            if (field.Name.StartsWith("InOut")) Assert.Equal(.5f, ease.Evaluate(.5f), 1e-4f);
        }
    }

    [Fact]
    public void Easing_functions_have_their_typical_shape()
    {
        Assert.Equal(.75f, Ease.Default.Evaluate(.5f));
        Assert.Equal(1.1f, Ease.OutBack.Evaluate(.58f), .001f);
        Assert.Equal(.75f, Ease.OutBounce.Evaluate(1.5f / 2.75f), 1e-4f);
    }
}
