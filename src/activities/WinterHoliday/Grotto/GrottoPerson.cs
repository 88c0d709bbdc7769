namespace Mobbi.WinterHoliday;

/// <summary>
/// Base class for Santa, the elves and the kids in the grotto, who can walk and carry presents. They cannot be dragged while holding a
/// present.
/// </summary>
public abstract class GrottoPerson : Human, IHoldPresent
{
    /// <summary>Name of the animator state for holding a present.</summary>
    internal const string HoldingState = "HoldingBlock";

    const string HoldingParameter = "isHoldingBlock";

    /// <summary>Name of the animator state for taking a present, and of the trigger that starts it.</summary>
    const string TakingState = "TakePresent";

    /// <summary>Parent transform for the present in the character's hands.</summary>
    public Transform pickUpBrickParent = null!;

    /// <summary>Z coordinate of the character while dragged.</summary>
    public float zPos;

    public SoundClip[] heavyLiftClips = [];

    /// <summary>Laugh played when the player taps a character who is too busy to react otherwise.</summary>
    public SoundClip laughClip = null!;

    /// <summary>Present that the character holds or is about to receive, or null.</summary>
    public SantaPresent? PresentInHands
    {
        get => field.AliveOrNull();
        set;
    }

    /// <summary>Whether the character is holding or taking a present.</summary>
    protected bool IsHolding => animator.IsInState(HoldingState) || animator.IsInState(TakingState);

    protected static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    /// <summary>Whether the character can be dragged. False while holding a present or about to receive one.</summary>
    public override bool CanBeDragged => PresentInHands is null;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public virtual bool CanHoldPresent() => IsIdle() || IsHolding;

    public virtual void HoldPresent(SantaPresent present)
    {
        StopTask();
        PresentInHands = present;
        present.MoveToHands(this, pickUpBrickParent);
        if (!animator.GetBool(HoldingParameter)) SetTriggerBriefly(TakingState, resetAfter: .3f);
        SetHolding(true);
        if (heavyLiftClips.Length > 0) PlayOnce(GameRandom.Pick(heavyLiftClips));
    }

    public virtual void ReleasePresent(SantaPresent present)
    {
        StopTask();
        present.LeaveHands();
        EmptyHands();
    }

    public abstract void AssignPresent(SantaPresent present);

    public override void OnTap(PointerEvent eventData) => PlayOnce(laughClip);

    /// <summary>No-op, because the character's face already blinks on its own.</summary>
    public override void OpenEyes() { }

    protected void EmptyHands()
    {
        PresentInHands = null;
        SetHolding(false);
    }

    void SetHolding(bool isHolding) => animator.SetBool(HoldingParameter, isHolding);

    /// <summary>Task step that waits until the character has lifted a present.</summary>
    protected internal IEnumerator<Wait> WaitUntilLifted()
    {
        yield return Wait.NextFrame;
        while (animator.IsInState(TakingState)) yield return Wait.NextFrame;
    }

    /// <summary>Task step that turns the character on the spot at 90 degrees per second, with the walking animation.</summary>
    /// <param name="speed">Playback speed of the walking animation.</param>
    protected internal IEnumerator<Wait> TurnWithSteps(Vector3 direction, float speed, Func<float, float>? ease = null)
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
