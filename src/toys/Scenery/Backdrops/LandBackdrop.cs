namespace Toybox.Toys.Scenery;

/// <summary>Open ground and what stands far behind it, which fill the picture below the sky.</summary>
public sealed record LandBackdrop(Pattern Ground, Skyline Skyline) : IPrefab
{
    public string Name => "Land";

    public float Width { get; init; } = 80;

    /// <summary>The z at which the ground ends and the skyline begins.</summary>
    public float Back { get; init; } = 16;

    /// <summary>The z at which the ground begins. A low camera that stands far off needs more of it.</summary>
    public float FrontZ { get; init; } = -16;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.Put(new FloorPanel(Ground) { Width = Width, FrontZ = FrontZ, Back = Back });
        sceneObject.Put(Skyline with { Width = Width + 40 }, new(0, 0, Back));
    }
}
