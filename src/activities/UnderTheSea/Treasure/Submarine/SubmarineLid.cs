namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for the glass lid of the submarine. The player opens and closes it with a tap, a drag or a flick. If there is a passenger on
/// board, closing the lid starts the dive.
/// </summary>
public sealed class SubmarineLid : Component, IPointerDown, IPointerUp
{
    public const float fullyOpenLidAngle = 31;

    /// <summary>Angle to which the lid opens while a passenger jumps into the submarine, in degrees.</summary>
    const float JumpInAngle = 53;

    const float DegreesPerSecond = 90;

    /// <summary>Rotation of the lid per unit of vertical pointer movement, in degrees.</summary>
    const float DegreesPerUnit = 20;

    /// <summary>Drag threshold: minimum rotation of the lid at which a touch counts as a drag instead of a tap, in degrees.</summary>
    const float MinDragAngle = 10.85f;

    /// <summary>Minimum vertical speed of the pointer that counts as a flick, in units per second.</summary>
    const float FlickSpeed = 4;

    public SubmarineController submarine = null!;
    public Collider touchArea = null!;
    public SoundClip lidOpenClip = Sound.GetClip("hatch_open");
    public SoundClip lidCloseClip = Sound.GetClip("hatch_close");

    Coroutine? moving;
    PointerEvent? heldPointer;

    /// <summary>Current opening angle of the lid, in degrees. 0 if it is closed.</summary>
    public float OpenAngle
    {
        get;
        private set
        {
            field = value;
            Transform.LocalEulerAngles = new(value, 0, 0);
        }
    }

    public void OpenLid()
    {
        submarine.sfxSource.PlayOneShot(lidOpenClip);
        SwingTo(fullyOpenLidAngle, MathF.Abs(fullyOpenLidAngle - OpenAngle) / DegreesPerSecond, Easing.Back.Out);
    }

    public void CloseLid()
    {
        submarine.sfxSource.PlayOneShot(lidCloseClip);
        SwingTo(0, OpenAngle / DegreesPerSecond, Easing.Linear, () =>
        {
            bool hasCrew = submarine.Crew.Any();
            if (hasCrew && !submarine.IsOnDive && SubmarineActivityController.Instance.IsActiveScene) submarine.Dive();
        });
    }

    public void OpenLidForJumpInCharacter() =>
        SwingTo(JumpInAngle, seconds: .4f, Easing.Linear, () => SwingTo(fullyOpenLidAngle, seconds: .67f, Easing.Back.InOut));

    public void OnPointerDown(PointerEvent pointer)
    {
        heldPointer = pointer;
        Restart(ref moving, FollowDrag(pointer));
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == heldPointer) heldPointer = null;
    }

    void SwingTo(float targetAngle, float seconds, Func<float, float> ease, Action? onComplete = null)
    {
        float startAngle = OpenAngle;
        Over(ref moving, seconds, progress => OpenAngle = Blend.LerpUnclamped(startAngle, targetAngle, ease(progress)), onComplete);
    }

    IEnumerator<Wait> FollowDrag(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(Transform.Position);
        var startPoint = pointer.GetPointOnPlane(plane);
        float startAngle = OpenAngle;
        bool isDrag = false;
        var tracker = new VelocityTracker(startPoint);
        while (pointer == heldPointer && pointer.IsDown)
        {
            var point = pointer.GetPointOnPlane(plane);
            float angle = DegreesPerUnit * (point.Y - startPoint.Y);
            tracker.Update(point);
            isDrag |= MathF.Abs(angle) > MinDragAngle;
            OpenAngle = Math.Clamp(startAngle + angle, 0, fullyOpenLidAngle);
            yield return Wait.NextFrame;
        }
        Release(isDrag, flickVelocity: tracker.Velocity.Y);
    }

    /// <summary>
    /// Opens or closes the lid when the player lets go of it. A flick decides by its direction. A drag moves the lid to the nearer end
    /// position, and a tap to the other one.
    /// </summary>
    void Release(bool isDrag, float flickVelocity)
    {
        bool isFlick = MathF.Abs(flickVelocity) > FlickSpeed;
        bool isMostlyOpen = OpenAngle > fullyOpenLidAngle / 2;
        bool shouldOpen = isFlick ? flickVelocity > 0 : isMostlyOpen == isDrag;
        if (shouldOpen) OpenLid();
        else CloseLid();
    }
}
