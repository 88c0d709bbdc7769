namespace Mobbi.WinterHoliday;

/// <summary>Finds the character in Santa's grotto who takes a present that the player drags or taps.</summary>
static class PresentTakers
{
    /// <summary>
    /// Maximum distance between the pointer and a character at which the character takes the present, as a fraction of the screen height.
    /// </summary>
    const float CatchDistance = .125f;

    /// <summary>Height above the ground at which a child takes a present, in units.</summary>
    const float KidHeight = .5f;

    /// <summary>Height above the ground at which Santa takes a present, in units.</summary>
    const float SantaHeight = .75f;

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    static SantaQueueController Queue => SantaQueueController.Instance;

    /// <summary>Returns the character to whom a tapped present flies, or null if nobody can take a present at the moment.</summary>
    public static GrottoPerson? FindCatcher()
    {
        var santa = Grotto.santa;
        if (santa.PresentInHands is not null || Queue.First is not { PresentInHands: null } first) return null;
        if (santa.SnapPeg is null) return santa.CanCatch ? santa : null;
        return first.ReachedDestination ? first : null;
    }

    /// <summary>
    /// Returns the character who takes a present at a screen position, or null. Children in the queue and Santa have priority over children
    /// on pegs.
    /// </summary>
    public static GrottoPerson? FindAt(Vector2 screenPosition, SantaPresent present)
    {
        var kid = FindNearest(Queue.QueueingHumans, KidHeight, screenPosition, present);
        var santa = Grotto.santa;
        if (HoldsOtherPresent(santa, present)) return kid.Person;
        bool isSantaNearer = FindNearest([santa], SantaHeight, screenPosition, present).DistanceSquared < kid.DistanceSquared;
        if (isSantaNearer) return santa;
        var peggedKid = FindNearest(Grotto.PeggedKids, KidHeight, screenPosition, present);
        return peggedKid.DistanceSquared < kid.DistanceSquared ? peggedKid.Person : kid.Person;
    }

    /// <summary>
    /// Returns the person nearest to a screen position who can take the present, with the square of the distance in pixels. If there is
    /// nobody within reach, the person is null and the distance is the maximum.
    /// </summary>
    /// <param name="height">Height above the ground at which these people take a present, in units.</param>
    static (GrottoPerson? Person, float DistanceSquared) FindNearest(IEnumerable<GrottoPerson> people, float height,
        Vector2 screenPosition, SantaPresent present)
    {
        var camera = Camera.GetCameraOf(present);
        GrottoPerson? nearest = null;
        float minDistanceSquared = MathF.Pow(CatchDistance * Screen.Height, 2);
        foreach (var person in people)
        {
            if (HoldsOtherPresent(person, present) || person.IsDragged || person.IsInAir || !person.CanHoldPresent()) continue;
            var takingPoint = camera.ToScreen(person.Transform.Position.Add(y: height)).AsVector2();
            float distanceSquared = Vector2.DistanceSquared(screenPosition, takingPoint);
            if (distanceSquared >= minDistanceSquared) continue;
            nearest = person;
            minDistanceSquared = distanceSquared;
        }
        return (nearest, minDistanceSquared);
    }

    static bool HoldsOtherPresent(GrottoPerson person, SantaPresent present) =>
        person.PresentInHands is { } held && held != present;
}
