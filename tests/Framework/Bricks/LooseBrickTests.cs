using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class LooseBrickTests
{
    readonly BrickTestScene yard = new();

    PlaySession Play => yard.Play;

    [Fact]
    public void Released_brick_keeps_most_of_the_speed_of_the_finger()
    {
        const float FingerSpeed = 2;
        const float KeptFraction = .85f;

        var brick = ThrowBrick(FingerSpeed);

        Assert.Equal(KeptFraction * FingerSpeed, brick.Rigidbody!.Velocity.X, .1f);
    }

    [Fact]
    public void Thrown_brick_comes_to_rest_on_the_floor()
    {
        var brick = ThrowBrick(speed: 2);

        Play.Wait(3);

        Assert.Equal(RestingY, brick.Transform.Position.Y, .02f);
        Assert.True(brick.Rigidbody!.IsAsleep);
    }

    [Fact]
    public void Brick_that_was_held_still_falls_straight_down()
    {
        var brick = ThrowBrick(speed: 2);
        Play.Wait(3);
        float x = brick.Transform.Position.X;

        yard.DragAndHold(brick, x, 0, seconds: .2f).Wait(.3f).Lift().Wait(.2f);

        Assert.Equal(x, brick.Transform.Position.X, .01f);
        Assert.Equal(["Brick"], yard.LooseNames);
    }

    [Fact]
    public void Brick_that_falls_onto_free_pegs_joins_the_building()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        yard.DragAndHold(brick, .6f, 1).Wait(.2f).Lift();
        Assert.Equal(["Brick"], yard.LooseNames);

        Play.Wait(3);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);
        Assert.Equal(new(ThirdColumn, FirstRow, 0), brick.Transform.Position);
        Assert.True(brick.IsClicked);
    }

    [Fact]
    public void Loose_brick_hops_aside_when_another_brick_snaps_to_its_place()
    {
        var lying = AddFallingBrick("Lying", .6f, 1);
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        Play.Wait(2);
        yard.DragAndHold(brick, .5f, -1.9f).Wait(.5f).Lift();
        float maxHeight = float.MinValue;
        Play.WaitUntil(() =>
        {
            maxHeight = MathF.Max(maxHeight, lying.Transform.Position.Y);
            return maxHeight > -1.5f && lying.Rigidbody!.IsAsleep;
        });

        Assert.InRange(maxHeight, -1.5f, 1);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);
    }

    [Fact]
    public void Loose_bricks_are_removed_outside_the_view_but_the_building_stays()
    {
        var loose = BrickTestScene.AddBrick("Loose", 4, FloorY);
        var standing = yard.AddToBuilding("Standing", ThirdColumn, FirstRow);
        yard.Building.LooseBricks.Add(loose);

        Play.Wait(.1f);
        standing.Transform.Position = new(30, 0, 0);
        loose.Transform.Position = new(30, 0, 0);
        Play.Wait(.1f);
        Assert.False(loose.IsAlive());
        Assert.True(standing.IsAlive());
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void Falling_brick_that_was_never_visible_is_removed()
    {
        var brick = AddFallingBrick("Brick", 200, 0);

        Play.Wait(4);

        Assert.False(brick.IsAlive());
        Assert.Empty(yard.LooseNames);
    }

    KiroBrick AddFallingBrick(string name, float x, float y)
    {
        var brick = BrickTestScene.AddBrick(name, x, y);
        yard.Building.LooseBricks.Add(brick);
        brick.Require<PhysicsBody>().IsDynamic = true;
        return brick;
    }

    // Drags a brick off the floor, and throws it up to the right at a horizontal speed.
    KiroBrick ThrowBrick(float speed)
    {
        const float ThrowSeconds = .25f;
        var brick = BrickTestScene.AddBrick("Brick", -5, FloorY);
        var finger = yard.DragAndHold(brick, -5, 1, seconds: .3f);
        finger.MoveTo(PixelAt(-5 + speed * ThrowSeconds, 1.5f), ThrowSeconds);
        Pointers.Release(finger.PointerId);
        Play.Wait(Time.FrameSeconds);
        return brick;
    }
}
