namespace Toybox;

/// <summary>Reports objects with an invalid transform (NaN or infinite), and objects that are too far from the origin.</summary>
sealed class TransformCheck(FaultLog faults)
{
    // Maximum distance of an object from the origin along each axis, in units. Some worlds are very wide.
    static readonly Vector3 worldLimits = new(5000, 1000, 1000);

    readonly List<Transform> transforms = [];

    /// <summary>Hash of all transforms at the last inspection. Changes when any object moves.</summary>
    public int StateHash { get; private set; }

    public void Inspect()
    {
        var hash = new HashCode();
        foreach (var scene in Scenes.Loaded)
        {
            transforms.Clear();
            foreach (var root in scene.RootList) root.Object.GetAllInChildren(transforms);
            foreach (var transform in transforms)
            {
                hash.Add(transform.Version);
                Check(transform);
            }
        }
        StateHash = hash.ToHashCode();
    }

    void Check(Transform transform)
    {
        var position = transform.LocalToWorld.Translation;
        float sum = position.LengthSquared() + transform.LocalRotation.LengthSquared() + transform.LocalScale.LengthSquared();
        if (!float.IsFinite(sum))
            faults.Add(transform, $"is at no place: {position}, turned {transform.LocalRotation}, scaled {transform.LocalScale}");
        else if ((position / worldLimits).LengthSquared() > 1 && HasBody(transform.Object)) faults.Add(transform, "has left the world");
    }

    // False for UI elements, which are measured in pixels and may be anywhere in the world.
    static bool HasBody(SceneObject sceneObject) => sceneObject.Get<Renderer>() is not null || sceneObject.Get<Collider>() is not null;
}
