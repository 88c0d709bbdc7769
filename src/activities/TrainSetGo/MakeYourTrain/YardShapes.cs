namespace Mobbi.TrainSetGo;

/// <summary>Models for the building yard. They are paler than the bricks, so that the player's train stands out.</summary>
static class YardShapes
{
    /// <summary>Position of the lever on the loading pillar.</summary>
    public static readonly Vector3 LeverPosition = new(.1f, 3.7f, -.78f);

    /// <summary>Position of the lowest brick in the loading pillar.</summary>
    public static readonly Vector3 LoadPosition = new(1.4f, 4.2f, 0);

    /// <summary>Position of the container beside the loading pillar, into which the bricks fall.</summary>
    public static readonly Vector3 SkipPosition = new(1.4f, .5f, 0);

    static readonly Colour wall = Palette.Plum.Mix(Palette.Sky, .3f).Mix(Palette.Milk, .6f);
    static readonly Colour slate = Palette.Plum.Mix(Palette.Milk, .2f);
    static readonly Colour iron = Palette.Night.Mix(Palette.Milk, .25f);
    static readonly Colour timber = Palette.Cocoa.Mix(Palette.Carrot, .45f);

    /// <summary>Model of an engine shed with two gables side by side, each with a gate.</summary>
    public static readonly Toy Shed = new()
    {
        Name = "Engine shed", Model = Model.Create(mesh => mesh.ForBothSides(3.5f * Grid.PegSpacing, x =>
        {
            const float Half = 3.5f * Grid.PegSpacing;
            const float Eaves = 5 * Grid.BrickHeight;
            const float Ridge = Eaves + 1.7f;
            const float Depth = 3.4f;
            using var _ = mesh.PushTransform(x, 0, 0);
            mesh.AddWall(7, 5, wall, interlock: false);
            using (mesh.PushTransform(0, 0, Depth / 2))
                mesh.SetPaint(wall)
                    .AddExtruded(mesh.RoundedOutline(.1f, new(-Half, 0), new(Half, 0), new(Half, Eaves), new(0, Ridge), new(-Half, Eaves)),
                        Depth + .6f, .08f);
            using (mesh.PushTransform(0, 0, Depth / 2 - .2f))
                mesh.SetPaint(slate.WithGloss(.6f))
                    .AddExtruded(mesh.RoundedOutline(.14f, new(-Half - .25f, Eaves - .2f), new(0, Ridge - .05f),
                        new(Half + .25f, Eaves - .2f),
                    new(Half + .25f, Eaves + .25f), new(0, Ridge + .45f), new(-Half - .25f, Eaves + .25f)), Depth + 1.2f, .14f);
            AddGate(mesh);
            using (mesh.PushTransform(0, Eaves + .5f, -.32f))
            {
                mesh.SetPaint(Palette.Milk).AddUprightRing(.48f, .1f, segments: 18);
                mesh.SetPaint(WindowsAndDoors.Pane).AddUprightDisc(.48f, .05f, edge: .02f, segments: 18);
            }
        })),
    };

    public static readonly Toy WaterTower = new()
    {
        Name = "Water tower", Model = Model.Create(mesh =>
        {
            const float Floor = 3.7f;
            const float Radius = 1.35f;
            const float Top = Floor + 2;
            mesh.Paint = timber.WithGloss(.3f);
            mesh.ForBothSides(1,
                x => mesh.ForBothSides(1, z => mesh.AddTube(.14f, 8, new(1.15f * x, 0, 1.15f * z), new(.85f * x, Floor, .85f * z))));
            mesh.ForBothSides(1, x => mesh.AddTube(.08f, 6, new(1.08f * x, .8f, -1.08f), new(-.88f * x, Floor - .4f, -.88f)));
            using (mesh.PushTransform(0, Floor - .2f, 0)) mesh.AddFlatDisc(Radius + .2f, .24f);
            mesh.SetPaint(Palette.Sky).AddRevolved(new(0, Floor, 0), 24, .2f, new(0, 0), new(Radius, 0), new(Radius, Top - Floor),
                new(0, Top - Floor));
            mesh.Paint = Palette.Milk;
            foreach (float y in stackalloc[] { Floor + .3f, Top - .35f })
                using (mesh.PushTransform(0, y, 0)) mesh.AddFlatRing(Radius, .07f);
            using (mesh.PushTransform(0, Floor + .85f, -Radius)) mesh.AddExtruded(Symbols.CreateDrop(mesh, .26f), .2f, .05f);
            mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, Top, 0), 24, .1f, new(0, 0), new(Radius + .3f, 0), new(.1f, 1), new(0, 1));
            mesh.SetPaint(Palette.Honey).AddSphere(new(0, Top + 1.05f, 0), .18f, detail: 4);
            mesh.AddTube(.17f, 8, new(-Radius + .1f, Floor + .6f, -.3f), new(-Radius - .5f, Floor + .7f, -.5f),
                new(-Radius - .8f, Floor + .5f, -.6f), SpoutPosition);
        }),
    };

    public static readonly Toy Pillar = new()
    {
        Name = "Loading pillar", Model = Model.Create(mesh =>
        {
            const float Top = 6.7f;
            for (int i = 0; i < 7; i++)
                using (mesh.PushTransform(0, i * Grid.BrickHeight, 0))
                    mesh.SetPaint(i % 2 == 0 ? Palette.Plum.Mix(Palette.Milk, .2f) : Palette.Milk)
                        .AddStandingBox(new(1.2f, Grid.BrickHeight - Grid.Gap, 1.2f), Grid.EdgeRadius);
            mesh.SetPaint(Palette.Honey).AddStandingBox(.75f, Top, 0, new(3, .36f, 1.4f), .14f);
            using (mesh.PushTransform(LeverPosition with { Z = -.58f })) mesh.AddUprightDisc(.5f, .12f);
            // Two bars on either side of the stack of bricks.
            mesh.SetPaint(iron).ForBothSides(.55f,
                x => mesh.AddTube(.06f, 6, LoadPosition + new Vector3(x, -.2f, 0), LoadPosition with { X = LoadPosition.X + x, Y = Top }));
            mesh.SetPaint(Palette.Ocean).AddRevolved(SkipPosition with { Y = 0 }, 18, .08f, new(0, 0), new(.65f, 0), new(.95f, 1.7f),
                new(.8f, 1.7f), new(.55f, .3f), new(0, .3f));
            using (mesh.PushTransform(SkipPosition with { Y = 1.7f })) mesh.SetPaint(Palette.Milk).AddFlatRing(.88f, .11f);
        }),
    };

    /// <summary>Model of the lever of the loading pillar. The model shows its back, so it has to be turned by 180 degrees.</summary>
    public static readonly Toy Lever = new()
    {
        Name = "Lever", CollisionShapes = [CollisionShape.Sphere(.9f, new(0, .9f, 0))], Model = Model.Create(mesh =>
        {
            mesh.SetPaint(iron).AddTube(.11f, 8, default, new(0, 1.2f, .1f));
            mesh.AddSphere(default, .24f, detail: 4);
            mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.3f, .12f), .38f, detail: 6);
        }),
    };

    /// <summary>Position of the water tower's outlet.</summary>
    public static Vector3 SpoutPosition => new(-2.2f, 3.8f, -.6f);

    static void AddGate(MeshBuilder mesh)
    {
        const float Radius = 1.75f;
        const float SpringHeight = 2.4f;
        Vector2[] Arch(float margin) =>
        [
            new(-Radius - margin, 0), new(Radius + margin, 0),
            .. Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
                .Select(direction => new Vector2(0, SpringHeight) + direction * (Radius + margin)),
        ];
        using (mesh.PushTransform(0, 0, -.4f)) mesh.SetPaint(Palette.Milk).AddExtruded(mesh.RoundedOutline(.05f, Arch(.28f)), .3f, .08f);
        using (mesh.PushTransform(0, 0, -.5f))
            mesh.SetPaint(Palette.Plum.Mix(Palette.Milk, .28f).WithGloss(.4f)).AddExtruded(mesh.RoundedOutline(.05f, Arch(0)), .2f, .05f);
        mesh.Paint = slate;
        for (int plank = -2; plank <= 2; plank++)
        {
            float x = plank * Radius / 3;
            float height = SpringHeight + MathF.Sqrt(Radius * Radius - x * x) - .04f;
            mesh.AddStandingBox(x, 0, -.6f, new(plank == 0 ? .1f : .04f, height, .04f), .01f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey).ForBothSides(.24f, x => mesh.AddSphere(new(x, 1.9f, -.66f), .11f, detail: 3));
    }
}
