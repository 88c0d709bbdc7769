namespace Mobbi.SpringToLife;

/// <summary>3D models of an egg made of two half shells, with a face on the upper half.</summary>
static class EggToys
{
    /// <summary>Distance from the centre of an egg to its top, in units. Half of the total height.</summary>
    public const float Height = 1;

    /// <summary>Radius of an egg at its widest point, in units. Half of the total width.</summary>
    public const float Width = .88f;

    /// <summary>Height of the teeth along the jagged rim of a half shell, in units.</summary>
    public const float ToothHeight = .1f;

    // Number of teeth around the rim of an eggshell, which has to be even. There are only teeth at the front, because those at the back
    // would be visible through the gaps.
    const int Teeth = 8;

    /// <summary>Creates the model of the lower half shell, with a jagged rim. Its origin is the centre of the egg.</summary>
    public static Model CreateLowerHalf(Colour shell, Colour spots) =>
        Model.Create(mesh => DrawHalfShell(mesh, shell, spots, isTop: false));

    /// <summary>Creates the model of the upper half shell, with a jagged rim and a face. Its origin is the centre of the egg.</summary>
    public static Model CreateUpperHalf(Colour shell, Colour spots) => Model.Create(mesh =>
    {
        DrawHalfShell(mesh, shell, spots, isTop: true);
        DrawFace(mesh, shell);
    });

    /// <summary>Adds both half shells to an egg, and returns the component that throws them apart.</summary>
    /// <param name="centre">Centre of the eggshell, relative to the egg object.</param>
    public static EggShells WithShells(this SceneObject egg, Colour shell, Colour spots, Vector3 centre = default)
    {
        var top = AddHalf("Upper shell", CreateUpperHalf(shell, spots));
        var bottom = AddHalf("Lower shell", CreateLowerHalf(shell, spots));
        return egg.Add<EggShells>(shells =>
        {
            shells.eggTopRb = top;
            shells.eggBottomRb = bottom;
        });

        PhysicsBody AddHalf(string name, Model model) =>
            egg.AddPart(name, model, centre).Add<PhysicsBody>(static half => half.IsDynamic = false);
    }

    /// <summary>
    /// Adds a half shell to a mesh. Its rim is jagged at the front, where it interlocks with the other half, and smooth at the back.
    /// </summary>
    /// <param name="backRimHeight">Height of the rim at the back, in units.</param>
    public static void DrawHalfShell(MeshBuilder mesh, Colour shell, Colour spots, bool isTop, float backRimHeight = ToothHeight)
    {
        const float Thickness = .07f;
        mesh.Paint = shell.WithGloss(.55f);
        AddShellSurface(mesh, isTop, backRimHeight, size: 1, facesOutward: true);
        mesh.Paint = shell.Mix(Palette.Straw, .35f).WithGloss(.1f);
        AddShellSurface(mesh, isTop, backRimHeight, size: 1 - Thickness, facesOutward: false);
        mesh.Paint = spots.WithGloss(.5f);
        DrawSpots(mesh, isTop);
    }

    /// <summary>Adds a whole, uncracked egg to a mesh.</summary>
    public static void AddWholeEgg(MeshBuilder mesh, Colour shell)
    {
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8))
            .Select(static direction => new Vector2(GetRadius(sine: direction.Y, cosine: MathF.Max(direction.X, 0)), Height * direction.Y));
        mesh.SetPaint(shell.WithGloss(.55f)).AddRevolved(40, Outline.SmoothOpen([.. profile]));
    }

    static void DrawFace(MeshBuilder mesh, Colour shell)
    {
        Vector3 eye = new(.085f, .135f, .05f);
        Vector3 cheek = new(.11f, .08f, .05f);
        var smile = Angle.DirectionsBetween(212, 328, steps: 7)
            .Select(static direction => new Vector3(direction.X * .2f, .24f + direction.Y * .18f, -.86f));
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.27f, x => mesh.AddSphere(new(x, .3f, -.79f), eye, detail: 5));
        mesh.AddTube(radius: .04f, segments: 6, [.. smile]);
        mesh.Paint = Palette.Blossom.Mix(shell, .25f);
        mesh.ForBothSides(.5f, x => mesh.AddSphere(new(x, .14f, -.71f), cheek, detail: 4));
    }

    static void DrawSpots(MeshBuilder mesh, bool isTop)
    {
        foreach (var (i, direction) in Angle.Directions(6, startAngle: isTop ? 150 : 100).Index())
        {
            // Leaves the face free of spots.
            if (isTop && direction.Y < -.3f) continue;
            float height = (isTop ? .45f : -.42f) + .14f * (i % 2 == 0 ? 1 : -1);
            var position = GetSurfacePoint(MathF.Atan2(direction.Y, direction.X), MathF.Asin(height), size: 1);
            mesh.AddDot(position, position, radius: .13f);
        }
    }

    /// <summary>Adds the outer or inner surface of a half shell to a mesh.</summary>
    /// <param name="backRimHeight">Height of the rim at the back, in units.</param>
    /// <param name="facesOutward">True for the outer surface, false for the inner one.</param>
    static void AddShellSurface(MeshBuilder mesh, bool isTop, float backRimHeight, float size, bool facesOutward)
    {
        int rowCount = mesh.GetStepCount(10, min: 6);
        int columnCount = Teeth * 2 * mesh.GetStepCount(2);
        float pole = isTop ? MathF.PI / 2 : -MathF.PI / 2;
        var vertices = new uint[rowCount + 1, columnCount + 1];
        for (int row = 0; row <= rowCount; row++)
            for (int column = 0; column <= columnCount; column++)
            {
                float angle = column * MathF.Tau / columnCount;
                float rim = GetRimElevation(angle, backRimHeight);
                float elevation = rim + (pole - rim) * row / rowCount;
                var position = GetSurfacePoint(angle, elevation, size);
                var normal = Vector3.Normalize(position / new Vector3(Width * Width, Height * Height, Width * Width));
                vertices[row, column] = mesh.AddVertex(position, facesOutward ? normal : -normal);
            }

        for (int row = 0; row < rowCount; row++)
            for (int column = 0; column < columnCount; column++)
                mesh.AddQuad(vertices[row, column], vertices[row, column + 1], vertices[row + 1, column + 1], vertices[row + 1, column]);
    }

    // Returns the elevation of an eggshell's rim, which has teeth at the front and is smooth at the back.
    static float GetRimElevation(float angle, float backRimHeight)
    {
        if (angle <= MathF.PI) return float.Lerp(ToothHeight, backRimHeight, MathF.Sin(angle));
        float positionInTooth = (angle * Teeth / MathF.Tau).Wrapped(1);
        float triangleWave = MathF.Abs(2 * positionInTooth - 1) * 2 - 1;
        return ToothHeight * triangleWave;
    }

    /// <summary>Returns a point on the surface of an egg, relative to the egg's centre.</summary>
    /// <param name="angle">Angle around the vertical axis, in radians.</param>
    /// <param name="elevation">Angle above the horizontal plane, in radians.</param>
    /// <param name="size">Scale of the egg.</param>
    static Vector3 GetSurfacePoint(float angle, float elevation, float size)
    {
        var (sine, cosine) = MathF.SinCos(elevation);
        float radius = GetRadius(sine, cosine);
        return size * new Vector3(radius * MathF.Cos(angle), Height * sine, radius * MathF.Sin(angle));
    }

    // Returns the horizontal radius of an egg at an elevation. An egg is narrower at the top than at the bottom.
    static float GetRadius(float sine, float cosine)
    {
        const float Taper = .1f;
        return Width * cosine * (1 - Taper * sine);
    }
}
