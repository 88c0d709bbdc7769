using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BlueprintExplosionTests : BlueprintFixture
{
    [Fact]
    public void Brick_positions_of_a_model_are_sorted_by_row()
    {
        Assert.Equal(["Red 1_Marker", "Red 2_Marker", "Yellow 1_Marker", "Yellow 2_Marker"],
            Model.BrickPositions.Select(marker => marker.Name));
        Assert.Equal(1, Model.Transform.LocalScale.X);
    }

    [Fact]
    public void Brick_cannot_be_dragged_off_the_model_before_the_explosion()
    {
        yard.BrickYard.DragAndHold(Brick("Yellow 2"), 4, 0).Lift();

        Assert.Equal(new(ThirdColumn, SecondRow, 0), Brick("Yellow 2").Transform.Position);
    }

    [Fact]
    public void Model_explodes_from_the_top_after_a_delay()
    {
        const int FramesBeforeExplosion = 85;
        Model.ExplodeBlocks();

        yard.Wait(FramesBeforeExplosion * Time.FrameSeconds);
        Assert.All(Model.buildComponenets, static brick => Assert.NotNull(brick.Transform.Parent));

        Assert.Equal(["Yellow 2", "Yellow 1", "Red 2", "Red 1"], RecordDetachedBricks());
        Assert.Equal("bang, bang, bang, bang", yard.TakeEvents());
    }

    [Fact]
    public void Bricks_of_an_exploded_model_lie_in_front_and_can_be_dragged()
    {
        Model.ExplodeBlocks();
        RecordDetachedBricks();
        yard.Wait(2);

        Assert.All(Model.buildComponenets, static brick =>
        {
            Assert.True(brick is { Interactable: true, IsClicked: false, Rigidbody.IsDynamic: true });
            Assert.Equal(BlueprintTestScene.FrontZ, brick.Transform.Position.Z, 1e-3f);
        });
        Assert.Equal(4, yard.BrickYard.LooseNames.Count());
    }

    [Fact]
    public void Repeated_request_does_not_explode_the_model_again()
    {
        Model.ExplodeBlocks();
        Model.ExplodeBlocks();
        yard.Wait(4);

        Assert.Equal("bang, bang, bang, bang", yard.TakeEvents());
    }

    [Fact]
    public void Tap_explodes_the_model_early_but_not_in_the_first_half_second()
    {
        Model.ExplodeBlocks();
        yard.Wait(.2f).Play.Tap("Red 1");
        yard.Wait(.3f);
        Assert.NotNull(Brick("Yellow 2").Transform.Parent);
        yard.Play.Tap("Red 1").Wait(.1f);
        Assert.Null(Brick("Yellow 2").Transform.Parent);
    }

    // Waits until the model has exploded, and returns the names of its bricks in the order in which they were detached.
    List<string> RecordDetachedBricks()
    {
        var names = new List<string>();
        while (!Model.FullyExploded)
        {
            yard.Wait(Time.FrameSeconds);
            var detachedBricks = Model.buildComponenets.Where(static brick => brick.Transform.Parent is null);
            names.AddRange([.. detachedBricks.Select(static brick => brick.Name).Except(names)]);
        }
        return names;
    }
}
