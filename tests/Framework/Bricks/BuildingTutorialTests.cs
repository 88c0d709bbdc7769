using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BuildingTutorialTests : BrickGuestFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Figure_demonstrates_the_first_brick_and_then_leaves_it_to_the_player(bool isInterrupted)
    {
        var brick = BrickTestScene.AddBrick("Brick", -3, 0);
        var target = FlatTestScene.AddBox("Place", .6f, -1.8f).Transform;
        var reset = new SceneObject(name: "Reset").Add<UiButton>();
        yard.Building.resetButton = reset;

        kid.Get<BrickGuest>()!.BringFirstBrick(brick, target);
        Play.Wait(1);
        Assert.False(kid.IsTouchable);
        Assert.False(brick.Interactable);
        Assert.False(reset.IsInteractable);

        if (isInterrupted) kid.StopTask();
        Play.WaitUntil(() => IsAtHome(kid, -5), timeout: 15);
        Assert.Equal(isInterrupted ? ["Base"] : ["Base", "Brick"], yard.AnchoredNames);
        Assert.True(brick.Interactable);
        Assert.True(reset.IsInteractable);
        Assert.Null(brick.Transform.Parent);
    }

    [Fact]
    public void Figure_that_is_told_to_rest_during_the_demonstration_stops_and_can_be_touched()
    {
        var brick = StartDemonstration();

        kid.ResetToIdle();

        AssertStops(brick);
        Assert.True(kid.IsTouchable);
    }

    [Fact]
    public void Figure_that_is_reset_during_the_demonstration_stops_and_cannot_be_touched()
    {
        var brick = StartDemonstration();

        kid.Require<BrickGuest>().ResetKid();

        AssertStops(brick);
        Assert.False(kid.IsTouchable);
    }

    KiroBrick StartDemonstration()
    {
        var brick = BrickTestScene.AddBrick("Brick", -3, 0);
        kid.Require<BrickGuest>().BringFirstBrick(brick, FlatTestScene.AddBox("Place", .6f, -1.8f).Transform);
        Play.Wait(.3f);
        return brick;
    }

    void AssertStops(KiroBrick brick)
    {
        var position = kid.Transform.Position;
        Play.Wait(2);
        Assert.Equal(position, kid.Transform.Position);
        Assert.True(kid.IsIdle);
        Assert.False(kid.IsBusy);
        Assert.True(brick.Interactable);
    }
}
