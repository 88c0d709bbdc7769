namespace Toybox;

/// <summary>How an object and its descendants scale in a scene whose <see cref="Scene.ToySize"/> is not 1.</summary>
public enum Sizing : byte
{
    /// <summary>Scales like the parent. A root object keeps its full size.</summary>
    Plain,

    /// <summary>Scales with the toy size of the scene, whatever the parent.</summary>
    Toy,

    /// <summary>Keeps its full size, even on a toy. Used for bricks that snap together.</summary>
    Grid,
}
