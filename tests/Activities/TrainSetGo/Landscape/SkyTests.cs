using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

public class SkyTests
{
    // Emission rate of a raining cloud, in drops per second.
    const float FullRate = 7.5f;

    readonly PlaySession play = OpenTrainSet(place: "Way").Wait(.1f);

    [Fact]
    public void A_tapped_cloud_rains_for_eight_seconds()
    {
        var rain = play.Find<Cloud_TSG>("Cloud 3").rainParticleSystem!;
        Assert.Equal(0, rain.Rate);

        play.Tap("Cloud 3").Wait(2);
        Assert.True(rain.Count > 0);
        play.Wait(5.5f);
        Assert.Equal(FullRate, rain.Rate);
        play.Wait(.7f);
        Assert.Equal(0, rain.Rate);
    }

    [Fact]
    public void A_second_tap_on_a_cloud_ends_the_rain_and_a_third_one_starts_a_full_shower()
    {
        var rain = play.Find<Cloud_TSG>("Cloud 3").rainParticleSystem!;
        play.Tap("Cloud 3").Wait(2).Tap("Cloud 3").Wait(1);
        Assert.Equal(0, rain.Rate);

        play.Tap("Cloud 3").Wait(7.5f);
        Assert.Equal(FullRate, rain.Rate);
    }

    [Fact]
    public void A_cloud_that_has_drifted_off_the_screen_reappears_out_of_sight()
    {
        var cloud = play.Find<Cloud_TSG>("Cloud 1");
        cloud.Transform.Position = cloud.Transform.Position with { X = cloud.minX + .05f };
        play.WaitUntil(() => cloud.Transform.Position.X > cloud.maxX - 2 || cloud.Get<Renderer>()!.IsVisible, timeout: 8);

        Assert.False(cloud.Get<Renderer>()!.IsVisible);
    }

    [Fact]
    public void The_sun_spins_as_long_as_its_sound_lasts()
    {
        var sun = play.Find<Sun_TSG>("Sun");
        float soundSeconds = (float)sun.audioVarriables.SunClip!.Seconds;
        sun.StartAnimation();
        play.Wait(soundSeconds - .2f);

        sun.StartAnimation();
        Assert.True(IsSpinning(sun));

        play.Wait(.3f);
        Assert.False(IsSpinning(sun));
    }

    [Fact]
    public void The_sun_stops_when_the_app_loses_focus()
    {
        var sun = play.Find<Sun_TSG>("Sun");
        play.Tap("Sun").Wait(.05f);
        Assert.True(IsSpinning(sun));

        World.SetFocus(false);

        Assert.False(IsSpinning(sun));
    }

    static bool IsSpinning(Sun_TSG sun) => sun.raysAnimator.GetBool("IsAnimating");
}
