using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BlueprintRebuildTests : BlueprintFixture
{
    public BlueprintRebuildTests() => yard.Explode();

    [Fact]
    public void Model_is_complete_when_all_bricks_are_locked()
    {
        // Bricks of the same colour are interchangeable.
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        yard.DragAndRelease("Yellow 1", ThirdColumn, SecondRow);
        yard.DragAndRelease("Red 1", FourthColumn, FirstRow);
        Assert.Equal("", yard.TakeEvents());

        yard.DragAndRelease("Yellow 2", FourthColumn, SecondRow);

        Assert.Equal("complete, hurray", yard.TakeEvents());
        Assert.True(Model.IsBuildComplete);
        Assert.All(Model.BrickPositions, marker => Assert.True(marker.IsLocked));
        Assert.All(Model.BrickPositions, marker => Assert.Same(marker.LockedBrick, marker.LockedBrick!.LockedPosition));
    }

    [Fact]
    public void Misplaced_brick_can_be_removed_to_complete_the_model()
    {
        yard.DragAndRelease("Red 2", ThirdColumn, FirstRow);
        yard.DragAndRelease("Yellow 1", ThirdColumn, SecondRow);
        yard.DragAndRelease("Yellow 2", FourthColumn, FirstRow);
        Assert.False(Brick("Yellow 2").IsLocked);
        Assert.Equal(2, Model.CorrectBricks.Count);

        yard.RemoveFromBuilding("Yellow 2");
        yard.DragAndRelease("Red 1", FourthColumn, FirstRow);
        yard.DragAndRelease("Yellow 2", FourthColumn, SecondRow);

        Assert.Equal("bang, complete, hurray", yard.TakeEvents());
    }

    [Fact]
    public void Bricks_of_a_complete_model_cannot_be_dragged_away()
    {
        RebuildWithTaps();
        Assert.True(Model.IsBuildComplete);
        var position = Brick("Yellow 2").Transform.Position;

        yard.DragAndRelease("Yellow 2", 4, 0);

        Assert.Equal(position, Brick("Yellow 2").Transform.Position);
    }

    [Fact]
    public void Reset_puts_all_bricks_back_into_the_model()
    {
        RebuildWithTaps();

        ResetModel();

        Assert.All(Model.buildComponenets, brick => Assert.Same(Model.Transform, brick.Transform.Parent));
    }

    [Fact]
    public void Model_can_be_rebuilt_again_after_a_reset()
    {
        RebuildWithTaps();
        RestartModel();

        yard.Explode();
        Assert.Equal(4, Model.BrickPositions.Count);

        RebuildWithTaps();
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }

    [Fact]
    public void Tap_explodes_the_model_early_after_a_reset()
    {
        RebuildWithTaps();
        RestartModel();

        Model.ExplodeBlocks();
        yard.Wait(.5f).Play.Tap("Red 1").Wait(.1f);

        Assert.Null(Model.buildComponenets[^1].Transform.Parent);

        yard.Wait(4).TakeEvents();
        Assert.Equal(4, Model.BrickPositions.Count);

        RebuildWithTaps();
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }

    void ResetModel()
    {
        Model.CheckRemoveOldBuild();
        Model.BuildReset();
        // The base was removed together with the old model.
        yard.BrickYard.Building.AnchoredKiroBricks.Add(yard.BrickYard.Base);
    }

    void RestartModel()
    {
        ResetModel();
        Model.Initialize(yard.Controller);
        yard.Wait(1);
    }
}
