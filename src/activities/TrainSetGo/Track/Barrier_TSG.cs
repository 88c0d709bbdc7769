using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The barrier of a level crossing. It holds the train until the player opens it with a tap, and closes again after the train has passed.
/// </summary>
public class Barrier_TSG : Incidental_TSG, ITimeOutHandler
{
    const float OpeningSeconds = 1;
    const float ClosingSeconds = 2;

    /// <summary>Boom of the barrier.</summary>
    public Transform movablePart = null!;

    public BarrierTrigger_TSG leftToRightTrigger = null!;
    public BarrierTrigger_TSG rightToLeftTrigger = null!;

    /// <summary>Distance of the train at which the barrier closes again, as a fraction of the line's length.</summary>
    public float resetDistance = .01f;

    /// <summary>Minimum distance between the train and the closed barrier, as a fraction of the line's length.</summary>
    public float safetyDistance = .001f;

    /// <summary>
    /// Distance of the train up to which the barrier is on the screen, as a fraction of the line's length. A train that has been dragged
    /// further away can be driven again.
    /// </summary>
    public float sightDistance = .008f;

    float distanceOnTrack;
    bool isLeftToRight;
    bool isOpening;
    bool trainEntered;
    Tweener? moving;

    /// <summary>Raised when the boom begins to rise.</summary>
    public event Action? OnOpening;

    /// <summary>Raised when the boom begins to come down.</summary>
    public event Action? OnClosing;

    // Before other barriers. If the train jumps from one barrier to another, the first must release it before the second holds it.
    protected override int Order => -1;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    static SceneController_TSG MainScene => SceneController_TSG.Instance;

    bool IsHolding => Train.CurrentIncidental == this;

    bool IsMoving => moving is { IsAlive: true };

    /// <summary>
    /// Opens the barrier for a train, or only shakes the boom if there is none. A barrier that was opened too early would never let the
    /// next train pass.
    /// </summary>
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
        // The train will pass the trigger on the other side, too.
        var oppositeTrigger = isLeft ? rightToLeftTrigger : leftToRightTrigger;
        oppositeTrigger.Object.IsActive = false;
        // A train that backs up reaches the barrier with its last cart.
        float lastCartPosition = Train.GetClosestDistanceOnTrack(Train.GetCartTransform(Train.cartAmount - 1).Position);
        float trainLength = Train.sSplinePosition - lastCartPosition;
        if (isLeft) Train.SetLimits(null, distanceOnTrack - safetyDistance);
        else Train.SetLimits(distanceOnTrack + safetyDistance + trainLength, null);
        Hold(parkingPoint, cameraFocusPoint);
    }

    public void HandleTrainExited()
    {
        Release();
        // The train has backed away. It may come again before it is far enough away to reset the barrier.
        if (trainEntered && !isOpening) ResetBarrier();
    }

    public void HandleTimeOut() => Wobble();

    /// <summary>Shakes the boom to prompt the player, unless the barrier is open.</summary>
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
            // The player may open the barrier before the train has arrived. While the train parks, it cannot be accelerated.
            if (!Train.IsParking) LetTrainPass();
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
        StopListeningToTrain();
        Train.SetLimits(null, null);
    }

    protected override void OnStarted() => distanceOnTrack = Train.GetClosestDistanceOnTrack(Transform.Position);

    protected override void OnPhysicsStep()
    {
        if (!trainEntered) return;
        float distance = MathF.Abs(distanceOnTrack - Train.sSplinePosition);
        if (distance > resetDistance) ResetBarrier();
        else if (!isOpening && !Train.IsParking) UpdateHold(distance < sightDistance);
    }

    // A train that has been dragged away until the barrier is off the screen is released, as the player would not know what it waits for.
    void UpdateHold(bool isBarrierVisible)
    {
        if (isBarrierVisible == IsHolding) return;
        var trigger = isLeftToRight ? leftToRightTrigger : rightToLeftTrigger;
        if (isBarrierVisible) Hold(trigger.parkingPoint, trigger.cameraFocusPoint);
        else Release();
    }

    void Hold(Transform parkingPoint, Transform cameraFocusPoint)
    {
        MainScene.RegisterTimeOutHandler(this);
        Train.SetIncidental(this);
        Train.OnTrainTapped += Wobble;
        Train.OnTrainDragged += Wobble;
        MainScene.HideNavigationUI();
        MainScene.SetDrivingInterfaceActive(false);
        MainScene.UpdateCameraFocusPoint(cameraFocusPoint.Position);
        Train.ParkAtPoint(parkingPoint.Position, keepMoving: false, () =>
        {
            MainScene.ShowNavigationUI();
            Wobble();
            if (isOpening && !IsMoving) LetTrainPass();
        });
    }

    void Release()
    {
        // The train may have jumped into a station, where it cannot be driven.
        if (MainScene is { IsDrivingInterfaceShown: false, ActiveTrainStation: null }) MainScene.SetDrivingInterfaceActive(true);
        Train.SetIncidental(null);
        StopListeningToTrain();
    }

    void LetTrainPass()
    {
        if (isLeftToRight) Train.Accelerate();
        else Train.AccelerateBackwards();
        Train.SetLimits(null, null);
        MainScene.SetDrivingInterfaceActive(true);
    }

    void StopListeningToTrain()
    {
        Train.OnTrainTapped -= Wobble;
        Train.OnTrainDragged -= Wobble;
        MainScene.UnregisterTimeOutHandler(this);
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
        moving = movablePart.RotateLocalTo(angles, seconds).Eased(Ease.OutQuad);
        return moving;
    }
}
