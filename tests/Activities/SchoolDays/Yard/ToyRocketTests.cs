namespace Mobbi.SchoolDays.Tests;

public sealed class ToyRocketTests : YardFixture
{
    static Rocket_BELL Rocket => Yard.rocket;

    [Fact]
    public void A_rocket_whose_open_door_is_tapped_again_waits_for_kids_on_their_way()
    {
        var door = Rocket.door;
        door.OpenDoor();
        play.Wait(3);
        door.OpenDoor();
        play.Wait(8);
        Assert.True(door.isOpen);
    }

    [Fact]
    public void A_rocket_that_has_landed_takes_new_riders_while_the_others_still_get_out()
    {
        LaunchWith(riders: Yard.kids[..2]);
        play.WaitUntil(static () => Rocket.door.isOpen).Wait(.2f);

        var lateKid = Yard.kids[2];
        lateKid.AttachToPoint(Rocket.attachpoint);
        Assert.Equal(Rocket.attachpoint, lateKid.AttachPoint);

        play.WaitUntil(static () => !Rocket.HasLaunched);
        Assert.All(Yard.kids[..3], static kid => Assert.True(kid.Object.IsActive));
    }

    [Fact]
    public void During_the_countdown_the_rocket_takes_no_kids_but_its_control_panel_can_be_touched()
    {
        LaunchWith(riders: Yard.kids[..2]);

        Assert.True(Rocket.controlPanel.IsTouchable);
        Assert.False(Rocket.CanTakeKids);
    }

    void LaunchWith(List<Tottle_BELL> riders)
    {
        foreach (var rider in riders)
        {
            rider.AttachToPoint(Rocket.attachpoint);
            play.Wait(1);
        }
        Rocket.LaunchSequence();
        play.Wait(1);
    }
}
