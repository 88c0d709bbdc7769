namespace Mobbi.PlayHouse;

/// <summary>Component for a button of the hand-washing game that returns to the menu.</summary>
sealed class HandwashingHomeButton : HandwashingButton
{
    protected override void HandleClick() => TransitionSystem.Instance.AliveOrNull()?.NavigateHome();
}
