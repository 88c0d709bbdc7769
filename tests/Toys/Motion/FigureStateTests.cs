namespace Toybox.Toys.Tests;

public sealed class FigureStateTests
{
    public FigureStateTests() => Meadow.Open();

    [Theory]
    [InlineData("Idling", "IsIdle")]
    [InlineData("Walking")]
    [InlineData("Hanging", "IsDragged", "IsInAir")]
    [InlineData("Hanging-Holding", "IsDragged", "IsInAir", "IsHoldingItem")]
    [InlineData("Sitting-Idling", "IsIdle", "IsSitting")]
    [InlineData("Sitting-Idling", "IsIdle", "IsSitting", "IsDragged", "IsInAir")]
    [InlineData("Sitting-Holding", "IsIdle", "IsSitting", "IsHoldingItem")]
    [InlineData("PlayingGuitar", "IsPlayingGuitar")]
    [InlineData("Sitting-PlayingGuitar", "IsPlayingGuitar", "IsSitting")]
    [InlineData("Treading", "IsSwimming", "IsIdle")]
    [InlineData("Sleeping", "IsSleeping")]
    [InlineData("Need-To-Pee", "NeedToPee", "IsIdle")]
    public void Parameters_determine_the_state_of_a_figure(string expectedState, params string[] parameters)
    {
        var figure = Meadow.AddFigure();

        AssertState(expectedState, figure, parameters);
    }

    [Theory]
    [InlineData("Walking")]
    [InlineData("Walking-Holding", "IsHoldingItem")]
    [InlineData("Swimming", "IsSwimming")]
    [InlineData("Walking", "NeedToPee")]
    public void Parameters_determine_the_state_of_a_moving_figure(string expectedState, params string[] parameters)
    {
        var figure = Meadow.AddFigure();
        figure.SetFloat("WalkSpeed", 1);

        AssertState(expectedState, figure, parameters);
    }

    static void AssertState(string expectedState, Animator figure, string[] parameters)
    {
        foreach (string parameter in parameters) figure.SetBool(parameter, true);
        World.Step();
        Assert.Equal(expectedState, figure.CurrentState()!.Name);
    }
}
