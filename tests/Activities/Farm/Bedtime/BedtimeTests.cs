namespace Mobbi.Farm.Tests;

public sealed class BedtimeTests
{
    [Fact]
    public void Returning_to_the_bedtime_scene_before_sunrise_keeps_the_night()
    {
        var play = FarmPlay.Open("Barnyard");
        var sky = DayNightCycle.Instance!;
        Assert.True(sky.InTransitionDelay);

        play.Tap("Left arrow").Wait(8);

        Assert.True(TimeForBedSceneController.Instance!.IsCurrentScene);
        Assert.Equal((false, 1), (sky.InTransitionDelay, sky.Darkness));
    }
}
