namespace Mobbi.BeeKeeping;

/// <summary>The air behind the flowers: a drag leads the bee, a tap sends it there.</summary>
public sealed class BeeNavigationController_BFLY : Component
{
    const float Arrived = .5f;

    /// <summary>It stays before whoever looks.</summary>
    public Transform cameraRefTransform = null!;

    public BeeKeepingBee_BFLY bee = null!;

    /// <summary>Where the child has tapped. It slides along with the meadow.</summary>
    public Transform tapTarget = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? drag;
    Coroutine? tapFlight;

    public bool IsTapFlying { get; private set; }

    public bool IsDragging => touchInput.IsDragging;

    /// <summary>Not while the bee dances, or takes pollen.</summary>
    public bool IsInputActive => touchInput.IsTappable;

    public void StopTapFlying()
    {
        IsTapFlying = false;
        bee.RestartBob();
    }

    public void SetInputActive(bool active) =>
        (touchInput.IsTappable, touchInput.IsDraggable, touchInput.IsLongPressable) = (active, active, active);

    protected override void OnCreated()
    {
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnPlainTouch += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    protected override void OnLateUpdate() => Transform.Position = cameraRefTransform.Position with { Z = Transform.Position.Z };

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.DragBegin:
                bee.UnsetTargetAttachPoint();
                StopTapFlying();
                // On a flower no gesture is looked for, and nobody tells when the finger is lifted there.
                if (drag is not { IsRunning: true }) drag = Run(FollowFinger(pointer!));
                break;
            case MobbiTouchInputType.DragEnd:
                drag?.Stop();
                bee.Release();
                break;
            case MobbiTouchInputType.Tap:
                SceneController_BFLY.Instance.ResetTimeout();
                bee.UnsetTargetAttachPoint();
                IsTapFlying = true;
                if (DragPlane.Through(bee.Transform.Position).PointUnder(pointer!, Camera.Main) is not { } position) break;
                tapTarget.Position = position with { Y = bee.ReachableHeight(position.Y) };
                Restart(ref tapFlight, FlyToTap());
                break;
        }
    }

    IEnumerator<Wait> FollowFinger(PointerEvent pointer)
    {
        while (touchInput.IsDragging)
        {
            SceneController_BFLY.Instance.ResetTimeout();
            bee.FollowFinger(pointer);
            yield return Wait.Frame;
        }
        bee.RestartBob();
    }

    IEnumerator<Wait> FlyToTap()
    {
        bee.DetachFromCurrentPoint();
        while (IsTapFlying)
        {
            bee.MoveToTapPosition(tapTarget.Position, follows: false);
            if (Vector3.Distance(bee.Transform.Position, tapTarget.Position) < Arrived) StopTapFlying();
            yield return Wait.Frame;
        }
    }
}
