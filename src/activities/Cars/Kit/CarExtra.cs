namespace Mobbi.Cars;

/// <summary>Something that lies on a top: a surfboard, a spoiler, a giant croissant.</summary>
public sealed record CarExtra(IPrefab Prefab, Vector3 Position, Vector3 Angles = default, float Size = 1)
{
    public SceneObject AddTo(SceneObject top)
    {
        var extra = top.AddChild("Extra", Position);
        Prefab.Build(extra.AddChild("Look", angles: Angles, scale: Size));
        return extra;
    }
}
