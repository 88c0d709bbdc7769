using static Mobbi.AnimalNurturing.Audio_AnimalNurturing;

namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Tests for the wishes of the pet, and for its reactions to right and wrong treatment.</summary>
public sealed class WishTests : CareFixture
{
    public static TheoryData<Wish> Wishes => [.. Enum.GetValues<Wish>()];

    [Theory]
    [MemberData(nameof(Wishes))]
    public void Fulfilling_a_wish_earns_a_heart_and_is_followed_by_a_new_wish(Wish wish)
    {
        ShowWish(wish);
        TapBrickFor(wish);
        play.WaitUntil(() => House.expressions.Current is Expression.Happy or Expression.Sleeping, timeout: 5);

        Assert.Equal(2, House.hearts.Count);

        if (wish == Wish.Zzz)
        {
            play.Wait(1);
            TapBrick("AlarmClock");
            Assert.Equal(Expression.Happy, House.expressions.Current);
        }
        WaitForNewWish();
    }

    [Theory]
    [MemberData(nameof(Wishes))]
    public void Each_wrong_treatment_annoys_the_pet_more_and_is_followed_by_a_new_wish(Wish treatment)
    {
        List<Expression?> faces = [];
        for (int i = 0; i < 3; i++)
        {
            ShowWish(treatment == Wish.Pear ? Wish.Toy : Wish.Pear);
            TapBrickFor(treatment);
            play.Wait(treatment == Wish.Toilet ? 3.6f : 1.2f);
            faces.Add(House.expressions.Current);
            play.WaitUntil(() => !House.IsBusy(BusyStates.Washing | BusyStates.Eating | BusyStates.Playing), timeout: 8);
            WaitForNewWish();
        }
        bool isInBed = treatment is Wish.Toy or Wish.Zzz;

        Assert.Equal([Expression.Grumpy, isInBed ? Expression.Uncomfortable : Expression.Nauseous, Expression.Crying], faces);
    }

    [Fact]
    public void The_third_wrong_treatment_removes_two_hearts_and_two_layers_of_the_music()
    {
        for (int i = 0; i < 4; i++) House.hearts.AddHeart();
        play.Wait(3);

        Assert.True(Sound.IsPlaying(SFX.pets_background_layer_05));

        for (int i = 0; i < 3; i++)
        {
            ShowWish(Wish.Toy);
            TapBrickFor(Wish.Soup);
            play.Wait(1.5f);
        }

        Assert.Equal(3, House.hearts.Count);
        Assert.True(Sound.IsPlaying(SFX.pets_background_layer_03));
        Assert.False(Sound.IsPlaying(SFX.pets_background_layer_04));
        Assert.Equal([2, 2, 2, 0, 0], House.hearts.icons.Select(static heart => heart.Rect.Transform.LocalScale.X));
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
    public void Changing_rooms_keeps_the_wish_but_ends_the_night_and_closes_the_door()
    {
        ShowWish(Wish.Pear);
        play.Tap("Leaf").Wait(1);
        House.rooms.ChangeState(RoomState.Bathroom);
        play.Wait(1);
        House.rooms.ChangeState(RoomState.Bedroom);
        play.Wait(1);
        TapBrick("DayNight");
        play.Wait(1);
        House.rooms.ChangeState(RoomState.Kitchen);
        play.Wait(3);

        Assert.Equal(Wish.Pear, House.thoughtBubble.CurrentThought);
        Assert.True(House.thoughtBubble.ThoughtBubbleVisible);
        Assert.Equal(House.rooms.CurrentRoom!.lighting, House.rooms.CurrentRoom.stage.Lighting);
        Assert.Equal(default, play.Find("Leaf").Transform.LocalEulerAngles);
    }
}
