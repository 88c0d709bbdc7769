namespace Mobbi.RacingCars;

/// <summary>A button that changes one part of the car, also when a child pulls its picture towards that.</summary>
public sealed class UIOption_BYRC : AbstractTappable
{
    const float Pause = .15f;

    /// <summary>Its picture.</summary>
    public UiRect group = null!;

    public event Action<ITouchable>? Chosen;

    public void HandleTimeout() => group.Wobble();

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDraggable = true;
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        pointer.CanClick = false;
        HandleTap();
    }

    protected override void HandleTap()
    {
        Chosen?.Invoke(this);
        IsTappable = false;
        CallAfter(Pause, () => IsTappable = true);
        Tweening.Kill(group.Transform);
        group.Transform.LocalAngles = default;
        group.Transform.LocalScale = Vector3.One;
        group.Transform.PunchScale(new(-.2f), .3f, vibrato: 6, elasticity: .8f);
        SceneController_BYRC.Instance.ResetTimeout();
    }
}
