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
        (cup, jug) = (Prop("cup"), Prop("jug"));
        shelf = Point<AttachPoint>("shelf");
    }

    string Events => events.Take();

    BaseProp Prop(string name)
    {
        var prop = new SceneObject(name).Add<BaseProp>(prop => prop.holdPosition = HoldPosition.LeftHand);
        prop.OnAttached += (_, point) => events.Add($"{name} is on {point.Name}");
        prop.OnDetached += (_, point) => events.Add($"{name} has left {point.Name}");
        return prop;
    }

    T Point<T>(string name, Transform? parent = null, Action<T>? set = null) where T : AttachPoint, new()
    {
        var place = new SceneObject(name, parent);
        place.Transform.SetPose(new(1, 2, 3), Angle.Euler(0, 90, 0));
        var point = place.Add(set);
        point.OnItemAttached += (item, _) => events.Add($"{name} has {item.transform.Name}");
        point.OnItemDetached += (item, _) => events.Add($"{name} has lost {item.transform.Name}");
        return point;
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} is not {expected}");

    [Fact]
    public void One_thing_at_a_time_is_taken_and_let_go_where_it_is()
    {
        var box = new SceneObject("box").Transform;
        box.Position = new(9, 0, 0);
        cup.Transform.LocalScale = new(2);
        cup.Transform.Parent = box;
        shelf.Transform.LocalScale = new(3);

        Assert.True(shelf.Attach(cup));
        Assert.Equal("cup is on shelf, shelf has cup", Events);
        Assert.Equal(shelf.Transform, cup.Transform.Parent);
        Assert.Equal(new Vector3(2), cup.Transform.LocalScale);
        AssertNear(new(1, 2, 3), cup.Transform.Position);
        Assert.Equal(0, Angle.Between(Angle.Euler(0, 90, 0), cup.Transform.Rotation), .01f);

        Assert.True(shelf.CanAttach(cup) && !shelf.CanAttach(jug) && !shelf.IsAvailable);
        Assert.False(shelf.Attach(cup) || shelf.Attach(jug) || shelf.Detach(jug));
        Assert.Equal("", Events);

        Assert.True(shelf.Detach(cup));
        Assert.Equal("cup has left shelf, shelf has lost cup", Events);
        Assert.Equal(box, cup.Transform.Parent);
        Assert.Null(cup.AttachPoint);
        Assert.True(shelf.IsAvailable);
        AssertNear(new(1, 2, 3), cup.Transform.Position);
    }

    [Fact]
    public void Whoever_is_large_makes_what_he_holds_larger_but_not_for_good()
    {
        var giant = new SceneObject("giant").Transform;
        giant.LocalScale = new(3);
        var hand = Point<AttachPoint>("hand", giant);
        for (int i = 0; i < 2; i++)
        {
            giant.LocalScale = new(3);
            hand.Attach(cup);
            AssertNear(new(3), cup.Transform.Scale);
            // He breathes in.
            giant.LocalScale = new(3.2f, 2.8f, 3.2f);
            hand.Detach(cup);
            AssertNear(Vector3.One, cup.Transform.Scale);
        }
    }

    [Fact]
    public void A_point_is_kept_for_whoever_is_on_the_way()
    {
        Assert.True(shelf.ReserveFor(cup));
        Assert.False(shelf.ReserveFor(cup) || shelf.CancelReservationFor(jug) || shelf.IsAvailable || shelf.Attach(jug));
        Assert.True(shelf.Attach(cup) && shelf.IsReservedFor(cup));
        // Whoever expected to come next has to ask again.
        shelf.ReserveFor(jug);
        Assert.True(shelf.Detach(cup) && shelf.IsAvailable);

        var nobody = new NullReservable();
        Assert.True(shelf.ReserveFor(nobody) && !shelf.Attach(cup) && shelf.CancelReservationFor(nobody));
        Assert.Throws<NotImplementedException>(() => shelf.Attach(nobody));
        Assert.True(shelf.Attach(cup));
    }

    [Fact]
    public void What_is_gone_leaves_room()
    {
        shelf.Attach(cup);
        cup.Object.Destroy();
        World.Step();
        Assert.True(shelf.Attached is null && shelf.IsAvailable);
        shelf.ReserveFor(jug);
        jug.Object.Destroy();
        World.Step();
        Assert.True(shelf.IsAvailable);
    }

    [Fact]
    public void Points_in_each_others_way_are_kept_together()
    {
        AttachPoint left = Point<AttachPoint>("left");
        AttachPoint right = Point<AttachPoint>("right");
        var group = new SceneObject("bench").Add<AttachPointGroup>(group => group.attachPoints = [left, right]);
        left.Attach(cup);
        Assert.True(right.CanAttach(cup) && !right.CanAttach(jug));
        left.CancelReservationFor(cup);
        Assert.False(right.CanAttach(jug));
        left.Detach(cup);
        Assert.True(left.IsAvailable && right.IsAvailable);

        right.ReserveFor(jug);
        Assert.True(left.IsReservedFor(jug));
        right.CancelReservationFor(jug);
        Assert.True(left.IsAvailable);

        group.Remove(left);
        group.Add(shelf);
        Assert.Equal([right, shelf], group.GetAllAttachpoints());
        group.Clear();
        Assert.True(group.GetAllAttachpoints().Count == 0 && shelf.Group is null && right.Group is null);
        right.Attach(cup);
        Assert.True(shelf.IsAvailable);
    }

    [Fact]
    public void What_the_scene_has_put_there_is_there_without_a_word()
    {
        cup.Transform.Parent = shelf.Transform;
        shelf.attachedItem = cup;
        jug.Transform.Parent = new SceneObject("box").Transform;
        var hook = Point<AttachPoint>("hook", set: hook => hook.attachedItem = jug);
        World.Step();
        Assert.Equal("cup is on shelf, jug is on hook", Events);
        AssertNear(hook.Transform.Position, jug.Transform.Position);
        cup.Detach();
        jug.Detach();
        Assert.Null(cup.Transform.Parent);
        Assert.Equal("box", jug.Transform.Parent?.Name);

        // What play puts there before its first frame is no part of the scene.
        Point<AttachPoint>("nail").Attach(jug);
        Assert.Equal("cup has left shelf, shelf has lost cup, jug has left hook, hook has lost jug, jug is on nail, nail has jug", Events);
        World.Step();
        jug.Detach();
        Assert.Equal("jug has left nail, nail has lost jug", Events);
        Assert.Equal("box", jug.Transform.Parent?.Name);
    }

    [Fact]
    public void Its_reach_is_a_share_of_the_screen()
    {
        Assert.Equal(.085f * Screen.Height, shelf.SnapDistance, .01f);
        shelf.SnapDistance = .5f;
        Screen.Resize(1920, 1080);
        Assert.Equal(.5f, shelf.snapDistance);
        Assert.Equal(540, shelf.SnapDistance);
    }

    [Fact]
    public void Whoever_has_hands_decides_and_hears_of_all()
    {
        var clown = new SceneObject("clown").Add<Clown>();
        var hand = Point<PropHoldPoint>("hand", clown.Object.AddChild("arm").Transform, hand => hand.holdPosition = HoldPosition.LeftHand);
        var head = Point<PropAttachPoint>("head", clown.Transform);
        jug.holdPosition = HoldPosition.RightHand | HoldPosition.BothHands;
        Assert.True(hand.CanHoldProp(cup) && !hand.CanHoldProp(jug) && !hand.CanHoldProp(Prop("Elephant")));

        clown.IsAvailableToHoldProp = false;
        Assert.True(!hand.IsAvailable && head.IsAvailable && !hand.Attach(cup));
        clown.IsAvailableToHoldProp = true;

        hand.OnItemAttached += (_, _) => clown.events.Add("first");
        hand.ReserveFor(cup);
        hand.ReserveFor(cup);
        hand.Attach(cup);
        hand.Attach(cup);
        hand.Detach(cup);
        Assert.Equal("expects cup hand, first, holds cup hand, drops cup hand", clown.Events);
        hand.ReserveFor(cup);
        hand.CancelReservationFor(cup);
        Assert.Equal("expects cup hand, forgets cup hand", clown.Events);
        head.ReserveFor(jug);
        head.CancelReservationFor(jug);
        head.Attach(jug);
        head.Detach(jug);
        Assert.Equal("waits for jug head, does without jug head, wears jug head, takes off jug head", clown.Events);
    }

    [Theory]
    [InlineData(true, "Required IHoldTarget not found in (stick (Transform))")]
    [InlineData(false, "Required IAttachTarget not found in (stick (Transform))")]
    public void A_hand_belongs_to_somebody(bool isHand, string complaint)
    {
        var lines = new List<string>();
        void Note(Log.Line line) => lines.Add(line.Text);
        Log.LineWritten += Note;
        var place = new SceneObject("stick").AddChild("end");
        if (isHand) place.Add<PropHoldPoint>();
        else place.Add<PropAttachPoint>();
        Log.LineWritten -= Note;
        Assert.Contains(complaint, Assert.Single(lines));
    }

    [Fact]
    public void A_thing_moves_on_to_its_other_place_when_no_finger_has_it()
    {
        var play = PlaySession.Open<FlatTestScene>();
        var clown = new SceneObject("clown").Add<Clown>();
        var pocket = clown.Object.AddChild("pocket", new(0, -1, 0)).Transform;
        var place = clown.Object.AddChild("hand", new(2, 0, 0));
        var hand = place.Add<AlternateParentPropHoldPoint>(hand =>
            (hand.alternateParent, hand.holdPosition) = (pocket, HoldPosition.LeftHand));
        var ball = FlatTestScene.AddBox("ball", x: -3).Add<BaseProp>(ball =>
            (ball.holdPosition, ball.attachPoints) = (HoldPosition.LeftHand, [hand]));
        play.Wait(.1f);

        int pointerId = play.Press("ball");
        play.Move(pointerId, FlatTestScene.PixelAt(2)).Wait(.2f);
        Assert.Equal(place.Transform, ball.Transform.Parent);
        play.Release(pointerId);
        Assert.Equal(pocket, ball.Transform.Parent);
        Assert.Equal(default, ball.Transform.LocalPosition);

        ball.Detach();
        Assert.Null(ball.Transform.Parent);
        ball.AttachToPoint(hand);
        Assert.Equal(pocket, ball.Transform.Parent);
    }
}
