using Mobbi.AttachPoints;
using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class GuestPlacementTests : BrickGuestFixture
{
    [Fact]
    public void Figure_cannot_be_placed_where_a_menu_would_hide_its_face()
    {
        // The lower edge of the menu is at a height of 1.6 units.
        yard.Building.menus.Add(new SceneObject(name: "Screen").Add<UiRoot>().Rect.AddChild("Menu", new(1280, 200), default, new(.5f, 1)));
        KiroBrick low = AddToBuilding("Low", SecondColumn, FirstRow);
        KiroBrick middle = AddToBuilding("Middle", SecondColumn, SecondRow);
        Assert.False(GetPlaceOn(low).CanAttach(kid));
        Assert.True(GetPlaceOn(middle).CanAttach(kid));

        var high = AddToBuilding("High", SecondColumn, ThirdRow);
        Assert.False(GetPlaceOn(high).CanAttach(kid));
    }

    [Fact]
    public void Dragged_figure_attaches_to_a_brick_which_then_cannot_be_taken()
    {
        var brick = AddToBuilding("Brick", ThirdColumn, FirstRow);
        var finger = Play.Touch("Kid");
        // The finger holds the figure by its middle.
        finger.MoveTo(PixelAt(.5f, -.5f), seconds: .5f).Wait(.5f);
        Assert.False(yard.Building.AnchoredHumanBricks.Count > 0);

        finger.Lift().Wait(.1f);
        Assert.Same(GetPlaceOn(brick), kid.AttachPoint);
        Assert.False(brick.IsTopBrick());

        yard.DragAndHold(brick, 3, 0).Lift().Wait(.5f);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);

        kid.Detach();
        Play.Wait(.1f);
        Assert.True(brick.IsTopBrick());
    }

    [Fact]
    public void Place_is_unavailable_below_a_brick()
    {
        var brick = AddToBuilding("Brick", FourthColumn, FirstRow);
        Assert.True(GetPlaceOn(brick).CanAttach(kid));

        var roof = AddToBuilding("Roof", FourthColumn, SecondRow);
        Assert.False(GetPlaceOn(brick).CanAttach(kid));
        Assert.True(GetPlaceOn(roof).CanAttach(kid));

        yard.Building.ReleaseBrick(roof);
        Assert.True(GetPlaceOn(brick).CanAttach(kid));
    }

    [Fact]
    public void Place_is_unavailable_beside_a_figure_that_overlaps_it()
    {
        KiroBrick brick = AddToBuilding("Brick", FirstColumn, FirstRow);
        KiroBrick neighbour = AddToBuilding("Next", SecondColumn, FirstRow);
        Assert.True(GetPlaceOn(neighbour).CanAttach(friend));

        kid.Transform.Position = default;
        AttachFigure(kid, brick);
        kid.Transform.Position = kid.Transform.Position.Add(x: .5f);
        kid.Get<BrickGuest>()!.UpdateWorldOutline();
        yard.Building.UpdateHumanPegsAvailability();
        Assert.False(GetPlaceOn(neighbour).CanAttach(friend));

        yard.Building.AnchorSlideAttachPoints(neighbour.attachpoints);
        Assert.True(GetPlaceOn(neighbour).CanAttach(friend));
    }

    [Fact]
    public void Reset_keeps_all_base_plates_and_the_figures_on_them()
    {
        var plate = AddToBuilding("Second plate", 4, FloorY);
        plate.isBase = true;

        AddToBuilding("Brick", ThirdColumn, FirstRow);
        AttachFigure(kid, plate);
        yard.Building.Reset();
        Play.Wait(.1f);
        Assert.Equal(["Base", "Second plate"], yard.AnchoredNames);
        Assert.Same(GetPlaceOn(plate), kid.AttachPoint);
        Assert.Equal([kid.Get<BrickGuest>()!], yard.Building.AnchoredHumanBricks);
        Assert.Equal(plate.attachpoints, friend.attachPoints);

        kid.Detach();
        yard.DragAndHold(plate, 0, 2).Lift().Wait(.5f);
        Assert.Equal(new(4, -3, 0), plate.Transform.Position);
    }

    [Fact]
    public void Dragged_brick_moves_in_front_of_the_building_and_stays_between_the_walls_and_below_the_roof()
    {
        for (int y = -2; y < 1; y++) yard.AddToBuilding($"Wall {y}", -.5f, y, width: 3);
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY, configure: brick =>
        {
            brick.leftWallPos = -3;
            brick.rightWallPos = 4.5f;
            brick.roofLevel = 2;
        });

        var finger = yard.DragAndHold(brick, 6, 4);
        Assert.Equal(new(4.5f, 2, 0), brick.Transform.Position);

        finger.MoveTo(PixelAt(0, -1), seconds: .2f).Wait(.1f);
        Assert.Equal(-2, brick.Transform.Position.Z, 1e-3f);

        finger.MoveTo(PixelAt(-6, 1), seconds: .2f).Lift();
        Assert.Equal(-3, brick.Transform.Position.X, .1f);
    }
}
