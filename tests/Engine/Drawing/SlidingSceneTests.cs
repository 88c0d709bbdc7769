namespace Toybox.Engine.Tests;

public sealed class SlidingSceneTests
{
    readonly VisibilityScene scene = new();

    [Fact]
    public void Scene_that_slides_off_the_screen_delays_the_invisible_event()
    {
        var stationary = scene.AddBall(default);
        var moving = scene.AddBall(new(1, 0, 0));
        var slidingScene = stationary.Object.Scene;
        World.Step();

        foreach (float slideOffset in (float[])[.3f, .8f, 1, 1])
        {
            slidingScene.SlideOffset = slideOffset;
            World.Step();
        }
        Assert.False(stationary.IsVisible);

        moving.Transform.Position = new(40, 0, 0);
        World.Step();
        Assert.Equal(["visible", "visible"], scene.TakeEvents());

        slidingScene.SlideOffset = 0;
        World.Step();
        Assert.True(stationary.IsVisible);
        Assert.Equal(["invisible"], scene.TakeEvents());
    }
}
