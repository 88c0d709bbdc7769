namespace Toybox.Toys.Playthings;

/// <summary>Model of a tennis racket.</summary>
static class TennisRacketModel
{
    // Half the width of the racket's oval rim, in units.
    const float HalfWidth = .36f;
    const float HalfHeight = .46f;

    /// <summary>Adds a tennis racket to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour rim, Colour grip)
    {
        mesh.SetPaint(grip).AddPole(radius: .065f, bottom: .065f, top: .5f, segments: 9);
        mesh.SetPaint(rim).ForBothSides(.16f, x => mesh.AddTube(radius: .04f, segments: 7, new(x * .1f, .46f, 0), new(x * 1.1f, .88f, 0)));
        using var _ = mesh.PushTransform(0, 1.28f, 0);
        var directions = Angle.DirectionsBetween(-90, 270, mesh.GetStepCount(26, min: 12));
        var rimPoints = directions.Select(direction => new Vector3(direction.X * HalfWidth, direction.Y * HalfHeight, 0));
        mesh.AddTube(radius: .05f, segments: 8, [.. rimPoints]);
        mesh.SetPaint(Palette.Milk);
        if (mesh.Level != DetailLevel.Far) DrawStrings(mesh);
    }

    /// <summary>Draws the strings of a racket, which end at its oval rim.</summary>
    static void DrawStrings(MeshBuilder mesh)
    {
        const float SquaredHalfWidth = .13f;
        const float SquaredHalfHeight = .212f;
        for (int i = -3; i < 4; i++)
        {
            float x = i * .095f;
            float top = HalfHeight * MathF.Sqrt(1 - x * x / SquaredHalfWidth);
            mesh.AddPole(radius: .01f, bottom: -top, top, segments: 3, x);
            float y = i * .12f;
            float right = HalfWidth * MathF.Sqrt(1 - y * y / SquaredHalfHeight);
            mesh.AddCrossbar(radius: .01f, left: -right, right, segments: 3, y);
        }
    }
}
