using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Tests for a hold point with an alternate parent: a ball that is put into a clown's hand moves to the clown's pocket.</summary>
public sealed class AlternateParentTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly Transform pocket;
    readonly AttachPoint hand;
    readonly BaseProp ball;

    public AlternateParentTests()
    {
        var clown = new SceneObject(name: "clown").Add<TestPropHolder>();
        pocket = clown.Object.AddChild("pocket", new(0, -1, 0)).Transform;
        hand = clown.Object.AddChild("hand", new(2, 0, 0)).Add<AlternateParentPropHoldPoint>(hand =>
        {
            hand.alternateParent = pocket;
            hand.holdPosition = HoldPosition.LeftHand;
        });
        ball = FlatTestScene.AddBox("ball", x: -3).Add<BaseProp>(ball =>
        {
            ball.holdPosition = HoldPosition.LeftHand;
            ball.attachPoints = [hand];
        });
        play.Wait(.1f);
    }

    [Fact]
    public void Dragged_item_moves_to_the_alternate_parent_when_it_is_released()
    {
        var finger = play.Touch("ball").MoveTo(FlatTestScene.PixelAt(2)).Wait(.2f);
        Assert.Equal(hand.Transform, ball.Transform.Parent);

        finger.Lift();
        Assert.Equal(pocket, ball.Transform.Parent);
        Assert.Equal(default, ball.Transform.LocalPosition);
    }

    [Fact]
    public void Item_that_is_attached_without_a_drag_moves_to_the_alternate_parent_at_once()
    {
        ball.AttachToPoint(hand);

        Assert.Equal(pocket, ball.Transform.Parent);
    }

    [Fact]
    public void Detached_item_leaves_the_alternate_parent_and_can_return()
    {
        ball.AttachToPoint(hand);

        ball.Detach();
        Assert.Null(ball.Transform.Parent);

        ball.AttachToPoint(hand);
        Assert.Equal(pocket, ball.Transform.Parent);
    }
}
