namespace Toybox.Toys.Tests;

public sealed class FigureStateTests
{
    public FigureStateTests() => Meadow.Open();

    [Theory]
    [InlineData("IsIdle", "Idling")]
    [InlineData("", "Walking")]
    [InlineData("WalkSpeed", "Walking")]
    [InlineData("WalkSpeed IsHoldingItem", "Walking-Holding")]
    [InlineData("IsDragged IsInAir", "Hanging")]
    [InlineData("IsDragged IsInAir IsHoldingItem", "Hanging-Holding")]
    [InlineData("IsIdle IsSitting", "Sitting-Idling")]
    [InlineData("IsIdle IsSitting IsDragged IsInAir", "Sitting-Idling")]
    [InlineData("IsIdle IsSitting IsHoldingItem", "Sitting-Holding")]
    [InlineData("IsPlayingGuitar", "PlayingGuitar")]
    [InlineData("IsPlayingGuitar IsSitting", "Sitting-PlayingGuitar")]
    [InlineData("IsSwimming IsIdle", "Treading")]
    [InlineData("IsSwimming WalkSpeed", "Swimming")]
    [InlineData("IsSleeping", "Sleeping")]
    [InlineData("NeedToPee IsIdle", "Need-To-Pee")]
    [InlineData("NeedToPee WalkSpeed", "Walking")]
    public void Parameters_determine_the_state_of_a_figure(string parameters, string state)
    {
        var figure = Meadow.AddFigure();
        foreach (string parameter in parameters.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (parameter == "WalkSpeed") figure.SetFloat(parameter, 1);
            else figure.SetBool(parameter, true);
        }
        World.Step();

        Assert.Equal(state, figure.CurrentState()!.Name);
    }
}
