using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BuildingSeatTests
{
    [Fact]
    public void Building_knows_the_seats_of_its_bricks()
    {
        var yard = new BrickTestScene();
        var (brick, seat) = AddBrickWithSeat(yard);
        Assert.Equal([seat], yard.Building.SnapPegsForHuman);
        Assert.True(seat.IsAvailable);

        yard.Building.ReleaseBrick(brick);
        Assert.Empty(yard.Building.SnapPegsForHuman);
    }

    [Fact]
    public void Seat_is_unavailable_while_a_brick_covers_it()
    {
        var yard = CreateYardWithAnn();
        var seat = AddBrickWithSeat(yard).Seat;

        var above = yard.AddToBuilding("Above", ThirdColumn, SecondRow);
        Assert.False(seat.IsAvailable);

        yard.Building.ReleaseBrick(above);
        Assert.True(seat.IsAvailable);
    }

    [Fact]
    public void Seat_is_unavailable_while_a_person_takes_its_place()
    {
        var yard = CreateYardWithAnn();
        var person = (HumanBrick)yard.Building.humanBricks[0];
        var seat = AddBrickWithSeat(yard).Seat;

        person.Transform.Position = seat.Transform.Position;
        person.UpdateWorldOutline();
        yard.Building.AnchorBrick(person);
        Assert.False(seat.IsAvailable);

        yard.Building.ReleaseBrick(person);
        Assert.True(seat.IsAvailable);
    }

    [Fact]
    public void Vacuum_removes_all_people_and_bricks_except_for_the_base_and_the_person_on_it()
    {
        BaseSnapPeg seatOnBase = null!;
        var yard = new BrickTestScene(building =>
        {
            seatOnBase = AddSeat(building.AnchoredKiroBricks[0]);
            seatOnBase.Transform.Position = new(FirstColumn, FirstRow, 0);
            building.humanBricks = [AddPerson("Ben", -1.5f, -2, seatOnBase), AddPerson("Ann", 4, -1)];
        });
        var ben = (HumanBrick)yard.Building.humanBricks[0];
        var ann = (HumanBrick)yard.Building.humanBricks[1];
        yard.AddToBuilding("Anchored", ThirdColumn, FirstRow);
        var loose = BrickTestScene.AddBrick("Loose", 4, FloorY);

        AddSeat(loose).Attach(ann);
        yard.Building.LooseBricks.Add(loose);
        yard.Building.AnchorBrick(ben);
        yard.Building.AnchorBrick(ann);
        yard.Play.Wait(.1f);

        yard.Building.Reset();

        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Empty(yard.LooseNames);
        Assert.Equal([ben], yard.Building.AnchoredHumanBricks);
        Assert.Equal([seatOnBase], yard.Building.SnapPegsForHuman);
        Assert.Null(ann.SnapPeg);
    }

    static BrickTestScene CreateYardWithAnn() => new(building => building.humanBricks = [AddPerson("Ann", -5, -3)]);

    static (KiroBrick Brick, BaseSnapPeg Seat) AddBrickWithSeat(BrickTestScene yard)
    {
        var brick = BrickTestScene.AddBrick("Brick", ThirdColumn, FirstRow);
        var seat = AddSeat(brick);
        yard.Play.Wait(Time.FrameSeconds);
        brick.BrickInvitationLocked(brick);
        return (brick, seat);
    }

    static BaseSnapPeg AddSeat(KiroBrick brick)
    {
        var seat = brick.Object.AddChild("Seat", new(0, 1.03f, 0)).Add<BaseSnapPeg>();
        brick.snapPegsForHuman = [seat];
        return seat;
    }

    static HumanBrick AddPerson(string name, float x, float y, BaseSnapPeg? seat = null)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = new(x, y, 0);
        return sceneObject.Add<HumanBrick>(person =>
        {
            person.PolygonCollider2d = BrickTestScene.AddOutline(sceneObject, width: .8f);
            person.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
            seat?.Attach(person);
        });
    }
}
