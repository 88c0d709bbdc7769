using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Tests for a balloon that is inflated within half a second.</summary>
public sealed class InflatedBalloonTests : PropFixture
{
    const float InflationSeconds = .5f;

    readonly BaseProp prop;
    readonly Animator animator;

    public InflatedBalloonTests()
    {
        var controller = new AnimatorController("Balloon", new AnimatorLayer("All")) { Floats = ["FillAmount", "BendAmount"] };
        prop = TestFigures.CreateProp<Balloon>("Balloon",
            configure: balloon => balloon.Add<Animator>(animator => animator.Controller = controller));
        animator = prop.Require<Animator>();
        prop.Require<Balloon>().Inflate(InflationSeconds);
    }

    [Fact]
    public void Balloon_can_be_touched_only_after_it_was_inflated()
    {
        play.Wait(InflationSeconds / 2);
        Assert.Equal(.5f, animator.GetFloat("FillAmount"), .039f);
        Assert.False(prop.IsTouchable);

        play.Wait(InflationSeconds / 2 + .05f);
        Assert.Equal(1, animator.GetFloat("FillAmount"));
        Assert.True(prop.IsTouchable);
    }

    [Fact]
    public void Inflated_balloon_bends_to_both_sides()
    {
        const float SwaySeconds = 10;
        play.Wait(InflationSeconds);

        var bends = new List<float>();
        for (float elapsed = 0; elapsed < SwaySeconds; elapsed += Time.FrameSeconds)
        {
            play.Wait(Time.FrameSeconds);
            bends.Add(animator.GetFloat("BendAmount"));
        }

        Assert.True(bends.Min() < .42f);
        Assert.True(bends.Max() > .58f);
    }
}
