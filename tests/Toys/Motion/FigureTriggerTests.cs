namespace Toybox.Toys.Tests;

public sealed class FigureTriggerTests
{
    public FigureTriggerTests() => Meadow.Open();

    [Theory]
    [InlineData("Hop", "Hopping")]
    [InlineData("Jump", "Jumping")]
    [InlineData("Land", "Landing")]
    [InlineData("StandUp", "StandingUp")]
    [InlineData("Fall", "Falling")]
    [InlineData("Freak", "Freaking")]
    [InlineData("Wave", "Waving")]
    [InlineData("Celebrate", "Celebrating")]
    [InlineData("Fret", "Fretting")]
    [InlineData("Eat", "Eating")]
    [InlineData("Drink", "Sitting-Drinking")]
    [InlineData("Laugh", "Laughing")]
    [InlineData("PickUp", "PickingUp")]
    [InlineData("Fart", "Farting")]
    [InlineData("Climb", "Climbing")]
    [InlineData("Catch", "Catching")]
    [InlineData("Happy", "Happy")]
    [InlineData("Spin", "Spinning")]
    [InlineData("Sleep", "FallingAsleep")]
    [InlineData("WakeUp", "WakingUp")]
    [InlineData("Brush", "Brushing")]
    [InlineData("Shake", "Shaking")]
    [InlineData("Flying", "Flying")]
    public void Trigger_of_a_standing_figure_plays_its_state_for_the_length_of_the_clip(string trigger, string state) =>
        AssertPlays(trigger, state, isSitting: false);

    [Theory]
    [InlineData("Wave", "Sitting-Waving")]
    [InlineData("Celebrate", "Sitting-Celebrating")]
    [InlineData("Fret", "Sitting-Fretting")]
    [InlineData("Eat", "Sitting-Eating")]
    [InlineData("Drink", "Sitting-Drinking")]
    [InlineData("Laugh", "Sitting-Laughing")]
    [InlineData("Catch", "Catching")]
    [InlineData("Happy", "Happy")]
    [InlineData("Sleep", "FallingAsleep")]
    [InlineData("WakeUp", "WakingUp")]
    [InlineData("CelebrateInTrain", "Sitting-Celebrating-Train")]
    [InlineData("LaughCelebrateInTrain", "Sitting-LaughCelebrating-Train")]
    [InlineData("FretInTrain", "Sitting-Fretting-Train")]
    public void Trigger_of_a_sitting_figure_plays_its_state_for_the_length_of_the_clip(string trigger, string state) =>
        AssertPlays(trigger, state, isSitting: true);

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
