namespace Toybox.Toys.Scenery;

/// <summary>Prefab of a horizontal rectangle with a pattern: a whole floor, or a path or mat just above another floor.</summary>
public sealed record FloorPanel(Pattern Pattern) : IPrefab
{
    public string Name => "Floor";

    public float Width { get; init; } = 80;

    /// <summary>Z coordinate of the floor's front edge.</summary>
    public float FrontZ { get; init; } = -16;

    /// <summary>Z coordinate of the floor's back edge.</summary>
    public float BackZ { get; init; } = 14;

    /// <summary>Whether the floor has a collider, so that falling objects land on it.</summary>
    public bool IsSolid { get; init; } = true;

    public void Build(SceneObject sceneObject)
    {
        PatternTiling.ForPattern(Pattern).AddTiles(sceneObject, new(-Width / 2, FrontZ), new(Width / 2, BackZ));
        if (!IsSolid) return;
        CollisionShape.Box(new(Width, 2, BackZ - FrontZ), new(0, -1, (FrontZ + BackZ) / 2)).AddTo(sceneObject);
        sceneObject.Add<ParticleFloor>().pattern = Pattern;
    }
}
