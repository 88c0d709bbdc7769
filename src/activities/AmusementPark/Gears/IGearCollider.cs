namespace Mobbi.AmusementPark;

/// <summary>What has teeth, and turns what it touches.</summary>
interface IGearCollider
{
    Transform Transform { get; }

    /// <summary>Two gears mesh whose middles are no further apart than both of these together.</summary>
    float GearSize { get; }

    IReadOnlyList<Transform> CogTips { get; }

    /// <summary>Turns it for one frame, and all that mesh with it the other way round.</summary>
    /// <param name="direction">1, 0 or -1.</param>
    /// <param name="previousGear">Whoever turned it, and is not to be turned in return.</param>
    void SetGearRotationSpeed(float value, int direction, Transform? previousGear);
}
