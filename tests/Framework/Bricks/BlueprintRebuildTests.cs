using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BlueprintRebuildTests : BlueprintFixture
{
    [Fact]
    public void Model_is_complete_when_it_is_rebuilt_at_any_place_of_the_base()
    {
        yard.Explode();
        // Bricks of the same colour are interchangeable, and the model moves to the position of the first brick.
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        Assert.True(Brick("Red 2").IsLocked);
        Assert.Equal(.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);

        yard.DragAndRelease("Yellow 1", ThirdColumn, SecondRow);
        yard.DragAndRelease("Yellow 2", FourthColumn, FirstRow);
        Assert.False(Brick("Yellow 2").IsLocked);
        Assert.Equal(2, Model.CorrectBricks.Count);

        yard.RemoveFromBuilding("Yellow 2");
        yard.DragAndRelease("Red 1", FourthColumn, FirstRow);
        Assert.Equal("", yard.TakeEvents());

        yard.DragAndRelease("Yellow 2", FourthColumn, SecondRow);
        Assert.Equal("complete, hurray", yard.TakeEvents());
        Assert.True(Model.IsBuildComplete);
        Assert.All(Model.BrickPositions,
            marker => Assert.True(marker.IsLocked && marker.LockedBrick!.LockedPosition == marker.LockedBrick));
    }

    [Fact]
    public void Bricks_of_a_complete_model_cannot_be_dragged_away()
    {
        yard.Explode();
        RebuildWithTaps();
        Assert.True(Model.IsBuildComplete);
        var position = Brick("Yellow 2").Transform.Position;

        yard.DragAndRelease("Yellow 2", 4, 0);

        Assert.Equal(position, Brick("Yellow 2").Transform.Position);
    }

    [Fact]
    public void Matching_brick_to_the_left_of_the_first_one_moves_the_model_there()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", ThirdColumn, FirstRow);
        yard.DragAndRelease("Yellow 1", ThirdColumn, SecondRow);
        Assert.Equal(2, Model.CorrectBricks.Count);

        yard.DragAndRelease("Red 2", SecondColumn, FirstRow);
        Assert.Equal(-.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
        Assert.Equal(["Red 1", "Red 2", "Yellow 1"], Model.CorrectBricks.Select(brick => brick.Name).Order());
        Assert.Same(Brick("Yellow 1"), Model.BrickPositions[3].LockedBrick);
    }

    [Fact]
    public void Model_can_move_again_without_its_first_brick()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        Assert.Equal(-.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);

        yard.RemoveFromBuilding("Red 1");
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);

        Assert.Equal(.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
    }

    [Fact]
    public void Model_is_not_rebuilt_where_its_lowest_row_would_overhang_the_base()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", FourthColumn, FirstRow);
        Assert.False(Brick("Red 1").IsLocked);

        yard.RemoveFromBuilding("Red 1");
        // A tap puts the brick where the whole row fits.
        yard.Play.Tap("Red 1");
        yard.Wait(3);
        Assert.True(Brick("Red 1").IsLocked);
        Assert.InRange(Brick("Red 1").Transform.Position.X, -1.5f, .5f);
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
    public void Tapped_brick_slides_in_below_a_brick_that_is_already_in_place()
    {
        BuildArchOnOneLeg();

        yard.Play.Tap("Red 2").Wait(1.2f);

        Assert.True(Brick("Red 2").IsLocked);
        Assert.True(Brick("Yellow 2").IsLocked);
    }

    [Fact]
    public void Dragged_brick_slides_in_below_a_brick_that_is_already_in_place()
    {
        BuildArchOnOneLeg();

        yard.DragAndRelease("Red 2", .6f, -2.1f);

        Assert.True(Brick("Red 2").IsLocked);
        Assert.True(Brick("Yellow 2").IsLocked);
    }

    [Fact]
    public void Model_can_be_reset_and_rebuilt_again()
    {
        yard.Explode();
        RebuildWithTaps();
        Model.CheckRemoveOldBuild();
        Model.BuildReset();
        yard.BrickYard.Building.AnchoredKiroBricks.Add(yard.BrickYard.Base);
        Assert.All(Model.buildComponenets, brick => Assert.Same(Model.Transform, brick.Transform.Parent));

        Model.Initialize(yard);
        yard.Wait(1);
        Model.ExplodeBlocks();
        yard.Wait(.5f).Play.Tap("Red 1").Wait(.1f);
        Assert.Null(Model.buildComponenets[^1].Transform.Parent);

        yard.Wait(4).events.Clear();
        Assert.Equal(4, Model.BrickPositions.Count);

        RebuildWithTaps();
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }

    void RebuildWithTaps()
    {
        foreach (string name in new[] { "Red 2", "Red 1", "Yellow 2", "Yellow 1" }) yard.Play.Tap(name).Wait(1.2f);
    }

    // Places the second brick of the lowest row at a distance from its position in the model.
    void PlaceSecondBrickBeside(float distance)
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        Model.RemoveBricks(Brick("Red 2"));
        Brick("Red 2").Transform.Position = new(.5f + distance, -2, 0);
        Model.AcceptablePlacement(Brick("Red 2"));
    }

    // Builds the model without the second brick of its lowest row, so that the brick above it stands over a gap.
    void BuildArchOnOneLeg()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", SecondColumn, FirstRow);
        var upperBrick = Brick("Yellow 2");
        upperBrick.Rigidbody!.IsDynamic = false;
        upperBrick.Transform.Position = new(ThirdColumn, SecondRow, 0);
        upperBrick.SnapBrick();
    }
}
