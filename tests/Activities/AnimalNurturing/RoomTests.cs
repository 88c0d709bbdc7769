namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Tests for the rooms of the house: the bed, the furniture and the display of hearts.</summary>
public sealed class RoomTests : CareFixture
{
    [Fact]
    public void A_sleeping_pet_stays_in_its_room_until_the_alarm_clock_wakes_it()
    {
        ShowWish(Wish.Zzz);
        play.Tap("Pet");
        play.Wait(.1f);
        TapBrickFor(Wish.Zzz);
        // Waits until the pet has finished the jump with which it reacts to the stroke.
        play.Wait(12);

        Assert.False(House.roomButtons.panel.IsInteractable);

        play.Tap("Pet");
        play.Wait(1);

        Assert.Equal(Expression.Sleeping, House.expressions.Current);
        Assert.Equal(["AlarmClock brick"],
            House.rooms.CurrentRoom!.room_bricks.Where(static brick => brick.IsTouchable).Select(static brick => brick.Name));
    }

    [Theory]
    [InlineData(RoomState.Bathroom, "Toilet", Wish.Toilet)]
    [InlineData(RoomState.Bathroom, "Tub", Wish.Soap)]
    [InlineData(RoomState.Bathroom, "Shower pole", Wish.Shower)]
    [InlineData(RoomState.Bedroom, "Toy chest", Wish.Toy)]
    public void Tapping_furniture_highlights_its_brick_without_using_it(RoomState room, string furniture, Wish wish)
    {
        House.rooms.ChangeState(room);
        play.Wait(1).Tap(furniture);
        play.WaitUntil(() => Angle.Between(FindBrick(wish).Transform.LocalRotation, Quaternion.Identity) > 4, timeout: .5f).Wait(1);

        Assert.Equal(1, House.hearts.Count);
        Assert.False(House.IsBusy(BusyStates.Washing | BusyStates.Playing));
    }

    [Theory]
    [InlineData(Wish.Toilet)]
    [InlineData(Wish.Soap)]
    public void The_pet_does_not_stand_up_in_the_tub_or_on_the_toilet_to_show_how_it_feels(Wish wish)
    {
        ShowWish(wish);
        TapBrickFor(wish);
        play.Wait(.8f);

        Assert.Equal(1, House.pet.petObject!.Require<Animator>().Pose.SittingAmount, .01f);
    }

    [Fact]
    public void A_tap_with_a_slipping_finger_turns_day_into_night_and_not_back()
    {
        House.rooms.ChangeState(RoomState.Bedroom);
        play.Wait(1);
        var brick = play.GetTouchPoint("DayNight brick");
        play.Touch(brick).MoveTo(brick + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift().Wait(4);

        Assert.Equal(play.Find<DayNightBrick_PETS>("DayNight brick").nightLighting, House.rooms.CurrentRoom!.stage.Lighting);
    }

    [Fact]
    public void The_last_heart_flashes_but_is_not_removed()
    {
        var heart = House.hearts.icons[0];
        House.hearts.RemoveHeart();
        play.Wait(.2f);

        Assert.InRange(heart.Colour.Alpha, .1f, .4f);

        play.Wait(2);

        Assert.Equal((1, RgbaColour.White), (House.hearts.Count, heart.Colour));
    }
}
