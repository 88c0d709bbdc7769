using Mobbi.Interactions;
using Mobbi.Paths;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class SlidePathTests : FigureFixture
{
    static readonly Vector3 start = new(0, 3, 0);
    static readonly Vector3 end = new(3, 0, 0);

    public SlidePathTests()
    {
        var slide = new SceneObject(name: "Slide");
        slide.Add<WayPath>(path => path.points = [start, new(1, 2, 0), new(2, 1, 0), end]);
        slide.Add<SlidePath>(slidePath => slidePath.path = slide.Require<WayPath>())
            .SlideAlongPath(leo, duration: 1, () => events.Add("down"), () => events.Add("ended"));
    }

    [Fact]
    public void Figure_slides_down_a_path_with_raised_arms()
    {
        play.Wait(.5f);

        AssertIsAt((start + end) / 2);
        Assert.True(leo.Transform.Forward.X > .99f);
        Assert.True(leo.IsSitting);
        Assert.Equal(.8f, leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId), .01f);
    }

    [Fact]
    public void Figure_is_idle_at_the_end_of_the_path()
    {
        play.Wait(1.05f);

        AssertIsAt(end);
        Assert.Equal("down, ended", TakeEvents());
        Assert.Equal("Idle", leo.StateName());
        Assert.Null(leo.Get<PathFollowerController>());
    }

    void AssertIsAt(Vector3 position) => Assert.Equal(0, Vector3.Distance(position, leo.Transform.Position), .1f);
}
