namespace Mobbi.NumberTrain.Tests;

public sealed class PassengerTests : TrainFixture
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_kid_on_any_seat_travels_safely_to_every_other_station(int from)
    {
        foreach (int to in Enumerable.Range(0, StationNames.Length).Where(station => station != from))
        {
            AssertSafeJourney(from, to, static seats => seats[0]);
            AssertSafeJourney(from, to, static seats => seats[(seats.Count - 1) / 2]);
            AssertSafeJourney(from, to, static seats => seats[^1]);
        }
    }

    static void AssertSafeJourney(int from, int to, Func<List<BaseSnapPeg>, BaseSnapPeg> chooseSeat)
    {
        var play = OpenStation(StationNames[from]);
        if (StationNames[from] == "Build") PutBrickOnFirstCarriage(play);
        var freeSeats = BrickBuilding.Instance.SnapPegsForHuman.FindAll(static seat =>
            seat is { IsAvailable: true, AttachedItem: null, IsActiveAndEnabled: true });
        Leo.RideOn(chooseSeat(freeSeats));

        DriveTo(play, Train.stations[to]).Wait(6);

        Assert.All(Train.trainKids, static kid => Assert.True(kid.IsAlive && IsOnGroundOrSeat(kid)));
        Assert.True(Train.trainCat.IsAlive() && Train.topFlapSnapPeg.IsAlive);
    }

    static void PutBrickOnFirstCarriage(PlaySession play)
    {
        play.Drag("Brick menu item", to: Train.carriages[0].Transform.Position + new Vector3(0, 1.6f, 0)).Wait(.5f);
        Assert.Contains(BrickBuilding.Instance.AnchoredKiroBricks, static brick => !brick.isBase);
    }

    static bool IsOnGroundOrSeat(TrainKid kid)
    {
        if (kid.SnapPeg is not { } seat) return kid.Transform.Position.Y < .1f;
        return seat.IsActiveAndEnabled && seat.AttachedItem == kid;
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

    [Fact]
    public void Figures_beside_the_train_come_along_and_none_stands_inside_another()
    {
        var play = OpenWithCatAndDriverBesideTrain();
        AssertCatAndKidsComeAlong(play);
    }

    [Fact]
    public void The_cat_comes_along_even_if_the_driver_sits_in_its_place_on_the_roof()
    {
        var play = OpenWithCatAndDriverBesideTrain();
        Train.trainKids[2].RideOn(Train.topFlapSnapPeg);
        AssertCatAndKidsComeAlong(play);
    }

    static PlaySession OpenWithCatAndDriverBesideTrain()
    {
        var play = OpenStation("Numbers");
        Train.trainCat!.JumpOffTrain();
        Train.trainKids[2].JumpOff();
        return play.Wait(2);
    }

    static void AssertCatAndKidsComeAlong(PlaySession play)
    {
        foreach (var station in Train.stations.Skip(1))
        {
            DriveTo(play, station).Wait(8);

            Assert.InRange(GetTouchPoint(Train.trainCat!).X, 0, Screen.Width);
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
}
