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
    public void Whoever_sits_anywhere_comes_safely_to_every_other_station(int from)
    {
        for (int to = 0; to < stations.Length; to++)
        {
            if (to == from) continue;
            for (int turn = 0; turn < 3; turn++)
            {
                var play = OpenReady(stations[from]);
                if (from == 2)
                {
                    play.Drag("Brick in the menu", to: Train.carriages[0].Transform.Position + new Vector3(0, 1.6f, 0)).Run(.5f);
                    Assert.Contains(BrickBuilding.Instance.AnchoredKiroBricks, static brick => !brick.isBase);
                }
                List<BaseSnapPeg> seats = [.. BrickBuilding.Instance.SnapPegsForHuman.Where(static seat =>
                    seat is { IsAvailable: true, AttachedItem: null, IsActiveAndEnabled: true })];
                // The first, the last and one between: each kind has its turn.
                Leo.RideOn(seats[turn * (seats.Count - 1) / 2]);
                Drive(play, to).Run(6);
                Assert.All(Train.trainKids, static kid => Assert.True(kid.IsAlive
                    && (kid.SnapPeg is null ? kid.Transform.Position.Y < .1f : kid.SnapPeg is { IsActiveAndEnabled: true } seat
                        && seat.AttachedItem == kid)));
                Assert.True(Train.trainCat.IsAlive() && Train.topFlapSnapPeg.IsAlive);
            }
        }
    }

    [Fact]
    public void A_tap_on_who_sits_in_a_box_opens_it_and_a_finger_takes_him_out_again()
    {
        var play = OpenReady("LoadUp");
        var seat = Train.carriages[0].cargoCabins[0].snapPegForHuman;
        Leo.RideOn(seat);
        play.Run(2).Tap(OnScreen(Leo.HeadTransform.Position)).Run(1);
        Assert.True(Train.carriages[0].IsCargoOpen);
        int pointerId = play.Press(OnScreen(Leo.HeadTransform.Position));
        play.Move(pointerId, new Vector2(.2f, .2f) * Screen.Size).Run(.3f).Release(pointerId).Run(2);
        Assert.NotEqual(seat, Leo.SnapPeg);
    }

    [Theory]
    [InlineData(1, -1, 3)]
    [InlineData(1, 1, 1)]
    [InlineData(3, -1, 3)]
    [InlineData(3, 1, 1)]
    public void A_train_of_any_length_goes_where_it_is_flung(int carriages, int direction, int to)
    {
        var play = OpenReady("Numbers");
        for (int tier = 1; tier < carriages; tier++) Count(play);
        var position = TouchPointOf(Train.carriages[0]);
        int pointerId = play.Press(position);
        play.Move(pointerId, position + new Vector2(direction * 350, 0), .12f).Release(pointerId);
        play.RunUntil(() => Train.CurrentStation == Train.stations[to]);
    }

    [Fact]
    public void The_rich_layer_of_the_music_is_in_step_with_the_other()
    {
        var play = OpenReady("Numbers");
        var layers = Scenes.FindAll<TrainBGMusicController>().Single().Object.GetAll<SoundSource>().ToList();
        play.RunUntil(() => !layers[2].IsPlaying);
        Train.GoToStation(Train.stations[1]);
        play.RunUntil(() => layers[2].IsPlaying).Run(.5f);
        Assert.Equal(layers[1].Position, layers[2].Position, .05f);
    }

    [Fact]
    public void Half_way_back_the_station_that_was_left_is_ready_for_a_new_round()
    {
        var play = OpenReady("Numbers");
        for (int tier = 0; tier < 3; tier++) Count(play);
        Assert.True(Numbers.IsTierFinished());
        Train.GoToStation(Train.stations[1]);
        play.RunUntil(() => Train.Transform.Position.X > 30);
        Train.GoToStation(Numbers);
        play.RunUntil(static () => !Numbers.TrainHasArrived)
            .RunUntil(static () => Numbers is { TrainHasArrived: true, fitWoman.BricksLayedOut: true });
        Assert.Equal(1, Numbers.noOfCarriages);
        Assert.Equal(3, Numbers.numberBricks.Count(static brick =>
            brick is { IsActiveAndEnabled: true, Interactable: true, Transform.Parent: null }));
    }

    [Theory]
    [InlineData("Build", 0)]
    [InlineData("Party", .8f)]
    [InlineData("Party", 1.2f)]
    public void Who_was_just_walking_in_when_the_train_left_is_there_when_it_turns_back(string station, float after)
    {
        var play = PlaySession.Open($"NumberTrain/{station}").RunUntil(static () => Train.CurrentStation is not null).Run(after);
        TurnRound(play);
        play.Run(8);
        Assert.All(Train.trainKids, static kid => Assert.InRange(TouchPointOf(kid).X, 0, Screen.Width));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Everybody_comes_along_and_nobody_stands_in_another(bool isRoofTaken)
    {
        var play = OpenReady("Numbers");
        var cat = Train.trainCat!;
        var driver = Train.trainKids[2];
        cat.JumpOffTrain();
        driver.JumpOff();
        play.Run(2);
        if (isRoofTaken) driver.RideOn(Train.topFlapSnapPeg);
        for (int to = 1; to < stations.Length; to++)
        {
            Drive(play, to).Run(8);
            Assert.InRange(TouchPointOf(cat).X, 0, Screen.Width);
            var places = Train.trainKids.Select(static kid => kid.Transform.Position);
            Assert.DoesNotContain(places.Index(), at => places.Take(at.Index).Any(other => Vector3.Distance(other, at.Item) < .5f));
        }
    }

    [Fact]
    public void The_cat_that_sat_on_the_numbers_is_seen_over_the_next_row()
    {
        var play = OpenReady("Numbers");
        var cat = Train.trainCat!;
        cat.RideOn(Numbers.numberBricks.Single(static brick => brick is { IsActiveAndEnabled: true, Number: 1 }).SnapPegForHuman);
        Count(play);
        Assert.Null(cat.SnapPeg);
        Assert.Same(cat.Object, Pointers.HitsAt(OnScreen(cat.Transform.Position.Add(y: .7f)))[0].Object);
    }

    [Fact]
    public void What_is_won_as_the_train_leaves_counts_when_it_turns_back()
    {
        var play = OpenReady("LoadUp");
        var station = LoadUpStation.Instance;
        var first = Train.carriages[0];
        foreach (var brick in Scenes.FindAll<LoadUpBrick>()
                .Where(brick => brick.IsActiveAndEnabled && brick.ColorIndex == first.ColorIndex))
            brick.GoToCarriage(first);
        Train.GoToStation(Train.stations[2]);
        play.RunUntil(station.IsTierFinished);
        Assert.Equal(1, station.noOfCarriages);
        Train.GoToStation(station);
        play.RunUntil(() => station.noOfCarriages == 2);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, true)]
    [InlineData(3, false)]
    public void The_train_stays_for_the_last_number_that_another_finger_holds(int tiers, bool isOnPeg)
    {
        var play = OpenReady("Numbers");
        for (int tier = 1; tier < tiers; tier++) Count(play);
        var row = Numbers.numberBricks.Where(static brick => brick.IsActiveAndEnabled).OrderBy(static brick => brick.Number).ToList();
        foreach (var brick in row.SkipLast(1)) play.Tap(TouchPointOf(brick)).Run(.8f);
        int pointerId = play.Press(TouchPointOf(row[^1]));
        if (isOnPeg) play.Move(pointerId, TouchPointOf(Train.NumberPegs.First(peg => peg.TargetNumber == row[^1].Number))).Run(.5f);
        Train.GoToStation(Train.stations[1]);
        play.RunUntil(static () => !Train.Interactable).RunUntil(static () => Train.Interactable, atMost: 60).Run(5);
        Assert.Equal(Numbers, Train.CurrentStation);
        Assert.Equal(Numbers.TrainParkXPosition, Train.Transform.Position.X, .1f);
        Assert.Equal(tiers == 1 ? 2 : 3, Numbers.noOfCarriages);
    }

    [Fact]
    public void Whoever_taps_the_cloud_before_a_pumpkin_has_found_it()
    {
        var play = OpenReady("Halloween");
        var hunt = Scenes.FindAll<SeasonalHuntController>()[0];
        hunt.itemHider[0].AssignWorldTapElement(hunt.items[0]);

        play.Tap(OnScreen(hunt.items[0].Transform.Position - new Vector3(.1f, .2f, 0)));

        Assert.True(hunt.starContainer.InStarSequence);
    }

    [Fact]
    public void A_rider_shows_how_to_build_and_carries_his_brick_to_the_train()
    {
        var play = OpenReady("Build");
        var building = BrickBuilding.Instance;
        int before = building.AnchoredKiroBricks.Count;
        play.RunUntil(() => Leo.pickUpBrickParent.GetBelow<KiroBrick>() is not null, 5).Run(2);
        Assert.InRange(Leo.pickUpBrickParent.GetBelow<KiroBrick>()!.Transform.Position.X - Leo.Transform.Position.X, -1, 1);
        play.RunUntil(() => building.AnchoredKiroBricks.Count > before, 8);
    }

    [Fact]
    public void Somebody_brings_a_wrong_number_back_unless_the_child_does()
    {
        var play = OpenReady("Numbers");
        var two = Numbers.numberBricks.First(static brick => brick is { IsActiveAndEnabled: true, Number: 2 });
        var first = Train.NumberPegs[0];
        PutWrong();
        play.RunUntil(() => Train.trainCat!.Require<Animator>().IsInState("Sad"), 1);
        play.RunUntil(() => Train.trainKids.Any(static kid => kid.Tasks.IsUnloadingBrick))
            .RunUntil(() => two.Interactable && !first.IsOccupied);
        play.RunUntil(() => two.Transform.Position == two.InitPos);

        // It is gone before anybody has got over his fright.
        PutWrong();
        two.SnapBack();
        play.Run(5);
        Assert.DoesNotContain(Train.trainKids, static kid => kid.Tasks.IsUnloadingBrick || !kid.Interactable);

        void PutWrong()
        {
            int pointerId = play.Run(1).Press(TouchPointOf(two));
            play.Move(pointerId, TouchPointOf(first)).Run(.3f).Release(pointerId);
            Assert.True(first.IsWrong);
        }
    }

    [Fact]
    public void Whoever_stands_on_a_number_faces_the_child()
    {
        var play = OpenReady("Numbers");
        Leo.RideOn(Numbers.numberBricks.First(static brick => brick.IsActiveAndEnabled).SnapPegForHuman);
        play.Run(1);
        Assert.InRange(Leo.Transform.Forward.Z, -1, -.7f);
    }

    [Theory, InlineData("ConfettiPresent"), InlineData("BubblePresent"), InlineData("RainbowPresent")]
    public void Whoever_holds_a_present_looks_over_it(string name)
    {
        const float Chin = .2f;
        OpenReady("Party").Drag(name, onto: "Leo", holdFor: .3f).Run(4);
        var present = Leo.Hands.CelebPropInHands!;

        Assert.Equal(name, present.Name);
        Assert.InRange(present.Require<Collider>().Bounds.Max.Y, 0, Leo.HeadTransform.Position.Y + Chin);
    }

    [Fact]
    public void A_cake_that_is_taken_away_is_gone_all_the_same_and_the_next_one_comes()
    {
        var play = OpenReady("Party");
        var cake = Scenes.FindAll<Cake>().Single();
        Leo.Hands.HoldProp(cake);
        Leo.Hands.AssignedCelebrationProp(cake);
        play.Run(1);
        Leo.Hands.HoldProp(null);
        play.Run(4);
        Assert.NotEqual(cake, Scenes.FindAll<Cake>().Single());
    }

    [Fact]
    public void Of_two_balloons_the_one_that_stays_is_known_and_lets_him_down()
    {
        var play = OpenReady("Party");
        var standing = Scenes.FindAll<Balloon>().FindAll(static balloon => balloon.IsRespawning);
        Leo.Hands.HoldProp(null);
        foreach (var balloon in standing) Leo.Hands.HoldProp(balloon);
        Leo.Hands.AssignedCelebrationProp(standing[1]);
        // A touch as he takes off does not keep him down.
        play.Tap(TouchPointOf(Leo)).Run(4);
        Assert.True(Leo.Transform.Position.Y > 1);
        Leo.Hands.ReleaseProp(standing[1]);
        Assert.Equal(standing[0], Leo.Hands.CelebPropInHands);
        play.Run(6);
        Assert.True(Leo is { IsInAir: false } && Leo.Transform.Position.Y < .1f);
        // Not behind the first present, over which he has come down.
        Assert.True(Scenes.FindAll<ConfettiPresent>().Single().Transform.Position.X - Leo.Transform.Position.X > .7f);
    }

    [Fact]
    public void Who_takes_off_as_the_train_leaves_stays_at_the_party()
    {
        var play = OpenReady("Party");
        Leo.Hands.HoldProp(null);
        foreach (var balloon in Scenes.FindAll<Balloon>().FindAll(static balloon => balloon.IsRespawning)) Leo.Hands.HoldProp(balloon);
        TurnRound(play, Leo.Hands.FloatIfLifted);
        play.Run(5);
        Assert.True(Leo.IsInAir);
        Assert.InRange(TouchPointOf(Leo).X, 0, Screen.Width);
    }

    [Theory]
    [InlineData(true, 2, 1, 3)]
    [InlineData(true, 1, 2, 4, 3)]
    [InlineData(false, 1, 2, 3)]
    [InlineData(false, 4, 5, 6, 1, 2, 3)]
    [InlineData(true)]
    public void Numbers_do_not_lie_in_order(bool isRandom, params int[] row) =>
        Assert.Equal(isRandom, NumbersStation.IsNumberSequenceRandomEnough(row));

    static PlaySession OpenReady(string station)
    {
        var play = PlaySession.Open($"NumberTrain/{station}");
        return WaitUntilReady(play.RunUntil(static () => Train.CurrentStation is not null)).Run(3);
    }

    static PlaySession WaitUntilReady(PlaySession play) =>
        play.RunUntil(static () => Train.Interactable && Train.CurrentStation is not BrickRowStation { fitWoman.BricksLayedOut: false });

    static PlaySession Drive(PlaySession play, int to)
    {
        Train.GoToStation(Train.stations[to]);
        return play.RunUntil(() => Train.CurrentStation == Train.stations[to], atMost: 60);
    }

    // It leaves for the next station, and comes back from half-way.
    static void TurnRound(PlaySession play, Action? onTheWay = null)
    {
        var here = Train.CurrentStation!;
        Train.NextStation();
        play.Run(.5f);
        onTheWay?.Invoke();
        Train.GoToStation(here);
        play.RunUntil(static () => Train.CurrentStation is not null);
    }

    // Taps the numbers in their order, and waits until the next ones are there.
    static void Count(PlaySession play)
    {
        foreach (var brick in Numbers.numberBricks.Where(static brick => brick.IsActiveAndEnabled)
                .OrderBy(static brick => brick.Number).ToList())
            play.Tap(TouchPointOf(brick)).Run(.8f);
        WaitUntilReady(play.Run(3)).Run(1);
    }

    static Vector2 TouchPointOf(Component component) => OnScreen(component.Transform.Position + new Vector3(0, .4f, 0));

    static Vector2 OnScreen(Vector3 point) => Camera.Main!.ToScreen(point).AsVector2();
}
