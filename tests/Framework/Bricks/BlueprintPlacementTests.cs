using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the position of a rebuilt model, which depends on the first brick that the player places on the base.</summary>
public sealed class BlueprintPlacementTests : BlueprintFixture
{
    public BlueprintPlacementTests() => yard.Explode();

    [Fact]
    public void Any_brick_of_the_right_colour_can_be_the_first_one()
    {
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);

        Assert.True(Brick("Red 2").IsLocked);
        AssertModelStartsAt(ThirdColumn);
    }

    [Fact]
    public void Matching_brick_to_the_left_of_the_first_one_moves_the_model_there()
    {
        yard.DragAndRelease("Red 1", ThirdColumn, FirstRow);
        yard.DragAndRelease("Yellow 1", ThirdColumn, SecondRow);
        Assert.Equal(2, Model.CorrectBricks.Count);

        yard.DragAndRelease("Red 2", SecondColumn, FirstRow);

        AssertModelStartsAt(SecondColumn);
        Assert.Equal(["Red 1", "Red 2", "Yellow 1"], Model.CorrectBricks.Select(brick => brick.Name).Order());
        Assert.Same(Brick("Yellow 1"), Model.BrickPositions[3].LockedBrick);
    }

    [Fact]
    public void Model_can_move_again_without_its_first_brick()
    {
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        AssertModelStartsAt(SecondColumn);

        yard.RemoveFromBuilding("Red 1");
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);

        AssertModelStartsAt(ThirdColumn);
    }

    [Fact]
    public void Dragged_brick_does_not_lock_where_the_lowest_row_would_overhang_the_base()
    {
        yard.DragAndRelease("Red 1", FourthColumn, FirstRow);

        Assert.False(Brick("Red 1").IsLocked);
    }

    [Fact]
    public void Tapped_brick_flies_to_a_place_where_the_lowest_row_fits()
    {
        yard.DragAndRelease("Red 1", FourthColumn, FirstRow);
        yard.RemoveFromBuilding("Red 1");

        yard.Play.Tap("Red 1").Wait(3);

        Assert.True(Brick("Red 1").IsLocked);
        Assert.InRange(Brick("Red 1").Transform.Position.X, FirstColumn, ThirdColumn);
    }

    void AssertModelStartsAt(float column) => Assert.Equal(column, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
}
