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
}
