namespace Mobbi.NumberTrain.Tests;

/// <summary>Base class for automated playthroughs in which the player drives the number train.</summary>
abstract class TrainPlaythrough(string door) : Playthrough($"{NumberTrainSet.SceneName}/{door}")
{
    const float GripHeight = .45f;

    // Horizontal offsets from the middle of a carriage at which the finger grips the train, in order of preference, in units.
    static readonly float[] gripOffsets = [0, -.7f, .7f];

    protected static Train Train => Train.Instance;

    /// <summary>Drives the train to the next station with a flick.</summary>
    protected void DriveOn() => FlickTrain(.5f);

    /// <summary>Drives the train to the previous station with a flick.</summary>
    protected void DriveBack() => FlickTrain(-.5f);

    /// <param name="distance">Length of the flick, as a fraction of the screen height. Positive to the right.</param>
    void FlickTrain(float distance)
    {
        var initialStation = Train.CurrentStation;
        RepeatUntil("the train has left", () => Train.TargetStation != initialStation, () =>
        {
            // The flick may hit a passing figure instead of the train, so it is repeated.
            if (Train.Interactable) Flick(FindGrip(), distance);
            Wait(.5f);
        });
        WaitUntil("the train is at another station", () => Train.CurrentStation is not null);
    }

    // Returns a point on the train that no brick or figure covers, preferably on the first carriage.
    static Target FindGrip()
    {
        foreach (var vehicle in Train.carriages.Append(Train.engineCarriage))
        {
            foreach (float offset in gripOffsets)
            {
                var grip = Target.Beside(vehicle, offset, GripHeight);
                if (ObjectInFrontOf(grip) == Train.Object) return grip;
            }
        }
        return Target.Beside(Train.carriages[0], 0, GripHeight);
    }
}
