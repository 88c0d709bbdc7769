namespace Mobbi.RescueAdventure;

/// <summary>
/// Barrier in front of the police car. Tapping it opens or closes it. The player can also drag its boom, which swings fully open or closed
/// after the release. All angles are in degrees from the closed position.
/// </summary>
public sealed class Barrier : Component, IPointerDown, IDragBegin, IDrag, IPointerUp
{
    const float OpenAngle = 85;

    /// <summary>Minimum angle of the released boom for it to swing fully open, in degrees.</summary>
    const float HalfOpenAngle = 40;

    /// <summary>Angle beyond which the released boom closes again, because the player has pushed it too far, in degrees.</summary>
    const float MaxOpenAngle = 100;

    /// <summary>Angle of the upright boom, in degrees. Beyond it, the boom follows the pointer at half speed.</summary>
    const float UprightAngle = 90;

    /// <summary>
    /// Minimum angle of the pointer for dragging the boom, in degrees. At smaller angles, the pointer is below the pivot.
    /// </summary>
    const float MinDragAngle = -80;

    /// <summary>Minimum speed of the boom for its release to count as a flick, in degrees per second.</summary>
    const float FlickSpeed = 45;

    /// <summary>Pivot of the boom.</summary>
    public Transform barrierTransform = null!;

    public SoundSource aSource = null!;

    public SoundClip openClip = null!;
    public SoundClip closeClip = null!;

    PointerEvent? activePointer;
    Coroutine? speedMeasurement;
    Coroutine? swinging;
    bool isDragged;

    /// <summary>Angular speed of the dragged boom, in degrees per second. Positive while it opens.</summary>
    float speed;

    public bool IsOpen { get; private set; }

    /// <summary>Whether the player can tap or drag the barrier.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            foreach (var collider in Object.GetAllInChildren<Collider>(includeInactive: true)) collider.IsEnabled = value;
            LetGo();
        }
    } = true;

    float RaisedAngle
    {
        get => GeometryClasses.SignedAngle(barrierTransform.LocalEulerAngles.Z);
        set => barrierTransform.LocalEulerAngles = new(0, 0, value);
    }

    public void Raise()
    {
        IsOpen = true;
        Swing(OpenAngle, Easing.Back.Out);
        aSource.PlayOneShot(openClip);
    }

    public void Lower()
    {
        IsOpen = false;
        Swing(0, Easing.Bounce.Out);
        aSource.PlayOneShot(closeClip);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (activePointer is not null) return;
        activePointer = pointer;
        isDragged = false;
        swinging?.Stop();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != activePointer) return;
        isDragged = true;
        Restart(ref speedMeasurement, MeasureSpeed());
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != activePointer) return;
        if (DragPlane.CreateThrough(barrierTransform.Position).GetPointUnder(pointer, Camera.GetCameraOf(this)) is not { } point) return;
        var offset = point - barrierTransform.Position;
        float angle = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
        if (angle < MinDragAngle) return;
        angle = Math.Clamp(angle, 0, 180);
        RaisedAngle = angle > UprightAngle ? (UprightAngle + angle) / 2 : angle;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != activePointer) return;
        LetGo();
        bool shouldOpen = isDragged ? ShouldOpenAfterDrag() : !IsOpen;
        if (shouldOpen) Raise();
        else Lower();
    }

    /// <summary>Whether the released boom opens. Depends on the direction of a flick, or on the boom's angle after a slow drag.</summary>
    bool ShouldOpenAfterDrag()
    {
        if (RaisedAngle > MaxOpenAngle) return false;
        bool isSlow = MathF.Abs(speed) < FlickSpeed;
        return isSlow ? RaisedAngle >= HalfOpenAngle : speed > 0;
    }

    void LetGo()
    {
        activePointer = null;
        speedMeasurement?.Stop();
        swinging?.Stop();
    }

    void Swing(float angle, Func<float, float> ease)
    {
        var targetRotation = Angle.Euler(0, 0, angle);
        float seconds = Hinge.GetSwingSeconds(barrierTransform.LocalRotation, targetRotation);
        Restart(ref swinging, Hinge.Swing(barrierTransform, targetRotation, seconds, ease));
    }

    IEnumerator<Wait> MeasureSpeed()
    {
        const float Interval = .05f;
        speed = 0;
        float previousAngle = RaisedAngle;
        while (true)
        {
            yield return Wait.Seconds(Interval);
            speed = (RaisedAngle - previousAngle) / Interval;
            previousAngle = RaisedAngle;
        }
    }
}
