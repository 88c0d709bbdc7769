namespace Mobbi.RacingCars;

/// <summary>Mends the car. Its movement says when that is done.</summary>
public sealed class Wrench_BYRC : BaseProp, IClipEventListener
{
    /// <summary>Both the trigger that begins the repair and the mark in it that ends it.⧉2</summary>
    public const string FixTrigger = "Fix";
    public const string FixedEvent = "FixComplete";

    public Animator animator = null!;

    Vector3 originalPosition;
    Quaternion originalRotation;

    public event Action<Wrench_BYRC>? OnFixComplete;

    /// <summary>Lies where it belongs, and can be taken.</summary>
    public void Reset()
    {
        Tweening.Kill(Transform);
        Detach();
        Transform.SetPose(originalPosition, originalRotation);
        SetInteractable(true);
    }

    public void SetInteractable(bool value) => IsLongPressable = IsTappable = IsDraggable = value;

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
