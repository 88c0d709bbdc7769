using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Base class for tests at the railway station, with helpers that load luggage into the train and drag figures and objects.
/// </summary>
public abstract class RailStationFixture
{
    protected const string Porter = "Porter";
    protected const string Traveller = "Traveller";
    protected const string Dozer = "Dozer";
    protected const string Lady = "Ismera";
    protected const string Girl = "Ekwa";
    protected const string Newspaper = "Newspaper";

    protected readonly PlaySession play = OpenTrainSet(place: "Station").WaitUntilParked();

    protected PropTowerController Tower => field ??= play.Find<PropTowerController>("Luggage tower");

    protected TSG_Tottle FindFigure(string name) => play.Find<TSG_Tottle>(name);

    protected WobblingTowerProp GetHeldPiece(string name) => Assert.IsType<WobblingTowerProp>(FindFigure(name).LuggageHoldPoint!.Attached);

    protected PlaySession WaitForTower() => play.WaitUntil(() => Tower.IsTowerDropped).Wait(1);

    protected void TapTrain() => play.Tap(Train.Transform.Position + new Vector3(-1, .5f, -1));

    /// <summary>Makes a figure fetch a piece of luggage and throw it into the train.</summary>
    /// <param name="fetch">Touch that makes the figure fetch the luggage.</param>
    /// <param name="load">Touch that makes the figure throw the luggage.</param>
    protected void LoadPiece(string name, Action fetch, Action load)
    {
        int count = Tower.FindAllPieces().Count;
        fetch();
        play.WaitUntil(() => FindFigure(name).IsHoldingLuggage, timeout: 6).Wait(.4f);
        load();
        play.WaitUntil(() => Tower.FindAllPieces().Count == count - 1, timeout: 3);
    }

    protected void SeatOnTrain(string name)
    {
        var seats = Scenes.FindAll<TrainTottleAttachPoint_TSG>().Where(seat => seat.CanAttach(FindFigure(name)));
        DragTo(name, seats.MinBy(seat => seat.Transform.Position.X)!.Transform, () => FindFigure(name).IsAttachedToTrain);
    }

    protected void GiveNewspaper(string name) =>
        DragTo(Newspaper, FindFigure(name).NewspaperHoldPoint!.Transform, () => FindFigure(name).IsHoldingProp);

    // Drags an object by its middle, so that its base reaches the target, and drops it there. Waits until a condition is true.
    protected void DragTo(string name, Transform target, Func<bool> isThere)
    {
        var sceneObject = play.Find(name);
        var grip = OnScreen(sceneObject.Transform.Position.Add(y: .9f));
        var foot = OnScreen(sceneObject.Transform.Position);
        play.Touch(grip).MoveTo(grip + new Vector2(0, 30), seconds: .2f).MoveTo(OnScreen(target.Position) + grip - foot)
            .Wait(.3f).Lift().WaitUntil(isThere, timeout: 2).Wait(.5f);
    }
}
