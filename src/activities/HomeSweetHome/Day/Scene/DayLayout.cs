namespace Mobbi.HomeSweetHome;

/// <summary>Layout of the day sub-scene.</summary>
static class DayLayout
{
    /// <summary>Z coordinate of the front of the house.</summary>
    public const float FrontZ = 1.9f;

    /// <summary>Z coordinate of the family members' drag plane.</summary>
    public const float DragZ = .55f;

    /// <summary>Z coordinate of the road that the car drives on.</summary>
    public const float RoadZ = -.55f;

    /// <summary>X coordinate of the centre of the house.</summary>
    public const float HouseX = -1.5f;

    /// <summary>Position of the front door.</summary>
    public static readonly Vector3 Door = new(HouseX + HouseModels.DoorX / 2, 0, FrontZ);

    /// <summary>Drag limits of the family members and pets: their minimum and maximum X coordinates.</summary>
    public static readonly Vector2 DragRangeX = new(-4.6f, 4.8f);

    // Two rings around the resting positions, with the pets on the outer one. All run in the same direction, so that nobody runs through
    // anybody.
    static readonly (float X, float Z)[] familyRing = [(-.9f, .4f), (-1.6f, -.45f), (-2.75f, -.45f), (-3.2f, .1f), (-2.3f, .6f)];
    static readonly (float X, float Z)[] petRing = [(-.75f, .7f), (-1.3f, -.85f), (-2.9f, -.85f), (-3.7f, .1f), (-2.3f, 1)];

    /// <summary>Adds the waypoints for a family member or a pet who runs around the garden.</summary>
    public static Transform[] AddPlayPath(this SubScene scene, bool isPet) =>
        Array.ConvertAll(isPet ? petRing : familyRing, spot => scene.AddMarker("Run target", new(spot.X, 0, spot.Z)));
}
