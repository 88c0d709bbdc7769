namespace Mobbi.TrainSetGo;

/// <summary>Trigger on one side of a level crossing that notifies the barrier when the train approaches.</summary>
public class BarrierTrigger_TSG : IncidentalTrigger_TSG
{
    public Barrier_TSG barrier = null!;

    /// <summary>Whether the trigger is on the left side of the barrier, for a train that drives to the right.</summary>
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
