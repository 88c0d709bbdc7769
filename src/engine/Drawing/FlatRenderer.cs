namespace Toybox;

/// <summary>
/// Base class for renderers of flat objects, such as sprites, lines and particles. They are drawn after all opaque models, sorted by
/// sorting layer, sorting order and distance.
/// </summary>
public abstract class FlatRenderer : Renderer
{
    /// <summary>Tint colour, which is multiplied by the texture.</summary>
    public RgbaColour Colour { get; set; } = RgbaColour.White;

    /// <summary>Final tint: <see cref="Colour"/> combined with the tint and opacity from the renderer's material and properties.</summary>
    internal RgbaColour FinalColour
    {
        get
        {
            ref readonly var surface = ref Surface;
            var colour = surface.Tint is { } tint ? Colour * tint : Colour;
            return colour with { Alpha = colour.Alpha * surface.Opacity };
        }
    }

    /// <summary>Adds the renderer's triangles to a sprite batch.</summary>
    internal abstract void Draw(SpriteBatch batch);

    /// <summary>Returns the right and up axes in world space, each with the length of one local unit.</summary>
    /// <param name="facesCamera">Whether the axes are parallel to the edges of the screen, as for a billboard.</param>
    private protected (Vector3 Right, Vector3 Up) GetAxes(CameraAxes camera, bool facesCamera)
    {
        var toWorld = Transform.LocalToWorld;
        Vector3 right = toWorld.X.AsVector3();
        Vector3 up = toWorld.Y.AsVector3();
        return facesCamera ? (camera.Right * right.Length(), camera.Up * up.Length()) : (right, up);
    }
}
