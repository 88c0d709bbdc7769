namespace Mobbi.NumberTrain.Tests;

/// <summary>Base class for tests of the number train, with helpers that open a station and drive the train.</summary>
public abstract class TrainFixture
{
    protected static readonly string[] StationNames = ["Numbers", "LoadUp", "Build", "Party"];

    protected TrainFixture() => NumberTrainSet.Register();

    protected static Train Train => Train.Instance;

    protected static NumbersStation Numbers => NumbersStation.Instance;

    protected static TrainKid Leo => Train.trainKids[0];

    /// <summary>Active bricks of the current row at the numbers station, in ascending order.</summary>
    protected static List<NumberBrick> NumberRow =>
        [.. Numbers.numberBricks.Where(static brick => brick.IsActiveAndEnabled).OrderBy(static brick => brick.Number)];

    /// <summary>Opens the scene of a station, and waits until the train has arrived and the game can begin.</summary>
    protected static PlaySession OpenStation(string name)
    {
        var play = PlaySession.Open($"NumberTrain/{name}");
        play.WaitUntil(static () => Train.CurrentStation is not null);
        return WaitUntilReady(play).Wait(3);
    }

    protected static PlaySession WaitUntilReady(PlaySession play) =>
        play.WaitUntil(static () => Train.Interactable && Train.CurrentStation is not BrickRowStation { fitWoman.BricksLayedOut: false });

    protected static PlaySession DriveTo(PlaySession play, TrainStation station)
    {
        Train.GoToStation(station);
        return play.WaitUntil(() => Train.CurrentStation == station, timeout: 60);
    }

    /// <summary>Sends the train towards the next station, and turns it back on the way.</summary>
    protected static void LeaveAndTurnBack(PlaySession play, Action? onTheWay = null)
    {
        var station = Train.CurrentStation!;
        Train.NextStation();
        play.Wait(.5f);
        onTheWay?.Invoke();
        Train.GoToStation(station);
        play.WaitUntil(static () => Train.CurrentStation is not null);
    }

    /// <summary>Completes one or more rows by tapping the numbers in ascending order, and waits for the next row.</summary>
    protected static void CompleteRows(PlaySession play, int count)
    {
        for (int row = 0; row < count; row++)
        {
            foreach (var brick in NumberRow) play.Tap(GetTouchPoint(brick)).Wait(.8f);
            WaitUntilReady(play.Wait(3)).Wait(1);
        }
    }

    protected static Vector2 GetTouchPoint(Component component) => ToScreen(component.Transform.Position + new Vector3(0, .4f, 0));

    protected static Vector2 ToScreen(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
