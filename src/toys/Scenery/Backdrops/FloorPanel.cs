namespace Toybox.Toys.Scenery;

/// <summary>
/// A rectangle of ground at the height of its object: a whole floor, or a path, a pad or a mat that lies a hair above one.
/// </summary>
public sealed record FloorPanel(Pattern Pattern) : IPrefab
{
    public string Name => "Floor";

    public float Width { get; init; } = 80;

    /// <summary>The z of its near edge.</summary>
    public float FrontZ { get; init; } = -16;

    public float Back { get; init; } = 14;

    /// <summary>Things that fall land on it.</summary>
    public bool IsSolid { get; init; } = true;

    public void Build(SceneObject sceneObject)
    {
        PatternTiling.Of(Pattern).Tile(sceneObject, new(-Width / 2, FrontZ), new(Width / 2, Back));
        if (!IsSolid) return;
        CollisionShape.Box(new(Width, 2, Back - FrontZ), new(0, -1, (FrontZ + Back) / 2)).AddTo(sceneObject);
        sceneObject.Add<ParticleFloor>().pattern = Pattern;
    }
}
