using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the seats on a building's bricks, which people can use unless they are covered.</summary>
public sealed class BuildingSeatTests
{
    readonly BrickTestScene yard = new(static building => building.humanBricks = [TestPeople.Add("Ann", new(-5, FloorY, 0))]);
    readonly KiroBrick brick = BrickTestScene.AddBrick("Brick", ThirdColumn, FirstRow);
    readonly BaseSnapPeg seat;

    public BuildingSeatTests()
    {
        seat = TestPeople.AddSeat(brick);
        yard.Play.Wait(Time.FrameSeconds);
        brick.BrickInvitationLocked(brick);
    }

    [Fact]
    public void Building_knows_the_seats_of_its_bricks()
    {
        Assert.Equal([seat], yard.Building.SnapPegsForHuman);
        Assert.True(seat.IsAvailable);

        yard.Building.ReleaseBrick(brick);
        Assert.Empty(yard.Building.SnapPegsForHuman);
    }

    [Fact]
    public void Seat_is_unavailable_while_a_brick_covers_it()
    {
        var above = yard.AddToBuilding("Above", ThirdColumn, SecondRow);
        Assert.False(seat.IsAvailable);

        yard.Building.ReleaseBrick(above);
        Assert.True(seat.IsAvailable);
    }

    [Fact]
    public void Seat_is_unavailable_while_a_person_takes_its_place()
    {
        var ann = yard.Play.Find<HumanBrick>("Ann");

        ann.Transform.Position = seat.Transform.Position;
        ann.UpdateWorldOutline();
        yard.Building.AnchorBrick(ann);
        Assert.False(seat.IsAvailable);

        yard.Building.ReleaseBrick(ann);
        Assert.True(seat.IsAvailable);
    }
}
