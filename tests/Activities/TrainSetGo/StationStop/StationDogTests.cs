using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the dog at the station stop, which visits a bush and can be picked up by its owner.</summary>
public sealed class StationDogTests : StationStopFixture
{
    [Fact]
    public void After_half_a_minute_the_dog_lifts_its_leg_at_the_bush()
    {
        var dog = station.Dog!.Transform;
        play.Wait(25).WaitUntil(() => Angle.Between(dog.Up, Vector3.UnitY) > 20, timeout: 12);
        Assert.InRange(Vector3.Distance(dog.Position, station.Bush!.Position), 0, 1.1f);
        play.WaitUntil(() => Angle.Between(dog.Up, Vector3.UnitY) < 1, timeout: 4);
    }

    [Fact]
    public void A_dog_that_was_put_down_elsewhere_runs_to_the_bush_without_a_leap()
    {
        const float MaxStep = .5f;
        var dog = station.Dog!.Transform;
        DragAndHold(station.Dog, new(400, 120)).Lift();
        var position = dog.Position;

        play.WaitUntil(() =>
        {
            Assert.InRange(Vector3.Distance(position, dog.Position), 0, MaxStep);
            position = dog.Position;
            return Angle.Between(dog.Up, Vector3.UnitY) > 20;
        }, timeout: 45);
    }

    [Fact]
    public void The_dogs_owner_spins_it_round_and_puts_it_down_again()
    {
        var owner = station.trainStopTottles.Single(static guest => guest.pets.Count > 0);
        DragOnto(station.Dog, owner.petHoldPoint!);
        Assert.IsType<TSGTottleStates.SpinningState>(owner.CurrentState);
        play.Wait(4);

        Assert.True(station.Dog is { IsAttached: false, IsTouchable: true, IsDraggable: true });
    }

    [Fact]
    public void A_guest_cannot_take_the_dog_during_a_jump()
    {
        var owner = station.trainStopTottles.Single(static guest => guest.pets.Count > 0);
        EmptyToiletQueue();
        owner.AttachToPoint(toilet.toiletPoint!);
        play.WaitUntil(() => owner.CurrentState is JumpingState);
        Assert.False(owner.petHoldPoint!.CanAttach(station.Dog));
        play.WaitUntil(() => owner.petHoldPoint.CanAttach(station.Dog), timeout: 2);
    }
}
