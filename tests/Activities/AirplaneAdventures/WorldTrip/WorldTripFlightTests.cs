using CharacterId = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures.Tests;

public sealed class WorldTripFlightTests : WorldTripFixture
{
    [Fact]
    public void Many_taps_during_a_flight_land_the_plane_only_once()
    {
        int greetingCount = 0;
        game.airplane.animationEvents.AirplaneGreetEvent += () => greetingCount++;

        TakeOff();
        while (game.airplane.State == WW_Airplane.STATE.flying)
        {
            game.airplane.LidTapped();
            play.Wait(.2f);
        }
        play.Wait(20);

        Assert.Equal(WW_Airplane.STATE.landed, game.airplane.State);
        Assert.Equal(1, greetingCount);
    }

    [Fact]
    public void Passengers_of_the_flying_plane_answer_a_tap_even_if_the_finger_slips()
    {
        TakeOff();
        var pilot = (WW_Character)game.airplane.seatPegs[0].AttachedItem!;
        int tapCount = 0;
        pilot.OnTapEvent += _ => tapCount++;

        var head = PixelOf(pilot.HeadTransform.Position);
        play.Touch(head).MoveTo(head + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift();

        Assert.Equal(1, tapCount);
    }

    [Fact]
    public void The_plane_does_not_take_off_while_a_passenger_is_held_over_the_seat()
    {
        game.airplane.Open();
        play.Wait(2);
        foreach (var peg in game.airplane.seatPegs[1..]) ((WW_Character)peg.AttachedItem!).LeaveSeat();
        var pilot = (WW_Character)game.airplane.seatPegs[0].AttachedItem!;
        var head = PixelOf(pilot.HeadTransform.Position);
        var finger = play.Touch(head).MoveTo(head + new Vector2(0, 40)).Wait(.5f);
        Assert.True(pilot.IsDragged);
        Assert.Equal(game.airplane.seatPegs[0], pilot.Seat);

        game.airplane.LidTapped();
        Assert.Equal(WW_Airplane.STATE.landed, game.airplane.State);

        finger.Lift().Wait(1);
        game.airplane.LidTapped();
        Assert.Equal(WW_Airplane.STATE.takingOff, game.airplane.State);
    }

    [Fact]
    public void A_character_who_falls_while_the_plane_is_away_is_back_on_the_ground_when_the_plane_returns()
    {
        LandOnTheIsland();
        var islander = FindCharacter(CharacterId.IslandLady);
        TakeOff();
        islander.Transform.Position += new Vector3(0, 20, 0);
        islander.Drop();

        game.LandAirplane();
        play.Wait(15);
        Assert.False(islander.Object.IsActiveInHierarchy);

        LandOnTheIsland();
        Assert.Equal(0, islander.Transform.Position.Y, 2);
    }
}
