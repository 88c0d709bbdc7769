namespace Mobbi;

/// <summary>
/// Parasol that the player can rotate by dragging. When released or tapped, it spins, and then swings back to its initial rotation.
/// </summary>
/// <example section="Touch reactions" seen="ConstructionSite/Lunch"/>
public sealed class SpinningParasol : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Rotation of the parasol per world unit that the pointer is dragged, in degrees.</summary>
    const float DegreesPerUnit = 35;

    /// <summary>
    /// Angular velocity below which the parasol stops spinning and swings back to its initial rotation, in degrees per second.
    /// </summary>
    const float MinSpinVelocity = 40;

    /// <summary>Maximum deviation from the initial rotation at which the parasol stops swinging back, in degrees.</summary>
    const float RestAngle = 1;

    const float SwingBackSeconds = 1.5f;

    public float angularFriction = 100;
    public float tapSpinVelocity = 100;
    public string spinClips = "parasol_spin";

    PointerEvent? touchEventData;
    Coroutine? spin;
    float rotationVelocity;
    Quaternion initRotation;

    protected override void OnStarted() => initRotation = Transform.Rotation;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is { IsDown: true }) return;
        touchEventData = pointer;
        spin?.Stop();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        if (pointer.IsDragging) return;
        rotationVelocity = rotationVelocity >= 0 ? -tapSpinVelocity : tapSpinVelocity;
        Restart(ref spin, SpinCoroutine());
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        Sound.Restart(spinClips, Transform);
        Restart(ref spin, DragCoroutine(pointer));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(Transform.Position);
        var startRotation = Transform.Rotation;
        var spinTracker = new SpinTracker(Transform);
        float startX = GetPointerX() ?? 0;
        while (pointer == touchEventData && pointer.IsDown)
        {
            float offset = (GetPointerX() ?? startX) - startX;
            Transform.Rotation = startRotation * Angle.Euler(0, -DegreesPerUnit * offset, 0);
            rotationVelocity = spinTracker.Measure(offset);
            yield return Wait.NextFrame;
        }
        yield return Wait.For(SpinCoroutine());

        float? GetPointerX() => plane.GetPointUnder(pointer, Object.Scene.MainCamera)?.X;
    }

    IEnumerator<Wait> SpinCoroutine()
    {
        rotationVelocity = Math.Clamp(rotationVelocity, -tapSpinVelocity, tapSpinVelocity);
        if (MathF.Abs(rotationVelocity) > tapSpinVelocity / 2) Sound.Restart(spinClips, Transform);
        yield return Wait.For(SlowDown());
        yield return Wait.For(SwingBack());
    }

    IEnumerator<Wait> SlowDown()
    {
        while (MathF.Abs(rotationVelocity) > MinSpinVelocity)
        {
            Transform.Rotate(y: rotationVelocity * Time.Delta);
            rotationVelocity = rotationVelocity.MoveToward(0, angularFriction * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    // Returns the parasol to its initial rotation.
    IEnumerator<Wait> SwingBack()
    {
        while (Angle.Between(Transform.Rotation, initRotation) > RestAngle)
        {
            Transform.Rotation = GeometryClasses.SmoothDampUnclampedRotation(
                Transform.Rotation, initRotation, ref rotationVelocity, SwingBackSeconds);
            yield return Wait.NextFrame;
        }
    }

    public void OnDrag(PointerEvent pointer) { }
}
