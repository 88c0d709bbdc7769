namespace Mobbi.PlayHouse.Tests;

public sealed class RockingHorseTests : PlayroomFixture
{
    [Fact]
    public void A_kid_dragged_by_the_head_gets_onto_the_horse()
    {
        var kid = FindStandingKid();

        play.DragByHead(kid, room.RockingHorseSnapPeg.Transform.Position);

        Assert.True(kid.IsOnHorse);
    }

    [Fact]
    public void A_kid_dragged_off_the_horse_by_the_head_stays_off()
    {
        var kid = FindStandingKid();
        var saddle = room.RockingHorseSnapPeg.Transform;
        play.DragByHead(kid, saddle.Position).Wait(1);

        play.DragByHead(kid, saddle.Position.Add(y: -.2f));

        Assert.Null(kid.Seat);
    }

    [Fact]
    public void Two_taps_with_a_sliding_finger_throw_the_rider_off()
    {
        var kid = room.KidsInScene[1];
        var horse = room.playroomRockingHorse;
        play.Carry(kid, horse.saddle.Transform.Position).Wait(1);

        play.TapWithSlidingFinger(horse.Transform.Position).Wait(1.5f);
        Assert.True(kid.IsOnHorse);

        play.TapWithSlidingFinger(horse.Transform.Position).Wait(1.5f);
        Assert.False(kid.IsOnHorse);
    }

    [Fact]
    public void The_horse_follows_its_finger_when_a_second_one_taps_it()
    {
        var horse = room.playroomRockingHorse.Transform;
        var grip = TestHouse.PixelOf(horse.Position);
        var finger = play.Touch(grip).MoveTo(grip.Add(x: 60));

        play.Tap(horse.Position);
        finger.MoveTo(grip.Add(x: -200)).Wait(.1f);

        Assert.Equal(0, Angle.Difference(PlayroomRockingHorse.MaxBackAngle, horse.LocalEulerAngles.X), .5f);
    }

    [Fact]
    public void A_kid_who_flees_from_a_falling_rider_does_not_run_into_another_one()
    {
        const float MinDistance = .7f;
        var (standing, rider, fleeing) = (room.KidsInScene[0], room.KidsInScene[1], room.KidsInScene[2]);
        play.Carry(standing, room.runAwayPoint.Position).Wait(2);
        play.Carry(fleeing, room.rockingHorseBackflipPoint.Position).Wait(2);
        play.Carry(rider, room.RockingHorseSnapPeg.Transform.Position).Wait(1);

        play.Tap("Rocking horse").Wait(1.5f).Tap("Rocking horse").Wait(3);

        Assert.Null(rider.Seat);
        Assert.True(Vector3.Distance(standing.Transform.Position, fleeing.Transform.Position) > MinDistance);
    }

    PlayroomKid FindStandingKid() => room.KidsInScene.Find(static kid => kid.Seat is null)!;

    [Fact]
    public void Five_changes_of_direction_throw_the_rider_off_and_free_the_saddle()
    {
        const int DirectionChanges = 5;
        var kid = room.KidsInScene[1];
        var horse = room.playroomRockingHorse;
        play.Carry(kid, horse.saddle.Transform.Position);

        var grip = TestHouse.PixelOf(horse.Transform.Position);
        var finger = play.Touch(grip);
        for (int change = 0; change < DirectionChanges; change++)
        {
            Assert.False(horse.BackFlipped);
            finger.MoveTo(grip.Add(x: change % 2 == 0 ? 80 : -80), seconds: .25f);
        }
        finger.Lift().Wait(1.5f);

        Assert.Null(kid.Seat);
        Assert.Null(horse.saddle.AttachedItem);
    }
}
