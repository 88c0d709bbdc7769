namespace Mobbi.SpringToLife;

/// <summary>
/// A tree that tips to the side where it is tapped, and turns with a finger that drags it. Whatever lies on its boughs rolls off.
/// </summary>
public sealed class Tree : Component
{
    const float TapTilt = 15;
    const float TiltTime = .25f;
    const float TiltHoldTime = 2;
    const float ReturnTime = .5f;
    const float MaxTilt = 30;

    /// <summary>Toys are half as large here as elsewhere, so a finger that crosses one goes half as many units.</summary>
    const float DegreesPerUnit = 800;

    MobbiTouchInput touchInput = null!;
    Quaternion originalRotation;
    Vector3 previousPoint;
    Tweener? turning;
    Coroutine? returning;
    bool isDragging;
    bool isTilting;

    public void TreeMovement(PointerEvent? eventData, float value, MobbiTouchInputType inputType)
    {
        SceneController_ROCK.Instance.ResetTimeout();
        Sound.PlayIfIdle(SFX.stl_rocknrolll_wood_creak_misc, Transform);
        switch (inputType)
        {
            case MobbiTouchInputType.Tap: HandleTap(PointUnder(eventData)); break;
            case MobbiTouchInputType.DragBegin: StartDragging(eventData); break;
            case MobbiTouchInputType.DragUpdate when isDragging: DragTree(eventData); break;
            case MobbiTouchInputType.DragEnd: EndInteraction(); break;
        }
    }

    /// <summary>Hops and sways, so that a child sees it and yet the egg stays where it is.</summary>
    public void Wobble() => Tweening.Sequence(this)
        .Append(Transform.JumpTo(Transform.Position, .3f, .5f))
        .Join(Transform.PunchAbout(Transform.Forward, 5, 1, 6));

    public static void ChickSFX() => Sound.Restart(SFX.stl_chick_chirping);

    public static void SunSFX() => Sound.Restart(SFX.stl_brick_sun);

    public static void MoonSFX() => Sound.Restart(SFX.stl_brick_moon);

    protected override void OnCreated()
    {
        originalRotation = Transform.Rotation;
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnPlainTouch += TreeMovement;
    }

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= TreeMovement;

    // The next time that its level is in play it stands upright.
    protected override void OnDisabled()
    {
        turning?.Kill();
        isDragging = false;
        isTilting = false;
        Transform.Rotation = originalRotation;
    }

    void HandleTap(Vector3 tapWorldPosition)
    {
        if (isTilting) return;
        isTilting = true;
        float way = tapWorldPosition.X > Transform.Position.X ? -1 : 1;
        TurnTo(Angle.Euler(0, 0, way * TapTilt), TiltTime);
        After(ref returning, TiltHoldTime, Return);
    }

    void StartDragging(PointerEvent? eventData)
    {
        returning?.Stop();
        turning?.Kill();
        isDragging = true;
        previousPoint = PointUnder(eventData);
    }

    void DragTree(PointerEvent? eventData)
    {
        var point = PointUnder(eventData);
        var step = point - previousPoint;
        previousPoint = point;
        if (Transform.Angles.Z is >= MaxTilt and <= 360 - MaxTilt) return;
        // Beside the trunk, up and down turn it too, as on a seesaw.
        float up = point.X < Transform.Position.X ? -step.Y : step.Y;
        Transform.Rotate(z: (up - step.X) * DegreesPerUnit * Time.Delta);
    }

    void EndInteraction()
    {
        isDragging = false;
        returning?.Stop();
        Return();
    }

    void Return()
    {
        isTilting = false;
        TurnTo(originalRotation, ReturnTime);
    }

    void TurnTo(Quaternion rotation, float seconds)
    {
        turning?.Kill();
        turning = Transform.RotateTo(rotation, seconds);
    }

    Vector3 PointUnder(PointerEvent? pointer) =>
        pointer is null ? Transform.Position : DragPlane.Through(Transform.Position).PointUnder(pointer, Camera.For(this))
            ?? Transform.Position;
}
