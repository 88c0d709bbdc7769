namespace Mobbi.TrainSetGo;

/// <summary>Water tower on wooden legs. Water pours from its spout when tapped.</summary>
static class WaterTower
{
    const float TankBottom = 3.7f;
    const float TankHeight = 2;
    const float TankRadius = 1.35f;

    static readonly Colour timber = Palette.Cocoa.Mix(Palette.Carrot, .45f);

    // Points along the spout, from the tank to the outlet.
    static readonly Vector3[] spout =
    [
        new(-TankRadius + .1f, TankBottom + .6f, -.3f), new(-TankRadius - .5f, TankBottom + .7f, -.5f),
        new(-TankRadius - .8f, TankBottom + .5f, -.6f), new(-2.2f, 3.8f, -.6f),
    ];

    static readonly Toy toy = new()
    {
        Name = "Water tower",
        Model = Model.Create(static mesh =>
        {
            DrawTrestle(mesh);
            mesh.DrawAt(new(0, TankBottom, 0), DrawTank);
            mesh.DrawAt(new(0, TankBottom + TankHeight, 0), DrawRoof);
            mesh.AddTube(radius: .17f, segments: 8, spout);
        }),
    };

    public static void AddWaterTower(this StationGround ground, Vector3 position, float yaw)
    {
        var tower = ground.Add(toy, position, yaw);
        var outlet = tower.AddChild("Spout", spout[^1], new(180, 0, 0));
        ParticleEffect.Fountain.Build(outlet);
        var water = outlet.Require<ParticleSystem>();
        water.Loops = false;
        water.PlaysOnStart = false;
        water.Duration = 1.2f;
        water.Speed = (.6f, 1.4f);
        tower.AddTapResponse(sound: "sfx_water_splash").Tapped += () => water.Play();
    }

    // Adds the wooden frame below the tank to the mesh: four sloping legs, and two crossed braces at the front.
    static void DrawTrestle(MeshBuilder mesh)
    {
        mesh.SetPaint(timber.WithGloss(.3f));
        mesh.ForBothSides(1, x => mesh.ForBothSides(1, z => DrawLeg(x, z)));
        mesh.ForBothSides(1,
            x => mesh.AddTube(radius: .08f, segments: 6, new(1.08f * x, .8f, -1.08f), new(-.88f * x, TankBottom - .4f, -.88f)));

        void DrawLeg(float x, float z) =>
            mesh.AddTube(radius: .14f, segments: 8, new(1.15f * x, 0, 1.15f * z), new(.85f * x, TankBottom, .85f * z));
    }

    static void DrawTank(MeshBuilder mesh)
    {
        mesh.DrawAt(new(0, -.2f, 0), static mesh => mesh.AddCylinder(TankRadius + .2f, height: .24f));
        mesh.SetPaint(Palette.Sky).AddRevolved(segments: 24, edgeRadius: .2f,
            new(0, 0), new(TankRadius, 0), new(TankRadius, TankHeight), new(0, TankHeight));
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .3f, TankHeight - .35f })
            mesh.DrawAt(new(0, y, 0), static mesh => mesh.AddFlatRing(TankRadius, thickness: .07f));
        mesh.AddExtruded(new(0, .85f, -TankRadius), Symbols.CreateDrop(mesh, radius: .26f), thickness: .2f, edgeRadius: .05f);
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddRevolved(segments: 24, edgeRadius: .1f,
            new(0, 0), new(TankRadius + .3f, 0), new(.1f, 1), new(0, 1));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 1.05f, 0), radius: .18f, detail: 4);
    }
}
