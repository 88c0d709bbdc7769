/*
 * Seats a rider on a pony and then on a bench, and sends a stallholder to his station with a pot.
 * Put does the seating by dropping the rider one unit above the seat's peg.
 */
using Mobbi;

namespace Toybox.Examples.Tests;

public sealed class PonyYardTests
{
    readonly Play play;

    public PonyYardTests()
    {
        Examples.Register();
        play = Play.Open("Examples/Pony yard");
    }

    [Fact]
    public void One_rides_across_the_yard_and_rests_on_a_bench()
    {
        var mei = play.Find<Rider>("Mei");
        var pony = play.Find<Pony>("Pony");
        Put(mei, pony.Object.GetBelow<BaseSnapPeg>()!);
        Assert.Same(mei, pony.MountedHuman);
        play.Tap("Pony").Run(2);
        Assert.True(pony.IsWalking() && mei.Animator!.GetFloat("rodeoSpeed") > 1);
        play.RunUntil(() => pony.CurrentWalkSpeed == 0);
        // The pony has stopped, and the rider must have come along to within .3.
        Assert.Equal(pony.Transform.Position.X, mei.Transform.Position.X, .3f);

        Put(mei, play.Find("Bench").GetBelow<BaseSnapPeg>()!);
        Assert.True(mei.IsSitting());
        // Sitting down elsewhere must also free the pony.
        Assert.Null(pony.MountedHuman);
    }

    [Fact]
    public void The_stallholder_takes_a_pot_along_to_his_station()
    {
        var cook = play.Find<Stallholder>("Stallholder");
        play.Drag("Red pot", onto: "Stallholder", holdFor: .3f).Run(.3f);
        Assert.Equal("Red pot", cook.itemHoldParent!.Children[0].Name);
        play.Tap("Stallholder").Run(9);
        // Compared without tolerance, so the walk has to be over within the 9 seconds.
        Assert.Equal(cook.stations[0].StandingPlace.Position, cook.Transform.Position);
    }

    // By the middle: the feet come down on the seat.
    void Put(Rider rider, BaseSnapPeg seat) => play.Drag(rider.Name, seat.Transform.Position + new Vector3(0, 1, 0), holdFor: .6f).Run(.5f);
}
