namespace Mobbi.PlayHouse;

/// <summary>Leads from the hand-washing game to the menu.</summary>
sealed class HandwashingHomeButton : HandwashingButton
{
    protected override void HandleClick() => TransitionSystem.Instance.OrNull()?.NavigateHome();
}
