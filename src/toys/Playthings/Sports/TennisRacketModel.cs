namespace Toybox.Toys.Playthings;

/// <summary>3D model of a tennis racket.</summary>
static class TennisRacketModel
{
    // Half the width and half the height of a tennis racket's oval rim, in units.
    const float HalfWidth = .36f;
    const float HalfHeight = .46f;

    // Squares of the half width and the half height, rounded up so that the strings do not end before the rim.
    const float SquaredHalfWidth = .13f;
    const float SquaredHalfHeight = .212f;

    /// <summary>Adds a tennis racket to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour rim, Colour grip)
    {
        DrawGrip(mesh.SetPaint(grip));
        DrawFork(mesh.SetPaint(rim));
        using var _ = mesh.PushTransform(0, 1.28f, 0);
        DrawRim(mesh);
        mesh.SetPaint(Palette.Milk);
        if (mesh.Level != DetailLevel.Far) DrawStrings(mesh);
    }

    static void DrawGrip(MeshBuilder mesh) => mesh.AddPole(radius: .065f, bottom: .065f, top: .5f, segments: 9);

    /// <summary>Draws the throat of a tennis racket: the two bars between the grip and the rim.</summary>
    static void DrawFork(MeshBuilder mesh) =>
        mesh.ForBothSides(.16f, x => mesh.AddTube(radius: .04f, segments: 7, new(x * .1f, .46f, 0), new(x * 1.1f, .88f, 0)));

    static void DrawRim(MeshBuilder mesh)
    {
        var directions = Angle.DirectionsBetween(-90, 270, mesh.GetStepCount(26, min: 12));
        var points = directions.Select(direction => new Vector3(direction.X * HalfWidth, direction.Y * HalfHeight, 0));
        mesh.AddTube(radius: .05f, segments: 8, [.. points]);
    }

    /// <summary>Draws the vertical and horizontal strings of a tennis racket. They end inside the rim.</summary>
    static void DrawStrings(MeshBuilder mesh)
    {
        const int StringsPerSide = 3;
        const float UprightSpacing = .095f, LevelSpacing = .12f;
        for (int i = -StringsPerSide; i <= StringsPerSide; i++)
        {
            float x = i * UprightSpacing;
            float top = GetRimY(x);
            mesh.AddPole(radius: .01f, bottom: -top, top, segments: 3, x);
            float y = i * LevelSpacing;
            float right = GetRimX(y);
            mesh.AddCrossbar(radius: .01f, left: -right, right, segments: 3, y);
        }
    }

    // Return the coordinates of points on a tennis racket's rim, which is an ellipse.
    static float GetRimY(float x) => HalfHeight * MathF.Sqrt(1 - x * x / SquaredHalfWidth);
    static float GetRimX(float y) => HalfWidth * MathF.Sqrt(1 - y * y / SquaredHalfHeight);
}
