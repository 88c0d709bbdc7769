namespace Toybox;

/// <summary>What an object can be made to: a toy, a button, a patch of sky.</summary>
public interface IDesign
{
    string Name { get; }

    /// <summary>Gives an object all that belongs to the design: components and children.</summary>
    void Furnish(SceneObject thing);
}
