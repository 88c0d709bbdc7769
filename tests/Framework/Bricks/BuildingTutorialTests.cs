using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BuildingTutorialTests : TottleBrickFixture
{
    readonly UiButton resetButton;

    public BuildingTutorialTests()
    {
        resetButton = new SceneObject(name: "Reset").Add<UiButton>();
        yard.Building.resetButton = resetButton;
    }

    [Fact]
    public void Figure_demonstrates_the_first_brick_and_then_leaves_it_to_the_player()
    {
        var brick = StartDemonstration();
        Play.Wait(.7f);
        Assert.False(kid.IsTouchable);
        Assert.False(brick.Interactable);
        Assert.False(resetButton.IsInteractable);

        Play.WaitUntil(() => IsAtHome(kid, -5), timeout: 15);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);
        AssertIsLeftToPlayer(brick);
    }

    [Fact]
    public void Interrupted_figure_leaves_the_brick_to_the_player()
    {
        var brick = StartDemonstration();
        Play.Wait(.7f);

        kid.StopTask();

        Play.WaitUntil(() => IsAtHome(kid, -5), timeout: 15);
        Assert.Equal(["Base"], yard.AnchoredNames);
        AssertIsLeftToPlayer(brick);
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

        kid.Require<TottleBrick>().ResetKid();

        AssertStops(brick);
        Assert.False(kid.IsTouchable);
    }

    KiroBrick StartDemonstration()
    {
        var brick = BrickTestScene.AddBrick("Brick", -3, 0);
        kid.Require<TottleBrick>().BringFirstBrick(brick, FlatTestScene.AddBox("Place", .6f, -1.8f).Transform);
        Play.Wait(.3f);
        return brick;
    }

    void AssertIsLeftToPlayer(KiroBrick brick)
    {
        Assert.True(brick.Interactable);
        Assert.True(resetButton.IsInteractable);
        Assert.Null(brick.Transform.Parent);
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
