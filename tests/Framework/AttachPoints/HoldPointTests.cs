using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class HoldPointTests : AttachPointFixture
{
    readonly TestPropHolder clown;

    public HoldPointTests() => clown = new SceneObject(name: "clown").Add<TestPropHolder>();

    [Fact]
    public void Hand_holds_only_matching_props_that_its_owner_accepts()
    {
        var hand = AddHand();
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
        var hand = AddHand();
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

    PropHoldPoint AddHand() => CreatePoint<PropHoldPoint>("hand", clown.Object.AddChild("arm").Transform,
        static hand => hand.holdPosition = HoldPosition.LeftHand);

    // Adds a component to the end of a stick, and returns the resulting log message.
    static string AddToStick<T>() where T : Component, new()
    {
        var end = new SceneObject(name: "stick").AddChild("end");
        var log = new LogRecorder();
        end.Add<T>();
        return Assert.Single(log.Lines);
    }
}
