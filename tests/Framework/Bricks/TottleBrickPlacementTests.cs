using Mobbi.AttachPoints;
using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TottleBrickPlacementTests : TottleBrickFixture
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
    public void Dragged_figure_attaches_to_a_brick_when_it_is_released()
    {
        var brick = AddToBuilding("Brick", ThirdColumn, FirstRow);
        // The finger holds the figure by its middle.
        var finger = Play.Touch("Kid").MoveTo(PixelAt(ThirdColumn, SecondRow + .5f), seconds: .5f).Wait(.5f);
        Assert.Empty(yard.Building.AnchoredHumanBricks);

        finger.Lift().Wait(.1f);
        Assert.Same(GetPlaceOn(brick), kid.AttachPoint);
    }

    [Fact]
    public void Brick_cannot_be_taken_while_a_figure_stands_on_it()
    {
        var brick = AddToBuilding("Brick", ThirdColumn, FirstRow);
        AttachFigure(kid, brick);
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
        MoveKidAside(.5f);
        Assert.False(GetPlaceOn(neighbour).CanAttach(friend));

        yard.Building.AnchorSlideAttachPoints(neighbour.attachpoints);
        Assert.True(GetPlaceOn(neighbour).CanAttach(friend));
    }

    [Fact]
    public void Reset_keeps_all_base_plates_and_the_figures_on_them()
    {
        var plate = AddSecondPlate();
        AddToBuilding("Brick", ThirdColumn, FirstRow);
        AttachFigure(kid, plate);

        yard.Building.Reset();
        Play.Wait(.1f);

        Assert.Equal(["Base", "Second plate"], yard.AnchoredNames);
        Assert.Same(GetPlaceOn(plate), kid.AttachPoint);
        Assert.Equal([kid.Get<TottleBrick>()!], yard.Building.AnchoredHumanBricks);
        Assert.Equal(plate.attachpoints, friend.attachPoints);
    }

    [Fact]
    public void Base_plate_cannot_be_dragged_after_a_figure_has_left_it()
    {
        var plate = AddSecondPlate();
        AttachFigure(kid, plate);
        yard.Building.Reset();
        Play.Wait(.1f);

        kid.Detach();
        yard.DragAndHold(plate, 0, 2).Lift().Wait(.5f);

        Assert.Equal(new(4, FloorY, 0), plate.Transform.Position);
    }

    KiroBrick AddSecondPlate()
    {
        var plate = AddToBuilding("Second plate", 4, FloorY);
        plate.isBase = true;
        return plate;
    }

    void MoveKidAside(float distance)
    {
        kid.Transform.Position = kid.Transform.Position.Add(x: distance);
        kid.Require<TottleBrick>().UpdateWorldOutline();
        yard.Building.UpdateHumanPegsAvailability();
    }
}
