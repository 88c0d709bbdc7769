namespace Mobbi.AirplaneAdventures;

/// <summary>3D model of the airliner that visitors board. The renderer's tint colours the belly, wings and tail.</summary>
static class AirlinerModel
{
    static readonly PaintRegion belly = new(Sdf.Below(1.75f), Paint.Tinted);

    static readonly PaintRegion cockpitWindow =
        new(Sdf.Box(.55f, .3f, 1.3f, cornerRadius: .25f).At(-5.2f, 2.9f, 0), Palette.Ocean.WithGloss(1));

    static readonly Model hull = ShapeMesher.Build(PlaneParts.CreateFuselage(new(7.6f, 3.1f, 0)), Palette.Milk.WithGloss(1),
        [belly, cockpitWindow], cellSize: .16f);

    public static readonly Toy Toy = new()
    {
        Name = "Airliner",
        Colour = Palette.Poppy,
        Model = Model.Create(static mesh =>
        {
            mesh.AddModel(hull);
            AddWingsAndTail(mesh);
            mesh.ForBothSides(2.3f, z =>
            {
                using (mesh.PushTransform(new Vector3(.9f, .8f, z), roll: 90)) AddEngine(mesh);
            });
            mesh.AddCushions(Palette.Ocean);
            AddBackSeats(mesh);
            // Cabin windows.
            mesh.Paint = Palette.Sky.Mix(Palette.Ocean, .4f);
            for (int i = 0; i < 7; i++) mesh.AddDot(new(-3.6f + i, 2.3f, -1.48f), -Vector3.UnitZ, radius: .24f);
            mesh.AddUndercarriage(Palette.Milk);
        }),
        Controller = AirportAnimators.Airliner,
        CollisionShapes = [CollisionShape.Box(new(12, 2.1f, 2.8f), new(.3f, 1.5f, 0))],
    };

    static void AddWingsAndTail(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddWings(x: .9f, y: 1.35f, halfSpan: 4.1f, chord: 2.7f, sweep: 1.2f);
        mesh.AddWings(x: 7.1f, y: 3.1f, halfSpan: 2.1f, chord: 1.3f, sweep: .6f);
        mesh.AddFin(7, 3.1f);
        mesh.SetPaint(Palette.Milk).ForBothSides(.18f, z => mesh.AddDot(new(7.4f, 4.6f, z), new(0, 0, z), radius: .42f));
    }

    /// <summary>Adds a jet engine to the mesh, with its golden air intake pointing upwards.</summary>
    static void AddEngine(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 18, edgeRadius: .1f, new(0, -.7f), new(.35f, -.7f), new(.56f, 0), new(.56f, 1.1f), new(0, 1.1f));
        mesh.SetPaint(Palette.Honey).AddRevolved(segments: 18, edgeRadius: .06f, new(0, 1), new(.6f, 1), new(.6f, 1.3f), new(0, 1.4f));
    }

    /// <summary>Adds the two rear seats to the mesh, behind the cockpit canopy.</summary>
    static void AddBackSeats(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Ocean.WithGloss(.3f);
        foreach (float x in stackalloc[] { 3.7f, 5.3f })
        {
            mesh.AddStandingBox(x, 3.25f, 0, new(1.3f, .45f, 1.4f), edgeRadius: .15f, steps: 1);
            mesh.AddStandingBox(x + .62f, 3.3f, .1f, new(.22f, 1.2f, 1.2f), edgeRadius: .1f, steps: 1);
        }
    }
}
