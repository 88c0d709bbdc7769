namespace Mobbi.RacingCars;

/// <summary>Spanner that repairs the player's broken car.</summary>
public sealed class Wrench_BYRC : BaseProp, IClipEventListener
{
    /// <summary>Animator trigger that starts the repair animation.</summary>
    public const string FixTrigger = "Fix";

    /// <summary>Animation event at the end of the repair animation.</summary>
    public const string FixedEvent = "FixComplete";

    public Animator animator = null!;

    Vector3 originalPosition;
    Quaternion originalRotation;

    /// <summary>Raised when the spanner has repaired the car.</summary>
    public event Action<Wrench_BYRC>? OnFixComplete;

    /// <summary>Cancels the repair, returns the spanner to its original position, and lets the player touch it again.</summary>
    public void Reset()
    {
        Tweening.Kill(Transform);
        animator.Play("Idle");
        Detach();
        Transform.SetPose(originalPosition, originalRotation);
        SetInteractable(true);
    }

    public void SetInteractable(bool value)
    {
        IsDraggable = value;
        IsTappable = value;
        IsLongPressable = value;
    }

    /// <summary>Moves the spanner to a target, and adopts its rotation. Returns the tween of the movement.</summary>
    public Tweener FlyTo(Transform target)
    {
        const float FlightSeconds = .5f;
        CancelJump();
        Transform.RotateTo(target.Rotation, FlightSeconds);
        return Transform.MoveTo(target.Position, FlightSeconds);
    }

    public void Fix()
    {
        PlaySound(SFX.rcrs_spanner_use_long);
        animator.SetTrigger(FixTrigger);
    }

    public void FixComplete()
    {
        Sound.Restart(SFX.rcrs_driver_change);
        OnFixComplete?.Invoke(this);
    }

    /// <summary>Makes the spanner wobble as a prompt for an idle player, unless it is in use.</summary>
    public void HandleTimeout()
    {
        if (!IsDragging && !IsAttached) Transform.Wobble().While(() => !IsDragging);
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == FixedEvent) FixComplete();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        originalPosition = Transform.Position;
        originalRotation = Transform.Rotation;
    }

    protected override void HandleTouchBegin(PointerEvent eventData)
    {
        base.HandleTouchBegin(eventData);
        PlaySound(SFX.rem_mobbi_item_transition);
        PlaySound(SFX.rcrs_spanner_pickup);
    }
}
