namespace Mobbi.Cars;

/// <summary>
/// Fire engine ladder that each tap or pull raises or lowers by one step. It is fully raised at 0 degrees, and lies on the truck at 55
/// degrees.
/// </summary>
public sealed class TappableLadder : Component
{
    /// <summary>Angle of each ladder step, in degrees.</summary>
    const float rotationAmount = 11;

    const float minRotation = 0;

    /// <summary>Angle of the fully lowered ladder, in degrees.</summary>
    internal const float maxRotation = 55;

    /// <summary>Minimum time between two ladder steps during a drag, in seconds.</summary>
    const float nextClickDelay = .2f;

    /// <summary>Minimum pointer movement for a drag to move the ladder, in pixels per frame.</summary>
    const float DragStep = 2;

    const int ladderClickSteps = 5;

    public MobbiTouchInput touchInput = null!;

    /// <summary>Transform of another ladder that copies the rotation of this one, or null.</summary>
    public Transform? electricityLadder;

    Vector2 previousEventDragPosition;
    bool tapLadderDown;
    int clickCount;
    Coroutine? drag;

    /// <summary>Current angle of the ladder, in degrees. 0 is fully raised.</summary>
    int PitchDegrees => (int)MathF.Round(Transform.LocalEulerAngles.X);

    /// <summary>Raises or lowers the ladder by one step. It reverses direction at either end.</summary>
    public void TapMoveLadder()
    {
        int angle = PitchDegrees;
        if (angle <= minRotation) tapLadderDown = true;
        else if (angle >= maxRotation) tapLadderDown = false;
        Turn(GetAnglesAfterStep(direction: tapLadderDown ? 1 : -1));
    }

    /// <summary>Returns the ladder's Euler angles after one drag step. Dragging upwards raises the ladder.</summary>
    public Vector3 GetDragRotationAmount(Vector2 position, Vector2 previousPosition)
    {
        bool isUpward = position.Y > previousPosition.Y;
        return GetAnglesAfterStep(direction: isUpward ? -1 : 1);
    }

    /// <summary>Plays the click of a ladder step.</summary>
    /// <param name="direction">1 if the ladder is lowered, -1 if it is raised.</param>
    public void PlayClickAudio(int direction)
    {
        clickCount = Math.Clamp(clickCount + direction, 0, ladderClickSteps);
        Sound.Play("sfx_cr_ladder_click", Transform);
    }

    protected override void OnCreated() => touchInput.OnTouchOrLenientTap += HandleTouch;

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) TapMoveLadder();
        if (type != MobbiTouchInputType.DragBegin || pointer is null) return;
        previousEventDragPosition = pointer.Position;
        Restart(ref drag, Drag(pointer));
    }

    IEnumerator<Wait> Drag(PointerEvent pointer)
    {
        while (touchInput.IsDragging)
        {
            if (Vector2.Distance(pointer.Position, previousEventDragPosition) > DragStep)
            {
                Turn(GetDragRotationAmount(pointer.Position, previousEventDragPosition));
                yield return Wait.Seconds(nextClickDelay);
            }
            previousEventDragPosition = pointer.Position;
            yield return Wait.NextFrame;
        }
    }

    Vector3 GetAnglesAfterStep(int direction) =>
        Transform.LocalEulerAngles with { X = Math.Clamp(PitchDegrees + direction * rotationAmount, minRotation, maxRotation) };

    void Turn(Vector3 angles)
    {
        int previousAngle = PitchDegrees;
        Transform.LocalEulerAngles = angles;
        if (electricityLadder is not null) electricityLadder.Rotation = Transform.Rotation;
        if (PitchDegrees != previousAngle) PlayClickAudio(Math.Sign(PitchDegrees - previousAngle));
    }
}
