namespace Mobbi.TrainSetGo;

/// <summary>Tells a barrier that the train comes from one side.</summary>
public class BarrierTrigger_TSG : IncidentalTrigger_TSG
{
    public Barrier_TSG barrier = null!;

    /// <summary>It lies on the barrier's left, where trains come that drive to the right.</summary>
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
