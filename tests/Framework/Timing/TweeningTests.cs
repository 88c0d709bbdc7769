using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using R3;

namespace Toybox.Framework.Tests;

public sealed class TweeningTests
{
    readonly List<string> events = [];
    readonly BaseProp cup;
    readonly AttachPoint spot;

    public TweeningTests()
    {
        World.Start();
        cup = new SceneObject(name: "Cup").Add<BaseProp>();
        spot = new SceneObject(name: "Spot").Add<AttachPoint>();
        spot.Transform.SetPose(new(4, 0, 0), Angle.Euler(0, 90, 0));
    }

    [Fact]
    public void Prop_hops_to_a_free_attach_point()
    {
        Assert.True(cup.TryHopToAttachPoint(spot, height: 2, duration: 1, () => events.Add($"{cup.AttachPoint?.Name}")));
        Assert.False(new SceneObject().Add<BaseProp>().TryHopToAttachPoint(spot, height: 2, duration: 1));

        World.Simulate(.5f);
        Assert.True(cup.Transform.Position.Y > 1.9f);
        Assert.False(cup.IsAttached);
        Assert.False(spot.IsAvailable);

        World.Simulate(1);
        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.Equal(spot, cup.AttachPoint);
        Assert.False(spot.IsReservedFor(cup));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, spot.Transform.Rotation), .01f);
        Assert.Equal(["Spot"], events);
    }

    [Fact]
    public void Hopping_prop_does_not_follow_an_attach_point_that_is_moved_away()
    {
        bool? wasAttached = null;
        cup.TryHopToAttachPoint(spot, height: 2, duration: 1, () => wasAttached = cup.IsAttached);
        World.Simulate(.5f);
        spot.Transform.Position = new(-4, 0, 0);
        World.Simulate(1);

        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.True(spot.IsAvailable);
        Assert.Equal(false, wasAttached);
    }

    /// <summary>Opens a scene with a teacup that is in the middle of its hop onto a shelf.</summary>
    (PlaySession Play, BaseProp Teacup, AttachPoint Shelf) StartHopOntoShelf()
    {
        var play = PlaySession.Open<FlatTestScene>();
        var teacup = FlatTestScene.AddBox("Teacup").Add<BaseProp>(prop => prop.returnToOrigin = false);
        var shelf = FlatTestScene.AddBox("Shelf", x: 4).Add<AttachPoint>();
        teacup.TryHopToAttachPoint(shelf, height: 2, duration: 1, () => events.Add("never"));
        play.Wait(.4f);
        return (play, teacup, shelf);
    }

    [Fact]
    public void Finger_can_take_a_prop_out_of_its_hop()
    {
        var (play, teacup, shelf) = StartHopOntoShelf();
        var finger = play.Touch("Teacup").MoveTo(FlatTestScene.PixelAt(-3, 1), seconds: .2f);
        var dragPosition = teacup.Transform.Position;
        finger.Lift().Wait(1);

        Assert.Equal(dragPosition, teacup.Transform.Position);
        Assert.False(teacup.IsAttached);
        Assert.True(shelf.IsAvailable);
        Assert.Empty(events);
    }

    [Fact]
    public void Hop_ends_even_if_the_finger_releases_the_prop_at_once()
    {
        var (play, teacup, shelf) = StartHopOntoShelf();
        var finger = play.Touch("Teacup");
        Pointers.Move(finger.PointerId, FlatTestScene.PixelAt(-3, 1));
        finger.Lift();
        Assert.True(shelf.IsAvailable);

        play.Wait(1);
        Assert.False(teacup.IsAttached);
        Assert.Empty(events);
    }

    [Fact]
    public void Wobble_restores_the_rotation_and_respects_a_new_position()
    {
        var image = new SceneObject(name: "Image").Add<UiImage>();
        cup.Transform.Wobble();
        image.Wobble();
        World.Simulate(.1f);
        Assert.True(cup.Transform.Position.Y > .2f);
        Assert.True(Angle.Between(cup.Transform.Rotation, Quaternion.Identity) > 5);
        Assert.True(cup.Transform.Forward.NearlyEquals(Vector3.UnitZ));
        Assert.True(Angle.Between(image.Transform.Rotation, Quaternion.Identity) > 5);

        Vector3 newPosition = new(3, 1, 0);
        cup.Transform.Position = newPosition;
        World.Simulate(1);
        Assert.True(cup.Transform.Position.NearlyEquals(newPosition));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, Quaternion.Identity), .1f);
        Assert.Equal(0, Angle.Between(image.Transform.Rotation, Quaternion.Identity), .1f);
    }

    [Fact]
    public void Tween_notifies_its_observer_exactly_once_whether_it_completes_or_is_killed()
    {
        StartTween("done");
        StartTween("killed").Kill();
        Assert.Equal(["killed True", "end"], events);

        World.Simulate(1);
        Assert.Equal(["done True", "end"], events[2..]);

        Tweener StartTween(string name)
        {
            var tween = cup.Transform.MoveTo(default, seconds: .5f);
            tween.ToObservable().Subscribe(value => events.Add($"{name} {value == tween}"), _ => events.Add("end"));
            return tween;
        }
    }

    [Fact]
    public void Disposed_subscription_kills_the_tween_without_an_event()
    {
        var dropped = cup.Transform.MoveTo(default, seconds: .5f);
        var stream = dropped.ToObservable();
        Assert.True(dropped.IsAlive);

        stream.Subscribe(_ => events.Add("never")).Dispose();
        Assert.False(dropped.IsAlive);
        Assert.Empty(events);
    }

    [Fact]
    public void Clicks_reach_all_subscribers_until_the_object_is_destroyed()
    {
        var clicks = cup.OnPointerClickAsObservable();
        Assert.Null(cup.Object.Get<ReactivePointerClicked>());

        clicks.Subscribe(_ => events.Add("1"), _ => events.Add("end"));
        clicks.Subscribe(_ => events.Add("2"));
        Assert.Single(cup.Object.GetAll<ReactivePointerClicked>()).OnPointerClick(new());

        cup.Object.Destroy();
        World.Step();
        Assert.Equal(["1", "2", "end"], events);
    }

    [Fact]
    public void Adding_a_range_raises_an_event_for_each_item()
    {
        ReactiveList<int> list = [1];
        ReactiveList<int> range = [2, 3];
        list.Added.Subscribe(item => events.Add($"{item}"));
        list.AddRange(range);
        Assert.Equal([1, 2, 3], list);
        Assert.Equal(["2", "3"], events);
    }
}
