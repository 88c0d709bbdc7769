namespace Mobbi.OnTheRoad;

/// <summary>A land that the road leads through. It scrolls by in five layers as long as the car is in it.</summary>
public sealed class RoadBackground : ParallaxingController
{
    public LightingPreset lighting = LightingPresets.Day;

    /// <summary>What is heard there.</summary>
    public string ambience = "";

    /// <summary>From the farthest to the nearest; each hears taps.</summary>
    public List<Transform> lanes = [];

    public RoadStation station = null!;
    public List<RoadAnimal> animals = [];

    /// <summary>Wheels turn by how far the car goes past it.</summary>
    public Transform relativeParallaxRef = null!;

    public bool IsActive { get; set; }

    protected override bool IsScrolling => IsActive;
}
