using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BrickVacuumTests
{
    // Interval at which the vacuum cleaner removes bricks, in frames. Corresponds to a quarter of a second.
    const int FramesPerBrick = 15;

    // Time that the vacuum cleaner needs to remove a few bricks, in seconds.
    const float CleaningSeconds = 3;

    readonly BrickTestScene yard = new();

    [Fact]
    public void Vacuum_takes_a_brick_every_quarter_of_a_second_beginning_with_the_one_closest_to_the_corner()
    {
        SceneObject[] bricks = AddThreeBricksAndHoldAnother();

        yard.Building.Reset();

        var takenBricks = RecordMovedBricks(bricks, FramesPerBrick - 2);
        Assert.Equal(["Loose"], takenBricks);

        takenBricks.AddRange(RecordMovedBricks([.. bricks.Where(brick => brick.Name != "Loose")], 3 * FramesPerBrick + 2));
        Assert.Equal(["Loose", "High", "Right", "Left"], takenBricks);
    }

    [Fact]
    public void Vacuum_destroys_everything_but_the_base()
    {
        SceneObject[] bricks = AddThreeBricksAndHoldAnother();

        yard.Building.Reset();
        yard.Play.Wait(1 + CleaningSeconds);
        // The finger still holds a brick that has been destroyed.
        Pointers.Release(0);
        yard.Play.Wait(Time.FrameSeconds);

        Assert.All(bricks, static brick => Assert.False(brick.IsAlive));
        Assert.True(yard.Base.IsAlive);
    }

    [Fact]
    public void Vacuum_runs_until_the_last_brick_has_started_to_move()
    {
        yard.AddToBuilding("Early", ThirdColumn, FirstRow);
        yard.Building.Reset();
        yard.Play.Wait(1.1f);
        for (int i = 0; i < 4; i++) yard.AddToBuilding($"Late {i}", FirstColumn + i, FirstRow);
        yard.Building.Reset();
        yard.Play.Wait(.9f);
        var motorSound = yard.Building.Require<SoundSource>();
        Assert.Equal(1, motorSound.Volume);

        yard.Play.Wait(2.7f);
        Assert.Equal(0, motorSound.Volume);
    }

    [Fact]
    public void Brick_is_not_put_back_when_it_is_released_after_the_vacuum_has_started()
    {
        yard.AddToBuilding("Brick", ThirdColumn, FirstRow);

        var finger = yard.Play.Touch("Brick");
        yard.Building.Reset();
        finger.Lift().Wait(.1f);

        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void Brick_that_lands_as_the_vacuum_starts_is_removed_too()
    {
        yard.Building.catchesBricks = true;
        int fallFrames = MeasureFallInFrames();
        // The vacuum cleaner takes this brick first.
        yard.AddToBuilding("Nearer to the corner", FourthColumn, FirstRow);

        DropBrick();
        yard.Play.Wait((fallFrames - 1) * Time.FrameSeconds);
        yard.Building.Reset();
        yard.Play.Wait(.1f);

        Assert.Equal(["Base"], yard.AnchoredNames);
    }

    [Fact]
    public void Reset_without_a_base_keeps_the_loose_bricks()
    {
        var brick = AddLooseBrickWithoutBase();

        yard.Building.Reset();

        Assert.Equal([brick.Name], yard.LooseNames);
    }

    [Fact]
    public void Loose_brick_can_be_dragged_after_a_reset_without_a_base()
    {
        var brick = AddLooseBrickWithoutBase();
        yard.Building.Reset();

        var finger = yard.DragAndHold(brick, 0, 1);
        Assert.Equal(1, brick.Transform.Position.Y, 1e-3f);

        yard.Play.Wait(.1f);
        finger.Lift().Wait(2);
        Assert.Equal([brick.Name], yard.LooseNames);
    }

    // Adds three bricks to the building, and a loose brick that is being dragged.
    SceneObject[] AddThreeBricksAndHoldAnother()
    {
        var left = yard.AddToBuilding("Left", SecondColumn, FirstRow);
        var right = yard.AddToBuilding("Right", FourthColumn, FirstRow);
        var high = yard.AddToBuilding("High", FourthColumn, SecondRow);
        var loose = BrickTestScene.AddBrick("Loose", 4, FloorY);
        yard.DragAndHold(loose, 4, 0, seconds: .1f);
        yard.Building.LooseBricks.Add(loose);
        return [left.Object, right.Object, high.Object, loose.Object];
    }

    // Returns the names of the bricks that start to move within a number of frames, in chronological order.
    List<string> RecordMovedBricks(SceneObject[] bricks, int frames)
    {
        var startPositions = bricks.ToDictionary(static brick => brick, static brick => brick.Transform.Position);
        var names = new List<string>();
        for (int i = 0; i < frames; i++)
        {
            yard.Play.Wait(Time.FrameSeconds);
            var moved = bricks.Where(brick => brick.Transform.Position != startPositions[brick]).Select(static brick => brick.Name);
            names.AddRange([.. moved.Except(names)]);
        }
        return names;
    }

    // Returns the number of frames until a dropped brick joins the building. Removes the brick afterwards.
    int MeasureFallInFrames()
    {
        int frames = 0;
        DropBrick();
        for (; yard.AnchoredNames.Count() == 1; frames++) yard.Play.Wait(Time.FrameSeconds);
        yard.Building.Reset();
        yard.Play.Wait(CleaningSeconds);
        return frames;
    }

    static void DropBrick()
    {
        Vector2 pixel = FlatTestScene.PixelAt(ThirdColumn);
        BrickTestScene.AddBrick("Brick", ThirdColumn, ThirdRow).DropFromScreenPos(pixel.X, pixel.Y);
    }

    KiroBrick AddLooseBrickWithoutBase()
    {
        yard.Building.AnchoredKiroBricks.Clear();
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        yard.Building.LooseBricks.Add(brick);
        return brick;
    }
}
