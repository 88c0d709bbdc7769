namespace Mobbi.UI;

/// <summary>Tells others when its object appears and disappears.</summary>
sealed class SwitchWatch : Component
{
    public event Action? SwitchedOn, SwitchedOff;

    protected override void OnEnabled() => SwitchedOn?.Invoke();

    protected override void OnDisabled() => SwitchedOff?.Invoke();
}
