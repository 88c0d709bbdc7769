using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class RiderTests
{
    public RiderTests() => Meadow.Open();

    [Fact]
    public void Rider_moves_with_the_vehicle_and_its_wheels_turn_without_slipping()
    {
        var tractor = Toy.Tractor().Instantiate();
        var rider = Toy.Person(Characters.Farmer).Instantiate(tractor.Find("Seat")!.Transform);
        World.Step();
        var wheel = tractor.Require(Joint.WheelBackRight);
        float radius = wheel.LocalPosition.Y;
        float quarterTurn = radius * MathF.PI / 2;
        float initialZ = rider.Transform.Position.Z;

        const int Frames = 30;
        for (int i = 0; i < Frames; i++)
        {
            tractor.Transform.Position += new Vector3(0, 0, quarterTurn / Frames);
            World.Step();
        }

        Assert.Equal(quarterTurn, rider.Transform.Position.Z - initialZ, .05f);
        Assert.Equal(90, wheel.LocalEulerAngles.X, 1f);
    }
}
