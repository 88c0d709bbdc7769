namespace Mobbi.TrainSetGo;

/// <summary>
/// Barrier of a level crossing. Stops the train until the player taps the barrier to open it, and closes again behind the train.
/// </summary>
public class Barrier_TSG : Incidental_TSG, ITimeOutHandler
{
    /// <summary>Boom of the barrier.</summary>
    public Transform movablePart = null!;

    public BarrierTrigger_TSG leftToRightTrigger = null!;
    public BarrierTrigger_TSG rightToLeftTrigger = null!;

    /// <summary>Distance of the train at which the barrier closes again, as a fraction of the line's length.</summary>
    public float resetDistance = .01f;

    /// <summary>Minimum distance of the train from the closed barrier, as a fraction of the line's length.</summary>
    public float safetyDistance = .001f;

    /// <summary>
    /// Maximum distance of the train at which the barrier is still on-screen, as a fraction of the line's length. Beyond it, the barrier
    /// releases the train.
    /// </summary>
    public float sightDistance = .008f;

    readonly BarrierBoom boom;
    float distanceOnTrack;
    bool isLeftToRight;
    bool isOpening;
    bool trainEntered;

    public Barrier_TSG() => boom = new(this);

    /// <summary>Raised when the barrier starts to open.</summary>
    public event Action? OnOpening;

    /// <summary>Raised when the barrier starts to close.</summary>
    public event Action? OnClosing;

    // Runs before other barriers. When the train teleports from one barrier to another, the first barrier has to release the train before
    // the second stops it.
    protected override int Order => -1;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    static SceneController_TSG MainScene => SceneController_TSG.Instance;

    bool IsHolding => Train.CurrentIncidental == this;

    protected override void OnStarted() => distanceOnTrack = Train.GetClosestDistanceOnTrack(Transform.Position);

    /// <summary>
    /// Opens the barrier if a train has arrived. Otherwise, only shakes the boom, because a barrier that was opened too early would stop
    /// the next train all the same.
    /// </summary>
    public void HandleTap()
    {
        if (trainEntered && !isOpening) AnimateOpening();
        else boom.Shake();
    }

    public void HandleTrainEntered(bool isLeft, Transform parkingPoint, Transform cameraFocusPoint)
    {
        if (trainEntered) return;
        trainEntered = true;
        isLeftToRight = isLeft;
        // Deactivates the trigger on the other side, which the train passes when it drives on.
        var oppositeTrigger = isLeft ? rightToLeftTrigger : leftToRightTrigger;
        oppositeTrigger.Object.IsActive = false;
        BlockTrain();
        Hold(parkingPoint, cameraFocusPoint);
    }

    // Limits the train to the line on its own side of the barrier.
    void BlockTrain()
    {
        if (isLeftToRight)
        {
            Train.SetLimits(left: null, distanceOnTrack - safetyDistance);
            return;
        }
        // A train that backs up reaches the barrier with its last cart first.
        Train.SetLimits(distanceOnTrack + safetyDistance + Train.LengthOnTrack, right: null);
    }

    void Hold(Transform parkingPoint, Transform cameraFocusPoint)
    {
        Train.SetIncidental(this);
        StartListeningToTrain();
        MainScene.HideNavigationUI();
        MainScene.SetDrivingInterfaceActive(false);
        MainScene.UpdateCameraFocusPoint(cameraFocusPoint.Position);
        Train.ParkAtPoint(parkingPoint.Position, keepMoving: false, () =>
        {
            MainScene.ShowNavigationUI();
            Wobble();
            if (isOpening && !boom.IsMoving) LetTrainPass();
        });
    }

    void StartListeningToTrain()
    {
        MainScene.RegisterTimeOutHandler(this);
        Train.OnTrainTapped += Wobble;
        Train.OnTrainDragged += Wobble;
    }

    void LetTrainPass()
    {
        if (isLeftToRight) Train.Accelerate();
        else Train.AccelerateBackwards();
        Train.SetLimits(left: null, right: null);
        MainScene.SetDrivingInterfaceActive(true);
    }

    public void HandleTrainExited()
    {
        Release();
        // The train has backed away, and may come again before it is far enough away to reset the barrier.
        if (trainEntered && !isOpening) ResetBarrier();
    }

    void Release()
    {
        // If the train has teleported into a station, the driving controls stay hidden.
        if (MainScene is { IsDrivingInterfaceShown: false, ActiveTrainStation: null }) MainScene.SetDrivingInterfaceActive(true);
        Train.SetIncidental(null);
        StopListeningToTrain();
    }

    void StopListeningToTrain()
    {
        Train.OnTrainTapped -= Wobble;
        Train.OnTrainDragged -= Wobble;
        MainScene.UnregisterTimeOutHandler(this);
    }

    public void HandleTimeOut() => Wobble();

    /// <summary>Shakes the boom as a prompt for the player, unless the barrier is open or opening.</summary>
    public void Wobble()
    {
        if (!isOpening) boom.Shake();
    }

    public void AnimateOpening()
    {
        if (isOpening) return;
        isOpening = true;
        OnOpening?.Invoke();
        boom.Raise().WhenDone(() =>
        {
            // If the player opens the barrier before the train has stopped, the train cannot be accelerated yet.
            if (!Train.IsParking) LetTrainPass();
        });
    }

    public void ResetBarrier()
    {
        if (isOpening) OnClosing?.Invoke();
        isOpening = false;
        trainEntered = false;
        boom.Lower();
        rightToLeftTrigger.Object.IsActive = true;
        leftToRightTrigger.Object.IsActive = true;
        StopListeningToTrain();
        Train.SetLimits(left: null, right: null);
    }

    protected override void OnPhysicsStep()
    {
        if (!trainEntered) return;
        float distance = MathF.Abs(distanceOnTrack - Train.sSplinePosition);
        if (distance > resetDistance) ResetBarrier();
        else if (!isOpening && !Train.IsParking) UpdateTrainHold(distance < sightDistance);
    }

    // Releases the train when the player has dragged it so far away that the barrier is off the screen, and stops it again when it comes
    // back.
    void UpdateTrainHold(bool isBarrierVisible)
    {
        if (isBarrierVisible == IsHolding) return;
        var trigger = isLeftToRight ? leftToRightTrigger : rightToLeftTrigger;
        if (isBarrierVisible) Hold(trigger.parkingPoint, trigger.cameraFocusPoint);
        else Release();
    }
}
