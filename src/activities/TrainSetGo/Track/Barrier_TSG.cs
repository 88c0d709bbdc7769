using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A level crossing. It holds the train until the child taps it open, and closes again once the train has gone.</summary>
public class Barrier_TSG : Incidental_TSG, ITimeOutHandler
{
    const float OpeningSeconds = 1, ClosingSeconds = 2;

    /// <summary>The boom.</summary>
    public Transform movablePart = null!;

    public BarrierTrigger_TSG leftToRightTrigger = null!, rightToLeftTrigger = null!;

    /// <summary>How far away the train has to be before it closes, in shares of the line.</summary>
    public float resetDistance = .01f;

    /// <summary>How far before it the train is stopped at the latest.</summary>
    public float safetyDistance = .001f;

    float distanceOnTrack;
    bool isLeftToRight, isOpening, trainEntered;
    Glide? turning, wobbleSequence;

    /// <summary>The boom begins to rise, or to come down.</summary>
    public event Action? OnOpening, OnClosing;

    // A train that has jumped to a station must be let go before it moves again, or the limit would fetch it back.
    protected override int Order => -1;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    static SceneController_TSG Play => SceneController_TSG.Instance;

    bool IsTurning => turning is { IsAlive: true };

    // How far the last cart is ahead of an engine that backs up.
    static float Tail => Train.sSplinePosition - Train.GetClosestDistanceOnTrack(Train.GetCartTransform(Train.NumCarts - 1).Position);

    /// <summary>To be wired to a tap on it. Nobody opens it for no train: it would stay open, and hold the next one for ever.</summary>
    public void HandleTap()
    {
        if (trainEntered) AnimateOpening();
        else Wobble();
    }

    public void HandleTrainEntered(bool isLeft, Transform parkingPoint, Transform cameraFocusPoint)
    {
        if (trainEntered) return;
        trainEntered = true;
        isLeftToRight = isLeft;
        Play.RegisterTimeOutHandler(this);
        Train.SetIncidental(this);
        Train.OnTrainTapped += Wobble;
        Train.OnTrainDragged += Wobble;
        // The train drives through the other trigger, too.
        (isLeft ? rightToLeftTrigger : leftToRightTrigger).Object.IsActive = false;
        if (isLeft) Train.SetLimits(null, distanceOnTrack - safetyDistance);
        else Train.SetLimits(distanceOnTrack + safetyDistance + Tail, null);
        Play.HideNavigationUI();
        Play.SetDrivingInterfaceActive(false);
        Play.UpdateCameraFocusPoint(cameraFocusPoint.Position);
        Train.ParkAtPoint(parkingPoint.Position, false, () =>
        {
            Play.ShowNavigationUI();
            Wobble();
            if (isOpening && !IsTurning) LetThrough();
        });
    }

    public void HandleTrainExited()
    {
        // It may have jumped straight into a station, where nobody drives.
        if (Play is { IsDrivingInterfaceShown: false, ActiveTrainStation: null }) Play.SetDrivingInterfaceActive(true);
        Train.SetIncidental(null);
        IgnoreTrain();
    }

    public void HandleTimeOut() => Wobble();

    /// <summary>Shakes its boom to be noticed.</summary>
    public void Wobble()
    {
        // A boom that still comes down would be left where the shaking found it.
        if (isOpening || IsTurning || wobbleSequence is { IsAlive: true }) return;
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, movablePart);
        wobbleSequence = movablePart.Prompt();
    }

    public void AnimateOpening()
    {
        if (isOpening) return;
        isOpening = true;
        PlaySoundOnTransform(SFX.tsg_barrier_open, movablePart);
        OnOpening?.Invoke();
        Turn(new(0, 0, -90), OpeningSeconds).WhenDone(() =>
        {
            // A quick child is there before the train is, which listens to nobody while it parks.
            if (!Train.IsParking) LetThrough();
        });
    }

    public void ResetBarrier()
    {
        if (isOpening) OnClosing?.Invoke();
        isOpening = trainEntered = false;
        PlaySoundOnTransform(SFX.tsg_barrier_close, movablePart);
        Turn(Vector3.Zero, ClosingSeconds);
        leftToRightTrigger.Object.IsActive = rightToLeftTrigger.Object.IsActive = true;
        IgnoreTrain();
        Train.SetLimits(null, null);
        Play.UnregisterTimeOutHandler(this);
    }

    protected override void OnStarted() => distanceOnTrack = Train.GetClosestDistanceOnTrack(Transform.Position);

    protected override void OnPhysicsStep() => CloseBehindTrain();

    protected override void OnUpdate() => CloseBehindTrain();

    void LetThrough()
    {
        if (isLeftToRight) Train.Accelerate();
        else Train.AccelerateBackwards();
        Train.SetLimits(null, null);
        Play.SetDrivingInterfaceActive(true);
    }

    void CloseBehindTrain()
    {
        if (trainEntered && MathF.Abs(distanceOnTrack - Train.sSplinePosition) > resetDistance) ResetBarrier();
    }

    Glide Turn(Vector3 angles, float seconds)
    {
        Glides.Kill(movablePart);
        return turning = movablePart.TurnLocalTo(angles, seconds).Eased(Ease.OutQuad);
    }

    void IgnoreTrain()
    {
        Train.OnTrainTapped -= Wobble;
        Train.OnTrainDragged -= Wobble;
    }
}
