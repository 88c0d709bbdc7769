namespace Mobbi.UnderTheSea;

/// <summary>
/// Glass lid of the submarine. The player opens and closes it by tapping, dragging or flicking. Closing it with a passenger on board starts
/// the dive.
/// </summary>
public sealed class SubmarineLid : Component, IPointerDown, IPointerUp
{
    public const float fullyOpenLidAngle = 31;

    /// <summary>Opening angle of the lid while a passenger hops into the submarine, in degrees.</summary>
    const float JumpInAngle = 53;

    const float DegreesPerSecond = 90;

    /// <summary>Rotation of the lid per unit that the pointer moves up or down, in degrees.</summary>
    const float DegreesPerUnit = 20;

    /// <summary>Drag threshold: minimum rotation of the lid for a touch to count as a drag instead of a tap, in degrees.</summary>
    const float MinDragAngle = 10.85f;

    /// <summary>Minimum vertical pointer speed for a flick, in units per second.</summary>
    const float FlickSpeed = 4;

    public SubmarineController submarine = null!;
    public Collider touchArea = null!;
    public SoundClip lidOpenClip = Sound.GetClip("hatch_open");
    public SoundClip lidCloseClip = Sound.GetClip("hatch_close");

    Coroutine? moving;
    PointerEvent? heldPointer;
    bool isClosing;

    /// <summary>Current opening angle of the lid, in degrees. 0 is closed.</summary>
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
            isClosing = false;
            bool hasCrew = submarine.Crew.Any();
            if (hasCrew && !submarine.IsOnDive && SubmarineActivityController.Instance.IsActiveScene) submarine.Dive();
        });
    }

    public void OpenLidForJumpInCharacter() =>
        SwingTo(JumpInAngle, seconds: .4f, Easing.Linear, () => SwingTo(fullyOpenLidAngle, seconds: .67f, Easing.Back.InOut));

    public void OnPointerDown(PointerEvent pointer)
    {
        if (heldPointer is { IsDown: true }) return;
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
        isClosing = targetAngle == 0;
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
    /// Opens or closes the lid when the player lets go. A flick moves it in the direction of the flick, a drag to the closer end position,
    /// and a tap toggles it. Further taps do not stop a lid that is closing, so that quick taps also start the dive.
    /// </summary>
    /// <param name="isDrag">Whether the player has dragged the lid instead of tapping it.</param>
    /// <param name="flickVelocity">Vertical pointer velocity, in units per second.</param>
    void Release(bool isDrag, float flickVelocity)
    {
        bool isFlick = MathF.Abs(flickVelocity) > FlickSpeed;
        bool isMostlyOpen = OpenAngle > fullyOpenLidAngle / 2;
        bool isTapWhileClosing = isClosing && !isDrag;
        bool shouldOpen = isFlick ? flickVelocity > 0 : isMostlyOpen == isDrag && !isTapWhileClosing;
        if (shouldOpen) OpenLid();
        else CloseLid();
    }
}
