namespace Mobbi.OnTheRoad;

/// <summary>Landscape along the road. Its five layers scroll at different speeds while it is active.</summary>
public sealed class RoadBackground : ParallaxingController
{
    public LightingPreset lighting = LightingPresets.Day;

    /// <summary>Name of the ambient sound.</summary>
    public string ambience = "";

    /// <summary>Lanes of the road, from the farthest to the closest.</summary>
    public List<Transform> lanes = [];

    /// <summary>Place beside the road where the car can stop.</summary>
    public RoadStation station = null!;

    /// <summary>Animals at the roadside.</summary>
    public List<RoadAnimal> animals = [];

    /// <summary>Part of the scrolling road. The wheels of the car rotate according to its movement.</summary>
    public Transform relativeParallaxRef = null!;

    public bool IsActive { get; set; }

    protected override bool IsScrolling => IsActive;
}
