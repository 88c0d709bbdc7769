namespace Toybox;

/// <summary>Prefab: a template that builds scene objects of one kind, such as a toy or a button.</summary>
public interface IPrefab
{
    string Name { get; }

    /// <summary>How instances of the prefab scale with the <see cref="Scene.ToyScale"/> of their scene.</summary>
    Sizing Sizing => Sizing.Toy;

    /// <summary>Adds the components and children of the prefab to a new object.</summary>
    void Build(SceneObject sceneObject);
}
