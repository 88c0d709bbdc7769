namespace Mobbi.OnTheRoad;

/// <summary>Component for a landscape along the road, with five parallax layers that scroll at different speeds.</summary>
public sealed class RoadBackground : ParallaxingController
{
    public LightingPreset lighting = LightingPresets.Day;

    /// <summary>Name of the ambient sound of the landscape.</summary>
    public string ambience = "";

    /// <summary>Lanes of the road, from the furthest to the nearest to the camera.</summary>
    public List<Transform> lanes = [];

    /// <summary>Station beside the road at which the car can stop.</summary>
    public RoadStation station = null!;

    /// <summary>Animals at the roadside in this landscape.</summary>
    public List<RoadAnimal> animals = [];

    /// <summary>Part of the scrolling road. Its movement determines the rotation of the car's wheels.</summary>
    public Transform relativeParallaxRef = null!;

    public bool IsActive { get; set; }

    protected override bool IsScrolling => IsActive;
}
