namespace Mobbi.AmusementPark;

/// <summary>Gear that turns the gears it touches.</summary>
interface IGearCollider
{
    Transform Transform { get; }

    /// <summary>Radius within which the gear meshes with others, in units.</summary>
    float GearSize { get; }

    /// <summary>Positions of the tips of the teeth.</summary>
    IReadOnlyList<Transform> CogTips { get; }

    /// <summary>Turns the gear and all gears connected to it for one frame.</summary>
    /// <param name="direction">1, 0 or -1. Gears that mesh turn in opposite directions.</param>
    /// <param name="previousGear">The gear that turns this one and is not turned in return, or null.</param>
    /// <param name="value">Speed value, independent of the number of teeth.</param>
    void SetGearRotationSpeed(float value, int direction, Transform? previousGear);
}
