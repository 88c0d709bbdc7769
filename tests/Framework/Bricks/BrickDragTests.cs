using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BrickDragTests
{
    /// <summary>Y coordinate of a brick that rests on the floor, in units. The collider is slightly smaller than the brick.</summary>
    const float OnFloor = -3.02f;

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
        Assert.Equal(OnFloor, brick.Transform.Position.Y, .02f);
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
        var ann = AddPerson("Ann", new(1, -2, -1));
        var ben = AddPerson("Ben", new(2, -2, -2));
        HumanBrick[] people = [ann, ben];
        yard.Building.humanBricks = people;
        yard.Building.BackupDraggingPlane = new(-Vector3.UnitZ, -3);
        for (int y = -2; y < 2; y++) yard.AddToBuilding($"Wall {y}", -.5f, y, width: 3);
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

    static HumanBrick AddPerson(string name, Vector3 position)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = position;
        return sceneObject.Add<HumanBrick>(person => person.PolygonCollider2d = BrickTestScene.AddOutline(sceneObject, width: 1));
    }
}
