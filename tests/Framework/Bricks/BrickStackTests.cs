using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BrickStackTests
{
    readonly BrickTestScene yard = new();

    PlaySession Play => yard.Play;

    [Fact]
    public void Covered_brick_cannot_be_dragged()
    {
        var (low, middle, _) = BuildStack();

        foreach (var covered in new[] { low, middle })
        {
            yard.DragAndHold(covered, -3, 0).Lift();
            Assert.True(covered.IsClicked);
            Assert.False(covered.IsDragged);
        }
    }

    [Fact]
    public void Stack_can_be_taken_apart_from_the_top()
    {
        var (low, middle, top) = BuildStack();

        Remove(top, toX: -5);
        Remove(middle, toX: -3.8f);
        Remove(low, toX: -2.6f);

        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Equal(["Top", "Middle", "Low"], yard.LooseNames);
    }

    [Fact]
    public void Ball_that_leaves_a_lifted_brick_does_not_fall_through_the_floor()
    {
        var seat = yard.AddToBuilding("Seat", ThirdColumn, FirstRow);
        var ball = AddBox("Ball", .5f, parent: seat.Transform).Add<PhysicsBody>(static ball => ball.IsDynamic = false);
        ball.Transform.LocalScale = new(.3f);

        yard.DragAndHold(seat, -3, 0);
        ball.Transform.SetParent(newParent: null, keepWorld: true);
        ball.Transform.Position = new(2, 0, 0);
        ball.IsDynamic = true;
        Play.Wait(2);

        Assert.InRange(ball.Transform.Position.Y, RestingY - 1, 0);
    }

    [Fact]
    public void Tap_sound_also_plays_on_a_covered_brick()
    {
        var low = yard.AddToBuilding("Low", ThirdColumn, FirstRow);
        var top = yard.AddToBuilding("Top", ThirdColumn, SecondRow);

        foreach (var brick in new[] { top, low })
        {
            var finger = Play.Wait(.1f).Touch(brick.Name);
            Assert.True(Sound.IsPlaying("brick_tap", brick.Transform));
            finger.Lift();
        }
    }

    (KiroBrick Low, KiroBrick Middle, KiroBrick Top) BuildStack() =>
    (
        yard.AddToBuilding("Low", ThirdColumn, FirstRow),
        yard.AddToBuilding("Middle", ThirdColumn, SecondRow),
        yard.AddToBuilding("Top", ThirdColumn, ThirdRow)
    );

    // Drags a brick off the building, and puts it on the floor.
    void Remove(KiroBrick brick, float toX)
    {
        yard.DragAndHold(brick, toX, FloorY).Wait(.1f).Lift();
        Assert.False(brick.IsClicked);
        Assert.False(brick.IsDragged);
    }
}
