using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BrickLockingTests : BlueprintFixture
{
    public BrickLockingTests()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
    }

    [Fact]
    public void Brick_locks_close_to_its_position()
    {
        PlaceSecondBrickBeside(distance: .26f);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Brick_does_not_lock_far_from_its_position()
    {
        PlaceSecondBrickBeside(distance: .28f);
        Assert.False(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Brick_of_another_colour_does_not_lock()
    {
        yard.DragAndRelease("Yellow 2", ThirdColumn, FirstRow);

        Assert.False(Brick("Yellow 2").IsLocked);
        Assert.Equal([Brick("Red 1")], Model.CorrectBricks);
    }

    [Fact]
    public void Tapped_brick_slides_in_below_a_brick_that_is_already_in_place()
    {
        yard.Snap("Yellow 2", ThirdColumn, SecondRow);

        yard.Play.Tap("Red 2").Wait(FlightSeconds);

        AssertSecondColumnIsLocked();
    }

    [Fact]
    public void Dragged_brick_slides_in_below_a_brick_that_is_already_in_place()
    {
        yard.Snap("Yellow 2", ThirdColumn, SecondRow);

        yard.DragAndRelease("Red 2", ThirdColumn + .1f, FirstRow - .1f);

        AssertSecondColumnIsLocked();
    }

    // Places the second brick of the lowest row at a distance from its position in the model.
    void PlaceSecondBrickBeside(float distance)
    {
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        Model.RemoveBricks(Brick("Red 2"));
        Brick("Red 2").Transform.Position = new(ThirdColumn + distance, FirstRow, 0);
        Model.AcceptablePlacement(Brick("Red 2"));
    }

    void AssertSecondColumnIsLocked()
    {
        Assert.True(Brick("Red 2").IsLocked);
        Assert.True(Brick("Yellow 2").IsLocked);
    }
}
