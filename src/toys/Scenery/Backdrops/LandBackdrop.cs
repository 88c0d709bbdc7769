namespace Toybox.Toys.Scenery;

/// <summary>Prefab of open ground with a skyline behind it. Together, they fill the view below the sky.</summary>
public sealed record LandBackdrop(Pattern Ground, Skyline Skyline) : IPrefab
{
    public string Name => "Land";

    public float Width { get; init; } = 80;

    /// <summary>Z coordinate of the ground's back edge, where the skyline begins.</summary>
    public float BackZ { get; init; } = 16;

    /// <summary>Z coordinate of the ground's front edge. A low or distant camera needs more ground in front.</summary>
    public float FrontZ { get; init; } = -16;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddScaledPrefab(new FloorPanel(Ground) { Width = Width, FrontZ = FrontZ, BackZ = BackZ });
        sceneObject.AddScaledPrefab(Skyline with { Width = Width + 40 }, new(0, 0, BackZ));
    }
}
