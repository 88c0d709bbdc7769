namespace Toybox;

/// <summary>What an object can be made to: a toy, a button, a patch of sky.</summary>
public interface IPrefab
{
    string Name { get; }

    /// <summary>Whether it is as large as the toys of its scene.</summary>
    Sizing Sizing => Sizing.Toy;

    /// <summary>Gives an object all that belongs to the design: components and children.</summary>
    void Build(SceneObject thing);
}
