namespace Mobbi.RecycleAndGo;

/// <summary>3D model of the recycling machine's body, with the positions of its parts in toy units.</summary>
static class MachineModel
{
    /// <summary>Height of the button on the recycling machine's belly, in toy units.</summary>
    public const float BellyHeight = 1.9f;

    /// <summary>Height of the hatch where gifts come out of the recycling machine, in toy units.</summary>
    public const float HatchHeight = 7.9f;

    public static readonly Colour Steel = new(0xC9C6DC);

    /// <summary>Colour of the recycling machine's dark interior.</summary>
    public static readonly Colour Inside = new(0x3A1D4E);

    public static readonly Colour Purple = new(0x8E5CC4);
    public static readonly Colour DarkPurple = new(0x4B2F73);

    public static readonly Model Body = Model.Create(static mesh =>
    {
        DrawTorso(mesh);
        MachineFace.DrawMouth(mesh);
        DrawButtonRim(mesh);
        DrawStuds(mesh);
        MachineFace.DrawEyes(mesh);
        DrawFunnel(mesh);
        DrawPipe(mesh, side: -1);
        DrawPipe(mesh, side: 1);
    });

    static void DrawTorso(MeshBuilder mesh)
    {
        mesh.ForBothSides(3, x => mesh.SetPaint(DarkPurple).AddStandingBox(x, 0, 0, new(1.7f, .8f, 3.2f), edgeRadius: .3f));
        mesh.SetPaint(Purple.WithGloss(.5f)).AddStandingBox(0, .5f, 0, new(8.6f, 6.9f, 3.6f), edgeRadius: .95f, steps: 5);
    }

    static void DrawButtonRim(MeshBuilder mesh)
    {
        using var rim = mesh.PushTransform(0, BellyHeight, -1.78f);
        mesh.SetPaint(Steel.WithGloss(.8f)).AddUprightDisc(radius: 1.3f, thickness: .22f, edgeRadius: .1f, segments: 40);
    }

    static void DrawStuds(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.4f);
        foreach (float x in stackalloc[] { -3.1f, -2.2f, 2.2f, 3.1f })
            mesh.AddSphere(new(x, BellyHeight - .1f, -1.76f), new Vector3(.26f, .26f, .14f), detail: 5);
    }

    static void DrawFunnel(MeshBuilder mesh)
    {
        mesh.SetPaint(Steel.WithGloss(.8f))
            .AddRevolved(new(0, 7.3f, 0), segments: 40, edgeRadius: .08f, new(1.4f, 0), new(1.72f, .62f), new(1.5f, .62f), new(1.15f, 0));
        const float Thickness = .14f;
        mesh.SetPaint(Inside).AddRevolved(new(0, HatchHeight - Thickness, 0), segments: 40, edgeRadius: .02f,
            new(0, 0), new(1.5f, 0), new(1.5f, Thickness), new(0, Thickness));
    }

    /// <summary>Adds a steam pipe to the mesh, with a steel ring at each end of its upright section.</summary>
    /// <param name="side">-1 for the left side, 1 for the right side.</param>
    static void DrawPipe(MeshBuilder mesh, int side)
    {
        const float Z = .3f;
        float x = side * 5.25f;
        Vector3[] bend = [new(side * 4, 2.2f, Z), new(side * 5, 2.4f, Z), new(x, 3.4f, Z), new(x, 7.2f, Z)];

        mesh.SetPaint(Palette.Carrot.WithGloss(.5f)).AddTube(radius: .42f, segments: 16, Splines.CreateCatmullRomCurve(bend, 6));
        mesh.Paint = Steel.WithGloss(.8f);
        mesh.AddRevolved(new(x, 7.1f, Z), segments: 22, edgeRadius: .08f, new(0, 0), new(.62f, 0), new(.62f, .4f), new(0, .4f));
        mesh.AddRevolved(new(x, 3.5f, Z), segments: 22, edgeRadius: .08f, new(0, 0), new(.56f, 0), new(.56f, .35f), new(0, .35f));
    }
}
