using static Mobbi.AnimalNurturing.Audio_AnimalNurturing;

namespace Mobbi.AnimalNurturing.Tests;

public sealed class CareTests
{
    readonly PlaySession play;

    public CareTests()
    {
        AnimalNurturingSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor(AnimalNurturingSet.SceneName)).Run(1.5f);
        House.pet.SelectOption(PetType.Cat);
        // The greeting, and the first wish.
        play.Run(4);
    }

    static SceneController_PETSMenu House => SceneController_PETSMenu.Instance;

    public static TheoryData<Wish> Wishes => [.. Enum.GetValues<Wish>()];

    [Theory]
    [MemberData(nameof(Wishes))]
    public void What_it_has_wished_for_is_worth_a_heart_and_a_new_wish_follows(Wish wish)
    {
        SetWish(wish);
        Tap(wish);
        play.RunUntil(() => House.expressions.Current is Expression.Happy or Expression.Sleeping, 5);
        Assert.Equal(2, House.hearts.Count);
        if (wish == Wish.Zzz)
        {
            play.Run(1);
            Tap("AlarmClock");
            Assert.Equal(Expression.Happy, House.expressions.Current);
        }
        AwaitNewWish();
    }

    [Theory]
    [MemberData(nameof(Wishes))]
    public void Anything_else_annoys_it_more_and_more_and_there_is_always_a_wish_again(Wish options)
    {
        List<Expression?> faces = [];
        for (int i = 0; i < 3; i++)
        {
            SetWish(options == Wish.Pear ? Wish.Toy : Wish.Pear);
            Tap(options);
            play.Run(options == Wish.Toilet ? 3.6f : 1.2f);
            faces.Add(House.expressions.Current);
            play.RunUntil(() => !House.IsBusy(Busy.Washing | Busy.Eating | Busy.Playing), 8);
            AwaitNewWish();
        }
        bool isInBed = options is Wish.Toy or Wish.Zzz;
        Assert.Equal([Expression.Grumpy, isInBed ? Expression.Uncomfortable : Expression.Nauseous, Expression.Crying], faces);
    }

    [Fact]
    public void The_third_refusal_costs_two_hearts_and_as_many_players()
    {
        for (int i = 0; i < 4; i++) House.hearts.AddHeart();
        play.Run(3);
        Assert.True(Sound.IsPlaying(SFX.pets_background_layer_05));
        for (int i = 0; i < 3; i++)
        {
            SetWish(Wish.Toy);
            Tap(Wish.Soup);
            play.Run(1.5f);
        }
        Assert.Equal(3, House.hearts.Count);
        Assert.True(Sound.IsPlaying(SFX.pets_background_layer_03));
        Assert.False(Sound.IsPlaying(SFX.pets_background_layer_04));
        Assert.Equal([2, 2, 2, 0, 0], House.hearts.hearts.Select(static heart => heart.Rect.Transform.LocalScale.X));
    }

    [Fact]
    public void The_last_heart_only_flashes()
    {
        var heart = House.hearts.hearts[0];
        House.hearts.RemoveHeart();
        play.Run(.2f);
        Assert.InRange(heart.Colour.Alpha, .1f, .4f);
        play.Run(2);
        Assert.Equal((1, Tint.White), (House.hearts.Count, heart.Colour));
    }

    [Fact]
    public void It_cries_with_both_eyes()
    {
        var head = House.pet.petObject!.Require(Joint.Head);
        var tears = House.expressions.cryVfx.Transform;
        var one = head.PointFromWorld(tears.Position);
        var other = head.PointFromWorld(tears.Children.First().Position);
        Assert.True(Vector3.Distance(one with { X = -one.X }, other) < .02f, $"{one} and {other}");
    }

    [Fact]
    public void It_turns_green_from_bad_food_and_gets_its_own_colour_back_however_often()
    {
        var body = House.pet.petObject!.Require<RiggedModelRenderer>();
        var own = Skin();
        House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        play.Run(2.5f);
        Assert.NotEqual(own, Skin());
        House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        play.Run(.5f);
        House.expressions.Show(Expression.Happy);
        play.Run(2.5f);
        Assert.Equal(own, Skin());

        Colour Skin() => body.Colours[body.RiggedModel.Parts.FindIndex(static part => part.Joint == Joint.Head)];
    }

    [Fact]
    public void Nobody_leaves_or_wakes_a_sleeping_pet_but_by_the_alarm_clock()
    {
        SetWish(Wish.Zzz);
        play.Tap("Pet");
        play.Run(.1f);
        Tap(Wish.Zzz);
        // The hop after the stroke has ended long ago.
        play.Run(12);
        Assert.False(House.roomButtons.panel.IsInteractable);
        play.Tap("Pet");
        play.Run(1);
        Assert.Equal(Expression.Sleeping, House.expressions.Current);
        Assert.Equal(["AlarmClock brick"],
            House.rooms.CurrentRoom!.room_bricks.Where(static brick => brick.IsTouchable).Select(static brick => brick.Name));
    }

    [Fact]
    public void It_likes_three_strokes_and_a_seventh_costs_a_heart_until_it_has_calmed_down()
    {
        List<int> hearts = [];
        for (int i = 0; i < 7; i++)
        {
            House.petting.Stroke();
            play.Run(2.1f);
            hearts.Add(House.hearts.Count);
        }
        Assert.Equal([1, 1, 2, 2, 2, 2, 1], hearts);
        play.Run(10);
        Assert.Equal(0, House.petting.tapCount);
    }

    [Fact]
    public void Too_many_strokes_are_forgotten_once_it_is_happy()
    {
        for (int i = 0; i < 5; i++)
        {
            House.petting.Stroke();
            play.Run(2.1f);
        }
        play.Run(4);
        SetWish(Wish.Shower);
        Tap(Wish.Shower);
        play.RunUntil(() => House.petting.tapCount == 0, 5);
        play.Run(.1f);
        Assert.True(House.IsBusy(Busy.Washing));
        Assert.Equal(Expression.Happy, House.expressions.Current);
    }

    [Fact]
    public void Left_alone_it_is_bored_then_sulks_and_then_wishes_for_something_else()
    {
        SetWish(Wish.Soap);
        House.lackOfCare.ResetTimer();
        House.lackOfCare.RestartTimer();
        play.RunUntil(() => House.expressions.Current == Expression.Grumpy, 21);
        play.RunUntil(() => !House.thoughts.ThoughtBubbleVisible, 11);
        AwaitNewWish();
    }

    [Fact]
    public void A_wish_goes_along_from_room_to_room_but_the_night_and_an_open_door_do_not()
    {
        SetWish(Wish.Pear);
        play.Tap("Leaf").Run(1);
        House.rooms.ChangeState(RoomState.Bathroom);
        play.Run(1);
        House.rooms.ChangeState(RoomState.Bedroom);
        play.Run(1);
        Tap("DayNight");
        play.Run(1);
        House.rooms.ChangeState(RoomState.Kitchen);
        play.Run(3);
        Assert.Equal(Wish.Pear, House.thoughts.CurrentThought);
        Assert.True(House.thoughts.ThoughtBubbleVisible);
        Assert.Equal(House.rooms.CurrentRoom!.lighting, House.rooms.CurrentRoom.stage.Lighting);
        Assert.Equal(default, play.Find("Leaf").Transform.LocalAngles);
    }

    static HouseBrick BrickOf(Wish wish) => House.rooms.rooms.Select(room => room.BrickFor(wish)).First(static brick => brick is not null)!;

    [Theory]
    [InlineData(RoomState.Bathroom, "Toilet", Wish.Toilet)]
    [InlineData(RoomState.Bathroom, "Tub", Wish.Soap)]
    [InlineData(RoomState.Bathroom, "Shower pole", Wish.Shower)]
    [InlineData(RoomState.Bedroom, "Toy chest", Wish.Toy)]
    public void A_tap_on_furniture_shows_which_brick_is_for_it_and_does_not_use_that(RoomState room, string furniture, Wish wish)
    {
        House.rooms.ChangeState(room);
        play.Run(1).Tap(furniture);
        play.RunUntil(() => Angle.Between(BrickOf(wish).Transform.LocalRotation, Quaternion.Identity) > 4, .5f).Run(1);
        Assert.Equal(1, House.hearts.Count);
        Assert.False(House.IsBusy(Busy.Washing | Busy.Playing));
    }

    void SetWish(Wish wish)
    {
        House.thoughts.DisableThinking();
        House.thoughts.ShowWish(wish);
        play.Run(1.2f);
    }

    void Tap(Wish wish)
    {
        var brick = BrickOf(wish);
        var room = Array.FindIndex(House.rooms.rooms, room => room.room_bricks.Contains(brick));
        if ((int?)House.rooms.currentRoomState != room) House.rooms.ChangeState((RoomState)room);
        play.Run(.1f);
        Tap($"{wish}");
    }

    void Tap(string brick) => play.Tap($"{brick} brick");

    void AwaitNewWish()
    {
        play.RunUntil(() => House.thoughts.ThoughtBubbleVisible && House.thoughts.CurrentThought is not null, 12);
    }
}
