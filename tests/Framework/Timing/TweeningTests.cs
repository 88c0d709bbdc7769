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
        cup = new SceneObject("Cup").Add<BaseProp>();
        spot = new SceneObject("Spot").Add<AttachPoint>();
        spot.Transform.SetPose(new(4, 0, 0), Angle.Euler(0, 90, 0));
    }

    [Fact]
    public void A_prop_hops_onto_a_free_point()
    {
        Assert.True(cup.TryHopToAttachPoint(spot, 2, 1, () => events.Add($"{cup.AttachPoint?.Name}")));
        Assert.False(new SceneObject().Add<BaseProp>().TryHopToAttachPoint(spot, 2, 1));
        World.Simulate(.5f);
        Assert.True(cup.Transform.Position.Y > 1.9f);
        Assert.False(cup.IsAttached || spot.IsAvailable);
        World.Simulate(1);
        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.Equal(spot, cup.AttachPoint);
        Assert.False(spot.IsReservedFor(cup));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, spot.Transform.Rotation), .01f);
        Assert.Equal(["Spot"], events);
    }

    [Fact]
    public void A_prop_does_not_go_after_a_point_that_is_carried_off_meanwhile()
    {
        cup.TryHopToAttachPoint(spot, 2, 1, () => events.Add($"{cup.IsAttached}"));
        World.Simulate(.5f);
        spot.Transform.Position = new(-4, 0, 0);
        World.Simulate(1);
        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.True(spot.IsAvailable);
        Assert.Equal(["False"], events);
    }

    [Fact]
    public void A_child_may_take_a_prop_out_of_its_hop()
    {
        var play = PlaySession.Open<FlatTestScene>();
        var teacup = FlatTestScene.AddBox("Teacup").Add<BaseProp>(prop => prop.returnToOrigin = false);
        var shelf = FlatTestScene.AddBox("Shelf", x: 4).Add<AttachPoint>();
        teacup.TryHopToAttachPoint(shelf, 2, 1, () => events.Add("never"));
        play.Wait(.4f);
        int pointerId = play.Press("Teacup");
        play.Move(pointerId, FlatTestScene.PixelAt(-3, 1), .2f);
        var taken = teacup.Transform.Position;
        play.Release(pointerId).Wait(1);
        Assert.Equal(taken, teacup.Transform.Position);
        Assert.False(teacup.IsAttached);
        Assert.True(shelf.IsAvailable);
        Assert.Empty(events);
    }

    [Fact]
    public void A_finger_that_takes_a_prop_out_of_its_hop_and_lets_go_at_once_ends_the_hop()
    {
        var play = PlaySession.Open<FlatTestScene>();
        var teacup = FlatTestScene.AddBox("Teacup").Add<BaseProp>(prop => prop.returnToOrigin = false);
        var shelf = FlatTestScene.AddBox("Shelf", x: 4).Add<AttachPoint>();
        teacup.TryHopToAttachPoint(shelf, 2, 1, () => events.Add("never"));
        int pointerId = play.Wait(.4f).Press("Teacup");
        Pointers.Move(pointerId, FlatTestScene.PixelAt(-3, 1));
        play.Release(pointerId);
        Assert.True(shelf.IsAvailable);
        play.Wait(1);
        Assert.False(teacup.IsAttached);
        Assert.Empty(events);
    }

    [Fact]
    public void A_wobble_leaves_a_thing_as_it_is_and_where_it_has_been_carried_meanwhile()
    {
        var image = new SceneObject("Image").Add<UiImage>();
        cup.Transform.Wobble();
        image.Wobble();
        World.Simulate(.1f);
        Assert.True(cup.Transform.Position.Y > .2f);
        Assert.True(Angle.Between(cup.Transform.Rotation, Quaternion.Identity) > 5 && cup.Transform.Forward.NearlyEquals(Vector3.UnitZ));
        Assert.True(Angle.Between(image.Transform.Rotation, Quaternion.Identity) > 5);
        var carriedTo = cup.Transform.Position = new(3, 1, 0);
        World.Simulate(1);
        Assert.True(cup.Transform.Position.NearlyEquals(carriedTo));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, Quaternion.Identity), .1f);
        Assert.Equal(0, Angle.Between(image.Transform.Rotation, Quaternion.Identity), .1f);
    }

    [Fact]
    public void A_glide_tells_its_end_once_whichever_way_it_comes()
    {
        Tweener Start(string name)
        {
            var tween = cup.Transform.MoveTo(default, .5f);
            tween.ToObservable().Subscribe(told => this.events.Add($"{name} {told == tween}"), _ => events.Add("end"));
            return tween;
        }
        Start("done");
        Start("killed").Kill();
        Assert.Equal(["killed True", "end"], events);
        World.Simulate(1);
        Assert.Equal(["done True", "end"], events[2..]);

        var dropped = cup.Transform.MoveTo(default, .5f);
        var stream = dropped.ToObservable();
        Assert.True(dropped.IsAlive);
        stream.Subscribe(_ => events.Add("never")).Dispose();
        Assert.False(dropped.IsAlive);
        Assert.Equal(4, events.Count);
    }

    [Fact]
    public void Clicks_reach_all_subscribers_until_the_object_goes()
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
    public void A_list_takes_all_of_another_one_by_one()
    {
        ReactiveList<int> target = [1];
        ReactiveList<int> more = [2, 3];
        target.Added.Subscribe(item => events.Add($"{item}"));
        target.AddRange(more);
        Assert.Equal([1, 2, 3], target);
        Assert.Equal(["2", "3"], events);
    }
}
