namespace Toybox;

/// <summary>In which units an object and all below it count, in a scene whose toys are not of full size.</summary>
public enum Sizing : byte
{
    /// <summary>In those of what it hangs on, or those of the world.</summary>
    Plain,

    /// <summary>It is as large as the toys of its scene, whatever it hangs on: see <see cref="Scene.ToySize"/>.</summary>
    Toy,

    /// <summary>It keeps the units of the world, also on a toy. Bricks that snap do.</summary>
    Grid,
}
