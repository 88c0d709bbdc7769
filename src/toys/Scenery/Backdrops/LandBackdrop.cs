namespace Toybox.Toys.Scenery;

/// <summary>Prefab of open ground with a skyline behind it. Both together fill the view below the sky.</summary>
public sealed record LandBackdrop(Pattern Ground, Skyline Skyline) : IPrefab
{
    public string Name => "Land";

    public float Width { get; init; } = 80;

    /// <summary>Z coordinate of the back edge of the ground, where the skyline begins.</summary>
    public float BackZ { get; init; } = 16;

    /// <summary>Z coordinate of the front edge of the ground. A low or distant camera needs more ground.</summary>
    public float FrontZ { get; init; } = -16;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddScaledPrefab(new FloorPanel(Ground) { Width = Width, FrontZ = FrontZ, BackZ = BackZ });
        sceneObject.AddScaledPrefab(Skyline with { Width = Width + 40 }, new(0, 0, BackZ));
    }
}
