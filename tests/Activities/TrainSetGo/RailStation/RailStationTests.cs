using Mobbi;
using Mobbi.Tottle.States;
using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

public class RailStationTests
{
    const string Porter = "Porter";
    const string Traveller = "Traveller";
    const string Dozer = "Dozer";
    const string Lady = "Ismera";
    const string Girl = "Ekwa";
    const string Paper = "Newspaper";

    readonly PlaySession play = Open("Station").UntilParked();

    PropTowerController Tower => field ??= play.Find<PropTowerController>("Luggage tower");

    [Fact]
    public void A_whole_tower_is_loaded_into_the_train_piece_by_piece_and_the_next_one_comes()
    {
        UntilTowerStands();
        string[] kinds = [.. Tower.propPrefabs.Select(piece => piece.Name)];
        int first = Array.IndexOf(kinds, Tower.CurrentProps[0].Name);
        Assert.Equal([.. kinds[first..], .. kinds[..first]], Tower.CurrentProps.Select(piece => piece.Name));
        int completed = 0;
        Tower.OnActivityComplete += () => completed++;

        play.Tap(Girl).Wait(2);
        Assert.Equal(6, Tower.CurrentProps.Count);
        // Different objects can be tapped, and different figures fetch the luggage.
        Load(Porter, () => play.Tap(Porter), () => play.Tap(Porter));
        Load(Porter, TapTrain, TapTrain);
        Load(Lady, () => play.Tap(Lady), () => play.Tap(Held(Lady).Name));
        Load(Traveller, () => play.Tap(Traveller), () => play.Tap(Traveller));
        Load(Porter, () => play.Tap(Tower.CurrentProps[1].Name), TapTrain);
        Assert.Equal(0, completed);
        Load(Porter, () => play.Tap(Tower.CurrentProps[0].Name), TapTrain);

        Assert.Equal(1, completed);
        Assert.All([Porter, Lady, Girl], name => Assert.IsType<CelebratingState>(Figure(name).CurrentState));
        Assert.True(play.Wait(1).Find<ConfettiController_TSG>("Rail station").confettiCenter.Bounds.Centre.Y > 4);
        UntilTowerStands();
        Assert.Equal(6, Tower.CurrentProps.Count);
    }

    [Fact]
    public void Pieces_above_one_that_is_pulled_out_fall_and_stay_within_reach()
    {
        UntilTowerStands();
        var pieces = Tower.CurrentProps.ToArray();
        int pointerId = play.Press(pieces[2].Name);
        play.Move(pointerId, Screen.Size * new Vector2(.5f, .8f)).Wait(4);
        Assert.Equal(pieces[..2], Tower.CurrentProps);
        Assert.True(pieces[2].Transform.Position.Y > 4);
        Assert.All(pieces[3..], piece => Assert.True(piece.Get<PhysicsBody>()!.IsDynamic && piece.Transform.Position.Y < 4.5f));
        play.Release(pointerId);

        // Drags pieces into the corners of the screen, and then loads all of them.
        foreach (var (piece, corner) in pieces.Zip(new Vector2[] { new(0, 0), new(.999f, 0), new(.999f, .7f), new(0, .7f) }))
        {
            pointerId = play.Wait(2).Press(piece.Name);
            play.Move(pointerId, Screen.Size * corner).Release(pointerId);
        }
        play.Wait(4);
        while (Tower.AllProps.Count > 0)
            Load(Porter, () => play.Tap(Tower.AllProps.MaxBy(piece => piece.Transform.Position.Y)!.Name), TapTrain);
        Assert.False(Tower.IsTowerDropped);
    }

    [Fact]
    public void A_piece_that_rests_on_another_one_falls_when_that_one_is_fetched()
    {
        Tower.towerHeight = 2;
        UntilTowerStands();
        var lower = Tower.CurrentProps[0];
        var upper = Tower.CurrentProps[1];
        int pointerId = play.Press(upper.Name);
        play.Move(pointerId, OnScreen(lower.Transform.Position.Add(y: 2.4f))).Release(pointerId);
        upper.Transform.SetPose(lower.Transform.Position.Add(y: 1.4f), lower.Transform.Rotation);
        play.Wait(4);
        Assert.True(upper.Transform.Position.Y > .8f);
        play.Tap(lower.Name).Wait(4);
        Assert.True(upper.Get<Collider>()!.Bounds.Min.Y < .2f);
    }

    [Fact]
    public void Two_figures_sent_at_the_same_time_get_one_piece_each_even_if_they_are_tapped_again()
    {
        UntilTowerStands();
        play.Tap(Porter).Tap(Lady).Tap(Porter).Tap(Lady).Wait(.6f);
        // The piece of luggage follows the figure, which is dragged away meanwhile.
        play.WaitUntil(() => Tower.CurrentProps.Count == 4).Drag(Lady, to: Tower.Transform.Position + new Vector3(4, 5, 0)).Wait(2);
        Assert.Equal(4, Tower.CurrentProps.Count);
        Assert.NotEqual(Held(Porter), Held(Lady));
        Assert.All(Tower.AllProps, piece => Assert.True(piece.IsTouchable));
    }

    [Fact]
    public void The_porter_takes_a_piece_from_a_childs_hands_and_throws_it()
    {
        UntilTowerStands();
        var top = Tower.CurrentProps[^1];
        Carry(top.Name, Figure(Girl).LuggageHoldPoint!.Transform, () => Figure(Girl).IsHoldingLuggage);
        Load(Porter, () => play.Tap(top.Name), () => play.Tap(Porter));
        Assert.DoesNotContain(top, Tower.AllProps);
    }

    [Fact]
    public void The_hen_is_whirled_round_in_the_arms_of_her_owner()
    {
        Carry("Hen", Figure(Girl).petHoldPoint!.Transform, () => Figure(Girl).CurrentState is TSGTottleStates.SpinningState);
        play.Wait(3);
        Assert.True(Figure("Hen") is { IsAttached: false, IsTouchable: true });
    }

    [Fact]
    public void The_hen_comes_back_from_the_former_edge_of_the_screen_after_the_camera_has_moved_closer()
    {
        Screen.Resize(960, 720);
        play.Wait(3);
        Screen.Resize(1680, 720);
        LeaveHenAtTheEdge();
        play.WaitUntil(() => !IsHenOnScreen, atMost: 2).WaitUntil(() => IsHenOnScreen, atMost: 8);
    }

    [Fact]
    public void The_hen_is_on_the_screen_again_if_the_window_became_narrower_while_the_train_was_away()
    {
        Screen.Resize(1680, 720);
        play.Wait(3);
        LeaveHenAtTheEdge();
        play.Leave();
        Screen.Resize(960, 720);
        play.ComeBack().Wait(3);
        Assert.True(IsHenOnScreen);
    }

    [Fact]
    public void A_rider_can_read_and_load_luggage_from_the_seat_but_takes_nothing_along()
    {
        Seat(Lady);
        play.Leave().ComeBack();
        UntilTowerStands();
        Load(Lady, () => play.Tap(Lady), () => play.Tap(Lady));
        var home = play.Find(Paper).Transform.Position;
        GivePaper(Lady);
        Assert.True(Sound.IsPlaying(VO.tsg_reading_story_loop));

        play.Leave();
        Assert.False(Sound.IsPlaying(VO.tsg_reading_story_loop));
        Assert.True(Vector3.Distance(home, play.Find(Paper).Transform.Position) < .01f);
        Assert.True(Figure(Lady) is { IsAttachedToTrain: true, IsHoldingProp: false, animator.IsHoldingItem: false });
    }

    [Theory]
    [InlineData("passenger comes")]
    [InlineData("tower is set down")]
    [InlineData("worker turns")]
    [InlineData("piece hops to the worker")]
    [InlineData("rider holds a piece")]
    [InlineData("piece flies")]
    [InlineData("piece vanishes")]
    [InlineData("finger has a piece")]
    [InlineData("finger has the newspaper")]
    public void The_station_is_tidy_again_when_the_train_has_left_at_any_moment(string moment)
    {
        var home = play.Find(Paper).Transform.Position;
        if (moment == "passenger comes") play.Wait(1);
        else if (moment == "tower is set down") play.WaitUntil(() => Tower.CurrentProps is [{ IsAttached: false }, ..]);
        else UntilTowerStands();
        if (moment == "rider holds a piece") Seat(Porter);
        if (moment.Contains("worker") || moment.StartsWith("piece") || moment.StartsWith("rider")) play.Tap(Porter);
        if (moment == "piece hops to the worker") play.WaitUntil(() => Tower.CurrentProps.Count == 5);
        if (moment is "rider holds a piece" or "piece flies" or "piece vanishes")
            play.WaitUntil(() => Figure(Porter).IsHoldingLuggage).Wait(.4f);
        if (moment is "piece flies" or "piece vanishes") play.Tap(Porter).Wait(moment == "piece flies" ? .1f : .9f);
        if (moment == "finger has a piece") play.Move(play.Press(Tower.CurrentProps[3].Name), Screen.Size * .6f);
        if (moment == "finger has the newspaper") play.Move(play.Press(Paper), Lady).Wait(.3f);

        play.Leave();
        Assert.Empty(Scenes.FindAll<WobblingTowerProp>());
        Assert.True(Vector3.Distance(home, play.Find(Paper).Transform.Position) < .01f);
        Assert.All([Porter, Traveller, Lady], name => Assert.True(Figure(name) is { IsTouchable: true, IsHoldingProp: false }, name));

        Pointers.Release(0);
        play.ComeBack();
        UntilTowerStands();
        Assert.Equal(6, Tower.AllProps.Count);
        Load(Porter, TapTrain, TapTrain);
    }

    [Fact]
    public void The_passenger_gets_off_for_the_next_tower_and_finds_a_way_past_another_figure()
    {
        Tower.towerHeight = 1;
        UntilTowerStands();
        Seat(Traveller);
        GivePaper(Traveller);
        Figure(Girl).Transform.Position = Tower.tottleTargetPoint.Position;
        Load(Porter, () => play.Tap(Porter), () => play.Tap(Porter));
        UntilTowerStands();
        Assert.True(Figure(Traveller) is { IsAttached: false, IsTouchable: true, IsHoldingProp: false });
    }

    [Fact]
    public void Worker_and_passenger_get_off_when_the_train_parks_again_and_the_tower_stays()
    {
        UntilTowerStands();
        var pieces = Tower.CurrentProps.ToArray();
        Seat(Porter);
        Seat(Traveller);
        Tower.ResetScene();
        play.Wait(3);
        Assert.All([Porter, Traveller], name => Assert.True(Figure(name) is { IsAttached: false, IsTouchable: true }, name));
        Assert.Equal(pieces, Tower.CurrentProps);
    }

    [Fact]
    public void A_worker_who_got_off_at_another_station_is_back_for_the_next_visit()
    {
        Seat(Porter);
        play.Leave();
        var elsewhere = play.Find("Rail station").AddChild("Elsewhere").Add<SceneController_RAIL>();
        Figure(Porter).Detach();
        elsewhere.AddTottle(Figure(Porter));
        play.ComeBack().Wait(9);
        Assert.Empty(elsewhere.trainStopTottles);
        Assert.True(Vector3.Distance(Tower.workerTargetPoint.Position, Figure(Porter).Transform.Position) < 1.5f);
        Load(Porter, TapTrain, TapTrain);
    }

    [Fact]
    public void The_sleeper_snores_until_a_tap_but_is_not_heard_on_the_open_line()
    {
        var dozer = Figure(Dozer);
        play.WaitUntil(() => dozer.CurrentState is SleepingState).Wait(.5f);
        string snore = dozer.Get<Toys.Motion.ProceduralAnimation>()!.Voice!.GetSoundName("snore");
        Assert.True(Sound.IsPlaying(snore));
        play.Leave();
        for (int i = 0; i < 5; i++)
        {
            Assert.False(Sound.IsPlaying(snore));
            play.Wait(1);
        }

        play.ComeBack();
        UntilTowerStands();
        Assert.IsType<SleepingState_RAIL>(dozer.CurrentState);
        Assert.False(Figure(Lady).IsBusy);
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
        var dozer = Figure(Dozer);
        if (state == typeof(WakingUpState_RAIL)) play.WaitUntil(() => dozer.CurrentState is SleepingState).Tap(Dozer);
        play.WaitUntil(() => dozer.CurrentState!.GetType() == state);
        play.Drag(Dozer, to: Tower.Transform.Position + new Vector3(4.5f, 2, 0)).Wait(4);
        Assert.True(dozer is { IsIdle: true, IsAttached: false, IsSitting: false });
        Assert.False(dozer.Get<Animator>()!.GetBool("IsSleeping"));
    }

    [Fact]
    public void The_clock_keeps_time_through_a_spin_and_waiting_figures_laugh_about_it()
    {
        var clock = play.Find<TrainStationClock_RAIL>("Station clock");
        var now = new DateTime(2026, 1, 1, 21, 44, 0);
        clock.clock = () => now;
        int spins = 0;
        clock.OnClockSpin += () => spins++;
        play.Tap(clock.Name).Wait(.2f).Tap(clock.Name);
        Assert.Equal(1, spins);
        Assert.IsType<LaughingState>(Figure(Girl).CurrentState);
        Assert.True(Figure(Porter).IsIdle);

        now = now.AddMinutes(1);
        play.Wait(1.2f);
        Assert.Equal(Quaternion.Identity, clock.handsParent.LocalRotation);
        // At a quarter to ten, both hands of the clock point to the left for the player.
        Assert.True(Vector3.Distance(-Vector3.UnitX, clock.minuteHand.Up) < .01f);
        Assert.Equal(22.5f, Angle.Between(clock.hourHand.Up, -Vector3.UnitX), .1f);
        Assert.True(clock.hourHand.Up.Y > 0);
    }

    [Fact]
    public void The_sound_of_the_drop_plays_when_the_tower_leaves_the_hands_of_the_passenger()
    {
        play.WaitUntil(() => Tower.passenger.IsHoldingLuggage).WaitUntil(() => !Tower.passenger.IsHoldingLuggage);
        Assert.True(Sound.IsPlaying(Audio_TrainSetGo.SFX.rem_brick_drop, Tower.CurrentProps[0].Transform));
    }

    [Fact]
    public void Objects_on_the_platform_react_to_taps_and_the_porter_waves_at_an_idle_player()
    {
        play.Tap("Timetable").Tap("Hay bale");
        Assert.True(Sound.IsPlaying(SFX.tsg_brick_station_tannoy) && Sound.IsPlaying(SFX.tsg_hay_ontap));
        UntilTowerStands();
        play.Wait(3).WaitUntil(() => Figure(Porter).CurrentState is WavingState, atMost: 10);

        var top = Tower.CurrentProps[^1].Transform;
        Tower.HandleTimeouts();
        play.WaitUntil(() => top.LocalPosition.Y > .5f, atMost: 1).Wait(1);
        Assert.True(top.LocalPosition.Length() < .01f);
    }

    [Fact]
    public void A_porter_who_holds_luggage_rocks_it_to_invite_a_tap()
    {
        UntilTowerStands();
        play.Tap(Porter).WaitUntil(() => Figure(Porter) is { IsHoldingLuggage: true, IsBusy: false }).Wait(1);
        var trunk = Held(Porter).Transform;
        float low = trunk.Position.Y;
        play.WaitUntil(() => trunk.Position.Y > low + .3f, atMost: 10);
        int count = Tower.AllProps.Count;
        play.Tap(Porter).WaitUntil(() => Tower.AllProps.Count < count, atMost: 4);
    }

    bool IsHenOnScreen => Camera.Main!.IsInView(Figure("Hen").Transform.Position);

    TSG_Tottle Figure(string name) => play.Find<TSG_Tottle>(name);

    WobblingTowerProp Held(string name) => Assert.IsType<WobblingTowerProp>(Figure(name).LuggageHoldPoint!.Attached);

    void UntilTowerStands() => play.WaitUntil(() => Tower.IsTowerDropped).Wait(1);

    void LeaveHenAtTheEdge()
    {
        int pointerId = play.Press("Hen");
        play.Move(pointerId, new Vector2(30, 150), seconds: .45f).Release(pointerId);
    }

    void TapTrain() => play.Tap(OnScreen(Train.Transform.Position + new Vector3(-1, .5f, -1)));

    void Load(string name, Action fetch, Action toss)
    {
        int count = Tower.AllProps.Count;
        fetch();
        play.WaitUntil(() => Figure(name).IsHoldingLuggage, atMost: 6).Wait(.4f);
        toss();
        play.WaitUntil(() => Tower.AllProps.Count == count - 1, atMost: 3);
    }

    void Seat(string name)
    {
        var seats = Scenes.FindAll<TrainTottleAttachPoint_TSG>().Where(seat => seat.CanAttach(Figure(name)));
        Carry(name, seats.MinBy(seat => seat.Transform.Position.X)!.Transform, () => Figure(name).IsAttachedToTrain);
    }

    void GivePaper(string name) => Carry(Paper, Figure(name).NewspaperHoldPoint!.Transform, () => Figure(name).IsHoldingProp);

    // Drags an object by its middle, so that its base reaches the target. Waits until a condition is true.
    void Carry(string name, Transform target, Func<bool> isThere)
    {
        var sceneObject = play.Find(name);
        var grip = OnScreen(sceneObject.Transform.Position.Add(y: .9f));
        var foot = OnScreen(sceneObject.Transform.Position);
        int pointerId = play.Press(grip);
        play.Move(pointerId, grip + new Vector2(0, 30), seconds: .2f).Move(pointerId, OnScreen(target.Position) + grip - foot);
        play.WaitUntil(isThere, atMost: 2).Release(pointerId).Wait(.5f);
    }
}
