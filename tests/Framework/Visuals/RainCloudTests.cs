using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class RainCloudTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly RainCloud cloud;

    public RainCloudTests()
    {
        var drop = new SceneObject("Drop", isActive: false);
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var sceneObject = AddBox("Cloud", y: 2);
        var renderer = sceneObject.Add<ModelRenderer>();
        cloud = sceneObject.Add<RainCloud>(cloud => (cloud.cloudSprite, cloud.rainDrop) = (renderer, drop));
        play.Wait(Time.FrameSeconds);
    }

    int Falling => cloud.rainDrops.Children.Count(drop => drop.Object.IsActive);

    [Fact]
    public void It_rains_from_one_touch_to_the_next_or_for_a_while()
    {
        play.Tap("Cloud").Wait(1);
        Assert.InRange(Falling, 18, 22);
        play.Tap("Cloud").Wait(.2f);
        Assert.False(cloud.IsPlaying);
        play.Wait(5);
        Assert.Equal(0, Falling);

        play.Tap("Cloud").Wait(4);
        Assert.InRange(Falling, 24, 30);
        play.Wait(4.1f);
        Assert.False(cloud.IsPlaying);
        play.Wait(5);
        Assert.Equal(0, Falling);
    }

    [Fact]
    public void Hidden_in_the_rain_it_gets_every_drop_back_once()
    {
        play.Tap("Cloud").Wait(1);
        cloud.Object.IsActive = false;
        Assert.Equal(0, Falling);
        Assert.False(cloud.IsPlaying);
        int drops = 0;
        while (cloud.GetDrop() is not null) drops++;
        Assert.Equal(30, drops);
    }

    [Fact]
    public void It_drifts_about_its_place_however_often_it_is_enabled()
    {
        var home = cloud.Transform.Position;
        for (int i = 0; i < 5; i++) cloud.EnableCloud();
        float step = 0;
        for (int i = 0; i < 60 * 120; i++)
        {
            var previous = cloud.Transform.Position;
            play.Wait(Time.FrameSeconds);
            step = MathF.Max(step, Vector3.Distance(previous, cloud.Transform.Position));
            Assert.True(MathF.Abs(cloud.Transform.Position.X - home.X) <= 1.7501f
                && MathF.Abs(cloud.Transform.Position.Y - home.Y) <= .101f);
        }
        Assert.InRange(step, .0001f, 1.8f / 11.5f / 60);
    }
}
