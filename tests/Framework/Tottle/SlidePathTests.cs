using Mobbi.Interactions;
using Mobbi.Paths;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class SlidePathTests : FigureFixture
{
    const float SlideSeconds = 1;

    static readonly Vector3 top = new(0, 3, 0);
    static readonly Vector3 bottom = new(3, 0, 0);

    public SlidePathTests()
    {
        var slide = new SceneObject(name: "Slide");
        slide.Add<WayPath>(static path => path.points = [top, new(1, 2, 0), new(2, 1, 0), bottom]);
        slide.Add<SlidePath>(slidePath => slidePath.path = slide.Require<WayPath>())
            .SlideAlongPath(leo, SlideSeconds, () => events.Add("down"), () => events.Add("ended"));
    }

    [Fact]
    public void Figure_slides_down_sitting_with_raised_arms()
    {
        play.Wait(SlideSeconds / 2);

        Assert.Equal(0, Vector3.Distance((top + bottom) / 2, leo.Transform.Position), .1f);
        Assert.True(leo.Transform.Forward.X > .99f);
        Assert.True(leo.IsSitting);
        Assert.Equal(.8f, leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId), .01f);
    }

    [Fact]
    public void Figure_is_idle_at_the_bottom_of_the_slide()
    {
        play.Wait(SlideSeconds + .05f);

        Assert.Equal("down, ended", TakeEvents());
        Assert.Equal("Idle", leo.StateName());
        Assert.Null(leo.Get<PathFollowerController>());
        Assert.Equal(0, Vector3.Distance(bottom, leo.Transform.Position), .1f);
    }
}
