using Mobbi;
using Mobbi.Tottle.States;
using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.TrainRide;

namespace Toybox.Activities.Tests;

public class RailStationTests
{
    const string Porter = "Porter";
    const string Traveller = "Traveller";
    const string Dozer = "Dozer";
    const string Lady = "Ismera";
    const string Girl = "Ekwa";
    const string Newspaper = "Newspaper";

    readonly PlaySession play = OpenTrainSet(place: "Station").WaitUntilParked();

    PropTowerController Tower => field ??= play.Find<PropTowerController>("Luggage tower");

    [Fact]
    public void A_whole_tower_is_loaded_into_the_train_piece_by_piece_and_the_next_one_comes()
    {
        WaitForTower();
        AssertAllKindsAreStackedInOrder();
        int completions = 0;
        Tower.OnActivityComplete += () => completions++;

        // A child does not fetch luggage.
        play.Tap(Girl).Wait(2);
        Assert.Equal(6, Tower.CurrentProps.Count);

        // Different objects can be tapped, and different figures fetch the luggage.
        LoadPiece(Porter, fetch: () => play.Tap(Porter), load: () => play.Tap(Porter));
        LoadPiece(Porter, fetch: TapTrain, load: TapTrain);
        LoadPiece(Lady, fetch: () => play.Tap(Lady), load: () => play.Tap(GetHeldPiece(Lady).Name));
        LoadPiece(Traveller, fetch: () => play.Tap(Traveller), load: () => play.Tap(Traveller));
        LoadPiece(Porter, fetch: () => play.Tap(Tower.CurrentProps[1].Name), load: TapTrain);
        Assert.Equal(0, completions);
        LoadPiece(Porter, fetch: () => play.Tap(Tower.CurrentProps[0].Name), load: TapTrain);

        Assert.Equal(1, completions);
        Assert.All([Porter, Lady, Girl], name => Assert.IsType<CelebratingState>(FindFigure(name).CurrentState));
        Assert.True(play.Wait(1).Find<ConfettiController_TSG>("Rail station").confettiCenter.Bounds.Centre.Y > 4);
        WaitForTower();
        Assert.Equal(6, Tower.CurrentProps.Count);
    }

    // Asserts that a tower contains all kinds of luggage in a fixed order, starting with a random kind.
    void AssertAllKindsAreStackedInOrder()
    {
        string[] kinds = [.. Tower.propPrefabs.Select(static piece => piece.Name)];
        int first = Array.IndexOf(kinds, Tower.CurrentProps[0].Name);
        Assert.Equal([.. kinds[first..], .. kinds[..first]], Tower.CurrentProps.Select(static piece => piece.Name));
    }

    [Fact]
    public void Pieces_above_one_that_is_pulled_out_fall()
    {
        WaitForTower();
        var pieces = Tower.CurrentProps.ToArray();
        var finger = PullOut(pieces[2]);
        Assert.Equal(pieces[..2], Tower.CurrentProps);
        Assert.True(pieces[2].Transform.Position.Y > 4);
        Assert.All(pieces[3..], piece =>
        {
            Assert.True(piece.Get<PhysicsBody>()!.IsDynamic);
            Assert.True(piece.Transform.Position.Y < 4.5f);
        });
        finger.Lift();
    }

    [Fact]
    public void Pieces_that_are_dropped_in_the_corners_of_the_screen_stay_within_reach()
    {
        WaitForTower();
        var pieces = Tower.CurrentProps.ToArray();
        PullOut(pieces[2]).Lift();

        Vector2[] corners = [new(0, 0), new(.999f, 0), new(.999f, .7f), new(0, .7f)];
        foreach (var (piece, corner) in pieces.Zip(corners))
        {
            play.Wait(2);
            DropAt(piece, corner);
        }
        play.Wait(4);

        LoadRemainingPieces();
        Assert.False(Tower.IsTowerDropped);
    }

    /// <summary>Drags a piece of luggage out of the tower, and holds it until the pieces above have fallen.</summary>
    TestFinger PullOut(WobblingTowerProp piece) => play.Touch(piece.Name).MoveTo(Screen.Size * new Vector2(.5f, .8f)).Wait(4);

    void LoadRemainingPieces()
    {
        while (Tower.FindAllProps().Count > 0)
            LoadPiece(Porter, fetch: () => play.Tap(Tower.FindAllProps().MaxBy(piece => piece.Transform.Position.Y)!.Name), load: TapTrain);
    }

    // Drags a piece of luggage to a position on the screen, from (0, 0) to (1, 1), and releases it there.
    void DropAt(WobblingTowerProp piece, Vector2 position) => play.Touch(piece.Name).MoveTo(Screen.Size * position).Lift();

    [Fact]
    public void A_piece_that_rests_on_another_one_falls_when_that_one_is_fetched()
    {
        Tower.towerHeight = 2;
        WaitForTower();
        var lower = Tower.CurrentProps[0];
        var upper = Tower.CurrentProps[1];
        play.Touch(upper.Name).MoveTo(lower.Transform.Position.Add(y: 2.4f)).Lift();
        upper.Transform.SetPose(lower.Transform.Position.Add(y: 1.4f), lower.Transform.Rotation);
        play.Wait(4);
        Assert.True(upper.Transform.Position.Y > .8f);
        play.Tap(lower.Name).Wait(4);

        Assert.True(upper.Get<Collider>()!.Bounds.Min.Y < .2f);
    }

    [Fact]
    public void Two_figures_sent_at_the_same_time_get_one_piece_each_even_if_they_are_tapped_again()
    {
        WaitForTower();
        play.Tap(Porter).Tap(Lady).Tap(Porter).Tap(Lady).Wait(.6f);
        // The piece of luggage follows the figure, which is dragged away meanwhile.
        play.WaitUntil(() => Tower.CurrentProps.Count == 4).Drag(Lady, to: Tower.Transform.Position + new Vector3(4, 5, 0)).Wait(2);

        Assert.Equal(4, Tower.CurrentProps.Count);
        Assert.NotEqual(GetHeldPiece(Porter), GetHeldPiece(Lady));
        Assert.All(Tower.FindAllProps(), piece => Assert.True(piece.IsTouchable));
    }

    [Fact]
    public void The_porter_takes_a_piece_from_a_childs_hands_and_throws_it()
    {
        WaitForTower();
        var top = Tower.CurrentProps[^1];
        DragTo(top.Name, FindFigure(Girl).LuggageHoldPoint!.Transform, () => FindFigure(Girl).IsHoldingLuggage);
        LoadPiece(Porter, fetch: () => play.Tap(top.Name), load: () => play.Tap(Porter));

        Assert.DoesNotContain(top, Tower.FindAllProps());
    }

    [Fact]
    public void The_hen_is_whirled_round_in_the_arms_of_her_owner()
    {
        DragTo("Hen", FindFigure(Girl).petHoldPoint!.Transform, () => FindFigure(Girl).CurrentState is TSGTottleStates.SpinningState);
        play.Wait(3);
        Assert.True(FindFigure("Hen") is { IsAttached: false, IsTouchable: true });
    }

    [Fact]
    public void The_hen_comes_back_from_the_former_edge_of_the_screen_after_the_camera_has_moved_closer()
    {
        Screen.Resize(width: 960, height: 720);
        play.Wait(3);
        Screen.Resize(width: 1680, height: 720);
        DragHenToEdge();
        play.WaitUntil(() => !IsHenOnScreen, timeout: 2).WaitUntil(() => IsHenOnScreen, timeout: 8);
    }

    [Fact]
    public void The_hen_is_on_the_screen_again_if_the_window_became_narrower_while_the_train_was_away()
    {
        Screen.Resize(width: 1680, height: 720);
        play.Wait(3);
        DragHenToEdge();
        play.LeaveStation();
        Screen.Resize(width: 960, height: 720);
        play.ReturnToStation().Wait(3);

        Assert.True(IsHenOnScreen);
    }

    [Fact]
    public void A_rider_can_read_and_load_luggage_from_the_seat_but_takes_nothing_along()
    {
        SeatOnTrain(Lady);
        play.LeaveStation().ReturnToStation();
        WaitForTower();
        LoadPiece(Lady, fetch: () => play.Tap(Lady), load: () => play.Tap(Lady));
        var home = play.Find(Newspaper).Transform.Position;
        GiveNewspaper(Lady);
        Assert.True(Sound.IsPlaying(VO.tsg_reading_story_loop));

        play.LeaveStation();
        Assert.False(Sound.IsPlaying(VO.tsg_reading_story_loop));
        Assert.True(Vector3.Distance(home, play.Find(Newspaper).Transform.Position) < .01f);
        Assert.True(FindFigure(Lady) is { IsAttachedToTrain: true, IsHoldingProp: false, animator.IsHoldingItem: false });
    }

    // What happens between the arrival of the train and the moment at which it leaves.
    static readonly Dictionary<string, Action<RailStationTests>> moments = new()
    {
        ["A passenger comes"] = static test => test.play.Wait(1),
        ["The tower is set down"] = static test => test.play.WaitUntil(() => test.Tower.CurrentProps is [{ IsAttached: false }, ..]),
        ["The worker turns"] = static test => test.WaitForTower().Tap(Porter),
        ["A piece hops to the worker"] = static test =>
            test.WaitForTower().Tap(Porter).WaitUntil(() => test.Tower.CurrentProps.Count == 5),
        ["A rider holds a piece"] = static test =>
        {
            test.WaitForTower();
            test.SeatOnTrain(Porter);
            test.FetchPieceWithPorter();
        },
        ["A piece flies"] = static test => test.FetchPieceWithPorter().Tap(Porter).Wait(.1f),
        ["A piece vanishes"] = static test => test.FetchPieceWithPorter().Tap(Porter).Wait(.9f),
        ["A finger holds a piece"] = static test =>
            test.WaitForTower().Touch(test.Tower.CurrentProps[3].Name).MoveTo(Screen.Size * .6f),
        ["A finger holds the newspaper"] = static test => test.WaitForTower().Touch(Newspaper).MoveTo(Lady).Wait(.3f),
    };

    public static TheoryData<string> Moments => new(moments.Keys);

    [Theory]
    [MemberData(nameof(Moments))]
    public void The_station_is_tidy_again_when_the_train_has_left_at_any_moment(string moment)
    {
        var home = play.Find(Newspaper).Transform.Position;
        moments[moment](this);

        play.LeaveStation();
        Assert.Empty(Scenes.FindAll<WobblingTowerProp>());
        Assert.True(Vector3.Distance(home, play.Find(Newspaper).Transform.Position) < .01f);
        Assert.All([Porter, Traveller, Lady], name => Assert.True(FindFigure(name) is { IsTouchable: true, IsHoldingProp: false }, name));

        Pointers.Release(0);
        play.ReturnToStation();
        WaitForTower();
        Assert.Equal(6, Tower.FindAllProps().Count);
        LoadPiece(Porter, fetch: TapTrain, load: TapTrain);
    }

    PlaySession FetchPieceWithPorter() =>
        WaitForTower().Tap(Porter).WaitUntil(() => FindFigure(Porter).IsHoldingLuggage).Wait(.4f);

    [Fact]
    public void The_passenger_gets_off_for_the_next_tower_and_finds_a_way_past_another_figure()
    {
        Tower.towerHeight = 1;
        WaitForTower();
        SeatOnTrain(Traveller);
        GiveNewspaper(Traveller);
        FindFigure(Girl).Transform.Position = Tower.tottleTargetPoint.Position;
        LoadPiece(Porter, fetch: () => play.Tap(Porter), load: () => play.Tap(Porter));
        WaitForTower();

        Assert.True(FindFigure(Traveller) is { IsAttached: false, IsTouchable: true, IsHoldingProp: false });
    }

    [Fact]
    public void Worker_and_passenger_get_off_when_the_train_parks_again_and_the_tower_stays()
    {
        WaitForTower();
        var pieces = Tower.CurrentProps.ToArray();
        SeatOnTrain(Porter);
        SeatOnTrain(Traveller);
        Tower.ResetScene();
        play.Wait(3);

        Assert.All([Porter, Traveller], name => Assert.True(FindFigure(name) is { IsAttached: false, IsTouchable: true }, name));
        Assert.Equal(pieces, Tower.CurrentProps);
    }

    [Fact]
    public void A_worker_who_got_off_at_another_station_is_back_for_the_next_visit()
    {
        SeatOnTrain(Porter);
        play.LeaveStation();
        var elsewhere = play.Find("Rail station").AddChild("Elsewhere").Add<SceneController_RAIL>();
        FindFigure(Porter).Detach();
        elsewhere.AddTottle(FindFigure(Porter));
        play.ReturnToStation().Wait(9);
        Assert.Empty(elsewhere.trainStopTottles);
        Assert.True(Vector3.Distance(Tower.workerTargetPoint.Position, FindFigure(Porter).Transform.Position) < 1.5f);
        LoadPiece(Porter, fetch: TapTrain, load: TapTrain);
    }

    [Fact]
    public void The_sleeper_snores_until_a_tap_but_is_not_heard_on_the_open_line()
    {
        var dozer = FindFigure(Dozer);
        play.WaitUntil(() => dozer.CurrentState is SleepingState).Wait(.5f);
        string snore = dozer.Get<Toys.Motion.ProceduralAnimation>()!.Voice!.GetSoundName("snore");
        Assert.True(Sound.IsPlaying(snore));
        play.LeaveStation();
        for (int i = 0; i < 5; i++)
        {
            Assert.False(Sound.IsPlaying(snore));
            play.Wait(1);
        }

        play.ReturnToStation();
        WaitForTower();
        Assert.IsType<SleepingState_RAIL>(dozer.CurrentState);
        Assert.False(FindFigure(Lady).IsBusy);
        play.Tap(Dozer).Wait(.2f);
        Assert.IsType<WakingUpState_RAIL>(dozer.CurrentState);
        play.Wait(4);
        Assert.True(dozer is { IsIdle: true, IsSitting: true, IsHoldingProp: false });
    }

    [Theory]
    [InlineData(typeof(FallingAsleepState_RAIL))]
    [InlineData(typeof(SleepingState_RAIL))]
    [InlineData(typeof(WakingUpState_RAIL))]
    public void A_figure_pulled_off_the_bench_is_awake(Type state)
    {
        var dozer = FindFigure(Dozer);
        if (state == typeof(WakingUpState_RAIL)) play.WaitUntil(() => dozer.CurrentState is SleepingState).Tap(Dozer);
        play.WaitUntil(() => dozer.CurrentState!.GetType() == state);
        play.Drag(Dozer, to: Tower.Transform.Position + new Vector3(4.5f, 2, 0)).Wait(4);

        Assert.True(dozer is { IsIdle: true, IsAttached: false, IsSitting: false });
        Assert.False(dozer.Get<Animator>()!.GetBool("IsSleeping"));
    }

    [Fact]
    public void The_clock_keeps_time_through_a_spin()
    {
        var clock = play.Find<TrainStationClock_RAIL>("Station clock");
        var now = new DateTime(2026, 1, 1, 21, 44, 0);
        clock.clock = () => now;
        int spins = 0;
        clock.OnClockSpin += () => spins++;
        play.Tap(clock.Name).Wait(.2f).Tap(clock.Name);
        Assert.Equal(1, spins);

        now = now.AddMinutes(1);
        play.Wait(1.2f);
        Assert.Equal(Quaternion.Identity, clock.handsParent.LocalRotation);
        // At a quarter to ten, both hands of the clock point to the left for the player.
        Assert.True(Vector3.Distance(-Vector3.UnitX, clock.minuteHand.Up) < .01f);
        Assert.Equal(22.5f, Angle.Between(clock.hourHand.Up, -Vector3.UnitX), .1f);
        Assert.True(clock.hourHand.Up.Y > 0);
    }

    [Fact]
    public void Waiting_figures_laugh_when_the_clock_spins()
    {
        play.Tap("Station clock").Wait(.2f);
        Assert.IsType<LaughingState>(FindFigure(Girl).CurrentState);
        Assert.True(FindFigure(Porter).IsIdle);
    }

    [Fact]
    public void The_sound_of_the_drop_plays_when_the_tower_leaves_the_hands_of_the_passenger()
    {
        play.WaitUntil(() => Tower.passenger.IsHoldingLuggage).WaitUntil(() => !Tower.passenger.IsHoldingLuggage);
        Assert.True(Sound.IsPlaying(Audio_TrainSetGo.SFX.rem_brick_drop, Tower.CurrentProps[0].Transform));
    }

    [Fact]
    public void Objects_on_the_platform_react_to_taps()
    {
        play.Tap("Timetable").Tap("Hay bale");
        Assert.True(Sound.IsPlaying(SFX.tsg_brick_station_tannoy));
        Assert.True(Sound.IsPlaying(SFX.tsg_hay_ontap));
    }

    [Fact]
    public void The_porter_waves_at_an_idle_player()
    {
        WaitForTower();
        play.Wait(3).WaitUntil(() => FindFigure(Porter).CurrentState is WavingState, timeout: 10);
    }

    [Fact]
    public void The_tower_hops_to_invite_an_idle_player_and_comes_to_rest()
    {
        WaitForTower();
        var top = Tower.CurrentProps[^1].Transform;
        Tower.HandleTimeouts();
        play.WaitUntil(() => top.LocalPosition.Y > .5f, timeout: 1).Wait(1);
        Assert.True(top.LocalPosition.Length() < .01f);
    }

    [Fact]
    public void A_porter_who_holds_luggage_rocks_it_to_invite_a_tap()
    {
        WaitForTower();
        play.Tap(Porter).WaitUntil(() => FindFigure(Porter) is { IsHoldingLuggage: true, IsBusy: false }).Wait(1);
        var trunk = GetHeldPiece(Porter).Transform;
        float low = trunk.Position.Y;
        play.WaitUntil(() => trunk.Position.Y > low + .3f, timeout: 10);
        int count = Tower.FindAllProps().Count;
        play.Tap(Porter).WaitUntil(() => Tower.FindAllProps().Count < count, timeout: 4);
    }

    bool IsHenOnScreen => Camera.Main!.IsInView(FindFigure("Hen").Transform.Position);

    TSG_Tottle FindFigure(string name) => play.Find<TSG_Tottle>(name);

    WobblingTowerProp GetHeldPiece(string name) => Assert.IsType<WobblingTowerProp>(FindFigure(name).LuggageHoldPoint!.Attached);

    PlaySession WaitForTower() => play.WaitUntil(() => Tower.IsTowerDropped).Wait(1);

    void DragHenToEdge() => play.Touch("Hen").MoveTo(new Vector2(30, 150), seconds: .45f).Lift();

    void TapTrain() => play.Tap(Train.Transform.Position + new Vector3(-1, .5f, -1));

    /// <summary>Has a figure fetch a piece of luggage and throw it into the train.</summary>
    /// <param name="fetch">Touch that makes the figure fetch the piece.</param>
    /// <param name="load">Touch that makes the figure throw the piece.</param>
    void LoadPiece(string name, Action fetch, Action load)
    {
        int count = Tower.FindAllProps().Count;
        fetch();
        play.WaitUntil(() => FindFigure(name).IsHoldingLuggage, timeout: 6).Wait(.4f);
        load();
        play.WaitUntil(() => Tower.FindAllProps().Count == count - 1, timeout: 3);
    }

    void SeatOnTrain(string name)
    {
        var seats = Scenes.FindAll<TrainTottleAttachPoint_TSG>().Where(seat => seat.CanAttach(FindFigure(name)));
        DragTo(name, seats.MinBy(seat => seat.Transform.Position.X)!.Transform, () => FindFigure(name).IsAttachedToTrain);
    }

    void GiveNewspaper(string name) =>
        DragTo(Newspaper, FindFigure(name).NewspaperHoldPoint!.Transform, () => FindFigure(name).IsHoldingProp);

    // Drags an object by its middle, so that its base reaches the target. Waits until a condition is true.
    void DragTo(string name, Transform target, Func<bool> isThere)
    {
        var sceneObject = play.Find(name);
        var grip = OnScreen(sceneObject.Transform.Position.Add(y: .9f));
        var foot = OnScreen(sceneObject.Transform.Position);
        play.Touch(grip).MoveTo(grip + new Vector2(0, 30), seconds: .2f).MoveTo(OnScreen(target.Position) + grip - foot)
            .WaitUntil(isThere, timeout: 2).Lift().Wait(.5f);
    }
}
