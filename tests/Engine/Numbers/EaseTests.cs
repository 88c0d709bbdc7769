namespace Toybox.Engine.Tests;

public sealed class EaseTests
{
    /// <summary>Names of all predefined easing functions.</summary>
    public static TheoryData<string> Names =>
        [.. typeof(Ease).GetFields().Where(static member => member.FieldType == typeof(Ease)).Select(static member => member.Name)];

    /// <summary>Names of the ease-in-out functions.</summary>
    public static TheoryData<string> SymmetricalNames =>
        [.. Names.Select(static row => row.Data).Where(static name => name.StartsWith("InOut"))];

    [Theory]
    [MemberData(nameof(Names))]
    public void Easing_function_begins_at_0_and_ends_at_1(string name)
    {
        var ease = GetEase(name);

        Assert.Equal(0, ease.Evaluate(0));
        Assert.Equal(1, ease.Evaluate(1));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Easing_function_does_not_jump(string name)
    {
        const float Step = .01f;
        const float MaxChange = .2f;
        var ease = GetEase(name);

        for (float t = 0; t < 1; t += Step)
        {
            float change = MathF.Abs(ease.Evaluate(t + Step) - ease.Evaluate(t));
            Assert.True(change < MaxChange, $"{name} jumps at {t}");
        }
    }

    [Theory]
    [MemberData(nameof(SymmetricalNames))]
    public void Symmetrical_easing_function_is_half_way_in_the_middle(string name) =>
        Assert.Equal(.5f, GetEase(name).Evaluate(.5f), 1e-4f);

    [Fact]
    public void Easing_functions_have_their_typical_shape()
    {
        Assert.Equal(.75f, Ease.Default.Evaluate(.5f));
        Assert.Equal(1.1f, Ease.OutBack.Evaluate(.58f), .001f);
        Assert.Equal(.75f, Ease.OutBounce.Evaluate(1.5f / 2.75f), 1e-4f);
    }

    static Ease GetEase(string name) => (Ease)typeof(Ease).GetField(name)!.GetValue(null)!;
}
