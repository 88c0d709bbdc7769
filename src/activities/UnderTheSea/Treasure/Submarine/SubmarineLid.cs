namespace Mobbi.UnderTheSea;

/// <summary>The glass lid. It is tapped, dragged or flicked open and shut; shut on a passenger, it starts the dive.</summary>
public sealed class SubmarineLid : Component, IPointerDown, IPointerUp
{
    public const float fullyOpenLidAngle = 31;

    const float JumpInAngle = 53;
    const float DegreesPerSecond = 90;
    const float DegreesPerUnit = 20;
    const float MinDragAngle = 10.85f;
    const float FlickSpeed = 4;

    public SubmarineController submarine = null!;
    public Collider touchArea = null!;
    public SoundClip lidOpenClip = Sound.Clip("hatch_open");
    public SoundClip lidCloseClip = Sound.Clip("hatch_close");

    Coroutine? moving;
    PointerEvent? held;

    /// <summary>Degrees that it is open.</summary>
    public float OpenAngle
    {
        get;
        private set => Transform.LocalAngles = new(field = value, 0, 0);
    }

    public void OpenLid()
    {
        submarine.sfxSource.PlayOneShot(lidOpenClip);
        Swing(fullyOpenLidAngle, MathF.Abs(fullyOpenLidAngle - OpenAngle) / DegreesPerSecond, Easing.Back.Out);
    }

    public void CloseLid()
    {
        submarine.sfxSource.PlayOneShot(lidCloseClip);
        Swing(0, OpenAngle / DegreesPerSecond, Easing.Linear, () =>
        {
            if (submarine.Crew.Any() && !submarine.IsAway && SubmarineActivityController.Instance.IsActiveScene) submarine.Dive();
        });
    }

    public void OpenLidForJumpInCharacter() =>
        Swing(JumpInAngle, .4f, Easing.Linear, () => Swing(fullyOpenLidAngle, .67f, Easing.Back.InOut));

    public void OnPointerDown(PointerEvent pointer) => Restart(ref moving, Drag(held = pointer));

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == held) held = null;
    }

    void Swing(float to, float seconds, Func<float, float> ease, Action? onComplete = null)
    {
        float from = OpenAngle;
        Over(ref moving, seconds, progress => OpenAngle = Blend.LerpUnclamped(from, to, ease(progress)), onComplete);
    }

    IEnumerator<Wait> Drag(PointerEvent pointer)
    {
        var plane = DragPlane.Through(Transform.Position);
        var first = pointer.PointOnPlane(plane);
        float from = OpenAngle;
        bool isConscious = false;
        var hand = new VelocityTracker(first);
        while (pointer == held && pointer.IsDown)
        {
            var point = pointer.PointOnPlane(plane);
            float angle = DegreesPerUnit * (point.Y - first.Y);
            hand.Update(point);
            isConscious |= MathF.Abs(angle) > MinDragAngle;
            OpenAngle = Math.Clamp(from + angle, 0, fullyOpenLidAngle);
            yield return Wait.Frame;
        }
        // A drag leaves it on the side that it is nearer to, and a tap swings it to the other.
        if (MathF.Abs(hand.Velocity.Y) > FlickSpeed ? hand.Velocity.Y > 0 : OpenAngle > fullyOpenLidAngle / 2 == isConscious) OpenLid();
        else CloseLid();
    }
}
