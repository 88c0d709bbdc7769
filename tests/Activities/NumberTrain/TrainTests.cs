using Mobbi;
using Mobbi.NumberTrain;
using Mobbi.SeasonalHunt;

namespace Toybox.Activities.Tests;

public sealed class TrainTests
{
    static readonly string[] stationNames = ["Numbers", "LoadUp", "Build", "Party"];

    public TrainTests() => NumberTrainSet.Register();

    static Train Train => Train.Instance;

    static NumbersStation Numbers => NumbersStation.Instance;

    static TrainKid Leo => Train.trainKids[0];

    /// <summary>Active bricks of the current row at the numbers station, in ascending order.</summary>
    static List<NumberBrick> NumberRow =>
        [.. Numbers.numberBricks.Where(static brick => brick.IsActiveAndEnabled).OrderBy(static brick => brick.Number)];

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_kid_on_any_seat_travels_safely_to_every_other_station(int from)
    {
        foreach (int to in Enumerable.Range(0, stationNames.Length).Where(station => station != from))
        {
            AssertSafeJourney(from, to, static seats => seats[0]);
            AssertSafeJourney(from, to, static seats => seats[(seats.Count - 1) / 2]);
            AssertSafeJourney(from, to, static seats => seats[^1]);
        }
    }

    static void AssertSafeJourney(int from, int to, Func<List<BaseSnapPeg>, BaseSnapPeg> chooseSeat)
    {
        var play = OpenStation(stationNames[from]);
        if (stationNames[from] == "Build") PutBrickOnFirstCarriage(play);
        var freeSeats = BrickBuilding.Instance.SnapPegsForHuman.FindAll(static seat =>
            seat is { IsAvailable: true, AttachedItem: null, IsActiveAndEnabled: true });
        Leo.RideOn(chooseSeat(freeSeats));

        DriveTo(play, Train.stations[to]).Wait(6);

        Assert.All(Train.trainKids, static kid => Assert.True(kid.IsAlive && IsOnGroundOrSeat(kid)));
        Assert.True(Train.trainCat.IsAlive() && Train.topFlapSnapPeg.IsAlive);
    }

    static void PutBrickOnFirstCarriage(PlaySession play)
    {
        play.Drag("Brick in the menu", to: Train.carriages[0].Transform.Position + new Vector3(0, 1.6f, 0)).Wait(.5f);
        Assert.Contains(BrickBuilding.Instance.AnchoredKiroBricks, static brick => !brick.isBase);
    }

    static bool IsOnGroundOrSeat(TrainKid kid)
    {
        if (kid.SnapPeg is not { } seat) return kid.Transform.Position.Y < .1f;
        return seat.IsActiveAndEnabled && seat.AttachedItem == kid;
    }

    [Fact]
    public void Tapping_a_kid_in_a_cargo_box_opens_the_box()
    {
        var play = OpenStation("LoadUp");
        Leo.RideOn(Train.carriages[0].cargoCabins[0].snapPegForHuman);

        play.Wait(2).Tap(Leo.HeadTransform.Position).Wait(1);

        Assert.True(Train.carriages[0].IsCargoOpen);
    }

    [Fact]
    public void A_kid_can_be_dragged_out_of_an_open_cargo_box()
    {
        var play = OpenStation("LoadUp");
        var seat = Train.carriages[0].cargoCabins[0].snapPegForHuman;
        Leo.RideOn(seat);
        play.Wait(2).Tap(Leo.HeadTransform.Position).Wait(1);

        play.Touch(Leo.HeadTransform.Position).MoveTo(new Vector2(.2f, .2f) * Screen.Size).Wait(.3f).Lift().Wait(2);

        Assert.NotEqual(seat, Leo.SnapPeg);
    }

    [Theory]
    [InlineData(1, -1, "Party")]
    [InlineData(1, 1, "LoadUp")]
    [InlineData(3, -1, "Party")]
    [InlineData(3, 1, "LoadUp")]
    public void A_train_of_any_length_drives_in_the_direction_of_the_flick(int carriages, int direction, string targetName)
    {
        var play = OpenStation("Numbers");
        CompleteRows(play, carriages - 1);
        var position = GetTouchPoint(Train.carriages[0]);

        play.Touch(position).MoveTo(position + new Vector2(direction * 350, 0), seconds: .12f).Lift();

        var targetStation = Train.stations[Array.IndexOf(stationNames, targetName)];
        play.WaitUntil(() => Train.CurrentStation == targetStation);
    }

    [Fact]
    public void The_richer_layer_of_the_music_is_in_step_with_the_other_layers()
    {
        var play = OpenStation("Numbers");
        var layers = Scenes.FindAll<TrainBGMusicController>().Single().Object.GetAll<SoundSource>().ToList();
        var baseLayer = layers[1];
        var richLayer = layers[2];
        play.WaitUntil(() => !richLayer.IsPlaying);

        Train.GoToStation(LoadUpStation.Instance);
        play.WaitUntil(() => richLayer.IsPlaying).Wait(.5f);

        Assert.Equal(baseLayer.Position, richLayer.Position, .05f);
    }

    [Fact]
    public void A_finished_station_is_ready_for_a_new_round_when_the_train_turns_back_half_way()
    {
        var play = OpenStation("Numbers");
        CompleteRows(play, 3);
        Assert.True(Numbers.IsTierFinished());

        Train.GoToStation(LoadUpStation.Instance);
        play.WaitUntil(() => Train.Transform.Position.X > 30);
        Train.GoToStation(Numbers);
        play.WaitUntil(static () => !Numbers.TrainHasArrived);
        play.WaitUntil(static () => Numbers is { TrainHasArrived: true, fitWoman.BricksLayedOut: true });

        Assert.Equal(1, Numbers.noOfCarriages);
        Assert.Equal(3, NumberRow.Count(static brick => brick is { Interactable: true, Transform.Parent: null }));
    }

    [Theory]
    [InlineData("Build", 0)]
    [InlineData("Party", .8f)]
    [InlineData("Party", 1.2f)]
    public void Kids_who_were_walking_in_when_the_train_left_are_there_when_it_turns_back(string station, float secondsAfterArrival)
    {
        var play = PlaySession.Open($"NumberTrain/{station}");
        play.WaitUntil(static () => Train.CurrentStation is not null).Wait(secondsAfterArrival);

        LeaveAndTurnBack(play);
        play.Wait(8);

        Assert.All(Train.trainKids, static kid => Assert.InRange(GetTouchPoint(kid).X, 0, Screen.Width));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_figures_come_along_and_none_stands_inside_another(bool isRoofTaken)
    {
        var play = OpenStation("Numbers");
        var cat = Train.trainCat!;
        var driver = Train.trainKids[2];
        cat.JumpOffTrain();
        driver.JumpOff();
        play.Wait(2);
        if (isRoofTaken) driver.RideOn(Train.topFlapSnapPeg);

        foreach (var station in Train.stations.Skip(1))
        {
            DriveTo(play, station).Wait(8);

            Assert.InRange(GetTouchPoint(cat).X, 0, Screen.Width);
            AssertKidsStandApart();
        }
    }

    static void AssertKidsStandApart()
    {
        const float MinDistance = .5f;
        var kids = Train.trainKids;
        for (int i = 0; i < kids.Length; i++)
        {
            var position = kids[i].Transform.Position;
            Assert.DoesNotContain(kids.Take(i), other => Vector3.Distance(other.Transform.Position, position) < MinDistance);
        }
    }

    [Fact]
    public void A_cat_that_sat_on_the_numbers_is_visible_in_front_of_the_next_row()
    {
        var play = OpenStation("Numbers");
        var cat = Train.trainCat!;
        cat.RideOn(NumberRow[0].SnapPegForHuman);

        CompleteRows(play, 1);

        Assert.Null(cat.SnapPeg);
        Assert.Same(cat.Object, Pointers.FindHits(ToScreen(cat.Transform.Position.Add(y: .7f)))[0].Object);
    }

    [Fact]
    public void A_level_won_while_the_train_leaves_counts_when_the_train_turns_back()
    {
        var play = OpenStation("LoadUp");
        var station = LoadUpStation.Instance;
        var carriage = Train.carriages[0];
        var matchingBricks = Scenes.FindAll<LoadUpBrick>()
            .FindAll(brick => brick.IsActiveAndEnabled && brick.ColorIndex == carriage.ColorIndex);
        foreach (var brick in matchingBricks) brick.GoToCarriage(carriage);
        Train.GoToStation(BuildingStation.Instance);
        play.WaitUntil(station.IsTierFinished);
        Assert.Equal(1, station.noOfCarriages);

        Train.GoToStation(station);

        play.WaitUntil(() => station.noOfCarriages == 2);
    }

    [Theory]
    [InlineData(1, true, 2)]
    [InlineData(3, true, 3)]
    [InlineData(3, false, 3)]
    public void The_train_waits_for_the_last_number_while_another_finger_holds_it(int round, bool isOnPeg, int nextCarriageCount)
    {
        var play = OpenStation("Numbers");
        CompleteRows(play, round - 1);
        var row = NumberRow;
        var lastBrick = row[^1];
        foreach (var brick in row.SkipLast(1)) play.Tap(GetTouchPoint(brick)).Wait(.8f);
        var finger = play.Touch(GetTouchPoint(lastBrick));
        if (isOnPeg)
        {
            var peg = Train.NumberPegs.First(peg => peg.TargetNumber == lastBrick.Number);
            finger.MoveTo(GetTouchPoint(peg)).Wait(.5f);
        }

        Train.GoToStation(LoadUpStation.Instance);
        play.WaitUntil(static () => !Train.Interactable).WaitUntil(static () => Train.Interactable, timeout: 60).Wait(5);

        Assert.Equal(Numbers, Train.CurrentStation);
        Assert.Equal(Numbers.TrainParkXPosition, Train.Transform.Position.X, .1f);
        Assert.Equal(nextCarriageCount, Numbers.noOfCarriages);
    }

    [Fact]
    public void Tapping_the_cloud_in_front_of_a_pumpkin_finds_the_pumpkin()
    {
        var play = OpenStation("Halloween");
        var hunt = Scenes.FindAll<SeasonalHuntController>()[0];
        hunt.itemHider[0].AssignWorldTapElement(hunt.items[0]);

        play.Tap(hunt.items[0].Transform.Position - new Vector3(.1f, .2f, 0));

        Assert.True(hunt.starContainer.InStarSequence);
    }

    [Fact]
    public void A_rider_shows_how_to_build_and_carries_a_brick_to_the_train()
    {
        var play = OpenStation("Build");
        var building = BrickBuilding.Instance;
        int initialBrickCount = building.AnchoredKiroBricks.Count;

        play.WaitUntil(() => Leo.pickUpBrickParent.GetInChildren<KiroBrick>() is not null, timeout: 5).Wait(2);

        var carriedBrick = Leo.pickUpBrickParent.GetInChildren<KiroBrick>()!;
        Assert.InRange(carriedBrick.Transform.Position.X - Leo.Transform.Position.X, -1, 1);
        play.WaitUntil(() => building.AnchoredKiroBricks.Count > initialBrickCount, timeout: 8);
    }

    [Fact]
    public void A_kid_returns_a_wrong_number_to_its_row()
    {
        var play = OpenStation("Numbers");
        var two = NumberRow[1];

        PutOnFirstPeg(play, two);

        play.WaitUntil(() => Train.trainCat!.Require<Animator>().IsInState("Sad"), timeout: 1);
        play.WaitUntil(() => Train.trainKids.Any(static kid => kid.BrickCarrying.IsUnloadingBrick));
        play.WaitUntil(() => two.Interactable && !Train.NumberPegs[0].IsOccupied);
        play.WaitUntil(() => two.Transform.Position == two.InitPos);
    }

    [Fact]
    public void No_kid_returns_a_wrong_number_that_the_player_has_already_removed()
    {
        var play = OpenStation("Numbers");
        var two = NumberRow[1];
        PutOnFirstPeg(play, two);

        two.SnapBack();
        play.Wait(5);

        Assert.DoesNotContain(Train.trainKids, static kid => kid.BrickCarrying.IsUnloadingBrick || !kid.Interactable);
    }

    static void PutOnFirstPeg(PlaySession play, NumberBrick wrongBrick)
    {
        var firstPeg = Train.NumberPegs[0];
        play.Wait(1).Touch(GetTouchPoint(wrongBrick)).MoveTo(GetTouchPoint(firstPeg)).Wait(.3f).Lift();
        Assert.True(firstPeg.HasWrongBrick);
    }

    [Fact]
    public void A_kid_standing_on_a_number_faces_the_player()
    {
        var play = OpenStation("Numbers");

        Leo.RideOn(NumberRow[0].SnapPegForHuman);
        play.Wait(1);

        Assert.InRange(Leo.Transform.Forward.Z, -1, -.7f);
    }

    [Theory]
    [InlineData("ConfettiPresent")]
    [InlineData("BubblePresent")]
    [InlineData("RainbowPresent")]
    public void A_kid_can_look_over_the_present_that_it_holds(string name)
    {
        const float ChinHeight = .2f;

        OpenStation("Party").Drag(name, onto: "Leo", holdSeconds: .3f).Wait(4);

        var present = Leo.HeldProps.CelebPropInHands!;
        Assert.Equal(name, present.Name);
        Assert.InRange(present.Require<Collider>().Bounds.Max.Y, 0, Leo.HeadTransform.Position.Y + ChinHeight);
    }

    [Fact]
    public void A_cake_taken_from_a_kid_still_disappears_and_is_replaced()
    {
        var play = OpenStation("Party");
        var cake = Scenes.FindAll<Cake>().Single();
        Leo.HeldProps.HoldProp(cake);
        Leo.HeldProps.HandlePropAssigned(cake);
        play.Wait(1);

        Leo.HeldProps.HoldProp(null);
        play.Wait(4);

        Assert.NotEqual(cake, Scenes.FindAll<Cake>().Single());
    }

    [Fact]
    public void A_tap_does_not_interrupt_a_kid_who_takes_off_with_two_balloons()
    {
        var play = OpenStation("Party");
        var balloons = GiveTwoBalloonsToLeo();
        Leo.HeldProps.HandlePropAssigned(balloons[1]);

        play.Tap(GetTouchPoint(Leo)).Wait(4);

        Assert.True(Leo.Transform.Position.Y > 1);
    }

    [Fact]
    public void A_kid_who_loses_one_of_two_balloons_sinks_to_the_ground()
    {
        var balloons = LoseOneOfTwoBalloons(OpenStation("Party"));

        Assert.Equal(balloons[0], Leo.HeldProps.CelebPropInHands);
        Assert.False(Leo.IsInAir);
        Assert.True(Leo.Transform.Position.Y < .1f);
    }

    [Fact]
    public void A_kid_who_sinks_with_one_balloon_does_not_land_behind_the_presents()
    {
        LoseOneOfTwoBalloons(OpenStation("Party"));

        Assert.True(Scenes.FindAll<ConfettiPresent>().Single().Transform.Position.X - Leo.Transform.Position.X > .7f);
    }

    // Lets Leo take off with two balloons, takes the second one away, and waits until he has landed.
    static List<Balloon> LoseOneOfTwoBalloons(PlaySession play)
    {
        var balloons = GiveTwoBalloonsToLeo();
        Leo.HeldProps.HandlePropAssigned(balloons[1]);
        play.Wait(4);
        Leo.HeldProps.ReleaseProp(balloons[1]);
        Assert.Equal(balloons[0], Leo.HeldProps.CelebPropInHands);
        play.Wait(6);
        return balloons;
    }

    [Fact]
    public void A_kid_who_takes_off_while_the_train_leaves_stays_at_the_party()
    {
        var play = OpenStation("Party");
        GiveTwoBalloonsToLeo();

        LeaveAndTurnBack(play, onTheWay: Leo.HeldProps.FloatIfLifted);
        play.Wait(5);

        Assert.True(Leo.IsInAir);
        Assert.InRange(GetTouchPoint(Leo).X, 0, Screen.Width);
    }

    static List<Balloon> GiveTwoBalloonsToLeo()
    {
        Leo.HeldProps.HoldProp(null);
        var balloons = Scenes.FindAll<Balloon>().FindAll(static balloon => balloon.IsRespawning);
        foreach (var balloon in balloons) Leo.HeldProps.HoldProp(balloon);
        return balloons;
    }

    [Theory]
    [InlineData(true, 2, 1, 3)]
    [InlineData(true, 1, 2, 4, 3)]
    [InlineData(false, 1, 2, 3)]
    [InlineData(false, 4, 5, 6, 1, 2, 3)]
    [InlineData(true)]
    public void Rows_with_three_consecutive_numbers_are_not_random_enough(bool isRandom, params int[] row) =>
        Assert.Equal(isRandom, NumbersStation.IsNumberSequenceRandomEnough(row));

    /// <summary>Opens the scene of a station, and waits until the train has arrived and the game can begin.</summary>
    static PlaySession OpenStation(string name)
    {
        var play = PlaySession.Open($"NumberTrain/{name}");
        play.WaitUntil(static () => Train.CurrentStation is not null);
        return WaitUntilReady(play).Wait(3);
    }

    static PlaySession WaitUntilReady(PlaySession play) =>
        play.WaitUntil(static () => Train.Interactable && Train.CurrentStation is not BrickRowStation { fitWoman.BricksLayedOut: false });

    static PlaySession DriveTo(PlaySession play, TrainStation station)
    {
        Train.GoToStation(station);
        return play.WaitUntil(() => Train.CurrentStation == station, timeout: 60);
    }

    /// <summary>Makes the train leave for the next station, and return before it gets there.</summary>
    static void LeaveAndTurnBack(PlaySession play, Action? onTheWay = null)
    {
        var station = Train.CurrentStation!;
        Train.NextStation();
        play.Wait(.5f);
        onTheWay?.Invoke();
        Train.GoToStation(station);
        play.WaitUntil(static () => Train.CurrentStation is not null);
    }

    /// <summary>Puts all numbers of one or more rows onto the train with taps in ascending order, and waits for the next row.</summary>
    static void CompleteRows(PlaySession play, int count)
    {
        for (int row = 0; row < count; row++)
        {
            foreach (var brick in NumberRow) play.Tap(GetTouchPoint(brick)).Wait(.8f);
            WaitUntilReady(play.Wait(3)).Wait(1);
        }
    }

    static Vector2 GetTouchPoint(Component component) => ToScreen(component.Transform.Position + new Vector3(0, .4f, 0));

    static Vector2 ToScreen(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
