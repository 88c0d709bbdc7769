namespace Mobbi.RacingCars;

/// <summary>Button in the garage that changes a part of the car. Starting a drag on it counts as a tap.</summary>
public sealed class UIOption_BYRC : AbstractTappable
{
    /// <summary>Time after a tap during which the button ignores further taps, in seconds.</summary>
    const float TapCooldown = .15f;

    /// <summary>Visible part of the button, which wobbles as a prompt for an idle player.</summary>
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
        CallAfter(TapCooldown, () => IsTappable = true);
        Tweening.Kill(group.Transform);
        group.Transform.LocalEulerAngles = default;
        group.Transform.LocalScale = Vector3.One;
        group.Transform.PunchScale(new(-.2f), seconds: .3f, vibrato: 6, elasticity: .8f);
        SceneController_BYRC.Instance.ResetTimeout();
    }
}
