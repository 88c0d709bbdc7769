namespace Toybox;

/// <summary>Prefab: a template that builds scene objects of one kind, such as a toy or a button.</summary>
public interface IPrefab
{
    string Name { get; }

    /// <summary>How the object scales with the <see cref="Scene.ToyScale"/> of its scene.</summary>
    Sizing Sizing => Sizing.Toy;

    /// <summary>Adds components and children to a new object.</summary>
    void Build(SceneObject sceneObject);
}
