namespace Mobbi.UnderTheSea;

/// <summary>3D models of the cave's decorations: plants, and objects embedded in the rock.</summary>
static class CaveDecorations
{
    static readonly Colour bone = new(0x8CC4B8);

    /// <summary>3D model of an ammonite fossil.</summary>
    public static Model Ammonite => field ??= Model.Create(static mesh =>
    {
        const int PointCount = 34;
        const float DegreesPerPoint = 26;
        Vector3[] spiral = [.. Enumerable.Range(0, PointCount).Select(GetSpiralPoint)];
        mesh.Paint = bone.WithGloss(.3f);
        mesh.AddTube(8, static progress => .62f - .56f * progress, spiral);
        // The ribs of the shell.
        mesh.Paint = bone.Mix(Palette.Milk, .35f).WithGloss(.3f);
        for (int i = 0; i < PointCount - 8; i += 2)
        {
            float radius = .64f - .56f * i / PointCount;
            using (mesh.PushTransform(spiral[i], roll: i * DegreesPerPoint))
                mesh.AddSphere(default, new Vector3(radius, .09f, radius), detail: 3);
        }

        static Vector3 GetSpiralPoint(int i) =>
            new(Angle.Direction(i * DegreesPerPoint) * (2.1f * MathF.Pow(.945f, i)), -.15f - .012f * i);
    });

    /// <summary>3D model of a grinning fish skeleton.</summary>
    public static Model FishBones => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = bone.Mix(Palette.Milk, .2f).WithGloss(.3f);
        AddSpine(mesh);
        AddRibs(mesh);
        AddTailBones(mesh);
        AddSkull(mesh);
    });

    /// <summary>3D model of a cluster of glowing crystals.</summary>
    public static Model Crystals => field ??= Model.Create(static mesh =>
    {
        ReadOnlySpan<(float Roll, float Height, uint Colour)> crystals =
        [
            (0, 2.3f, 0xF070C8),
            (-38, 1.7f, 0xB880F8),
            (36, 1.8f, 0x70D8F0),
            (-72, 1.2f, 0xF070C8),
            (74, 1.1f, 0xB880F8),
        ];
        foreach (var (roll, height, colour) in crystals)
            using (mesh.PushTransform(new Vector3(0, -.8f, 0), roll: roll, pitch: -20))
            {
                mesh.Paint = new Colour(colour).Unlit();
                mesh.AddRevolved(segments: 6, edgeRadius: 0, new(0, 0), new(.3f, 0), new(.36f, height * .75f), new(0, height));
            }
    });

    /// <summary>3D model of a plant hanging from the cave's ceiling, with glowing lanterns for flowers.</summary>
    public static Model Lanterns => field ??= Model.Create(static mesh =>
    {
        AddLantern(mesh, x: -.8f, length: 1.1f);
        AddLantern(mesh, x: 0, length: 1.9f);
        AddLantern(mesh, x: .75f, length: 1.4f);
    });

    static void AddSpine(MeshBuilder mesh) => mesh.AddTube(radius: .16f, segments: 6, new(-.9f, 0, 0), new(.8f, .12f, 0), new(2.3f, 0, 0));

    static void AddRibs(MeshBuilder mesh)
    {
        for (int i = 0; i < 5; i++)
        {
            float height = 1.15f - .17f * i;
            mesh.AddTube(radius: .11f, segments: 6, new(.1f + .42f * i, height, 0), new(-.2f + .42f * i, 0, -.1f),
                new(.1f + .42f * i, -height, 0));
        }
    }

    static void AddTailBones(MeshBuilder mesh)
    {
        foreach (float side in (float[])[-1, 1]) mesh.AddTube(radius: .14f, segments: 6, new(2.2f, 0, 0), new(2.9f, side * .95f, 0));
    }

    static void AddSkull(MeshBuilder mesh)
    {
        mesh.AddSphere(new(-1.55f, 0, 0), new Vector3(1, .92f, .4f), detail: 6);
        // The eye socket and the grin of the fish skeleton.
        mesh.Paint = new Colour(0x0C3448);
        mesh.AddSphere(new(-1.6f, .25f, -.36f), new Vector3(.24f, .26f, .1f), detail: 4);
        mesh.AddTube(radius: .07f, segments: 6, new(-2.3f, -.22f, -.26f), new(-1.9f, -.45f, -.36f), new(-1.35f, -.42f, -.38f),
            new(-1, -.2f, -.34f));
    }

    static void AddLantern(MeshBuilder mesh, float x, float length)
    {
        mesh.Paint = new Colour(0x3A9C90).WithGloss(.3f);
        mesh.AddTube(radius: .06f, segments: 5, new(x * .4f, .3f, 0), new(x, -length * .5f, 0), new(x, -length, 0));
        mesh.AddRevolved(segments: 10, edgeRadius: .03f, new(.1f, -length - .02f), new(.34f, -length - .1f), new(.1f, -length + .16f),
            new(0, -length + .16f));
        mesh.Paint = new Colour(0xFFD070).Unlit();
        mesh.AddSphere(new(x, -length - .2f, 0), radius: .27f, detail: 4);
    }
}
