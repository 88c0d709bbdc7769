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

    static readonly (float X, float Z)[] playSpots = [(-3.3f, .8f), (-.75f, .1f), (-1.6f, -.8f), (-3.1f, .1f), (-2.4f, .9f)];

    /// <summary>Adds a waypoint for the kids and pets who run around the garden.</summary>
    /// <param name="index">Index of the waypoint, from 0 to 4.</param>
    public static Transform AddPlaySpot(this SubScene scene, int index)
    {
        var (x, z) = playSpots[index];
        return scene.AddMarker("Run target", new(x, 0, z));
    }
}
