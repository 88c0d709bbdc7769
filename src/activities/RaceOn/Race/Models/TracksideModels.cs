namespace Mobbi.RacingCars;

/// <summary>
/// 3D models of trackside objects: a grandstand, a billboard, a traffic light and the warning flag for a broken-down car.
/// </summary>
static class TracksideModels
{
    /// <summary>Height of the lamp of the traffic light above the ground, in toy units.</summary>
    public const float LampHeight = 5.5f;

    /// <summary>3D model of a traffic light with a single large lamp, for the start of the race.</summary>
    public static readonly Model TrafficLightPost = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .3f)).AddCylinder(radius: 1.1f, height: .3f, edgeRadius: .1f, segments: 24);
        mesh.AddTube(radius: .2f, segments: 10, new(0, .2f, 0), new(0, 4.2f, 0));
        const float CaseSize = 3;
        mesh.SetPaint(Palette.Honey)
            .AddStandingBox(0, LampHeight - CaseSize / 2, 0, new(CaseSize, CaseSize, 1), edgeRadius: .5f, steps: 3);
        // The dark disc behind the lamp, and the visor above it.
        mesh.SetPaint(Palette.Night);
        using (mesh.PushTransform(0, LampHeight, -.48f)) mesh.AddUprightDisc(radius: 1.24f, thickness: .1f);
        using (mesh.PushTransform(new Vector3(0, LampHeight + 1.25f, -.8f), pitch: 14))
            mesh.AddBox(new(2.6f, .12f, .9f), edgeRadius: .05f, steps: 1);
    });

    public static readonly Model TrafficLightLamp =
        Model.Create(static mesh => mesh.SetPaint(Paint.Tinted.Unlit()).AddSphere(default, new Vector3(1.05f, 1.05f, .35f), detail: 8));

    /// <summary>3D model of a grandstand with two rows of seats under a striped roof. Sizes are in toy units.</summary>
    public static readonly Model Bleachers = Model.Create(static mesh =>
    {
        AddSeatRow(mesh, row: 0, Palette.Lagoon);
        AddSeatRow(mesh, row: 1, Palette.Lagoon.Mix(Palette.Milk, .3f));
        mesh.SetPaint(new Colour(0xF4E6D0));
        foreach (float x in stackalloc[] { -5.6f, 5.6f }) mesh.AddTube(radius: .16f, segments: 8, new(x, 0, 3.4f), new(x, 6.6f, 3.4f));
        AddBleachersRoof(mesh);
    });

    /// <summary>3D model of a billboard with a star and an arrow.</summary>
    public static readonly Toy Billboard = new()
    {
        Name = "Billboard",
        Model = Model.Create(static mesh =>
        {
            const float CentreHeight = 4.6f;
            mesh.SetPaint(Palette.Cocoa);
            foreach (float x in stackalloc[] { -2.2f, 2.2f }) mesh.AddTube(radius: .2f, segments: 8, new(x, 0, 0), new(x, 3, 0));
            mesh.SetPaint(Palette.Milk).AddBox(0, CentreHeight, 0, new(7, 3.6f, .4f), edgeRadius: .16f);
            mesh.SetPaint(Palette.Sky).AddBox(0, CentreHeight, -.18f, new(6.4f, 3, .16f), edgeRadius: .08f);
            mesh.SetPaint(Palette.Honey);
            using (mesh.PushTransform(new Vector3(-1.6f, CentreHeight, -.36f), roll: -12))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1.15f), thickness: .2f, edgeRadius: .07f);
            mesh.SetPaint(Palette.Poppy);
            using (mesh.PushTransform(new Vector3(1.3f, CentreHeight, -.36f))) AddBillboardArrow(mesh);
        }),
    };

    /// <summary>3D model of a warning flag with a cross, for a broken-down car.</summary>
    public static readonly Model HelpFlag = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .1f, segments: 8, new(0, 0, 0), new(0, 3.6f, 0));
        const float ClothWidth = 2;
        const float ClothY = 2.95f;
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(ClothWidth / 2, ClothY, 0)) mesh.AddBox(new(ClothWidth, 1.3f, .12f), edgeRadius: .05f, steps: 1);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(ClothWidth / 2, ClothY, -.08f))
            mesh.AddExtruded(Symbols.CreatePlus(mesh, halfWidth: .42f, thickness: .26f), thickness: .1f, edgeRadius: .03f);
    });

    static void AddSeatRow(MeshBuilder mesh, int row, Colour colour)
    {
        const float RowDepth = 2.2f;
        mesh.SetPaint(colour).AddStandingBox(0, 0, row * RowDepth, new(11, .9f + row * 1.5f, RowDepth), edgeRadius: .14f);
    }

    static void AddBleachersRoof(MeshBuilder mesh)
    {
        const int StripeCount = 10;
        const float StripeWidth = 1.2f;
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk);
            using (mesh.PushTransform(new Vector3((i - (StripeCount - 1) / 2f) * StripeWidth, 6.4f, 1.5f), pitch: 10))
                mesh.AddBox(new(StripeWidth, .18f, 5), edgeRadius: .06f, steps: 1);
        }
    }

    static void AddBillboardArrow(MeshBuilder mesh)
    {
        var arrow = mesh.RoundedOutline(.1f,
            new(-1.2f, -.4f), new(0, -.4f), new(0, -.9f), new(1.4f, 0), new(0, .9f), new(0, .4f), new(-1.2f, .4f));
        mesh.AddExtruded(arrow, thickness: .2f, edgeRadius: .07f);
    }
}
