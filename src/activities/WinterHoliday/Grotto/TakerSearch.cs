namespace Mobbi.WinterHoliday;

/// <summary>Search for the character nearest to the pointer who can take a present.</summary>
struct TakerSearch(Vector2 screenPosition, SantaPresent present)
{
    /// <summary>
    /// Maximum distance between the pointer and a character for the character to take the present, as a fraction of the screen height.
    /// </summary>
    const float MaxDistance = .125f;

    // Square of the distance between the pointer and the nearest character so far, in square pixels.
    float minDistanceSquared = MathF.Pow(MaxDistance * Screen.Height, 2);

    /// <summary>Nearest suitable character found so far, or null if nobody is within reach.</summary>
    public GrottoPerson? Nearest { get; private set; }

    public static bool HoldsOtherPresent(GrottoPerson person, SantaPresent present) =>
        person.PresentInHands is { } held && held != present;

    /// <summary>Adds characters to the search.</summary>
    /// <param name="height">Height of these characters, in units. They take a present anywhere between their feet and their head.</param>
    public void Consider(IEnumerable<GrottoPerson> people, float height)
    {
        var camera = Camera.GetCameraOf(present);
        foreach (var person in people)
        {
            if (!CanTake(person)) continue;
            var feet = camera.ToScreen(person.Transform.Position).AsVector2();
            var head = camera.ToScreen(person.Transform.Position.Add(y: height)).AsVector2();
            var takingPoint = Vector2.Clamp(screenPosition, Vector2.Min(feet, head), Vector2.Max(feet, head));
            float distanceSquared = Vector2.DistanceSquared(screenPosition, takingPoint);
            if (distanceSquared >= minDistanceSquared) continue;
            Nearest = person;
            minDistanceSquared = distanceSquared;
        }
    }

    readonly bool CanTake(GrottoPerson person) =>
        !HoldsOtherPresent(person, present) && !person.IsDragged && !person.IsInAir && person.CanHoldPresent();
}
