namespace Toybox.Toys.Playthings;

/// <summary>3D model of a dice with the six face down.</summary>
static class DiceModel
{
    const float Size = .8f;

    /// <summary>Visible faces of the dice, each with its value, its normal, and its right and up vectors.</summary>
    static readonly (int Value, Vector3 Outward, Vector3 Right, Vector3 Up)[] sides =
    [
        (5, -Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY),
        (2, Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY),
        (3, -Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
        (4, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
        (1, Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ),
    ];

    /// <summary>Positions of the dots for the values 1 to 5. Coordinates range from -1 to 1.</summary>
    static readonly Vector2[][] patterns =
    [
        [new(0, 0)],
        [new(-1, 1), new(1, -1)],
        [new(-1, 1), new(0, 0), new(1, -1)],
        [new(-1, 1), new(1, 1), new(-1, -1), new(1, -1)],
        [new(-1, 1), new(1, 1), new(0, 0), new(-1, -1), new(1, -1)],
    ];

    /// <summary>Adds a dice to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour dots)
    {
        mesh.SetPaint(colour).AddStandingBox(new(Size, Size, Size), edgeRadius: .16f, steps: 4);
        mesh.Paint = dots;
        foreach (var (value, outward, right, up) in sides) DrawDots(mesh, patterns[value - 1], outward, right, up);
    }

    static void DrawDots(MeshBuilder mesh, Vector2[] pattern, Vector3 outward, Vector3 right, Vector3 up)
    {
        const float DotSpacing = .2f;
        var centre = new Vector3(0, Size / 2, 0) + outward * (Size / 2 - .005f);
        foreach (var dot in pattern)
            mesh.AddDot(centre + (right * dot.X + up * dot.Y) * DotSpacing, outward, radius: .085f, detail: 3);
    }
}
