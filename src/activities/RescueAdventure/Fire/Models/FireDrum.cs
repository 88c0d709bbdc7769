namespace Mobbi.RescueAdventure;

/// <summary>3D model of the metal drum with glowing holes in which the fire burns.</summary>
static class FireDrum
{
    /// <summary>Height of the drum, in toy units.</summary>
    public const float Height = 1.5f;

    public static readonly Model Model = Model.Create(static mesh =>
    {
        DrawBody(mesh);
        DrawGlowingHoles(mesh);
        DrawFirewood(mesh);
    });

    static void DrawBody(MeshBuilder mesh)
    {
        const float OuterRadius = 1.02f;
        const float InnerRadius = .86f;
        const float AshHeight = Height - .35f;
        mesh.SetPaint(new Colour(0x4A6FB4).WithGloss(.5f)).AddRevolved(segments: 28, edgeRadius: .08f, new(0, 0), new(OuterRadius, 0),
            new(OuterRadius, Height), new(InnerRadius, Height), new(InnerRadius, AshHeight), new(0, AshHeight));
        mesh.SetPaint(new Colour(0x7C9CD8).WithGloss(.6f));
        foreach (float hoopHeight in stackalloc[] { .12f, .8f, Height })
        {
            using var _ = mesh.PushTransform(0, hoopHeight, 0);
            mesh.AddFlatRing(radius: 1.03f, thickness: .08f, segments: 28);
        }
    }

    static void DrawGlowingHoles(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFA03A).Unlit());
        foreach (float angle in stackalloc[] { -50f, 0, 50 })
        {
            using var _ = mesh.PushTransform(Vector3.Zero, yaw: angle);
            mesh.AddSphere(new(0, .42f, -1), new Vector3(.15f, .15f, .07f), detail: 4);
        }
    }

    static void DrawFirewood(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa);
        DrawLog(-.35f, .2f, lean: 16);
        DrawLog(.38f, .1f, lean: -20);
        DrawLog(.02f, .45f, lean: 4);

        void DrawLog(float x, float z, float lean)
        {
            using var _ = mesh.PushTransform(new Vector3(x, Height - .5f, z), roll: lean);
            mesh.AddStandingBox(new(.26f, 1.15f, .26f), edgeRadius: .06f);
        }
    }
}
