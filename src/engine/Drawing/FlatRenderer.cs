namespace Toybox;

/// <summary>
/// Shows something without thickness: pictures, lines, letters. Drawn after the toys, ordered by layer, order and distance.
/// </summary>
public abstract class FlatRenderer : Renderer
{
    /// <summary>Multiplies the picture.</summary>
    public Tint Colour { get; set; } = Tint.White;

    /// <summary>What is drawn: its colour, then whatever values and material say.</summary>
    internal Tint FinalColour
    {
        get
        {
            ref readonly var surface = ref Surface;
            var colour = surface.Tint is { } tint ? Colour * tint : Colour;
            return colour with { Alpha = colour.Alpha * surface.Opacity };
        }
    }

    /// <summary>Puts its triangles on the brush.</summary>
    internal abstract void Draw(SpriteBatch batch);
}
