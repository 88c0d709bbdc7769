using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>A round at one of the stations.</summary>
abstract class StationRound<T>(string door) : Round($"{NumberTrainSet.SceneName}/{door}") where T : TrainStation
{
    protected T Station => field ??= The<T>();

    protected static Train Train => Train.Instance;

    /// <summary>The train stands, and nothing is shown that the child has to wait for.</summary>
    protected bool IsReady => Train.Interactable && IsHere;

    protected override Tour NewTour() => new LoopTour(Place, typeof(T));

    /// <summary>True once something has begun that was not so before.</summary>
    protected Func<bool> WatchStart(Func<bool> isOn)
    {
        bool was = isOn();
        return Watch(() => !was & (was = isOn()));
    }

    /// <summary>Where nobody stands in the way of anything.</summary>
    protected void SendAside(Component person) => Drag(person, Target.InPicture(person.Transform.Position.X < Station.Transform.Position.X ? .06f : .94f, .3f));
}
