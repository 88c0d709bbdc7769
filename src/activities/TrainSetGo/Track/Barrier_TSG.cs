using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A level crossing. It holds the train until the child taps it open, and closes again once the train has gone.</summary>
public class Barrier_TSG : Incidental_TSG, ITimeOutHandler
{
    const float OpeningSeconds = 1;
    const float ClosingSeconds = 2;

    /// <summary>The boom.</summary>
    public Transform movablePart = null!;

    public BarrierTrigger_TSG leftToRightTrigger = null!;
    public BarrierTrigger_TSG rightToLeftTrigger = null!;

    /// <summary>How far away the train has to be before it closes, in shares of the line.</summary>
    public float resetDistance = .01f;

    /// <summary>How far before it the train is stopped at the latest.</summary>
    public float safetyDistance = .001f;

    /// <summary>From how far away it is in the picture. A train that has been pushed back farther can be driven again.</summary>
    public float sightDistance = .008f;

    float distanceOnTrack;
    bool isLeftToRight;
    bool isOpening;
    bool trainEntered;
    Tweener? moving;

    /// <summary>The boom begins to rise, or to come down.</summary>
    public event Action? OnOpening, OnClosing;

    // A train that has jumped to another barrier must be let go before that one stops it.
    protected override int Order => -1;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    static SceneController_TSG Play => SceneController_TSG.Instance;

    bool IsHolding => Train.CurrentIncidental == this;

    bool IsMoving => moving is { IsAlive: true };

    /// <summary>To be wired to a tap on it. Nobody opens it for no train: it would stay open, and hold the next one for ever.</summary>
    public void HandleTap()
    {
        if (trainEntered && !isOpening) AnimateOpening();
        else Shake();
    }

    public void HandleTrainEntered(bool isLeft, Transform parkingPoint, Transform cameraFocusPoint)
    {
        if (trainEntered) return;
        trainEntered = true;
        isLeftToRight = isLeft;
        // The train drives through the other trigger, too.
        (isLeft ? rightToLeftTrigger : leftToRightTrigger).Object.IsActive = false;
        // An engine that backs up has its last cart far ahead of it.
        float tail = Train.sSplinePosition - Train.GetClosestDistanceOnTrack(Train.GetCartTransform(Train.cartAmount - 1).Position);
        if (isLeft) Train.SetLimits(null, distanceOnTrack - safetyDistance);
        else Train.SetLimits(distanceOnTrack + safetyDistance + tail, null);
        Hold(parkingPoint, cameraFocusPoint);
    }

    public void HandleTrainExited()
    {
        LetGo();
        // It has backed away, and may come again long before it is so far away that the barrier forgets it.
        if (trainEntered && !isOpening) ResetBarrier();
    }

    public void HandleTimeOut() => Wobble();

    /// <summary>Shakes its boom to be noticed, as long as that bars the way.</summary>
    public void Wobble()
    {
        if (!isOpening) Shake();
    }

    public void AnimateOpening()
    {
        if (isOpening) return;
        isOpening = true;
        OnOpening?.Invoke();
        Turn(new(0, 0, -90), OpeningSeconds, SFX.tsg_barrier_open).WhenDone(() =>
        {
            // A quick child is there before the train is, which listens to nobody while it parks.
            if (!Train.IsParking) LetThrough();
        });
    }

    public void ResetBarrier()
    {
        if (isOpening) OnClosing?.Invoke();
        isOpening = false;
        trainEntered = false;
        Turn(Vector3.Zero, ClosingSeconds, SFX.tsg_barrier_close);
        rightToLeftTrigger.Object.IsActive = true;
        leftToRightTrigger.Object.IsActive = true;
        IgnoreTrain();
        Train.SetLimits(null, null);
    }

    protected override void OnStarted() => distanceOnTrack = Train.GetClosestDistanceOnTrack(Transform.Position);

    protected override void OnPhysicsStep()
    {
        if (!trainEntered) return;
        float away = MathF.Abs(distanceOnTrack - Train.sSplinePosition);
        if (away > resetDistance) ResetBarrier();
        else if (!isOpening && !Train.IsParking) HoldInSight(away < sightDistance);
    }

    // Nobody would know what a train waits for that has been pushed out of sight.
    void HoldInSight(bool isInSight)
    {
        if (isInSight == IsHolding) return;
        var approach = isLeftToRight ? leftToRightTrigger : rightToLeftTrigger;
        if (isInSight) Hold(approach.parkingPoint, approach.cameraFocusPoint);
        else LetGo();
    }

    void Hold(Transform parkingPoint, Transform cameraFocusPoint)
    {
        Play.RegisterTimeOutHandler(this);
        Train.SetIncidental(this);
        Train.OnTrainTapped += Wobble;
        Train.OnTrainDragged += Wobble;
        Play.HideNavigationUI();
        Play.SetDrivingInterfaceActive(false);
        Play.UpdateCameraFocusPoint(cameraFocusPoint.Position);
        Train.ParkAtPoint(parkingPoint.Position, keepMoving: false, () =>
        {
            Play.ShowNavigationUI();
            Wobble();
            if (isOpening && !IsMoving) LetThrough();
        });
    }

    void LetGo()
    {
        // It may have jumped straight into a station, where nobody drives.
        if (Play is { IsDrivingInterfaceShown: false, ActiveTrainStation: null }) Play.SetDrivingInterfaceActive(true);
        Train.SetIncidental(null);
        IgnoreTrain();
    }

    void LetThrough()
    {
        if (isLeftToRight) Train.Accelerate();
        else Train.AccelerateBackwards();
        Train.SetLimits(null, null);
        Play.SetDrivingInterfaceActive(true);
    }

    void IgnoreTrain()
    {
        Train.OnTrainTapped -= Wobble;
        Train.OnTrainDragged -= Wobble;
        Play.UnregisterTimeOutHandler(this);
    }

    void Shake()
    {
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, movablePart);
        movablePart.Prompt();
    }

    Tweener Turn(Vector3 angles, float seconds, string sound)
    {
        PlaySoundOnTransform(sound, movablePart);
        Tweening.Kill(movablePart);
        return moving = movablePart.RotateLocalTo(angles, seconds).Eased(Ease.OutQuad);
    }
}
