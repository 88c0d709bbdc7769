using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using R3;

namespace Toybox.Framework.Tests;

public sealed class TweeningTests
{
    sealed class Spot : AttachPoint
    {
        public IAttachable? reserved;

        public override float SnapDistance { get; set; }
        public override bool IsAvailable => reserved is null;

        public override bool ReserveFor(IAttachable item)
        {
            reserved = item;
            return true;
        }

        /// <summary>
        /// Only the item that holds the reservation can free the point, but the result is true in
        /// either case.
        /// </summary>
        public override bool CancelReservationFor(IAttachable item)
        {
            if (reserved == item) reserved = null;
            return true;
        }
    }

    sealed class Cup : BaseProp
    {
        public AttachPoint? on;
        public bool isHeld;

        public override bool IsDragging => isHeld;
        public override void AttachToPoint(AttachPoint? point) => on = point;
        public override void Detach() => on = null;
    }

    readonly List<string> told = [];
    readonly Cup cup;
    readonly Spot spot;

    public TweeningTests()
    {
        World.Start();
        cup = new SceneObject("Cup").With<Cup>();
        spot = new SceneObject("Spot").With<Spot>();
        // The turn of 90 degrees lets a test see that a hop takes over the rotation as well as the
        // position.
        spot.Transform.SetPose(new(4, 0, 0), Angle.Turn(0, 90, 0));
    }

    [Fact]
    public void A_prop_hops_onto_a_free_point()
    {
        // The callback reads the attach point at the moment it is called, so "Spot" in the list
        // proves that the prop was attached first.
        Assert.True(cup.TryHopToAttachPoint(spot, 2, 1, () => told.Add($"{cup.on?.Name}")));
        // The first hop has already reserved the point, so a second prop is refused at once.
        Assert.False(new SceneObject().With<Cup>().TryHopToAttachPoint(spot, 2, 1));
        World.Run(.5f);
        // Half way through the hop of one second the prop is close to its greatest height of 2,
        // and it is not attached until it lands.
        Assert.True(cup.Transform.Position.Y > 1.9f);
        Assert.Null(cup.on);
        World.Run(1);
        Assert.Equal((new(4, 0, 0), spot, null), (cup.Transform.Position, cup.on, spot.reserved));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, spot.Transform.Rotation), .01f);
        Assert.Equal(["Spot"], told);
    }

    [Fact]
    public void A_child_may_take_a_prop_out_of_its_hop()
    {
        cup.TryHopToAttachPoint(spot, 2, 1, () => told.Add("never"));
        World.Run(.5f);
        // A prop that is being dragged leaves its hop in the next frame. It stays where it was
        // taken, the reservation is given back and the callback is not called.
        cup.isHeld = true;
        World.Step();
        var taken = cup.Transform.Position;
        World.Run(1);
        Assert.Equal((taken, null, null), (cup.Transform.Position, cup.on, spot.reserved));
        Assert.Empty(told);
    }

    [Fact]
    public void A_wobble_ends_where_it_began()
    {
        var image = new SceneObject("Image").With<UiImage>();
        cup.Transform.Wobble();
        image.Wobble();
        World.Run(.1f);
        Assert.True(cup.Transform.Position.Y > .2f);
        // The forward direction hardly changes although the rotation does, so the prop tilts
        // around its z axis.
        Assert.True(Angle.Between(cup.Transform.Rotation, Quaternion.Identity) > 5 && cup.Transform.Forward.IsNear(Vector3.UnitZ));
        Assert.True(Angle.Between(image.Transform.Rotation, Quaternion.Identity) > 5);
        World.Run(1);
        Assert.True(cup.Transform.Position.IsNear(default));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, Quaternion.Identity), .1f);
        Assert.Equal(0, Angle.Between(image.Transform.Rotation, Quaternion.Identity), .1f);
    }

    [Fact]
    public void A_glide_tells_its_end_once_whichever_way_it_comes()
    {
        Glide Start(string name)
        {
            var glide = cup.Transform.GlideTo(default, .5f);
            // The parameter hides the list of the same name, hence this.told. The second callback
            // runs when the stream completes.
            glide.ToObservable().Subscribe(told => this.told.Add($"{name} {told == glide}"), _ => told.Add("end"));
            return glide;
        }
        Start("done");
        // Killing a glide reports it and completes its stream immediately. The first glide on the
        // same transform goes on and reports its own end later.
        Start("killed").Kill();
        Assert.Equal(["killed True", "end"], told);
        World.Run(1);
        Assert.Equal(["done True", "end"], told[2..]);

        var dropped = cup.Transform.GlideTo(default, .5f);
        var stream = dropped.ToObservable();
        Assert.True(dropped.IsAlive);
        // Disposing the subscription kills the glide without telling the subscriber, so the list
        // keeps its 4 entries.
        stream.Subscribe(_ => told.Add("never")).Dispose();
        Assert.False(dropped.IsAlive);
        Assert.Equal(4, told.Count);
    }

    [Fact]
    public void Clicks_reach_all_subscribers_until_the_object_goes()
    {
        var clicks = cup.OnPointerClickAsObservable();
        // The component that receives clicks is added on subscription, not when the stream is
        // created. Both subscribers then share a single one.
        Assert.Null(cup.Object.Get<ReactivePointerClicked>());
        clicks.Subscribe(_ => told.Add("1"), _ => told.Add("end"));
        clicks.Subscribe(_ => told.Add("2"));
        Assert.Single(cup.Object.GetAll<ReactivePointerClicked>()).OnPointerClick(new());
        cup.Object.Destroy();
        World.Step();
        // Destroying the object completes the streams. Only the first subscriber passed a callback
        // for that, so "end" appears once.
        Assert.Equal(["1", "2", "end"], told);
    }

    [Fact]
    public void A_list_takes_all_of_another_one_by_one()
    {
        ReactiveList<int> target = [1], more = [2, 3];
        target.Added.Subscribe(item => told.Add($"{item}"));
        target.AddRange(more);
        Assert.Equal([1, 2, 3], target);
        // The 1 was in the list before the subscription and is not reported.
        Assert.Equal(["2", "3"], told);
    }
}
