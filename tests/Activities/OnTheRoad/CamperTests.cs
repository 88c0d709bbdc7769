namespace Mobbi.OnTheRoad.Tests;

/// <summary>Tests for the campers in their bed, at the fire and with the guitar.</summary>
public sealed class CamperTests : CampFixture
{
    [Fact]
    public void A_pot_dropped_above_the_fire_hangs_there()
    {
        LetDulvaOut();
        play.Tap("Pot").Wait(3).Drag("Pot", onto: "Hook").Wait(1);

        Assert.True(Camp.campfire.IsPotAttached);
    }

    [Fact]
    public void A_pot_taken_from_a_camper_on_the_way_to_the_fire_stays_where_it_was_put()
    {
        LetDulvaOut();
        play.Tap("Pot").Wait(3);
        var pot = Camp.campfire.pot;
        pot.Object.Name = "Soup";
        Dulva.Transform.Position = new(-3, 0, -.8f);
        GiveTo(Dulva, pot);

        play.Wait(.3f).Tap(Dulva.Object.Name).Wait(.3f).Drag("Soup", to: new(-3, 2, -.4f), holdSeconds: 4);
        play.Wait(1);

        Assert.Equal(pot.GroundAttachPoint, pot.AttachPoint);
    }

    [Fact]
    public void A_camper_who_gets_the_guitar_at_the_edge_of_the_screen_faces_the_player()
    {
        GiveGuitarToDulvaAtEdge();

        Assert.InRange(Dulva.Transform.Forward.Z, -1.01f, -.99f);
    }

    [Fact]
    public void The_guitar_can_be_taken_away_even_at_the_edge_of_the_screen()
    {
        GiveGuitarToDulvaAtEdge();

        play.Drag("Guitar", onto: "Car").Wait(3);

        Assert.False(Dulva.IsHoldingProp);
        Assert.True(Camp.guitar.IsPlacedOnGround);
    }

    void GiveGuitarToDulvaAtEdge()
    {
        LetBothCampersOut();
        Dulva.Transform.SetPose(new(-3.76f, 0, -.8f), Angle.Euler(0, 90, 0));
        play.Tap("Guitar").Wait(1);
        Assert.Contains(Camp.guitar, Dulva.HeldProps);
    }

    [Fact]
    public void A_camper_taken_out_of_bed_does_not_stand_inside_the_bed()
    {
        LetDulvaOut();
        play.Tap("Bed").Wait(4);
        var bed = Camp.bed.Require<Collider>().Bounds;
        Dulva.bedAttachPoint.Attach(Dulva);

        play.Wait(1).Drag(Dulva.Object.Name, to: new(bed.Max.X - .5f, .5f, bed.Min.Z)).Wait(3);

        Assert.False(Dulva.IsAttached);
        Assert.True(Dulva.Transform.Position.Z < bed.Min.Z);
    }

    [Fact]
    public void A_camper_carried_to_bed_sleeps_until_a_tap_and_tapping_the_bed_starts_another_night()
    {
        LetDulvaOut();
        play.Tap("Bed").Wait(3).Drag(Dulva.Object.Name, onto: "Sleeping position").Wait(5);
        for (int night = 0; night < 2; night++)
        {
            Assert.Equal(Dulva.bedAttachPoint, Dulva.AttachPoint);
            Assert.IsType<SleepingState>(Dulva.CurrentState);

            play.Tap(Dulva.Object.Name).Wait(4);
            Assert.True(Dulva.IsIdle);

            play.Tap("Bed").Wait(5);
        }
    }

    [Fact]
    public void A_camper_stays_in_place_if_the_finger_slips_during_a_tap()
    {
        LetDulvaOut();
        var position = Dulva.Transform.Position;

        var finger = play.Touch(position.Add(y: .6f));
        finger.MoveTo(finger.Position + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift().Wait(.5f);

        Assert.Equal(0, Vector3.Distance(position, Dulva.Transform.Position), .2f);
    }
}
