namespace Mobbi.Cars;

/// <summary>Extra part on a car top, such as a surfboard, a spoiler or a giant pretzel.</summary>
public sealed record CarExtra(IPrefab Prefab, Vector3 Position, Vector3 Angles = default, float Size = 1)
{
    /// <summary>Adds the extra part to a car top, and returns its object.</summary>
    public SceneObject AddTo(SceneObject top)
    {
        var extra = top.AddChild("Extra", Position);
        Prefab.Build(extra.AddChild("Look", angles: Angles, scale: Size));
        return extra;
    }
}
