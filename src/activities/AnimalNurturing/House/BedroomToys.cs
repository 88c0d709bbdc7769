namespace Mobbi.AnimalNurturing;

/// <summary>3D models of the bed and the sunbeams in the bedroom of the pet's house.</summary>
static class BedroomToys
{
    /// <summary>Height of the mattress on which the pet sits, in units.</summary>
    public const float MattressHeight = 1.5f;

    static readonly Colour wood = new(0xD9A066);
    static readonly Colour linen = new(0xF0F2F5);

    /// <summary>3D model of a wide bed with a round headboard.</summary>
    public static readonly Model Bed = Model.Create(static mesh =>
    {
        DrawBedstead(mesh);
        mesh.SetPaint(linen).AddStandingBox(0, .75f, 0, new(5.4f, .75f, 3.1f), edgeRadius: .28f);
        DrawBlanket(mesh);
        DrawPillows(mesh);
    });

    /// <summary>3D model of a slanting sunbeam.</summary>
    public static readonly Model Sunbeam = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFF0B0).Unlit());
        using (mesh.PushTransform(Vector3.Zero, roll: 34)) mesh.AddBox(new(1.1f, 12, .02f), edgeRadius: .005f);
    });

    static void DrawBedstead(MeshBuilder mesh)
    {
        mesh.SetPaint(wood.WithGloss(.3f));
        using (mesh.PushTransform(0, 0, 1.5f)) mesh.AddExtruded(CreateHeadboard(mesh), thickness: .34f, edgeRadius: .1f);
        mesh.ForBothSides(2.75f, x => mesh.AddStandingBox(x, 0, -1.5f, new(.5f, 1.25f, .5f), edgeRadius: .14f));
        mesh.AddStandingBox(0, .25f, 0, new(5.7f, .6f, 3.2f), edgeRadius: .12f);
    }

    static Outline CreateHeadboard(MeshBuilder mesh)
    {
        const float HalfWidth = 3;
        var arch = Angle.DirectionsBetween(180, 0, steps: 18)
            .Select(static direction => new Vector2(direction.X * HalfWidth, 2.6f + direction.Y * 2));
        return mesh.RoundedOutline(.05f, [new(-HalfWidth, 0), .. arch, new(HalfWidth, 0)]);
    }

    static void DrawBlanket(MeshBuilder mesh)
    {
        const int ButtonCount = 5;
        const float ButtonSpacing = 1.05f;
        const float FirstButtonX = -2.1f;
        Vector3 buttonRadii = new(.2f, .2f, .05f);
        mesh.SetPaint(new Colour(0x7FC6EC).WithGloss(.1f)).AddStandingBox(0, .7f, -.85f, new(5.66f, .88f, 1.7f), edgeRadius: .3f);
        mesh.SetPaint(Palette.Honey);
        for (int i = 0; i < ButtonCount; i++) mesh.AddSphere(new(FirstButtonX + ButtonSpacing * i, 1.1f, -1.68f), buttonRadii, detail: 5);
    }

    static void DrawPillows(MeshBuilder mesh)
    {
        Vector3 pillowRadii = new(1, .62f, .36f);
        mesh.SetPaint(new Colour(0xF7C6D8).WithGloss(.1f));
        mesh.ForBothSides(1.5f, x => mesh.AddSphere(new(x, 1.85f, 1.02f), pillowRadii, detail: 9));
    }
}
