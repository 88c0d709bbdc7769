using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BrickRemovalTests : BuildingAreaFixture
{
    // Horizontal positions of pieces.
    const float BesideBuilding = 5;
    const float OutsideView = 9;

    [Fact]
    public void Clearing_removes_invisible_pieces_of_the_building_but_not_loose_ones_outside_the_view()
    {
        // Seven units fit between the plate and the upper edge of the screen.
        for (int i = 0; i < 8; i++) site.AddToBuilding($"{i}", FirstColumn, FirstRow + i);
        var lonely = site.AddPiece("Lonely", 0, 6);
        site.Building.AddLooseBrick(lonely);
        Play.Wait(.1f);
        Assert.False(site.Building.AnchoredBricks[^1].IsVisible);

        site.Building.ClearBricks();
        Play.Wait(1.5f);
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("Lonely", site.LooseNames);
    }

    [Fact]
    public void Destroyed_piece_leaves_the_building_together_with_the_piece_on_top()
    {
        var low = site.AddToBuilding("Low", SecondColumn, FirstRow);
        site.AddToBuilding("High", SecondColumn, SecondRow);

        low.Object.Destroy();
        Play.Wait(2 * Time.FrameSeconds);

        Assert.Equal("Plate", site.AnchoredNames);
    }

    [Fact]
    public void Building_accepts_a_limited_number_of_bricks()
    {
        site.Building.maxBricks = 3;
        AddTwoPiecesAndTapSecond();

        // A piece of the building that was touched also counts as a loose piece.
        Assert.Equal("Plate One Two", site.AnchoredNames);
        Assert.Equal("Two", site.LooseNames);
        Assert.True(site.Building.IsMaxBricks);
    }

    [Fact]
    public void Clearing_also_removes_a_piece_of_the_building_that_was_touched()
    {
        var pieces = AddTwoPiecesAndTapSecond();

        site.Building.ClearBricks();
        Play.Wait(1);

        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.All(pieces, static piece => Assert.False(piece.IsAlive()));
    }

    [Fact]
    public void Piece_outside_the_view_stays_while_the_one_on_top_is_visible()
    {
        var (low, high) = DragStackOffBuilding();

        MoveTo(low, BesideBuilding, y: -4.8f);

        Assert.True(low.IsAlive());
        Assert.False(low.IsVisible);
        Assert.True(high.IsVisible);
    }

    [Fact]
    public void Stack_outside_the_view_is_removed()
    {
        var (low, high) = DragStackOffBuilding();

        MoveTo(low, OutsideView);

        Assert.False(low.IsAlive());
        Assert.False(high.IsAlive());
        Assert.Equal("", site.LooseNames);
    }

    [Fact]
    public void Stack_outside_the_view_stays_while_the_scene_is_inactive()
    {
        var (low, _) = DragStackOffBuilding();

        site.Building.ToggleIsActiveScene();
        MoveTo(low, OutsideView);
        Assert.True(low.IsAlive());

        site.Building.ToggleIsActiveScene();
        MoveTo(low, BesideBuilding);
        MoveTo(low, OutsideView);
        Assert.False(low.IsAlive());
    }

    [Fact]
    public void Piece_is_removed_when_it_is_released_out_of_reach()
    {
        var piece = site.AddPiece("Piece", BesideBuilding, 0);
        Play.Wait(Time.FrameSeconds);
        // The finger holds the piece by its left edge, so that the whole piece can leave the screen.
        var leftEdge = FlatTestScene.PixelAt(BesideBuilding - .4f, .5f);
        var screenEdge = FlatTestScene.PixelAt(6.39f, .5f);
        var finger = Play.Touch(leftEdge).MoveTo(screenEdge, seconds: .3f).Wait(.2f);
        Assert.True(piece.IsAlive());
        Assert.Equal("Piece", site.LooseNames);

        piece.Transform.Position = new(7.2f, 0, 0);
        finger.Wait(Time.FrameSeconds).Lift();
        Assert.False(piece.IsAlive());
        Assert.Equal("", site.LooseNames);
    }

    [Fact]
    public void Piece_that_is_thrown_upwards_disappears_with_the_pieces_on_top()
    {
        BuildComponentProp low = site.AddToBuilding("Low", FourthColumn, FirstRow);
        BuildComponentProp high = site.AddToBuilding("High", FourthColumn, SecondRow);
        var prop = low.Object.Get<BrickBuildingProp>()!;
        prop.disapperTrail = new SceneObject(name: "Trail", isActive: false).Add<TrailRenderer>();
        int thrown = 0;
        prop.OnThrownAway += _ => thrown++;

        site.DragAndHold(low, 2, -1).MoveTo(FlatTestScene.PixelAt(2.5f, 1), seconds: .15f).Lift();
        Assert.Equal(1, thrown);
        Assert.True(low.Object.Find("Trail") is { IsActiveInHierarchy: true });

        Play.Wait(1.5f);
        Assert.False(low.IsAlive());
        Assert.False(high.IsAlive());
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
    }

    BuildComponentProp[] AddTwoPiecesAndTapSecond()
    {
        var first = site.AddToBuilding("One", SecondColumn, FirstRow);
        var second = site.AddToBuilding("Two", FourthColumn, FirstRow);
        Assert.False(site.Building.IsMaxBricks);
        Play.Tap(second.Name);
        return [first, second];
    }

    // Builds a stack of two pieces, and drags it off the building. The stack stays in the air beside it.
    (BuildComponentProp Low, BuildComponentProp High) DragStackOffBuilding()
    {
        var low = site.AddToBuilding("Low", FourthColumn, FirstRow);
        var high = site.AddToBuilding("High", FourthColumn, SecondRow);
        site.DragAndHold(low, BesideBuilding, 0).Wait(.1f).Lift().Wait(.1f);
        low.Require<PhysicsBody>().IsDynamic = false;
        return (low, high);
    }
}
