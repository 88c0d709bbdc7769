namespace Toybox.Framework.Tests;

public sealed class AgeGateTests : AgeGateTestBase
{
    static bool IsShown => Scenes.FindObject("Gate")!.IsActive;

    [Theory]
    [InlineData(18)]
    [InlineData(60)]
    public void Adult_passes(int age)
    {
        EnterAge(age);

        Assert.False(IsShown);
        Assert.Equal(["success"], answers);
    }

    [Theory]
    [InlineData(17)]
    [InlineData(-1)]
    [InlineData(130)]
    public void Child_or_impossible_age_does_not_pass(int age)
    {
        EnterAge(age);

        Assert.True(IsShown);
        Assert.Empty(answers);
    }

    [Fact]
    public void Wrong_year_is_shown_for_a_moment_and_then_deleted()
    {
        Open();
        World.Step();

        EnterWrongYear();
        Assert.Equal("0 0 0 0", Input);

        World.Simulate(.3f);
        Assert.Equal("_ _ _ _", Input);
    }

    [Fact]
    public void Third_wrong_year_closes_the_gate()
    {
        Open();
        World.Step();
        for (int i = 0; i < 2; i++)
        {
            EnterWrongYear();
            World.Simulate(.3f);
        }
        Assert.True(IsShown);

        Press("0000");
        Assert.False(IsShown);
        Assert.Equal(["error"], answers);
    }

    [Fact]
    public void Player_has_three_attempts_again_after_the_gate_was_closed()
    {
        Open();
        World.Step();
        for (int i = 0; i < 3; i++)
        {
            EnterWrongYear();
            World.Simulate(.3f);
        }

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

    // Opens the gate, enters the year of birth, and waits until the gate has checked it.
    void EnterAge(int age)
    {
        Assert.True(Open());
        World.Step();
        Press(BirthYear(age));
        World.Simulate(.2f);
        Assert.True(IsShown);

        World.Simulate(.1f);
    }

    static void EnterWrongYear()
    {
        Press("0000");
        World.Simulate(.3f);
    }
}
