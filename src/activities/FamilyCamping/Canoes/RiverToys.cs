namespace Mobbi.FamilyCamping;

/// <summary>3D models for the canoe trip: paddles, waves and streaks on the water.</summary>
static class RiverToys
{
    /// <summary>
    /// 3D model of a paddle, held by a character in front of its belly. The blade dips into the water on the camera's side.
    /// </summary>
    public static readonly Toy Paddle = new() { Name = "Paddle", CollisionShapes = [], Model = Model.Create(DrawPaddle) };

    /// <summary>3D model of three foam-crested waves that break towards the canoes.</summary>
    public static readonly Toy Waves = new() { Name = "Waves", CollisionShapes = [], Model = Model.Create(DrawWaves) };

    /// <summary>Creates the 3D model of the streaks that drift with the river's current.</summary>
    /// <param name="length">Length of the repeating pattern along the x axis, in units.</param>
    public static Model CreateStreaks(float length) => BackdropParts.CreateModel(mesh =>
    {
        const int StreakCount = 24;
        const float RowSpacing = .27f;
        for (int i = 0; i < StreakCount; i++)
        {
            // The streaks are distributed evenly, but not in the order of their rows.
            int slot = i * 7 % StreakCount;
            Vector2 centre = new(slot * length / StreakCount, i * RowSpacing - 3.1f);
            float halfLength = .3f + i % 4 * .16f;
            float curvature = i % 2 == 0 ? .07f : -.07f;
            var colour = i % 3 == 0 ? new Colour(0xC8F8F0) : new Colour(0x7CE0D8);
            mesh.AddFlatLayer(CreateStreakOutline(centre, halfLength, curvature), margin: 0, top: .005f, colour, thickness: .01f);
        }
    });

    // Creates the outline of a streak on the water that is slightly curved and tapers towards both ends.
    static Outline CreateStreakOutline(Vector2 centre, float halfLength, float curvature)
    {
        const float HalfWidth = .045f;
        const int StepsPerHalf = 4;
        var steps = Enumerable.Range(-StepsPerHalf, 2 * StepsPerHalf).Select(static step => step / (float)StepsPerHalf).ToArray();
        var lowerEdge = steps.Select(step => GetPoint(step, side: -1));
        var upperEdge = steps.Select(step => GetPoint(-step, side: 1));
        return Outline.SmoothClosed([.. lowerEdge, .. upperEdge]);

        // The position along the streak ranges from -1 to 1.
        Vector2 GetPoint(float along, int side)
        {
            float bend = curvature * MathF.Cos(along * MathF.PI);
            float edgeOffset = side * HalfWidth * (1 - along * along);
            return centre + new Vector2(halfLength * along, bend + edgeOffset);
        }
    }

    static void DrawPaddle(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: 58);
        mesh.Paint = Palette.Straw;
        mesh.AddTube(radius: .07f, segments: 6, new(0, .7f, 0), new(0, -1.3f, 0));
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(0, -1.55f, 0), new Vector3(.3f, .55f, .08f), detail: 5);
    }

    static void DrawWaves(MeshBuilder mesh)
    {
        for (int wave = -1; wave <= 1; wave++)
        {
            using var _ = mesh.PushTransform(wave * 1.5f, -.2f, 0);
            DrawWave(mesh);
            DrawFoam(mesh);
        }
    }

    static void DrawWave(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x5CD0F0).WithGloss(.7f);
        var profile = mesh.RoundedOutline(.22f, new(-.75f, -.2f), new(1, -.2f), new(.25f, .6f), new(-.5f, .85f), new(-.3f, .3f));
        mesh.AddExtruded(profile, thickness: .85f, edgeRadius: .18f);
    }

    static void DrawFoam(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xF0FAFF).WithGloss(.4f);
        foreach (float z in (float[])[-.3f, 0, .3f])
        {
            mesh.AddSphere(new(-.42f + z * z, .68f, z), radius: .25f, detail: 5);
            mesh.AddSphere(new(-.08f, .7f, z), radius: .16f, detail: 4);
            mesh.AddSphere(new(-.68f - z * z, .05f, z * 1.3f), radius: .18f, detail: 4);
        }
    }
}
