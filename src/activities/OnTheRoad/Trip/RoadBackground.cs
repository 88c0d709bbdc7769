namespace Mobbi.OnTheRoad;

/// <summary>Landscape along the road, with five parallax layers that scroll at different speeds.</summary>
public sealed class RoadBackground : ParallaxingController
{
    public LightingPreset lighting = LightingPresets.Day;

    /// <summary>Name of the landscape's ambient sound.</summary>
    public string ambience = "";

    /// <summary>Lanes of the road, from the furthest from the camera to the nearest.</summary>
    public List<Transform> lanes = [];

    /// <summary>Roadside station where the car can stop.</summary>
    public RoadStation station = null!;

    /// <summary>Roadside animals in this landscape.</summary>
    public List<RoadAnimal> animals = [];

    /// <summary>Part of the scrolling road whose movement determines the rotation of the car's wheels.</summary>
    public Transform relativeParallaxRef = null!;

    public bool IsActive { get; set; }

    protected override bool IsScrolling => IsActive;
}
