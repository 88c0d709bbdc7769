using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class HoldPointTests : AttachPointFixture
{
    PropHoldPoint AddHand(TestPropHolder clown) => CreatePoint<PropHoldPoint>("hand", clown.Object.AddChild("arm").Transform,
        static hand => hand.holdPosition = HoldPosition.LeftHand);

    [Fact]
    public void Hand_holds_only_matching_props_that_its_owner_accepts()
    {
        var clown = new SceneObject(name: "clown").Add<TestPropHolder>();
        var hand = AddHand(clown);
        var head = CreatePoint<PropAttachPoint>("head", clown.Transform);
        jug.holdPosition = HoldPosition.RightHand | HoldPosition.BothHands;
        Assert.True(hand.CanHoldProp(cup));
        Assert.False(hand.CanHoldProp(jug));
        Assert.False(hand.CanHoldProp(CreateProp(TestPropHolder.RejectedProp)));

        clown.IsAvailableToHoldProp = false;
        Assert.False(hand.IsAvailable);
        Assert.True(head.IsAvailable);
        Assert.False(hand.Attach(cup));
    }

    [Fact]
    public void Owner_of_a_hold_point_is_notified_once_of_each_change()
    {
        var clown = new SceneObject(name: "clown").Add<TestPropHolder>();
        var hand = AddHand(clown);
        hand.OnItemAttached += (_, _) => clown.events.Add("first");

        hand.ReserveFor(cup);
        hand.ReserveFor(cup);
        hand.Attach(cup);
        hand.Attach(cup);
        hand.Detach(cup);
        Assert.Equal("expects cup hand, first, holds cup hand, drops cup hand", clown.TakeEvents());

        hand.ReserveFor(cup);
        hand.CancelReservationFor(cup);
        Assert.Equal("expects cup hand, forgets cup hand", clown.TakeEvents());
    }

    [Fact]
    public void Owner_of_an_attach_point_is_notified_of_each_change()
    {
        var clown = new SceneObject(name: "clown").Add<TestPropHolder>();
        var head = CreatePoint<PropAttachPoint>("head", clown.Transform);

        head.ReserveFor(jug);
        head.CancelReservationFor(jug);
        head.Attach(jug);
        head.Detach(jug);

        Assert.Equal("waits for jug head, does without jug head, wears jug head, takes off jug head", clown.TakeEvents());
    }

    [Fact]
    public void Hold_point_without_a_target_logs_an_error() =>
        Assert.Contains("Required IHoldTarget not found in (stick (Transform))", AddToStick<PropHoldPoint>());

    [Fact]
    public void Attach_point_without_a_target_logs_an_error() =>
        Assert.Contains("Required IAttachTarget not found in (stick (Transform))", AddToStick<PropAttachPoint>());

    [Fact]
    public void Released_item_moves_to_the_alternate_parent_of_its_hold_point()
    {
        var play = PlaySession.Open<FlatTestScene>();
        var clown = new SceneObject(name: "clown").Add<TestPropHolder>();
        var pocket = clown.Object.AddChild("pocket", new(0, -1, 0)).Transform;
        var place = clown.Object.AddChild("hand", new(2, 0, 0));
        var hand = place.Add<AlternateParentPropHoldPoint>(hand =>
        {
            hand.alternateParent = pocket;
            hand.holdPosition = HoldPosition.LeftHand;
        });
        var ball = FlatTestScene.AddBox("ball", x: -3).Add<BaseProp>(ball =>
        {
            ball.holdPosition = HoldPosition.LeftHand;
            ball.attachPoints = [hand];
        });

        play.Wait(.1f);

        var finger = play.Touch("ball").MoveTo(FlatTestScene.PixelAt(2)).Wait(.2f);
        Assert.Equal(place.Transform, ball.Transform.Parent);

        finger.Lift();
        Assert.Equal(pocket, ball.Transform.Parent);
        Assert.Equal(default, ball.Transform.LocalPosition);

        ball.Detach();
        Assert.Null(ball.Transform.Parent);

        ball.AttachToPoint(hand);
        Assert.Equal(pocket, ball.Transform.Parent);
    }

    // Adds a component to the end of a stick. Returns the line that is logged meanwhile.
    static string AddToStick<T>() where T : Component, new()
    {
        var lines = new List<string>();
        void AddLine(Log.Line line) => lines.Add(line.Text);
        var end = new SceneObject(name: "stick").AddChild("end");
        Log.LineWritten += AddLine;
        end.Add<T>();
        Log.LineWritten -= AddLine;
        return Assert.Single(lines);
    }
}
