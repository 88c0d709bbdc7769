namespace Mobbi;

/// <summary>A parasol that turns with a finger, spins on when it is let go or tapped, and swings back to rest.</summary>
/// <example when="Taps and drags" seen="ConstructionSite/Lunch"/>
public sealed class SpinningParasol : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Degrees for each unit that the finger goes, and degrees a second below which it swings back.</summary>
    const float TurnPerUnit = 35, SlowestSpin = 40;

    public float angularFriction = 100, tapSpinVelocity = 100;
    public string spinClips = "parasol_spin";

    PointerEvent? touchEventData;
    Coroutine? spin;
    float rotationVelocity;
    Quaternion initRotation;

    public void OnPointerDown(PointerEvent finger)
    {
        if (touchEventData is { IsDown: true }) return;
        touchEventData = finger;
        spin?.Stop();
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (finger != touchEventData) return;
        touchEventData = null;
        if (finger.IsDragging) return;
        rotationVelocity = rotationVelocity >= 0 ? -tapSpinVelocity : tapSpinVelocity;
        Restart(ref spin, SpinCoroutine());
    }

    public void OnDragBegin(PointerEvent finger)
    {
        if (finger != touchEventData) return;
        Sound.Restart(spinClips, Transform);
        Restart(ref spin, DragCoroutine(finger));
    }

    public void OnDrag(PointerEvent finger) { }

    protected override void OnStarted() => initRotation = Transform.Rotation;

    IEnumerator<Wait> DragCoroutine(PointerEvent finger)
    {
        var plane = DragPlane.Through(Transform.Position);
        var start = Transform.Rotation;
        var turning = new SpinTracker(Transform);
        float from = plane.PointUnder(finger, Object.Scene.MainCamera)?.X ?? 0;
        while (finger == touchEventData && finger.IsDown)
        {
            float way = (plane.PointUnder(finger, Object.Scene.MainCamera)?.X ?? from) - from;
            Transform.Rotation = start * Angle.Euler(0, -TurnPerUnit * way, 0);
            rotationVelocity = turning.Measure(way);
            yield return Wait.Frame;
        }
        yield return Wait.For(SpinCoroutine());
    }

    IEnumerator<Wait> SpinCoroutine()
    {
        rotationVelocity = Math.Clamp(rotationVelocity, -tapSpinVelocity, tapSpinVelocity);
        if (MathF.Abs(rotationVelocity) > tapSpinVelocity / 2) Sound.Restart(spinClips, Transform);
        while (MathF.Abs(rotationVelocity) > SlowestSpin)
        {
            Transform.Rotate(y: rotationVelocity * Time.Delta);
            rotationVelocity = rotationVelocity.MoveToward(0, angularFriction * Time.Delta);
            yield return Wait.Frame;
        }
        while (Angle.Between(Transform.Rotation, initRotation) > 1)
        {
            Transform.Rotation = GeometryClasses.SmoothDampUnclampedRotation(Transform.Rotation, initRotation, ref rotationVelocity, 1.5f);
            yield return Wait.Frame;
        }
    }
}
