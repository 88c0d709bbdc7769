namespace Mobbi.AmusementPark;

/// <summary>Gear in the gear puzzle that drives the gears it meshes with.</summary>
interface IGearCollider
{
    Transform Transform { get; }

    /// <summary>Radius for detecting which gears mesh with this one, in units.</summary>
    float GearSize { get; }

    /// <summary>Transforms at the tips of the gear's teeth.</summary>
    IReadOnlyList<Transform> CogTips { get; }

    /// <summary>Rotates the gear and all gears connected to it for one frame. Meshing gears turn in opposite directions.</summary>
    /// <param name="direction">Direction of this gear: 1, -1, or 0 for no rotation.</param>
    /// <param name="previousGear">Gear that drives this one, and that is therefore not driven in return. Null if there is none.</param>
    /// <param name="value">Speed of the gears, independent of their numbers of teeth.</param>
    void SetGearRotationSpeed(float value, int direction, Transform? previousGear = null);
}
