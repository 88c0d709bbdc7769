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
        var reset = yard.Building.resetButton = new SceneObject(name: "Reset").Add<UiButton>();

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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Figure_stops_when_it_is_reset_or_told_to_rest_during_the_demonstration(bool isResting)
    {
        var brick = BrickTestScene.AddBrick("Brick", -3, 0);
        kid.Require<BrickGuest>().BringFirstBrick(brick, FlatTestScene.AddBox("Place", .6f, -1.8f).Transform);
        Play.Wait(.3f);
        if (isResting) kid.Rest();
        else kid.Require<BrickGuest>().ResetKid();
        var position = kid.Transform.Position;
        Play.Wait(2);

        Assert.Equal(position, kid.Transform.Position);
        Assert.True(kid.IsIdle);
        Assert.False(kid.IsBusy);
        Assert.Equal(isResting, kid.IsTouchable);
        Assert.True(brick.Interactable);
    }
}
