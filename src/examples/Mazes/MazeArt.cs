namespace Toybox.Examples;

/// <summary>Models and textures of the maze game.</summary>
static class MazeArt
{
    public static readonly Model Hedge = CreateWall(hasPeg: true);

    /// <summary>Model of a hedge with a flat top, as the base for a picture of a flower.</summary>
    public static readonly Model FlowerBed = CreateWall(hasPeg: false);

    /// <summary>Fully transparent texture for maze pieces without an image.</summary>
    public static readonly Texture Empty = Texture.FromPixels(width: 1, height: 1, new byte[4]);

    public static readonly Texture Paw = DrawSvg("""
            <g fill="#ec8812"><ellipse cx="50" cy="64" rx="19" ry="15"/>
            <ellipse cx="25" cy="46" rx="8" ry="10"/><ellipse cx="41" cy="33" rx="8" ry="11"/>
            <ellipse cx="59" cy="33" rx="8" ry="11"/><ellipse cx="75" cy="46" rx="8" ry="10"/></g>
            """);

    public static readonly Texture Daisy = DrawSvg("""
            <g fill="#fffaee"><circle cx="50" cy="22" r="15"/><circle cx="76" cy="41" r="15"/>
            <circle cx="66" cy="72" r="15"/><circle cx="34" cy="72" r="15"/>
            <circle cx="24" cy="41" r="15"/></g><circle cx="50" cy="50" r="15" fill="#ffd22e"/>
            """);

    // Creates a wall as large as one cell of the maze, with its top facing the camera.
    static Model CreateWall(bool hasPeg) => Model.Create(mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.AddBrick(width: 1, depth: 1, height: .5f, hasPeg);
    });

    static Texture DrawSvg(string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{shapes}</svg>", width: 128, height: 128);
}
