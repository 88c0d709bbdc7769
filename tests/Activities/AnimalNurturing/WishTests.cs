using static Mobbi.AnimalNurturing.Audio_AnimalNurturing;

namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Tests for the wishes of the pet, and for its reactions when they are fulfilled, misunderstood or ignored.</summary>
public sealed class WishTests : CareFixture
{
    public static TheoryData<Wish> WishesByDay => [.. Enum.GetValues<Wish>().Except([Wish.Zzz])];

    public static TheoryData<Wish> TreatmentsOutOfBed => [.. Enum.GetValues<Wish>().Except([Wish.Toy, Wish.Zzz])];

    [Theory]
    [MemberData(nameof(WishesByDay))]
    public void Fulfilling_a_wish_earns_a_heart_and_is_followed_by_a_new_wish(Wish wish)
    {
        ShowWish(wish);
        TapBrickFor(wish);

        play.WaitUntil(() => House.expressions.Current == Expression.Happy, timeout: 5);
        Assert.Equal(2, House.hearts.Count);
        WaitForNewWish();
    }

    [Fact]
    public void A_pet_that_wished_to_sleep_is_happy_and_makes_a_new_wish_when_the_alarm_clock_wakes_it()
    {
        ShowWish(Wish.Zzz);
        TapBrickFor(Wish.Zzz);
        play.WaitUntil(() => House.expressions.Current == Expression.Sleeping, timeout: 5);
        Assert.Equal(2, House.hearts.Count);

        play.Wait(1);
        TapBrick("AlarmClock");

        Assert.Equal(Expression.Happy, House.expressions.Current);
        WaitForNewWish();
    }

    [Theory]
    [MemberData(nameof(TreatmentsOutOfBed))]
    public void Each_wrong_treatment_annoys_the_pet_more(Wish treatment) =>
        Assert.Equal([Expression.Grumpy, Expression.Nauseous, Expression.Crying], TreatWronglyThreeTimes(treatment));

    [Theory]
    [InlineData(Wish.Toy)]
    [InlineData(Wish.Zzz)]
    public void Each_wrong_treatment_in_bed_annoys_the_pet_more(Wish treatment) =>
        Assert.Equal([Expression.Grumpy, Expression.Uncomfortable, Expression.Crying], TreatWronglyThreeTimes(treatment));

    // Gives the pet the wrong treatment three times, and returns its facial expression after each one.
    List<Expression?> TreatWronglyThreeTimes(Wish treatment)
    {
        float reactionSeconds = treatment == Wish.Toilet ? 3.6f : 1.2f;
        List<Expression?> faces = [];
        for (int i = 0; i < 3; i++)
        {
            ShowWish(treatment == Wish.Pear ? Wish.Toy : Wish.Pear);
            TapBrickFor(treatment);
            play.Wait(reactionSeconds);
            faces.Add(House.expressions.Current);
            play.WaitUntil(() => !House.IsBusy(BusyStates.Washing | BusyStates.Eating | BusyStates.Playing), timeout: 8);
            WaitForNewWish();
        }
        return faces;
    }

    [Fact]
    public void The_third_wrong_treatment_removes_two_hearts()
    {
        FillHearts();

        ServeUnwantedSoupThreeTimes();

        Assert.Equal(3, House.hearts.Count);
        Assert.Equal([2, 2, 2, 0, 0], House.hearts.icons.Select(static heart => heart.Rect.Transform.LocalScale.X));
    }

    [Fact]
    public void The_third_wrong_treatment_removes_two_layers_of_the_music()
    {
        FillHearts();
        Assert.True(Sound.IsPlaying(SFX.pets_background_layer_05));

        ServeUnwantedSoupThreeTimes();

        Assert.True(Sound.IsPlaying(SFX.pets_background_layer_03));
        Assert.False(Sound.IsPlaying(SFX.pets_background_layer_04));
    }

    void FillHearts()
    {
        while (House.hearts.Count < House.hearts.icons.Length) House.hearts.AddHeart();
        play.Wait(3);
    }

    void ServeUnwantedSoupThreeTimes()
    {
        for (int i = 0; i < 3; i++)
        {
            ShowWish(Wish.Toy);
            TapBrickFor(Wish.Soup);
            play.Wait(1.5f);
        }
    }

    [Fact]
    public void A_neglected_pet_is_bored_then_sulks_and_then_makes_a_new_wish()
    {
        ShowWish(Wish.Soap);
        House.lackOfCare.ResetTimer();
        House.lackOfCare.RestartTimer();
        play.WaitUntil(() => House.expressions.Current == Expression.Grumpy, timeout: 21);
        play.WaitUntil(() => !House.thoughtBubble.ThoughtBubbleVisible, timeout: 11);
        WaitForNewWish();
    }

    [Fact]
    public void Changing_rooms_keeps_the_wish()
    {
        ShowWish(Wish.Pear);

        House.rooms.ChangeState(RoomState.Bathroom);
        play.Wait(3);

        Assert.Equal(Wish.Pear, House.thoughtBubble.CurrentThought);
        Assert.True(House.thoughtBubble.ThoughtBubbleVisible);
    }

    [Fact]
    public void Changing_rooms_ends_the_night()
    {
        House.rooms.ChangeState(RoomState.Bedroom);
        play.Wait(1);
        TapBrick("DayNight");
        play.Wait(1);

        House.rooms.ChangeState(RoomState.Kitchen);
        play.Wait(3);

        var kitchen = House.rooms.CurrentRoom!;
        Assert.Equal(kitchen.lighting, kitchen.stage.Lighting);
    }

    [Fact]
    public void A_wish_outlasts_the_night()
    {
        ShowWish(Wish.Pear);
        House.rooms.ChangeState(RoomState.Bedroom);
        play.Wait(1);

        TapBrick("DayNight");
        play.Wait(1);
        House.rooms.ChangeState(RoomState.Kitchen);
        play.Wait(3);

        Assert.Equal(Wish.Pear, House.thoughtBubble.CurrentThought);
        Assert.True(House.thoughtBubble.ThoughtBubbleVisible);
    }

    [Fact]
    public void The_open_door_is_closed_when_the_player_returns_to_its_room()
    {
        ShowWish(Wish.Pear);
        play.Tap("Leaf").Wait(1);
        Assert.NotEqual(default, play.Find("Leaf").Transform.LocalEulerAngles);

        House.rooms.ChangeState(RoomState.Bathroom);
        play.Wait(1);
        House.rooms.ChangeState(RoomState.Kitchen);
        play.Wait(3);

        Assert.Equal(default, play.Find("Leaf").Transform.LocalEulerAngles);
    }
}
