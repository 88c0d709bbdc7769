using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BrickDragTests
{
    readonly BrickTestScene yard = new();

    PlaySession Play => yard.Play;

    [Fact]
    public void Brick_that_leaves_its_pegs_is_no_faster_than_the_finger()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        var finger = yard.DragAndHold(brick, 1.5f, -1.9f);
        finger.Wait(1).MoveTo(PixelAt(-1.5f, -1.4f), seconds: 2).Wait(.5f).MoveTo(PixelAt(-1.5f, 1), seconds: .4f);
        Pointers.Release(finger.PointerId);
        Play.Wait(Time.FrameSeconds);
        Assert.InRange(brick.Rigidbody!.Velocity.Length(), 1, 8);
    }

    [Fact]
    public void Carried_brick_falls_when_the_app_loses_the_focus()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        yard.DragAndHold(brick, 4, 1);

        World.SetFocus(false);
        Assert.False(brick.IsDragged);
        Assert.True(brick.Rigidbody!.IsDynamic);

        World.SetFocus(true);
        Play.Wait(2);
        Assert.Equal(RestingY, brick.Transform.Position.Y, .02f);
    }

    [Fact]
    public void Brick_does_not_follow_the_finger_after_its_drag_was_cancelled()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        var finger = yard.DragAndHold(brick, -4, 1);
        Play.Wait(.1f);

        yard.Building.ForcePointerUpForAll();
        finger.MoveTo(PixelAt(0, 2), seconds: .1f).Lift().Wait(2);

        Assert.Equal(-4, brick.Transform.Position.X, .1f);
        Assert.Equal(["Brick"], yard.LooseNames);
    }

    [Fact]
    public void Brick_that_becomes_untouchable_stays_where_it_is_released()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        var finger = yard.DragAndHold(brick, 4, 1);
        brick.Interactable = false;
        finger.MoveTo(PixelAt(0, 1)).Lift();
        Assert.False(brick.IsDragged);
        Assert.Equal(1, brick.Transform.Position.Y, 1e-4f);

        yard.DragAndHold(brick, 2, 2).Lift();
        Assert.Equal(1, brick.Transform.Position.Y, 1e-4f);
    }

    [Fact]
    public void Dragged_brick_moves_in_front_of_the_building_and_the_figures()
    {
        var ann = TestPeople.Add("Ann", new(1, -2, -1));
        var ben = TestPeople.Add("Ben", new(2, -2, -2));
        yard.Building.humanBricks = [ann, ben];
        yard.Building.BackupDraggingPlane = new(-Vector3.UnitZ, -3);
        BuildWall(rows: 4);
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);

        var finger = yard.DragAndHold(brick, 4, -1.5f);
        Assert.Equal(0, DragAndGetDepth(4));
        Assert.Equal(-1, DragAndGetDepth(-1));

        ann.Transform.Position = new(.5f, -1.5f, -1);
        Assert.Equal(-2, DragAndGetDepth(.5f));

        ben.Transform.Position = new(.5f, -1.5f, -2);
        Assert.Equal(-3, DragAndGetDepth(.6f));
        Assert.Equal(0, DragAndGetDepth(4));

        float DragAndGetDepth(float x)
        {
            finger.MoveTo(PixelAt(x, -1), seconds: .1f).Wait(.1f);
            return brick.Transform.Position.Z;
        }
    }

    [Fact]
    public void Dragged_brick_moves_to_the_depth_of_loose_bricks_in_front_of_the_building()
    {
        yard.Building.looseDepth = -2;
        BuildWall(rows: 3);
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);

        yard.DragAndHold(brick, 0, -1).Wait(.1f);

        Assert.Equal(-2, brick.Transform.Position.Z, 1e-3f);
    }

    [Fact]
    public void Dragged_brick_stays_between_the_walls_and_below_the_roof()
    {
        const float LeftWall = -3;
        const float RightWall = 4.5f;
        const float Roof = 2;
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY, configure: brick =>
        {
            brick.leftWallPos = LeftWall;
            brick.rightWallPos = RightWall;
            brick.roofLevel = Roof;
        });

        var finger = yard.DragAndHold(brick, RightWall + 1.5f, Roof + 2);
        Assert.Equal(new(RightWall, Roof, 0), brick.Transform.Position);

        finger.MoveTo(PixelAt(LeftWall - 3, 1), seconds: .2f).Lift();
        Assert.Equal(LeftWall, brick.Transform.Position.X, .1f);
    }

    void BuildWall(int rows)
    {
        for (int i = 0; i < rows; i++) yard.AddToBuilding($"Wall {i}", -.5f, FirstRow + i, width: 3);
    }
}
