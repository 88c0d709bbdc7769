namespace Toybox.Framework.Tests;

public sealed class AgeGateTests : AgeGateTestBase
{
    static bool IsShown => Scenes.FindObject("Gate")!.IsActive;

    [Theory]
    [InlineData(18, true)]
    [InlineData(60, true)]
    [InlineData(17, false)]
    [InlineData(-1, false)]
    [InlineData(130, false)]
    public void Only_adults_pass(int age, bool passes)
    {
        Assert.True(Open());

        World.Step();
        Press(BirthYear(age));
        World.Simulate(.2f);
        Assert.True(IsShown);

        World.Simulate(.1f);
        Assert.Equal(!passes, IsShown);
        Assert.Equal(passes ? ["success"] : [], answers);
    }

    [Fact]
    public void Third_wrong_year_closes_the_gate()
    {
        Open();
        World.Step();
        for (int i = 0; i < 2; i++)
        {
            Press("0000");
            World.Simulate(.3f);
            Assert.Equal("0 0 0 0", Input);
            World.Simulate(.3f);
            Assert.Equal("_ _ _ _", Input);
        }
        Press("0000");
        Assert.False(IsShown);
        Assert.Equal("error", Assert.Single(answers));

        Open();
        World.Step();
        Press("0000");
        Assert.True(IsShown);
    }

    [Fact]
    public void Correct_year_does_not_open_a_gate_that_is_shown_later()
    {
        Open();
        World.Step();
        Press(BirthYear(30));
        gate.BackButton();
        Open();
        World.Simulate(1);

        Assert.True(IsShown);
        Assert.Equal("error", Assert.Single(answers));
    }
}
