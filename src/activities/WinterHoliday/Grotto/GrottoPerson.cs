namespace Mobbi.WinterHoliday;

/// <summary>
/// Santa, his elves and the children: they walk around whatever lies about and carry presents. Nobody is dragged away with one in the
/// hands.
/// </summary>
public abstract class GrottoPerson : Human, IHoldPresent
{
    /// <summary>Between the hands.</summary>
    public Transform pickUpBrickParent = null!;

    /// <summary>How far away fingers carry it.</summary>
    public float zPos;

    public SoundClip[] heavyLiftClips = [];

    /// <summary>What a tap gets from somebody who has no time for more.</summary>
    public SoundClip laughClip = null!;

    public SantaPresent? PresentInHands
    {
        get => field.OrNull();
        set;
    }

    protected static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    /// <summary>A second finger cannot take whoever has a present, or is about to get one.</summary>
    public override bool CanBeDragged => PresentInHands is null;

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zPos));

    public virtual bool CanHoldPresent() => IsIdle() || IsHolding;

    public virtual void HoldPresent(SantaPresent present)
    {
        StopTask();
        PresentInHands = present;
        present.MoveToHands(this, pickUpBrickParent);
        if (!animator.GetBool("isHoldingBlock")) Trigger("TakePresent", .3f);
        animator.SetBool("isHoldingBlock", true);
        if (heavyLiftClips.Length > 0) PlayOnce(Chance.Pick(heavyLiftClips));
    }

    public virtual void ReleasePresent(SantaPresent present)
    {
        StopTask();
        present.LeaveHands();
        EmptyHands();
    }

    public abstract void AssignPresent(SantaPresent present);

    public override void OnTap(PointerEvent eventData) => PlayOnce(laughClip);

    /// <summary>Their faces blink by themselves.</summary>
    public override void OpenEyes() { }

    protected bool IsHolding => animator.IsInState("HoldingBlock") || animator.IsInState("TakePresent");

    protected void EmptyHands()
    {
        PresentInHands = null;
        animator.SetBool("isHoldingBlock", false);
    }

    /// <summary>For errands: until it has the present well in its arms.</summary>
    protected IEnumerator<Wait> Lift()
    {
        yield return Wait.Frame;
        while (animator.IsInState("TakePresent")) yield return Wait.Frame;
    }

    /// <summary>For errands: steps around on the spot, a quarter turn in a second.</summary>
    protected IEnumerator<Wait> StepAround(Vector3 direction, float speed, Func<float, float>? ease = null)
    {
        var from = Transform.Rotation;
        var to = Angle.LookRotation(direction with { Y = 0 });
        CurrentWalkSpeed = speed;
        try
        {
            yield return Wait.Over(Angle.Between(from, to) / 90,
                progress => Transform.Rotation = Blend.Lerp(from, to, ease?.Invoke(progress) ?? progress));
        }
        finally
        {
            CurrentWalkSpeed = 0;
        }
    }
}
