namespace Mobbi.UI;

/// <summary>Raises events when its object is activated or deactivated.</summary>
sealed class ActivationEvents : Component
{
    public event Action? Activated, Deactivated;

    protected override void OnEnabled() => Activated?.Invoke();

    protected override void OnDisabled() => Deactivated?.Invoke();
}
