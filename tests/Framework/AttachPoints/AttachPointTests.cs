using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class AttachPointTests
{
    readonly List<string> events = [];
    readonly BaseProp cup;
    readonly BaseProp jug;
    readonly AttachPoint shelf;

    public AttachPointTests()
    {
        World.Start();
        cup = CreateProp("cup");
        jug = CreateProp("jug");
        shelf = CreatePoint<AttachPoint>("shelf");
    }

    string TakeEvents() => events.JoinAndClear();

    BaseProp CreateProp(string name)
    {
        var prop = new SceneObject(name).Add<BaseProp>(prop => prop.holdPosition = HoldPosition.LeftHand);
        prop.OnAttached += (_, point) => events.Add($"{name} is on {point.Name}");
        prop.OnDetached += (_, point) => events.Add($"{name} has left {point.Name}");
        return prop;
    }

    T CreatePoint<T>(string name, Transform? parent = null, Action<T>? configure = null) where T : AttachPoint, new()
    {
        var sceneObject = new SceneObject(name, parent);
        sceneObject.Transform.SetPose(new(1, 2, 3), Angle.Euler(0, 90, 0));
        var point = sceneObject.Add(configure);
        point.OnItemAttached += (item, _) => events.Add($"{name} has {item.transform.Name}");
        point.OnItemDetached += (item, _) => events.Add($"{name} has lost {item.transform.Name}");
        return point;
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} is not {expected}");

    [Fact]
    public void Attach_point_holds_one_item_which_keeps_its_size_and_returns_to_its_parent()
    {
        var box = new SceneObject(name: "box").Transform;
        box.Position = new(9, 0, 0);
        cup.Transform.LocalScale = new(2);
        cup.Transform.Parent = box;
        shelf.Transform.LocalScale = new(3);

        Assert.True(shelf.Attach(cup));
        Assert.Equal("cup is on shelf, shelf has cup", TakeEvents());
        Assert.Equal(shelf.Transform, cup.Transform.Parent);
        Assert.Equal(new Vector3(2), cup.Transform.LocalScale);
        AssertNear(new(1, 2, 3), cup.Transform.Position);
        Assert.Equal(0, Angle.Between(Angle.Euler(0, 90, 0), cup.Transform.Rotation), .01f);

        Assert.True(shelf.CanAttach(cup));
        Assert.False(shelf.CanAttach(jug));
        Assert.False(shelf.IsAvailable);
        Assert.False(shelf.Attach(cup));
        Assert.False(shelf.Attach(jug));
        Assert.False(shelf.Detach(jug));
        Assert.Equal("", TakeEvents());

        Assert.True(shelf.Detach(cup));
        Assert.Equal("cup has left shelf, shelf has lost cup", TakeEvents());
        Assert.Equal(box, cup.Transform.Parent);
        Assert.Null(cup.AttachPoint);
        Assert.True(shelf.IsAvailable);
        AssertNear(new(1, 2, 3), cup.Transform.Position);
    }

    [Fact]
    public void Item_has_the_scale_of_its_holder_only_while_it_is_held()
    {
        var giant = new SceneObject(name: "giant").Transform;
        giant.LocalScale = new(3);
        var hand = CreatePoint<AttachPoint>("hand", giant);

        for (int i = 0; i < 2; i++)
        {
            giant.LocalScale = new(3);
            hand.Attach(cup);
            AssertNear(new(3), cup.Transform.Scale);
            // The scale may be animated.
            giant.LocalScale = new(3.2f, 2.8f, 3.2f);
            hand.Detach(cup);
            AssertNear(Vector3.One, cup.Transform.Scale);
        }
    }

    [Fact]
    public void Reserved_point_is_unavailable_for_other_items()
    {
        Assert.True(shelf.ReserveFor(cup));
        Assert.False(shelf.ReserveFor(cup));
        Assert.False(shelf.CancelReservationFor(jug));
        Assert.False(shelf.IsAvailable);
        Assert.False(shelf.Attach(jug));
        Assert.True(shelf.Attach(cup));
        Assert.True(shelf.IsReservedFor(cup));
    }

    [Fact]
    public void Detaching_an_item_also_cancels_a_reservation()
    {
        shelf.Attach(cup);
        shelf.ReserveFor(jug);
        Assert.True(shelf.Detach(cup));
        Assert.True(shelf.IsAvailable);
    }

    [Fact]
    public void Point_can_be_reserved_without_an_item()
    {
        var reservation = new NullReservable();
        Assert.True(shelf.ReserveFor(reservation));
        Assert.False(shelf.Attach(cup));
        Assert.True(shelf.CancelReservationFor(reservation));
        Assert.Throws<NotImplementedException>(() => shelf.Attach(reservation));
        Assert.True(shelf.Attach(cup));
    }

    [Fact]
    public void Destroyed_item_frees_its_attach_point()
    {
        shelf.Attach(cup);
        cup.Object.Destroy();
        World.Step();
        Assert.Null(shelf.Attached);
        Assert.True(shelf.IsAvailable);

        shelf.ReserveFor(jug);
        jug.Object.Destroy();
        World.Step();
        Assert.True(shelf.IsAvailable);
    }

    [Fact]
    public void Points_of_a_group_can_only_be_used_together()
    {
        AttachPoint left = CreatePoint<AttachPoint>("left");
        AttachPoint right = CreatePoint<AttachPoint>("right");
        new SceneObject(name: "bench").Add<AttachPointGroup>(group => group.attachPoints = [left, right]);

        left.Attach(cup);
        Assert.True(right.CanAttach(cup));
        Assert.False(right.CanAttach(jug));

        left.CancelReservationFor(cup);
        Assert.False(right.CanAttach(jug));

        left.Detach(cup);
        Assert.True(left.IsAvailable);
        Assert.True(right.IsAvailable);

        right.ReserveFor(jug);
        Assert.True(left.IsReservedFor(jug));

        right.CancelReservationFor(jug);
        Assert.True(left.IsAvailable);
    }

    [Fact]
    public void Points_that_are_removed_from_a_group_are_independent()
    {
        AttachPoint left = CreatePoint<AttachPoint>("left");
        AttachPoint right = CreatePoint<AttachPoint>("right");
        var group = new SceneObject(name: "bench").Add<AttachPointGroup>(group => group.attachPoints = [left, right]);

        group.Remove(left);
        group.Add(shelf);
        Assert.Equal([right, shelf], group.GetAllAttachpoints());

        group.Clear();
        Assert.True(group.GetAllAttachpoints().Count == 0);
        Assert.Null(shelf.Group);
        Assert.Null(right.Group);

        right.Attach(cup);
        Assert.True(shelf.IsAvailable);
    }

    [Fact]
    public void Initially_attached_items_raise_no_events_for_their_points()
    {
        cup.Transform.Parent = shelf.Transform;
        shelf.attachedItem = cup;
        jug.Transform.Parent = new SceneObject(name: "box").Transform;
        var hook = CreatePoint<AttachPoint>("hook", configure: hook => hook.attachedItem = jug);

        World.Step();
        Assert.Equal("cup is on shelf, jug is on hook", TakeEvents());
        AssertNear(hook.Transform.Position, jug.Transform.Position);

        cup.Detach();
        jug.Detach();
        Assert.Null(cup.Transform.Parent);
        Assert.Equal("box", jug.Transform.Parent?.Name);

        // An item that is attached by code before the first frame does raise events.
        CreatePoint<AttachPoint>("nail").Attach(jug);
        Assert.Equal("cup has left shelf, shelf has lost cup, jug has left hook, hook has lost jug, jug is on nail, nail has jug",
            TakeEvents());

        World.Step();
        jug.Detach();
        Assert.Equal("jug has left nail, nail has lost jug", TakeEvents());
        Assert.Equal("box", jug.Transform.Parent?.Name);
    }

    [Fact]
    public void Snap_distance_is_a_fraction_of_the_screen_height()
    {
        Assert.Equal(.085f * Screen.Height, shelf.SnapDistance, .01f);
        shelf.SnapDistance = .5f;
        Screen.Resize(width: 1920, height: 1080);
        Assert.Equal(.5f, shelf.snapDistance);
        Assert.Equal(540, shelf.SnapDistance);
    }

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

    [Theory]
    [InlineData(true, "Required IHoldTarget not found in (stick (Transform))")]
    [InlineData(false, "Required IAttachTarget not found in (stick (Transform))")]
    public void Hold_point_without_a_target_logs_an_error(bool isHand, string message)
    {
        var lines = new List<string>();
        void AddLine(Log.Line line) => lines.Add(line.Text);
        Log.LineWritten += AddLine;
        var place = new SceneObject(name: "stick").AddChild("end");
        if (isHand) place.Add<PropHoldPoint>();
        else place.Add<PropAttachPoint>();
        Log.LineWritten -= AddLine;

        Assert.Contains(message, Assert.Single(lines));
    }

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
}
