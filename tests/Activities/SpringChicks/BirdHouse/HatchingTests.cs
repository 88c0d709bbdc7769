using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

/// <summary>Tests for the eggs at the bird house, and for the birds that hatch from them.</summary>
public sealed class HatchingTests : BirdHouseTest
{
    [Fact]
    public void An_egg_does_not_hatch_on_the_plate()
    {
        FindPointOnPlate(Egg.BrickBuildingProp).Attach(Egg.BrickBuildingProp);
        play.Wait(2);

        Assert.Empty(scene.Birds);
    }

    [Fact]
    public void An_egg_moved_from_the_plate_to_a_brick_hatches()
    {
        FindPointOnPlate(Egg.BrickBuildingProp).Attach(Egg.BrickBuildingProp);
        play.Wait(2);

        Egg.BrickBuildingProp.Detach();
        PutOnTop(Egg.BrickBuildingProp);
        play.Wait(2);

        Assert.True(Assert.Single(scene.Birds).IsAttached);
    }

    [Fact]
    public void An_egg_taken_by_the_vacuum_at_the_last_second_does_not_hatch()
    {
        PutOnTop(Egg.BrickBuildingProp);
        play.Wait(.4f);

        Building.ClearBricks();
        play.Wait(3);

        Assert.Empty(scene.Birds);
        Assert.Null(scene.CurrentEggBrick);
    }

    [Fact]
    public void A_bird_on_a_removed_brick_stays_when_the_brick_is_vacuumed()
    {
        PutOnTop(Egg.BrickBuildingProp);
        play.WaitUntil(() => scene.Birds.Count == 1).Wait(1);
        var bird = scene.Birds[0];
        var brick = bird.BrickBuildingProp.AttachPoint!.GetInParents<BuildComponent>()!;
        TouchBrick(brick, brickRightEnd).MoveTo(PixelOf(inFrontOfHouse)).Lift().Wait(2);
        Assert.True(bird.IsAttached && !brick.IsAnchored);

        Building.ClearBricks();
        play.Wait(4);

        Assert.False(brick.IsAlive());
        Assert.True(bird.IsAlive() && bird is { IsAttached: false, IsTouchable: true });
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void An_egg_pushed_to_the_edge_of_the_screen_rolls_back(int side)
    {
        var egg = Egg;
        var camera = Camera.GetCameraOf(Egg);
        var position = Egg.Transform.Position;

        egg.Transform.Position = side < 0 ? camera.GetLeftEdge(position, distance: .3f) : camera.GetRightEdge(position, distance: .3f);
        play.Wait(2);

        Assert.True(egg.IsAlive());
        Assert.Equal(egg.Transform.Position, camera.ClampToView(egg.Transform.Position, margin: .4f));
    }

    [Fact]
    public void An_egg_picked_up_during_a_hop_keeps_its_model_in_place()
    {
        var model = Egg.eggModelTransform;
        var position = model.LocalPosition;
        Egg.Wobble();

        play.Wait(.1f).Touch(Egg.Name).MoveTo(PixelOf(inFrontOfHouse)).Wait(.6f);

        Assert.Equal(0, Vector3.Distance(position, model.LocalPosition), .01f);
    }

    [Fact]
    public void An_egg_dragged_past_a_brick_hatches_only_where_it_is_dropped()
    {
        var egg = Egg;
        var top = Building.GetHighestAttachPoint(egg.BrickBuildingProp, egg.baseTypeID)!.Transform.Position;

        var finger = play.Touch(PixelOf(egg.Transform.Position.Add(y: .6f))).MoveTo(PixelOf(top.Add(y: .7f)), seconds: 1)
            .WaitUntil(() => egg.IsAttached).Wait(1.5f);
        Assert.True(egg.IsDragging);
        Assert.Empty(scene.Birds);

        finger.Lift().Wait(1.5f);
        Assert.Single(scene.Birds);
    }

    [Fact]
    public void A_bird_that_hatches_on_a_dragged_brick_moves_along_with_it()
    {
        var top = TopBrick;
        PutOnTop(Egg.BrickBuildingProp);

        TouchBrick(top, brickRightEnd).MoveTo(PixelOf(rightOfHouse)).Wait(1.2f);

        Assert.Contains(Assert.Single(scene.Birds), top.ModuleBricks);
    }
}
