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

    [Fact]
    public void The_rising_sun_does_not_leap_if_the_player_moves_on()
    {
        var play = FarmPlay.Open("Bedtime").Wait(4);
        var sky = DayNightCycle.Instance!;
        play.Tap("Left arrow").Wait(2.4f);
        float x = sky.sun.LocalPosition.X;

        play.Tap("Left arrow");

        Assert.Equal(x, sky.sun.LocalPosition.X, tolerance: .2f);
        play.Wait(2);
        Assert.Equal(sky.shownPositionPerScene[sky.transitionSystem.currentTransitionIndex], sky.sun.LocalPosition);
    }

    [Fact]
    public void The_tractor_is_heard_again_when_the_player_returns()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        play.WaitUntil(() => bedtime.tractor.IsOnTrip).Tap("Right arrow").WaitUntil(() => !bedtime.IsCurrentScene).Wait(1);

        play.Tap("Left arrow").WaitUntil(() => bedtime.IsCurrentScene).Wait(.5f);

        Assert.True(bedtime.tractor.IsOnTrip);
        Assert.True(bedtime.sfxAudioAsset.GetAudioSource(TimeForBedSceneController.AudioSFX.Tractor_EngineLoop)!.IsPlaying);
    }
}
