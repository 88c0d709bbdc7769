namespace Mobbi.UnderTheSea.Tests;

/// <summary>Base class for tests of the treasure hunt. Each test starts with the submarine at the pier.</summary>
public abstract class TreasureHunt
{
    protected readonly PlaySession play = SeaTestScene.Open("Treasure");

    protected static SubmarineController Submarine => SubmarineController.Instance;

    protected static SubmarineActivityController Hunt => SubmarineActivityController.Instance;

    protected static void CollectCoins(IEnumerable<Coin> coins)
    {
        foreach (var coin in coins.ToList()) Hunt.CollectCoin(coin);
    }

    /// <summary>Starts a dive, and waits until the player can steer the submarine.</summary>
    protected void DiveToCave()
    {
        Dive();
        play.WaitUntil(static () => Submarine.Interactable);
    }

    /// <summary>Waits for a passenger, and closes the lid of the submarine, which then dives.</summary>
    protected void Dive()
    {
        play.WaitUntil(static () => Submarine.Crew.Any() && Submarine.lid.OpenAngle == SubmarineLid.fullyOpenLidAngle).Wait(1);
        Submarine.lid.CloseLid();
    }
}
