namespace Mobbi.UI;

/// <summary>Tells others when its object appears and disappears.</summary>
sealed class ActivationEvents : Component
{
    public event Action? Activated, Deactivated;

    protected override void OnEnabled() => Activated?.Invoke();

    protected override void OnDisabled() => Deactivated?.Invoke();
}
