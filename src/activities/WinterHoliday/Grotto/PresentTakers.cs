namespace Mobbi.WinterHoliday;

/// <summary>Finds the character in Santa's grotto who takes a present that the player drags or taps.</summary>
static class PresentTakers
{
    /// <summary>Height above the ground at which a child takes a present, in units.</summary>
    const float KidHeight = .5f;

    /// <summary>Height above the ground at which Santa takes a present, in units.</summary>
    const float SantaHeight = .75f;

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>Returns the character to whom a tapped present flies, or null if nobody can take a present at the moment.</summary>
    public static GrottoPerson? FindForTap()
    {
        var santa = Grotto.santa;
        if (santa.PresentInHands is not null || Queue.First is not { PresentInHands: null } first) return null;
        if (santa.SnapPeg is null) return santa.CanTakeTappedPresent ? santa : null;
        return first.ReachedDestination ? first : null;
    }

    /// <summary>
    /// Returns the character who takes a present at a screen position, or null. Children in the queue and Santa have priority over children
    /// on pegs.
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
