namespace Mobbi.NumberTrain.Tests;

/// <summary>Base class for automated playthroughs at a station of the number train.</summary>
abstract class StationPlaythrough<T>(string door) : TrainPlaythrough(door) where T : TrainStation
{
    protected T Station => field ??= Require<T>();

    /// <summary>Whether the number train has stopped at the tested station and no demonstration is in progress.</summary>
    protected bool IsReady => Train.Interactable && IsInScene && Station.TrainHasArrived;

    protected override SceneNavigator CreateNavigator() => new NumberTrainNavigator(SceneName, typeof(T));

    protected static Dictionary<string, string> BesideTheTracks(params string[] names) =>
        names.ToDictionary(static name => name, static _ => "stands between two stations, where the train passes it");

    /// <summary>
    /// Returns a function that checks whether an activity has started since this call. An activity that was already in progress does not
    /// count.
    /// </summary>
    protected Func<bool> WatchStart(Func<bool> isOn)
    {
        bool wasOn = isOn();
        return Watch(() =>
        {
            bool isNowOn = isOn();
            bool hasStarted = isNowOn && !wasOn;
            wasOn = isNowOn;
            return hasStarted;
        });
    }

    /// <summary>Whether a component can be touched. If a character covers it, drags the character aside and returns false.</summary>
    protected bool CanReach(Component component)
    {
        if (CanTouch(component)) return true;
        var coveringFigure = ObjectInFrontOf(component)?.Get<Animal>();
        if (coveringFigure is null || !CanTouch(coveringFigure)) return false;
        bool isLeft = coveringFigure.Transform.Position.X < Station.Transform.Position.X;
        Drag(coveringFigure, Target.OnScreen(isLeft ? .06f : .94f, .3f));
        return false;
    }
}
