using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class DropFeedbackTests : PropFixture
{
    public DropFeedbackTests() => new SceneObject(name: "Place").Add<TouchFeedback>();

    [Theory]
    [InlineData(0)] // on the shelf
    [InlineData(2)] // in mid-air, from where it jumps back home
    public void Dropped_prop_makes_a_soft_sound_when_it_arrives(float x) => Assert.True(DropCupAndListen(x));

    [Fact]
    public void Prop_that_arrives_with_a_sound_of_its_own_makes_no_other() =>
        Assert.False(DropCupAndListen(x: 0, cup => cup.OnAttached += (_, _) => Sound.Play("drum", cup.Transform)));

    [Fact]
    public void Prop_that_stays_where_it_is_put_down_makes_no_sound() =>
        Assert.False(DropCupAndListen(x: 2, cup => cup.returnToOrigin = false));

    [Fact]
    public void Prop_that_is_tugged_without_leaving_its_place_makes_no_sound()
    {
        var cup = AddCup(x: 0);
        var shelf = AddAttachPoint("shelf", x: 0);
        cup.AddAttachPoint(shelf);
        shelf.Attach(cup);
        play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(.5f), seconds: .5f).Lift();
        Assert.False(IsLandingHeard(cup));
    }

    // Drags the cup from its home to a position, and returns whether its landing is heard.
    bool DropCupAndListen(float x, Action<BaseProp>? configure = null)
    {
        var cup = AddCup();
        cup.AddAttachPoint(AddAttachPoint("shelf", x: 0));
        configure?.Invoke(cup);
        play.Wait(.1f);
        play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(x, 1), seconds: .5f).MoveTo(FlatTestScene.PixelAt(x), seconds: .5f).Lift();
        return IsLandingHeard(cup);
    }

    // Returns whether a prop makes the shared landing sound within a second.
    bool IsLandingHeard(BaseProp cup)
    {
        bool isHeard = false;
        for (float seconds = 0; seconds < 1; seconds += Time.FrameSeconds)
        {
            play.Wait(Time.FrameSeconds);
            isHeard |= Sound.IsPlaying(DropFeedback.LandingSound, cup.Transform);
        }
        return isHeard;
    }
}
