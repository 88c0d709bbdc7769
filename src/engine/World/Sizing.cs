namespace Toybox;

/// <summary>Scaling mode of an object: whether the <see cref="Scene.ToyScale"/> of the scene applies to it and its descendants.</summary>
public enum Sizing : byte
{
    /// <summary>Scales with the parent. An object without a parent keeps its full size.</summary>
    Inherited,

    /// <summary>Scales with the <see cref="Scene.ToyScale"/> of the scene, regardless of the parent.</summary>
    Toy,

    /// <summary>Always keeps its full size, even as a child of a scaled toy. Used for bricks that snap together.</summary>
    Grid,
}
