namespace Mobbi.PlayHouse;

/// <summary>Button that closes the hand-washing game early. Available only after the player has completed the game once.</summary>
sealed class ExitHandwashing : HandwashingButton
{
    public HandwashingController game = null!;

    protected override void HandleClick()
    {
        if (!game.FirstClean) game.ExitHandWashing();
    }
}
