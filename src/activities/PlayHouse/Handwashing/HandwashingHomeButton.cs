namespace Mobbi.PlayHouse;

/// <summary>Button that returns from the hand-washing game to the menu.</summary>
sealed class HandwashingHomeButton : HandwashingButton
{
    protected override void HandleClick() => TransitionSystem.Instance.AliveOrNull()?.NavigateHome();
}
