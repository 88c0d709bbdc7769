namespace Toybox.Toys.Playthings;

/// <summary>Model of a dice.</summary>
static class DiceModel
{
    /// <summary>Adds a dice to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour dots)
    {
        const float Size = .8f;
        mesh.SetPaint(colour).AddStandingBox(new(Size, Size, Size), edgeRadius: .16f, steps: 4);
        mesh.Paint = dots;
        DrawSide(5, -Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY);
        DrawSide(2, Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY);
        DrawSide(3, -Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        DrawSide(4, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        DrawSide(1, Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ);

        void DrawSide(int dotCount, Vector3 direction, Vector3 right, Vector3 up)
        {
            var centre = new Vector3(0, Size / 2, 0) + direction * (Size / 2 - .005f);
            foreach (var dot in GetPattern(dotCount))
                mesh.AddDot(centre + (right * dot.X + up * dot.Y) * .2f, direction, radius: .085f, detail: 3);
        }
    }

    // Returns the positions of the dots on a side of a dice, from -1 to 1 in both directions.
    static Vector2[] GetPattern(int dotCount) => dotCount switch
    {
        1 => [new(0, 0)],
        2 => [new(-1, 1), new(1, -1)],
        3 => [new(-1, 1), new(0, 0), new(1, -1)],
        4 => [new(-1, 1), new(1, 1), new(-1, -1), new(1, -1)],
        5 => [new(-1, 1), new(1, 1), new(0, 0), new(-1, -1), new(1, -1)],
        _ => [new(-1, 1), new(-1, 0), new(-1, -1), new(1, 1), new(1, 0), new(1, -1)],
    };
}
