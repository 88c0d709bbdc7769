namespace Mobbi.TrainSetGo;

/// <summary>Component for a trigger on one side of a level crossing's barrier, which notifies the barrier when the train comes.</summary>
public class BarrierTrigger_TSG : IncidentalTrigger_TSG
{
    public Barrier_TSG barrier = null!;

    /// <summary>Whether the trigger is on the left side of the barrier, for trains that drive to the right.</summary>
    public bool isLeftToRight = true;

    public Transform parkingPoint = null!;
    public Transform cameraFocusPoint = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        OnTrainEnter += () => barrier.HandleTrainEntered(isLeftToRight, parkingPoint, cameraFocusPoint);
        OnTrainExit += barrier.HandleTrainExited;
    }
}
