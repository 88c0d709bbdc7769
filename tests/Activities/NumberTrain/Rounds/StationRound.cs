using Mobbi;
using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>A round by the train.</summary>
abstract class TrainRound(string door) : Round($"{NumberTrainSet.SceneName}/{door}")
{
    protected static Train Train => Train.Instance;

    /// <summary>Flings the train to the next station, or to the one before.</summary>
    protected void DriveOn(bool back = false)
    {
        var from = Train.CurrentStation;
        Until("the train has left", () => Train.TargetStation != from, () =>
        {
            // Somebody may just be passing by.
            if (Train.Interactable) Flick(GripTarget(), back ? -.5f : .5f);
            Wait(.5f);
        });
        WaitUntil("the train is at another station", () => Train.CurrentStation is not null);
    }

    // On the first carriage, unless a brick or somebody stands before it there.
    static Target GripTarget() => (from carriage in Train.carriages.Append(Train.engineCarriage)
                             from aside in (float[])[0, -.7f, .7f]
                             let grip = Target.Beside(carriage, aside, .45f)
                             where InTheWayOf(grip) == Train.Object
                             select grip).FirstOrDefault(Target.Beside(Train.carriages[0], 0, .45f));
}

/// <summary>A round at one of the stations.</summary>
abstract class StationRound<T>(string door) : TrainRound(door) where T : TrainStation
{
    protected T Station => field ??= Require<T>();

    /// <summary>The train stands, and nothing is shown that the child has to wait for.</summary>
    protected bool IsReady => Train.Interactable && IsHere && Station.TrainHasArrived;

    protected override Tour NewTour() => new LoopTour(Place, typeof(T));

    protected static Dictionary<string, string> BesideTheTracks(params string[] names) =>
        names.ToDictionary(static name => name, static _ => "stands between two stations, where the train passes it");

    /// <summary>True once something has begun that was not so before.</summary>
    protected Func<bool> WatchStart(Func<bool> isOn)
    {
        bool was = isOn();
        return Watch(() => !was & (was = isOn()));
    }

    /// <summary>Whether a finger gets at it. If not, whoever is in the way is put aside.</summary>
    protected bool CanReach(Component component)
    {
        if (CanTouch(component)) return true;
        if (InTheWayOf(component)?.Get<Animal>() is { } somebody && CanTouch(somebody))
            Drag(somebody, Target.InPicture(somebody.Transform.Position.X < Station.Transform.Position.X ? .06f : .94f, .3f));
        return false;
    }
}
