using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class RainCloudTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly RainCloud cloud;

    public RainCloudTests()
    {
        cloud = TestRain.AddTo(AddBox("Cloud", y: 2));
        play.Wait(Time.FrameSeconds);
    }

    int DropCount => cloud.rainDrops.Children.Count(drop => drop.Object.IsActive);

    [Fact]
    public void Rain_lasts_until_the_next_tap()
    {
        play.Tap("Cloud").Wait(1);
        Assert.InRange(DropCount, 18, 22);

        play.Tap("Cloud").Wait(.2f);
        Assert.False(cloud.IsPlaying);

        play.Wait(5);
        Assert.Equal(0, DropCount);

        play.Tap("Cloud").Wait(4);
        Assert.InRange(DropCount, 24, 30);
    }

    [Fact]
    public void Rain_ends_by_itself_after_eight_seconds()
    {
        play.Tap("Cloud").Wait(4);
        Assert.InRange(DropCount, 24, 30);

        play.Wait(4.1f);
        Assert.False(cloud.IsPlaying);

        play.Wait(5);
        Assert.Equal(0, DropCount);
    }

    [Fact]
    public void Second_finger_does_not_stop_the_rain()
    {
        var finger = play.Touch("Cloud");
        play.Tap("Cloud");
        finger.Lift().Wait(.1f);

        Assert.True(cloud.IsPlaying);
    }

    [Fact]
    public void Cloud_that_is_hidden_in_the_rain_gets_every_drop_back_exactly_once()
    {
        play.Tap("Cloud").Wait(1);
        cloud.Object.IsActive = false;
        Assert.Equal(0, DropCount);
        Assert.False(cloud.IsPlaying);

        int drops = 0;
        while (cloud.GetDrop() is not null) drops++;
        Assert.Equal(30, drops);
    }

    [Fact]
    public void Cloud_that_the_sky_hides_in_the_rain_returns_without_drops()
    {
        play.Tap("Cloud").Wait(1);
        SetVisibleInSky(false);
        play.Wait(1);

        SetVisibleInSky(true);

        Assert.Equal(0, DropCount);
    }

    [Fact]
    public void Cloud_that_the_sky_hides_while_it_is_held_does_not_rain()
    {
        var finger = play.Touch("Cloud").Wait(.1f);
        SetVisibleInSky(false);
        play.Wait(.1f);
        Assert.False(cloud.IsPlaying);

        finger.Lift().Wait(.1f);
        Assert.False(cloud.IsPlaying);
    }

    [Fact]
    public void Cloud_drifts_around_its_position_however_often_it_is_enabled()
    {
        var startPosition = cloud.Transform.Position;
        for (int i = 0; i < 5; i++) cloud.EnableCloud();
        float maxStep = 0;
        for (int i = 0; i < 60 * 120; i++)
        {
            var oldPosition = cloud.Transform.Position;
            play.Wait(Time.FrameSeconds);
            maxStep = MathF.Max(maxStep, Vector3.Distance(oldPosition, cloud.Transform.Position));
            Assert.InRange(MathF.Abs(cloud.Transform.Position.X - startPosition.X), 0, 1.7501f);
            Assert.InRange(MathF.Abs(cloud.Transform.Position.Y - startPosition.Y), 0, .101f);
        }

        Assert.InRange(maxStep, .0001f, 1.8f / 11.5f / 60);
    }

    /// <summary>Shows or hides the cloud, as the sky does when the sub-scene changes.</summary>
    void SetVisibleInSky(bool isVisible)
    {
        cloud.Require<Collider>().IsEnabled = isVisible;
        ((ISkyElement)cloud).SetVisible(isVisible);
    }
}
