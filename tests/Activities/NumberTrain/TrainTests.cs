using Mobbi;
using Mobbi.NumberTrain;
using Mobbi.SeasonalHunt;

namespace Toybox.Activities.Tests;

public sealed class TrainTests
{
    static readonly string[] stations = ["Numbers", "LoadUp", "Build", "Party"];

    public TrainTests() => NumberTrainSet.Register();

    static Train Train => Train.Instance;

    static NumbersStation Numbers => NumbersStation.Instance;

    static TrainKid Leo => Train.trainKids[0];

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_kid_on_any_seat_travels_safely_to_every_other_station(int from)
    {
        for (int to = 0; to < stations.Length; to++)
        {
            if (to == from) continue;
            for (int seatIndex = 0; seatIndex < 3; seatIndex++)
            {
                var play = OpenReady(stations[from]);
                if (from == 2)
                {
                    play.Drag("Brick in the menu", to: Train.carriages[0].Transform.Position + new Vector3(0, 1.6f, 0)).Wait(.5f);
                    Assert.Contains(BrickBuilding.Instance.AnchoredKiroBricks, static brick => !brick.isBase);
                }
                List<BaseSnapPeg> seats = [.. BrickBuilding.Instance.SnapPegsForHuman.Where(static seat =>
                    seat is { IsAvailable: true, AttachedItem: null, IsActiveAndEnabled: true })];
                // Selects the first, the middle or the last seat.
                Leo.RideOn(seats[seatIndex * (seats.Count - 1) / 2]);
                Drive(play, to).Wait(6);
                Assert.All(Train.trainKids, static kid => Assert.True(kid.IsAlive && IsOnGroundOrSeat(kid)));
                Assert.True(Train.trainCat.IsAlive() && Train.topFlapSnapPeg.IsAlive);
            }
        }
    }

    static bool IsOnGroundOrSeat(TrainKid kid) => kid.SnapPeg is null
        ? kid.Transform.Position.Y < .1f
        : kid.SnapPeg is { IsActiveAndEnabled: true } seat && seat.AttachedItem == kid;

    [Fact]
    public void Tapping_a_kid_in_a_cargo_box_opens_the_box_and_the_kid_can_be_dragged_out()
    {
        var play = OpenReady("LoadUp");
        var seat = Train.carriages[0].cargoCabins[0].snapPegForHuman;
        Leo.RideOn(seat);
        play.Wait(2).Tap(OnScreen(Leo.HeadTransform.Position)).Wait(1);
        Assert.True(Train.carriages[0].IsCargoOpen);
        int pointerId = play.Press(OnScreen(Leo.HeadTransform.Position));
        play.Move(pointerId, new Vector2(.2f, .2f) * Screen.Size).Wait(.3f).Release(pointerId).Wait(2);
        Assert.NotEqual(seat, Leo.SnapPeg);
    }

    [Theory]
    [InlineData(1, -1, 3)]
    [InlineData(1, 1, 1)]
    [InlineData(3, -1, 3)]
    [InlineData(3, 1, 1)]
    public void A_train_of_any_length_drives_in_the_direction_of_the_flick(int carriages, int direction, int to)
    {
        var play = OpenReady("Numbers");
        for (int tier = 1; tier < carriages; tier++) Count(play);
        var position = TouchPointOf(Train.carriages[0]);
        int pointerId = play.Press(position);
        play.Move(pointerId, position + new Vector2(direction * 350, 0), seconds: .12f).Release(pointerId);
        play.WaitUntil(() => Train.CurrentStation == Train.stations[to]);
    }

    [Fact]
    public void The_richer_layer_of_the_music_is_in_step_with_the_other_layers()
    {
        var play = OpenReady("Numbers");
        var layers = Scenes.FindAll<TrainBGMusicController>().Single().Object.GetAll<SoundSource>().ToList();
        play.WaitUntil(() => !layers[2].IsPlaying);
        Train.GoToStation(Train.stations[1]);
        play.WaitUntil(() => layers[2].IsPlaying).Wait(.5f);
        Assert.Equal(layers[1].Position, layers[2].Position, .05f);
    }

    [Fact]
    public void A_finished_station_is_ready_for_a_new_round_when_the_train_turns_back_half_way()
    {
        var play = OpenReady("Numbers");
        for (int tier = 0; tier < 3; tier++) Count(play);
        Assert.True(Numbers.IsTierFinished());
        Train.GoToStation(Train.stations[1]);
        play.WaitUntil(() => Train.Transform.Position.X > 30);
        Train.GoToStation(Numbers);
        play.WaitUntil(static () => !Numbers.TrainHasArrived)
            .WaitUntil(static () => Numbers is { TrainHasArrived: true, fitWoman.BricksLayedOut: true });
        Assert.Equal(1, Numbers.noOfCarriages);
        Assert.Equal(3, Numbers.numberBricks.Count(static brick =>
            brick is { IsActiveAndEnabled: true, Interactable: true, Transform.Parent: null }));
    }

    [Theory]
    [InlineData("Build", 0)]
    [InlineData("Party", .8f)]
    [InlineData("Party", 1.2f)]
    public void Kids_who_were_walking_in_when_the_train_left_are_there_when_it_turns_back(string station, float seconds)
    {
        var play = PlaySession.Open($"NumberTrain/{station}").WaitUntil(static () => Train.CurrentStation is not null).Wait(seconds);
        TurnRound(play);
        play.Wait(8);
        Assert.All(Train.trainKids, static kid => Assert.InRange(TouchPointOf(kid).X, 0, Screen.Width));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_figures_come_along_and_none_stands_inside_another(bool isRoofTaken)
    {
        var play = OpenReady("Numbers");
        var cat = Train.trainCat!;
        var driver = Train.trainKids[2];
        cat.JumpOffTrain();
        driver.JumpOff();
        play.Wait(2);
        if (isRoofTaken) driver.RideOn(Train.topFlapSnapPeg);
        for (int to = 1; to < stations.Length; to++)
        {
            Drive(play, to).Wait(8);
            Assert.InRange(TouchPointOf(cat).X, 0, Screen.Width);
            var positions = Train.trainKids.Select(static kid => kid.Transform.Position);
            Assert.DoesNotContain(positions.Index(),
                item => positions.Take(item.Index).Any(other => Vector3.Distance(other, item.Item) < .5f));
        }
    }

    [Fact]
    public void A_cat_that_sat_on_the_numbers_is_visible_in_front_of_the_next_row()
    {
        var play = OpenReady("Numbers");
        var cat = Train.trainCat!;
        cat.RideOn(Numbers.numberBricks.Single(static brick => brick is { IsActiveAndEnabled: true, Number: 1 }).SnapPegForHuman);
        Count(play);
        Assert.Null(cat.SnapPeg);
        Assert.Same(cat.Object, Pointers.FindHits(OnScreen(cat.Transform.Position.Add(y: .7f)))[0].Object);
    }

    [Fact]
    public void A_level_won_while_the_train_leaves_counts_when_the_train_turns_back()
    {
        var play = OpenReady("LoadUp");
        var station = LoadUpStation.Instance;
        var first = Train.carriages[0];
        foreach (var brick in Scenes.FindAll<LoadUpBrick>()
                .Where(brick => brick.IsActiveAndEnabled && brick.ColorIndex == first.ColorIndex))
            brick.GoToCarriage(first);
        Train.GoToStation(Train.stations[2]);
        play.WaitUntil(station.IsTierFinished);
        Assert.Equal(1, station.noOfCarriages);
        Train.GoToStation(station);
        play.WaitUntil(() => station.noOfCarriages == 2);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, true)]
    [InlineData(3, false)]
    public void The_train_waits_for_the_last_number_while_another_finger_holds_it(int tiers, bool isOnPeg)
    {
        var play = OpenReady("Numbers");
        for (int tier = 1; tier < tiers; tier++) Count(play);
        var row = Numbers.numberBricks.Where(static brick => brick.IsActiveAndEnabled).OrderBy(static brick => brick.Number).ToList();
        foreach (var brick in row.SkipLast(1)) play.Tap(TouchPointOf(brick)).Wait(.8f);
        int pointerId = play.Press(TouchPointOf(row[^1]));
        if (isOnPeg) play.Move(pointerId, TouchPointOf(Train.NumberPegs.First(peg => peg.TargetNumber == row[^1].Number))).Wait(.5f);
        Train.GoToStation(Train.stations[1]);
        play.WaitUntil(static () => !Train.Interactable).WaitUntil(static () => Train.Interactable, atMost: 60).Wait(5);
        Assert.Equal(Numbers, Train.CurrentStation);
        Assert.Equal(Numbers.TrainParkXPosition, Train.Transform.Position.X, .1f);
        Assert.Equal(tiers == 1 ? 2 : 3, Numbers.noOfCarriages);
    }

    [Fact]
    public void Tapping_the_cloud_in_front_of_a_pumpkin_finds_the_pumpkin()
    {
        var play = OpenReady("Halloween");
        var hunt = Scenes.FindAll<SeasonalHuntController>()[0];
        hunt.itemHider[0].AssignWorldTapElement(hunt.items[0]);

        play.Tap(OnScreen(hunt.items[0].Transform.Position - new Vector3(.1f, .2f, 0)));

        Assert.True(hunt.starContainer.InStarSequence);
    }

    [Fact]
    public void A_rider_shows_how_to_build_and_carries_a_brick_to_the_train()
    {
        var play = OpenReady("Build");
        var building = BrickBuilding.Instance;
        int before = building.AnchoredKiroBricks.Count;
        play.WaitUntil(() => Leo.pickUpBrickParent.GetInChildren<KiroBrick>() is not null, atMost: 5).Wait(2);
        Assert.InRange(Leo.pickUpBrickParent.GetInChildren<KiroBrick>()!.Transform.Position.X - Leo.Transform.Position.X, -1, 1);
        play.WaitUntil(() => building.AnchoredKiroBricks.Count > before, atMost: 8);
    }

    [Fact]
    public void A_kid_returns_a_wrong_number_unless_the_player_does_it_first()
    {
        var play = OpenReady("Numbers");
        var two = Numbers.numberBricks.First(static brick => brick is { IsActiveAndEnabled: true, Number: 2 });
        var first = Train.NumberPegs[0];
        PutWrong();
        play.WaitUntil(() => Train.trainCat!.Require<Animator>().IsInState("Sad"), atMost: 1);
        play.WaitUntil(() => Train.trainKids.Any(static kid => kid.Tasks.IsUnloadingBrick))
            .WaitUntil(() => two.Interactable && !first.IsOccupied);
        play.WaitUntil(() => two.Transform.Position == two.InitPos);

        // Removes the number before the children react to it.
        PutWrong();
        two.SnapBack();
        play.Wait(5);
        Assert.DoesNotContain(Train.trainKids, static kid => kid.Tasks.IsUnloadingBrick || !kid.Interactable);

        void PutWrong()
        {
            int pointerId = play.Wait(1).Press(TouchPointOf(two));
            play.Move(pointerId, TouchPointOf(first)).Wait(.3f).Release(pointerId);
            Assert.True(first.IsWrong);
        }
    }

    [Fact]
    public void A_kid_standing_on_a_number_faces_the_player()
    {
        var play = OpenReady("Numbers");
        Leo.RideOn(Numbers.numberBricks.First(static brick => brick.IsActiveAndEnabled).SnapPegForHuman);
        play.Wait(1);
        Assert.InRange(Leo.Transform.Forward.Z, -1, -.7f);
    }

    [Theory, InlineData("ConfettiPresent"), InlineData("BubblePresent"), InlineData("RainbowPresent")]
    public void A_kid_can_look_over_the_present_that_it_holds(string name)
    {
        const float Chin = .2f;
        OpenReady("Party").Drag(name, onto: "Leo", holdFor: .3f).Wait(4);
        var present = Leo.HeldProps.CelebPropInHands!;

        Assert.Equal(name, present.Name);
        Assert.InRange(present.Require<Collider>().Bounds.Max.Y, 0, Leo.HeadTransform.Position.Y + Chin);
    }

    [Fact]
    public void A_cake_taken_from_a_kid_still_disappears_and_is_replaced()
    {
        var play = OpenReady("Party");
        var cake = Scenes.FindAll<Cake>().Single();
        Leo.HeldProps.HoldProp(cake);
        Leo.HeldProps.HandlePropAssigned(cake);
        play.Wait(1);
        Leo.HeldProps.HoldProp(null);
        play.Wait(4);
        Assert.NotEqual(cake, Scenes.FindAll<Cake>().Single());
    }

    [Fact]
    public void A_kid_who_loses_one_of_two_balloons_sinks_to_the_ground()
    {
        var play = OpenReady("Party");
        var standing = Scenes.FindAll<Balloon>().FindAll(static balloon => balloon.IsRespawning);
        Leo.HeldProps.HoldProp(null);
        foreach (var balloon in standing) Leo.HeldProps.HoldProp(balloon);
        Leo.HeldProps.HandlePropAssigned(standing[1]);
        // A tap during the take-off does not interrupt it.
        play.Tap(TouchPointOf(Leo)).Wait(4);
        Assert.True(Leo.Transform.Position.Y > 1);
        Leo.HeldProps.ReleaseProp(standing[1]);
        Assert.Equal(standing[0], Leo.HeldProps.CelebPropInHands);
        play.Wait(6);
        Assert.True(Leo is { IsInAir: false } && Leo.Transform.Position.Y < .1f);
        // Asserts that the child has not landed behind the present.
        Assert.True(Scenes.FindAll<ConfettiPresent>().Single().Transform.Position.X - Leo.Transform.Position.X > .7f);
    }

    [Fact]
    public void A_kid_who_takes_off_while_the_train_leaves_stays_at_the_party()
    {
        var play = OpenReady("Party");
        Leo.HeldProps.HoldProp(null);
        foreach (var balloon in Scenes.FindAll<Balloon>().FindAll(static balloon => balloon.IsRespawning)) Leo.HeldProps.HoldProp(balloon);
        TurnRound(play, Leo.HeldProps.FloatIfLifted);
        play.Wait(5);
        Assert.True(Leo.IsInAir);
        Assert.InRange(TouchPointOf(Leo).X, 0, Screen.Width);
    }

    [Theory]
    [InlineData(true, 2, 1, 3)]
    [InlineData(true, 1, 2, 4, 3)]
    [InlineData(false, 1, 2, 3)]
    [InlineData(false, 4, 5, 6, 1, 2, 3)]
    [InlineData(true)]
    public void Rows_with_three_consecutive_numbers_are_not_random_enough(bool isRandom, params int[] row) =>
        Assert.Equal(isRandom, NumbersStation.IsNumberSequenceRandomEnough(row));

    static PlaySession OpenReady(string station)
    {
        var play = PlaySession.Open($"NumberTrain/{station}");
        return WaitUntilReady(play.WaitUntil(static () => Train.CurrentStation is not null)).Wait(3);
    }

    static PlaySession WaitUntilReady(PlaySession play) =>
        play.WaitUntil(static () => Train.Interactable && Train.CurrentStation is not BrickRowStation { fitWoman.BricksLayedOut: false });

    static PlaySession Drive(PlaySession play, int to)
    {
        Train.GoToStation(Train.stations[to]);
        return play.WaitUntil(() => Train.CurrentStation == Train.stations[to], atMost: 60);
    }

    // Flicks the train to the next station, and back again on the way.
    static void TurnRound(PlaySession play, Action? onTheWay = null)
    {
        var station = Train.CurrentStation!;
        Train.NextStation();
        play.Wait(.5f);
        onTheWay?.Invoke();
        Train.GoToStation(station);
        play.WaitUntil(static () => Train.CurrentStation is not null);
    }

    // Taps the numbers in ascending order, and waits for the next row.
    static void Count(PlaySession play)
    {
        foreach (var brick in Numbers.numberBricks.Where(static brick => brick.IsActiveAndEnabled)
                .OrderBy(static brick => brick.Number).ToList())
            play.Tap(TouchPointOf(brick)).Wait(.8f);
        WaitUntilReady(play.Wait(3)).Wait(1);
    }

    static Vector2 TouchPointOf(Component component) => OnScreen(component.Transform.Position + new Vector3(0, .4f, 0));

    static Vector2 OnScreen(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
