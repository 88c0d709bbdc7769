namespace Toybox;

/// <summary>
/// Deep-copies a scene object with its components and descendants. References between copied objects are redirected to the copies; see
/// <see cref="ObjectCloner"/>.
/// </summary>
sealed class Copier
{
    readonly ObjectCloner cloner = new();
    readonly List<(SceneObject From, SceneObject To)> objects = [];

    /// <summary>Root of the copy. It can be a descendant of the original, and must not be copied itself.</summary>
    SceneObject? root;

    /// <inheritdoc cref="SceneObject.Copy"/>
    public static SceneObject Copy(SceneObject original, Transform? parent, Vector3? position, Quaternion? rotation, bool? isActive)
    {
        var copier = new Copier();
        // The copy stays inactive until it is complete, so that no hooks are called before.
        var copy = copier.CopyHierarchy(original, parent, isActive: false);
        copier.CloneComponents();
        copier.ReplaceReferences();
        if (position is not null) copy.Transform.Position = position.Value;
        if (rotation is not null) copy.Transform.Rotation = rotation.Value;
        copy.IsActive = isActive ?? original.IsActive;
        return copy;
    }

    SceneObject CopyHierarchy(SceneObject from, Transform? parent, bool isActive)
    {
        var to = CreateCopyOf(from, parent, isActive);
        root ??= to;
        to.Layer = from.Layer;
        to.Tag = from.Tag;
        to.Transform.CopyLocalFrom(from.Transform);
        cloner.Add(from, to);
        cloner.Add(from.Transform, to.Transform);
        objects.Add((from, to));
        foreach (var child in from.Transform.Children)
            if (child.Object != root) CopyHierarchy(child.Object, to.Transform, child.Object.IsActive);
        return to;
    }

    static SceneObject CreateCopyOf(SceneObject from, Transform? parent, bool isActive)
    {
        // The copy stays in an isolated scene, even if it is created by other code.
        bool staysInScene = parent is null && from.Scene is { IsIsolated: true, IsAwake: true };
        if (staysInScene) return new(from.Name, from.Scene, parent: null, isActive);
        return new(from.Name, parent, isActive);
    }

    void CloneComponents()
    {
        foreach (var (from, to) in objects)
            foreach (var component in from.Components)
                if (component is not Transform && component.LifeStage != Component.LifecycleStage.Destroyed)
                    to.AddCloned(cloner.CloneShallow(component));
    }

    void ReplaceReferences()
    {
        foreach (var (_, to) in objects)
            foreach (var component in to.Components)
                if (component is not Transform) cloner.ReplaceReferences(component);
    }
}
