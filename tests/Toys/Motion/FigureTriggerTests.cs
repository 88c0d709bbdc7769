namespace Toybox.Toys.Tests;

public sealed class FigureTriggerTests
{
    public FigureTriggerTests() => Meadow.Open();

    [Theory]
    [InlineData("Hop", "Hopping", "")]
    [InlineData("Jump", "Jumping", "")]
    [InlineData("Land", "Landing", "")]
    [InlineData("StandUp", "StandingUp", "")]
    [InlineData("Fall", "Falling", "")]
    [InlineData("Freak", "Freaking", "")]
    [InlineData("Wave", "Waving", "Sitting-Waving")]
    [InlineData("Celebrate", "Celebrating", "Sitting-Celebrating")]
    [InlineData("Fret", "Fretting", "Sitting-Fretting")]
    [InlineData("Eat", "Eating", "Sitting-Eating")]
    [InlineData("Drink", "Sitting-Drinking", "Sitting-Drinking")]
    [InlineData("Laugh", "Laughing", "Sitting-Laughing")]
    [InlineData("PickUp", "PickingUp", "")]
    [InlineData("Fart", "Farting", "")]
    [InlineData("Climb", "Climbing", "")]
    [InlineData("Catch", "Catching", "Catching")]
    [InlineData("Happy", "Happy", "Happy")]
    [InlineData("Spin", "Spinning", "")]
    [InlineData("Sleep", "FallingAsleep", "FallingAsleep")]
    [InlineData("WakeUp", "WakingUp", "WakingUp")]
    [InlineData("Brush", "Brushing", "")]
    [InlineData("Shake", "Shaking", "")]
    [InlineData("Flying", "Flying", "")]
    [InlineData("CelebrateInTrain", "", "Sitting-Celebrating-Train")]
    [InlineData("LaughCelebrateInTrain", "", "Sitting-LaughCelebrating-Train")]
    [InlineData("FretInTrain", "", "Sitting-Fretting-Train")]
    public void Trigger_plays_its_state_for_the_length_of_the_clip(string trigger, string standingState, string sittingState)
    {
        if (standingState.Length > 0) AssertPlays(trigger, standingState, isSitting: false);
        if (sittingState.Length > 0) AssertPlays(trigger, sittingState, isSitting: true);
    }

    static void AssertPlays(string trigger, string state, bool isSitting)
    {
        var figure = Meadow.AddFigure();
        figure.SetBool("IsSitting", isSitting);
        World.Step();

        figure.SetTrigger(trigger);
        World.Step();
        Assert.Equal(state, figure.CurrentState()!.Name);

        var info = figure.GetStateInfo(state);
        Assert.True(info is { Length: > 0, Speed: > 0 });

        if (info.Loops) return;

        World.Simulate(info.Length / info.Speed - .05f);
        Assert.Equal(state, figure.CurrentState()!.Name);

        figure.SetBool("IsIdle", true);
        World.Step();
        Assert.Equal(isSitting ? "Sitting-Idling" : "Idling", figure.CurrentState()!.Name);
    }
}
