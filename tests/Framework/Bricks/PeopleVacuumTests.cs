using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the vacuum cleaner, which removes all bricks while Ben sits on the base and Ann on a loose brick.</summary>
public sealed class PeopleVacuumTests
{
    readonly BrickTestScene yard = new(static building =>
    {
        var seatOnBase = TestPeople.AddSeat(building.AnchoredKiroBricks[0]);
        seatOnBase.Transform.Position = new(FirstColumn, FirstRow, 0);
        var ben = TestPeople.Add("Ben", seatOnBase.Transform.Position, seatOnBase);
        building.humanBricks = [ben, TestPeople.Add("Ann", new(4, -1, 0))];
    });

    readonly HumanBrick ann;
    readonly HumanBrick ben;

    public PeopleVacuumTests()
    {
        ann = yard.Play.Find<HumanBrick>("Ann");
        ben = yard.Play.Find<HumanBrick>("Ben");
        yard.AddToBuilding("Anchored", ThirdColumn, FirstRow);
        var loose = BrickTestScene.AddBrick("Loose", 4, FloorY);
        TestPeople.AddSeat(loose).Attach(ann);
        yard.Building.LooseBricks.Add(loose);
        yard.Building.AnchorBrick(ben);
        yard.Building.AnchorBrick(ann);
        yard.Play.Wait(.1f);

        yard.Building.Reset();
    }

    [Fact]
    public void Vacuum_removes_all_bricks_but_the_base()
    {
        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void Person_on_the_base_stays_there()
    {
        Assert.Equal([ben], yard.Building.AnchoredHumanBricks);
        Assert.Equal(yard.Base.snapPegsForHuman, yard.Building.SnapPegsForHuman);
    }

    [Fact]
    public void Person_on_a_removed_brick_gets_up() => Assert.Null(ann.SnapPeg);
}
