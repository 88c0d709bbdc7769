using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BrickVacuumTests
{
    [Fact]
    public void Vacuum_takes_a_brick_every_quarter_of_a_second_beginning_with_the_one_closest_to_the_corner()
    {
        var yard = new BrickTestScene();
        var left = yard.AddToBuilding("Left", SecondColumn, FirstRow);
        var right = yard.AddToBuilding("Right", FourthColumn, FirstRow);
        var high = yard.AddToBuilding("High", FourthColumn, SecondRow);
        var loose = BrickTestScene.AddBrick("Loose", 4, FloorY);
        var finger = yard.DragAndHold(loose, 4, 0, seconds: .1f);
        yard.Building.LooseBricks.Add(loose);
        SceneObject[] bricks = [left.Object, right.Object, high.Object, loose.Object];
        var startPositions = bricks.ToDictionary(static brick => brick, static brick => brick.Transform.Position);
        var movedNames = new List<string>();

        yard.Building.Reset();
        RecordMovedBricks(frames: 13);
        Assert.Equal(["Loose"], movedNames);

        RecordMovedBricks(frames: 47);
        Assert.Equal(["Loose", "High", "Right", "Left"], movedNames);

        yard.Play.Wait(3);
        finger.Lift();
        Assert.All(bricks, static brick => Assert.False(brick.IsAlive));
        Assert.True(yard.Base.IsAlive);

        void RecordMovedBricks(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                yard.Play.Wait(Time.FrameSeconds);
                var moved = bricks.Where(brick => brick.Transform.Position != startPositions[brick]).Select(static brick => brick.Name);
                movedNames.AddRange([.. moved.Except(movedNames)]);
            }
        }
    }

    [Fact]
    public void Vacuum_runs_until_the_last_brick_has_started_to_move()
    {
        var yard = new BrickTestScene();
        yard.AddToBuilding("Early", ThirdColumn, FirstRow);
        yard.Building.Reset();
        yard.Play.Wait(1.1f);
        for (int i = 0; i < 4; i++) yard.AddToBuilding($"Late {i}", i - 1.5f, -2);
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
        var yard = new BrickTestScene();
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
        var yard = new BrickTestScene(static building => building.catchesBricks = true);
        int lastFrameInAir = CountFramesToLand() - 1;
        yard.Building.Reset();
        yard.Play.Wait(3);
        // The vacuum cleaner takes this brick first.
        yard.AddToBuilding("Nearer to the corner", FourthColumn, FirstRow);
        DropBrick();
        yard.Play.Wait(lastFrameInAir * Time.FrameSeconds);
        yard.Building.Reset();
        yard.Play.Wait(.1f);

        Assert.Equal(["Base"], yard.AnchoredNames);

        int CountFramesToLand()
        {
            int frames = 0;
            DropBrick();
            while (yard.AnchoredNames.Count() == 1)
            {
                yard.Play.Wait(Time.FrameSeconds);
                frames++;
            }
            return frames;
        }

        static void DropBrick()
        {
            Vector2 pixel = FlatTestScene.PixelAt(.5f);
            BrickTestScene.AddBrick("Brick", ThirdColumn, ThirdRow).DropFromScreenPos(pixel.X, pixel.Y);
        }
    }

    [Fact]
    public void Reset_without_a_base_keeps_the_loose_bricks()
    {
        var yard = new BrickTestScene(building => building.AnchoredKiroBricks.Clear());
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        yard.Building.LooseBricks.Add(brick);

        yard.Building.Reset();
        Assert.Equal(["Brick"], yard.LooseNames);

        var finger = yard.DragAndHold(brick, 0, 1);
        Assert.Equal(1, brick.Transform.Position.Y, 1e-3f);

        yard.Play.Wait(.1f);
        finger.Lift().Wait(2);
        Assert.Equal(["Brick"], yard.LooseNames);
    }
}
