namespace Mobbi.PlayHouse;

/// <summary>Button that returns to the menu.</summary>
sealed class HandwashingHomeButton : HandwashingButton
{
    protected override void HandleClick() => TransitionSystem.Instance.OrNull()?.NavigateHome();
}
