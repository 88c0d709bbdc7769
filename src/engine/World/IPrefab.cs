namespace Toybox;

/// <summary>A prefab: builds scene objects of one kind, such as a toy, a button or a patch of sky.</summary>
public interface IPrefab
{
    string Name { get; }

    /// <summary>How the object scales with the toy size of its scene.</summary>
    Sizing Sizing => Sizing.Toy;

    /// <summary>Adds the components and children of the prefab to a new object.</summary>
    void Build(SceneObject sceneObject);
}
