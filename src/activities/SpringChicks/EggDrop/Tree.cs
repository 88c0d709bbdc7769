namespace Mobbi.SpringToLife;

/// <summary>
/// Small tree in the egg game that the player tilts to roll an egg off its branches. A tap tilts it to the tapped side, and a drag rotates
/// it with the pointer.
/// </summary>
public sealed class Tree : Component
{
    /// <summary>Tilt of the tree after a tap, in degrees.</summary>
    const float TapTilt = 15;

    /// <summary>Maximum tilt of the tree during a drag, in degrees.</summary>
    const float MaxTilt = 30;

    // Time that a tapped tree takes to tilt, in seconds.
    const float TiltTime = .25f;

    // Time that the tree stays tilted, in seconds.
    const float TiltHoldTime = 2;

    // Time that the tree takes to return to its upright position, in seconds.
    const float ReturnTime = .5f;

    /// <summary>Rotation speed of the tree during a drag, in degrees per second per unit of pointer movement in the frame.</summary>
    const float DegreesPerUnit = 800;

    MobbiTouchInput touchInput = null!;
    Quaternion originalRotation;
    Vector3 previousPoint;
    Tweener? turning;
    Coroutine? returning;
    bool isDragging;
    bool isTilting;

    /// <summary>Whether the tree has reached its maximum tilt. Further drag movements are then ignored.</summary>
    bool HasReachedLimit => Transform.EulerAngles.Z is >= MaxTilt and <= 360 - MaxTilt;

    protected override void OnCreated()
    {
        originalRotation = Transform.Rotation;
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.OnTouchOrLenientTap += TreeMovement;
    }

    public void TreeMovement(PointerEvent? eventData, float value, MobbiTouchInputType inputType)
    {
        SceneController_ROCK.Instance.ResetTimeout();
        Sound.PlayIfIdle(SFX.stl_rocknrolll_wood_creak_misc, Transform);
        switch (inputType)
        {
            case MobbiTouchInputType.Tap: HandleTap(GetPointUnder(eventData)); break;
            case MobbiTouchInputType.DragBegin: StartDragging(eventData); break;
            case MobbiTouchInputType.DragUpdate when isDragging: DragTree(eventData); break;
            case MobbiTouchInputType.DragEnd: EndInteraction(); break;
        }
    }

    void HandleTap(Vector3 tapWorldPosition)
    {
        if (isTilting) return;
        isTilting = true;
        float direction = tapWorldPosition.X > Transform.Position.X ? -1 : 1;
        TurnTo(Angle.Euler(0, 0, direction * TapTilt), TiltTime);
        After(ref returning, TiltHoldTime, ReturnToOriginalRotation);
    }

    void TurnTo(Quaternion rotation, float seconds)
    {
        turning?.Kill();
        turning = Transform.RotateTo(rotation, seconds);
    }

    void ReturnToOriginalRotation()
    {
        isTilting = false;
        TurnTo(originalRotation, ReturnTime);
    }

    Vector3 GetPointUnder(PointerEvent? pointer)
    {
        if (pointer is null) return Transform.Position;
        return DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, Camera.GetCameraOf(this)) ?? Transform.Position;
    }

    void StartDragging(PointerEvent? eventData)
    {
        returning?.Stop();
        turning?.Kill();
        isDragging = true;
        previousPoint = GetPointUnder(eventData);
    }

    void DragTree(PointerEvent? eventData)
    {
        var point = GetPointUnder(eventData);
        var movement = point - previousPoint;
        previousPoint = point;
        if (HasReachedLimit) return;
        // Vertical movements of the pointer beside the trunk also rotate the tree, like a seesaw.
        bool isLeftOfTrunk = point.X < Transform.Position.X;
        float lift = isLeftOfTrunk ? -movement.Y : movement.Y;
        float degreesPerSecond = (lift - movement.X) * DegreesPerUnit;
        Transform.Rotate(z: degreesPerSecond * Time.Delta);
    }

    void EndInteraction()
    {
        isDragging = false;
        returning?.Stop();
        ReturnToOriginalRotation();
    }

    /// <summary>Makes the tree hop and sway to prompt the player, without rolling the egg off.</summary>
    public void Wobble() => Tweening.Sequence(this)
        .Append(Transform.JumpTo(Transform.Position, height: .3f, seconds: .5f))
        .Join(Transform.PunchAroundAxis(Transform.Forward, 5, seconds: 1, vibrato: 6));

    public static void ChickSFX() => Sound.Restart(SFX.stl_chick_chirping);

    public static void SunSFX() => Sound.Restart(SFX.stl_brick_sun);

    public static void MoonSFX() => Sound.Restart(SFX.stl_brick_moon);

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= TreeMovement;

    // Returns the tree to its upright position, for the next time that its level is played.
    protected override void OnDisabled()
    {
        turning?.Kill();
        isDragging = false;
        isTilting = false;
        Transform.Rotation = originalRotation;
    }
}
