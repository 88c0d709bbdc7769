namespace Mobbi.PlayHouse;

/// <summary>Closes the hand-washing game early, for a child who has been through it once.</summary>
sealed class ExitHandwashing : HandwashingButton
{
    public HandwashingController game = null!;

    protected override void HandleClick()
    {
        if (!game.FirstClean) game.ExitHandWashing();
    }
}
