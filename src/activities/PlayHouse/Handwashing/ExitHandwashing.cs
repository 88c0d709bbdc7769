namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a button that closes the hand-washing game early. It only works after the player has completed the game once.
/// </summary>
sealed class ExitHandwashing : HandwashingButton
{
    public HandwashingController game = null!;

    protected override void HandleClick()
    {
        if (!game.FirstClean) game.ExitHandWashing();
    }
}
