namespace Mobbi.RescueAdventure;

/// <summary>Colliders of the fire engine, with a gap at the cab window that lets the player tap the driver.</summary>
static class FireEngineColliders
{
    const float PerchHalfLength = 1.45f;

    /// <summary>Collision boxes for the rear body, the lower cab, the cab roof, and the box on the deck, in toy units.</summary>
    static readonly (float Back, float Front, float Bottom, float Top)[] boxes =
    [
        (TruckBody.BackX, 1.7f, .9f, TruckBody.DeckHeight),
        (1.7f, TruckCab.FrontX, .9f, 3.05f),
        (1.6f, 5.6f, 5.5f, 6.2f),
        (TruckPerch.X - PerchHalfLength, TruckPerch.X + PerchHalfLength, TruckBody.DeckHeight, TruckPerch.Height),
    ];

    /// <summary>Adds the colliders to the fire engine's root object.</summary>
    public static void AddTo(SceneObject truck, float toyScale)
    {
        foreach (var (back, front, bottom, top) in boxes)
        {
            Vector3 size = new(front - back, top - bottom, TruckBody.Width);
            Vector3 centre = new((back + front) / 2, (bottom + top) / 2, 0);
            truck.WithBoxCollider(size * toyScale, centre * toyScale);
        }
    }
}
