namespace Mobbi.WinterHoliday;

/// <summary>Finds the character in Santa's grotto who receives a present that the player taps or drags.</summary>
static class PresentTakers
{
    /// <summary>Height of a kid, in units.</summary>
    const float KidHeight = 1;

    /// <summary>Height of Santa, in units.</summary>
    const float SantaHeight = 1.5f;

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>Returns the character who receives a tapped present, or null if nobody can take one.</summary>
    public static GrottoPerson? FindForTap()
    {
        var santa = Grotto.santa;
        if (santa.PresentInHands is not null || Queue.First is not { PresentInHands: null } first) return null;
        if (santa.SnapPeg is null) return santa.CanTakeTappedPresent ? santa : null;
        return first.ReachedDestination ? first : null;
    }

    /// <summary>
    /// Returns the character who takes a present at a screen position, or null. Santa has priority over kids on pegs, who take nothing
    /// while he holds another present.
    /// </summary>
    public static GrottoPerson? FindAtPosition(Vector2 screenPosition, SantaPresent present)
    {
        var search = new TakerSearch(screenPosition, present);
        var santa = Grotto.santa;
        search.Consider(Queue.QueueingHumans, KidHeight);
        if (TakerSearch.HoldsOtherPresent(santa, present)) return search.Nearest;
        search.Consider([santa], SantaHeight);
        if (search.Nearest != santa) search.Consider(Grotto.PeggedKids, KidHeight);
        return search.Nearest;
    }
}
