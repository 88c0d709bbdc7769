namespace Mobbi.SchoolDays.Tests;

public sealed class ToyRocketTests : YardFixture
{
    [Fact]
    public void A_rocket_whose_open_door_is_tapped_again_waits_for_kids_on_their_way()
    {
        var door = Yard.rocket.door;
        door.OpenDoor();
        play.Wait(3);
        door.OpenDoor();
        play.Wait(8);
        Assert.True(door.isOpen);
    }

    [Fact]
    public void A_rocket_that_has_landed_takes_new_riders_while_the_others_still_get_out()
    {
        var rocket = Yard.rocket;
        var kids = Yard.kids;
        foreach (var rider in kids[..2])
        {
            rider.AttachToPoint(rocket.attachpoint);
            play.Wait(1);
        }
        rocket.LaunchSequence();
        play.Wait(1);
        Assert.True(rocket.controlPanel.IsTouchable && !rocket.CanTakeKids);

        play.WaitUntil(() => rocket.door.isOpen).Wait(.2f);
        var lateKid = kids[2];
        lateKid.AttachToPoint(rocket.attachpoint);
        Assert.Equal(rocket.attachpoint, lateKid.AttachPoint);

        play.WaitUntil(() => !rocket.HasLaunched);
        Assert.All(kids[..3], static kid => Assert.True(kid.Object.IsActive));
    }
}
