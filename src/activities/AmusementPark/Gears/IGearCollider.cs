namespace Mobbi.AmusementPark;

/// <summary>Implemented by gears in the gear puzzle that drive the gears they mesh with.</summary>
interface IGearCollider
{
    Transform Transform { get; }

    /// <summary>Radius of the gear for the detection of meshing gears, in units.</summary>
    float GearSize { get; }

    /// <summary>Positions of the tips of the gear's teeth.</summary>
    IReadOnlyList<Transform> CogTips { get; }

    /// <summary>
    /// Turns the gear and all gears connected to it by one frame's rotation. Gears that mesh turn in opposite directions.
    /// </summary>
    /// <param name="direction">Direction of this gear: 1, -1, or 0 for no rotation.</param>
    /// <param name="previousGear">Gear that turns this one, and that this gear therefore does not turn in return. Null if there is
    /// none.</param>
    /// <param name="value">Speed of the gears, independent of their numbers of teeth.</param>
    void SetGearRotationSpeed(float value, int direction, Transform? previousGear = null);
}
