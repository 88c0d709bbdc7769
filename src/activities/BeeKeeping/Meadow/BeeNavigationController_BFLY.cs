namespace Mobbi.BeeKeeping;

/// <summary>
/// Touch area behind the flowers with which the player steers the bee. The bee follows a drag, and flies to a tapped position.
/// </summary>
public sealed class BeeNavigationController_BFLY : Component
{
    const float ArrivalDistance = .5f;

    /// <summary>Reference point of the camera, which the touch area follows.</summary>
    public Transform cameraRefTransform = null!;

    public BeeKeepingBee_BFLY bee = null!;

    /// <summary>Position that the player has tapped, which scrolls with the meadow.</summary>
    public Transform tapTarget = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? drag;
    Coroutine? tapFlight;

    public bool IsTapFlying { get; private set; }

    public bool IsDragging => touchInput.IsDragging;

    /// <summary>Whether the player can steer the bee. False while the bee dances or collects pollen.</summary>
    public bool IsInputActive => touchInput.IsTappable;

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    public void StopTapFlying()
    {
        IsTapFlying = false;
        bee.RestartBob();
    }

    public void SetInputActive(bool active)
    {
        touchInput.IsTappable = active;
        touchInput.IsDraggable = active;
        touchInput.IsLongPressable = active;
    }

    protected override void OnLateUpdate() => Transform.Position = cameraRefTransform.Position with { Z = Transform.Position.Z };

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.DragBegin:
                bee.UnsetTargetAttachPoint();
                StopTapFlying();
                // The last drag may still be running, because there is no DragEnd event if the pointer is released over a flower.
                if (drag is not { IsRunning: true }) drag = RunCoroutine(FollowPointer(pointer!));
                break;
            case MobbiTouchInputType.DragEnd:
                drag?.Stop();
                bee.Release(pointer!);
                break;
            case MobbiTouchInputType.Tap:
                HandleTap(pointer!);
                break;
        }
    }

    IEnumerator<Wait> FollowPointer(PointerEvent pointer)
    {
        while (touchInput.IsDragging)
        {
            SceneController_BFLY.Instance.ResetTimeout();
            bee.FollowPointer(pointer);
            yield return Wait.NextFrame;
        }
        bee.RestartBob();
    }

    void HandleTap(PointerEvent pointer)
    {
        SceneController_BFLY.Instance.ResetTimeout();
        bee.UnsetTargetAttachPoint();
        IsTapFlying = true;
        if (DragPlane.CreateThrough(bee.Transform.Position).GetPointUnder(pointer, Camera.Main) is not { } position) return;
        tapTarget.Position = position with { Y = bee.ClampHeight(position.Y) };
        Restart(ref tapFlight, FlyToTap());
    }

    IEnumerator<Wait> FlyToTap()
    {
        bee.DetachFromCurrentPoint();
        while (IsTapFlying)
        {
            bee.MoveToTapPosition(tapTarget.Position, follows: false);
            if (Vector3.Distance(bee.Transform.Position, tapTarget.Position) < ArrivalDistance) StopTapFlying();
            yield return Wait.NextFrame;
        }
    }
}
