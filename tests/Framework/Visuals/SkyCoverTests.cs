namespace Toybox.Framework.Tests;

public sealed class SkyCoverTests : SkyFixture
{
    [Fact]
    public void Sky_of_the_next_scene_appears_behind_the_cover()
    {
        Assert.True(sky.coverSky.Colour.Alpha <= 0);

        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle).Wait(.1f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);
        Assert.Equal(pictures[0], sky.coverSky.Texture);

        play.Wait(2);
        Assert.Equal(pictures[1], sky.coverSky.Texture);
        Assert.Equal(pictures[1], sky.backgroundSky.Texture);
    }

    [Fact]
    public void Cover_closes_gradually_during_a_swipe()
    {
        TouchSky();

        activity.System.SetFloatTransitionValue(.1f);
        Assert.Equal(.5f, sky.currentColorAlpha, .01f);

        activity.System.SetFloatTransitionValue(.3f);
        Assert.Equal(1, sky.coverSky.Colour.Alpha);

        activity.System.SetFloatTransitionValue(0);
        Assert.Equal(0, sky.coverSky.Colour.Alpha);
    }

    [Fact]
    public void New_set_up_during_a_swipe_closes_the_cover_at_once()
    {
        TouchSky();

        sky.SkySetUp();
        activity.System.SetFloatTransitionValue(.05f);

        Assert.Equal(1, sky.coverSky.Colour.Alpha);
    }

    void TouchSky() => activity.System.OnPointerDown(new() { Position = new(600, 300) });
}
