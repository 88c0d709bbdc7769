namespace Mobbi.NumberTrain.Tests;

public sealed class TrainTests : TrainFixture
{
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

        var targetStation = Train.stations[Array.IndexOf(StationNames, targetName)];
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

    [Fact]
    public void The_woman_with_the_bricks_does_not_walk_to_the_next_station()
    {
        var play = PlaySession.Open("NumberTrain/LoadUp").WaitUntil(static () => Train.CurrentStation is not null);
        var woman = LoadUpStation.Instance.fitWoman;

        Train.NextStation();
        play.WaitUntil(() => woman.BricksLayedOut).Wait(6);

        Assert.True(woman.Transform.Position.Z < Camera.Main!.Transform.Position.Z);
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
    [InlineData(1, 2)]
    [InlineData(3, 3)]
    public void The_train_waits_while_a_finger_holds_the_last_number_over_its_peg(int round, int nextCarriageCount)
    {
        var play = OpenStation("Numbers");
        var lastBrick = PutDownAllNumbersButLast(play, round);
        var peg = Train.NumberPegs.First(peg => peg.TargetNumber == lastBrick.Number);

        play.Touch(GetTouchPoint(lastBrick)).MoveTo(GetTouchPoint(peg)).Wait(.5f);

        AssertTrainWaitsAtNumbers(play, nextCarriageCount);
    }

    [Fact]
    public void The_train_waits_while_a_finger_holds_the_last_number_in_its_row()
    {
        var play = OpenStation("Numbers");
        var lastBrick = PutDownAllNumbersButLast(play, round: 3);

        play.Touch(GetTouchPoint(lastBrick));

        AssertTrainWaitsAtNumbers(play, nextCarriageCount: 3);
    }

    static NumberBrick PutDownAllNumbersButLast(PlaySession play, int round)
    {
        CompleteRows(play, round - 1);
        var row = NumberRow;
        foreach (var brick in row.SkipLast(1)) play.Tap(GetTouchPoint(brick)).Wait(.8f);
        return row[^1];
    }

    static void AssertTrainWaitsAtNumbers(PlaySession play, int nextCarriageCount)
    {
        Train.GoToStation(LoadUpStation.Instance);
        play.WaitUntil(static () => !Train.Interactable).WaitUntil(static () => Train.Interactable, timeout: 60).Wait(5);

        Assert.Equal(Numbers, Train.CurrentStation);
        Assert.Equal(Numbers.TrainParkXPosition, Train.Transform.Position.X, .1f);
        Assert.Equal(nextCarriageCount, Numbers.noOfCarriages);
    }
}
