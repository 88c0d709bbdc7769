using static Mobbi.AnimalNurturing.Audio_AnimalNurturing;

namespace Mobbi.AnimalNurturing.Tests;

public sealed class CareTests
{
    readonly PlaySession play;

    public CareTests()
    {
        AnimalNurturingSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene(AnimalNurturingSet.SceneName)).Wait(1.5f);
        House.pet.SelectOption(PetType.Cat);
        // Waits until the pet has greeted the player and shows its first wish.
        play.Wait(4);
    }

    static SceneController_PETSMenu House => SceneController_PETSMenu.Instance;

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

    void StrokeAndWait()
    {
        const float StrokeInterval = 2.1f;
        House.petting.StrokePet();
        play.Wait(StrokeInterval);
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
    public void The_last_heart_flashes_but_is_not_removed()
    {
        var heart = House.hearts.icons[0];
        House.hearts.RemoveHeart();
        play.Wait(.2f);

        Assert.InRange(heart.Colour.Alpha, .1f, .4f);

        play.Wait(2);

        Assert.Equal((1, RgbaColour.White), (House.hearts.Count, heart.Colour));
    }

    [Fact]
    public void The_pet_cries_with_both_eyes()
    {
        var head = House.pet.petObject!.Require(Joint.Head);
        var tears = House.expressions.cryVfx.Transform;
        var firstTear = head.PointFromWorld(tears.Position);
        var secondTear = head.PointFromWorld(tears.Children.First().Position);

        Assert.True(Vector3.Distance(firstTear with { X = -firstTear.X }, secondTear) < .02f, $"{firstTear} and {secondTear}");
    }

    [Fact]
    public void Bad_food_turns_the_pet_green_and_its_own_colour_always_returns()
    {
        var body = House.pet.petObject!.Require<RiggedModelRenderer>();
        var originalColour = HeadColour();
        House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        play.Wait(2.5f);

        Assert.NotEqual(originalColour, HeadColour());

        House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        play.Wait(.5f);
        House.expressions.Show(Expression.Happy);
        play.Wait(2.5f);

        Assert.Equal(originalColour, HeadColour());

        Colour HeadColour() => body.Colours[body.RiggedModel.Parts.FindIndex(static part => part.Joint == Joint.Head)];
    }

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

    [Fact]
    public void The_third_stroke_earns_a_heart_and_the_seventh_removes_one_and_a_pause_resets_the_count()
    {
        List<int> hearts = [];
        for (int i = 0; i < 7; i++)
        {
            StrokeAndWait();
            hearts.Add(House.hearts.Count);
        }

        Assert.Equal([1, 1, 2, 2, 2, 2, 1], hearts);

        play.Wait(10);

        Assert.Equal(0, House.petting.tapCount);
    }

    [Fact]
    public void A_happy_pet_forgets_earlier_strokes()
    {
        for (int i = 0; i < 5; i++) StrokeAndWait();
        play.Wait(4);
        ShowWish(Wish.Shower);
        TapBrickFor(Wish.Shower);
        play.WaitUntil(() => House.petting.tapCount == 0, timeout: 5);
        play.Wait(.1f);

        Assert.True(House.IsBusy(BusyStates.Washing));
        Assert.Equal(Expression.Happy, House.expressions.Current);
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

    void ShowWish(Wish wish)
    {
        House.thoughtBubble.DisableThinking();
        House.thoughtBubble.ShowWish(wish);
        play.Wait(1.2f);
    }

    /// <summary>Goes to the room in which a wish of the pet can be granted, and taps the brick that grants it.</summary>
    void TapBrickFor(Wish wish)
    {
        var brick = FindBrick(wish);
        var room = (RoomState)Array.FindIndex(House.rooms.rooms, room => room.room_bricks.Contains(brick));
        if (House.rooms.currentRoomState != room) House.rooms.ChangeState(room);
        play.Wait(.1f);
        TapBrick($"{wish}");
    }

    void TapBrick(string name) => play.Tap($"{name} brick");

    void WaitForNewWish() =>
        play.WaitUntil(() => House.thoughtBubble.ThoughtBubbleVisible && House.thoughtBubble.CurrentThought is not null, timeout: 12);

    static HouseBrick FindBrick(Wish wish) =>
        House.rooms.rooms.Select(room => room.GetBrick(wish)).First(static brick => brick is not null)!;
}
