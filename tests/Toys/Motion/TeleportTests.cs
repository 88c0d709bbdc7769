using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class TeleportTests
{
    public TeleportTests() => Meadow.Open();

    sealed class Puppet : Component, IDragBegin
    {
        public void OnDragBegin(PointerEvent pointer) => Transform.Position += new Vector3(2, 0, 0);
    }

    [Fact]
    public void Body_glides_to_the_place_to_which_a_figure_is_teleported()
    {
        var leo = Toy.Person(Characters.Leo).Instantiate();
        var body = leo.Require(Joint.Root);
        World.Simulate(.1f);
        var last = (body.Position, body.Forward);

        leo.Transform.SetPose(new(3, 1, 0), Angle.Euler(0, 180, 0));
        for (int frame = 0; frame < 15; frame++)
        {
            World.Step();
            Assert.InRange(Vector3.Distance(last.Position, body.Position), 0, .5f);
            Assert.InRange(Angle.Between(last.Forward, body.Forward), 0, 30);
            last = (body.Position, body.Forward);
        }

        Assert.Equal(0, Vector3.Distance(new(3, 1, 0), body.Position), .01f);
    }

    [Fact]
    public void Rider_stays_on_a_vehicle_that_is_teleported()
    {
        var tractor = Toy.Tractor().Instantiate();
        var seat = tractor.Find("Seat")!.Transform;
        var rider = Toy.Person(Characters.Farmer).Instantiate(seat);
        World.Simulate(.1f);

        tractor.Transform.Position += new Vector3(3, 0, 0);
        World.Step();

        Assert.Equal(0, Vector3.Distance(seat.Position, rider.Require(Joint.Root).Position), .1f);
    }

    [Fact]
    public void Body_of_a_dragged_figure_does_not_lag_behind_the_finger()
    {
        var leo = Toy.Person(Characters.Leo).Instantiate();
        leo.Add<Puppet>();
        World.Simulate(.1f);
        var pixel = Camera.Main!.ToScreen(leo.Require<RiggedModelRenderer>().Bounds.Centre).AsVector2();

        Pointers.Press(0, pixel);
        World.Step();
        Pointers.Move(0, pixel + new Vector2(Pointers.FingertipPixels, 0));
        World.Step();

        Assert.Equal(2, leo.Require(Joint.Root).Position.X, .1f);
    }
}
