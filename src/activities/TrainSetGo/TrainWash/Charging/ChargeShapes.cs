namespace Mobbi.TrainSetGo;

/// <summary>3D models of the wind turbine, charger and battery. All of them are lime green, with a lightning bolt.</summary>
static class ChargeShapes
{
    public const float BatteryLength = 3.6f;
    public const float RotorRadius = 1.32f;
    public const float ChargerLength = 1.3f;

    public static readonly Vector3 HubPosition = new(-.1f, 8.25f, -.62f);

    public static readonly Model Bolt = Model.Create(static mesh => DrawBolt(mesh.SetPaint(Palette.Honey), size: .85f));

    public static readonly Model Tower = Model.Create(static mesh =>
    {
        DrawTowerBase(mesh);
        // Mast of the wind turbine with a ring at its foot.
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 18, edgeRadius: .05f, new(0, 1.9f), new(.46f, 1.9f), new(.36f, 2.2f),
            new(.2f, HubPosition.Y), new(0, HubPosition.Y));
        using (mesh.PushTransform(0, 2.14f, 0)) mesh.SetPaint(Palette.Ocean).AddFlatRing(radius: .38f, thickness: .1f, segments: 18);
        // Housing behind the turbine's rotor.
        mesh.SetPaint(Palette.Lime).AddSphere(HubPosition with { Z = .1f }, new Vector3(.46f, .46f, .75f), detail: 5);
    });

    public static readonly Model Rotor = Model.Create(static mesh =>
    {
        Colour[] bladeColours = [Palette.Poppy, Palette.Honey, Palette.Ocean];
        for (int i = 0; i < bladeColours.Length; i++)
            using (mesh.PushTransform(default, roll: 120 * i + 15)) DrawBlade(mesh, bladeColours[i]);
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, 0, -.1f), radius: .42f, detail: 5);
    });

    /// <summary>3D model of the charger's plug, with its pins along +z. Its origin is at the front of the body.</summary>
    public static readonly Model Charger = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f));
        mesh.ForBothSides(.2f, x => mesh.AddTube(radius: .1f, segments: 8, new(x, 0, -.1f), new(x, 0, .55f)));
        using (mesh.PushTransform(default, pitch: -90)) DrawChargerBody(mesh);
        using (mesh.PushTransform(new Vector3(0, .56f, -.52f), pitch: 90)) DrawBolt(mesh.SetPaint(Palette.Night), size: .26f);
    });

    /// <summary>3D model of a horizontal battery with five cells. Its fill bar and mouth are separate models.</summary>
    public static readonly Model Battery = Model.Create(static mesh =>
    {
        // Case of the battery with the positive terminal.
        mesh.SetPaint(Palette.Night).AddBox(new(BatteryLength + .6f, 2.3f, .6f), edgeRadius: .28f, steps: 3);
        mesh.AddBox(BatteryLength / 2 + .42f, 0, 0, new(.5f, .95f, .5f), edgeRadius: .16f);
        mesh.SetPaint(Palette.Milk).AddBox(0, 0, -.26f, new(BatteryLength + .2f, 1.9f, .2f), edgeRadius: .1f);
        // Bars between the battery's cells.
        mesh.ForBothSides(BatteryLength / 10, x => DrawBar(mesh, x));
        mesh.ForBothSides(BatteryLength * .3f, x => DrawBar(mesh, x));
        mesh.ForBothSides(.5f, x => DrawEye(mesh, x));
    });

    public static readonly Model Filling = Model.Create(static mesh => mesh.SetPaint(Paint.Tinted)
        .AddBox(BatteryLength / 2, 0, 0, new(BatteryLength, 1.68f, .2f), edgeRadius: .09f));

    public static readonly Model Mouth = Model.Create(static mesh =>
    {
        Vector3[] smile = [new(-.4f, .1f, 0), new(-.2f, -.06f, 0), new(0, -.1f, 0), new(.2f, -.06f, 0), new(.4f, .1f, 0)];
        mesh.SetPaint(Palette.Night).AddTube(radius: .075f, segments: 8, smile);
    });

    // Adds the cabinet at the foot of the wind turbine to the mesh, with a lightning bolt on a round sign.
    static void DrawTowerBase(MeshBuilder mesh)
    {
        const float SignHeight = 1.12f;
        mesh.SetPaint(Palette.Night).AddStandingBox(new(2.1f, .26f, 1.7f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Lime).AddStandingBox(0, .2f, 0, new(1.8f, 1.8f, 1.4f), edgeRadius: .3f, steps: 3);
        using (mesh.PushTransform(0, SignHeight, -.68f)) mesh.SetPaint(Palette.Night).AddUprightDisc(radius: .64f, thickness: .08f);
        using (mesh.PushTransform(0, SignHeight, -.8f)) DrawBolt(mesh.SetPaint(Palette.Honey), size: .48f);
    }

    static void DrawBlade(MeshBuilder mesh, Colour colour)
    {
        const float TipY = RotorRadius + .1f;
        var blade = mesh.RoundedOutline(.24f, new(-.16f, .42f), new(.56f, .8f), new(.26f, TipY), new(-.26f, TipY));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .12f, segments: 8, default, new(0, .7f, 0));
        mesh.SetPaint(colour).AddExtruded(blade, thickness: .18f, edgeRadius: .08f);
    }

    // Adds the geometry of the collar, the handle and the cable outlet of the charger.
    static void DrawChargerBody(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 22, edgeRadius: .06f, new(0, 0), new(.64f, 0), new(.64f, .22f), new(0, .22f));
        mesh.SetPaint(Palette.Lime)
            .AddRevolved(segments: 22, edgeRadius: .16f, new(0, .2f), new(.56f, .2f), new(.56f, .8f), new(.22f, 1.1f), new(0, 1.1f));
        mesh.SetPaint(Palette.Night)
            .AddRevolved(segments: 12, edgeRadius: .04f, new(0, 1), new(.2f, 1), new(.16f, ChargerLength), new(0, ChargerLength));
    }

    static void DrawBar(MeshBuilder mesh, float x) => mesh.AddBox(x, 0, -.43f, new(.08f, 1.72f, .24f), edgeRadius: .03f, steps: 1);

    static void DrawEye(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Night).AddSphere(new(x, .26f, -.58f), new Vector3(.17f, .23f, .08f), detail: 4);
        mesh.SetPaint(Palette.Milk).AddSphere(new(x - .05f, .35f, -.65f), radius: .055f, detail: 2);
    }

    static void DrawBolt(MeshBuilder mesh, float size)
    {
        using var _ = mesh.PushTransform(default, scale: size);
        var outline = mesh.RoundedOutline(.05f,
            new(-.3f, -1.05f), new(.62f, .22f), new(.1f, .22f), new(.3f, 1.05f), new(-.62f, -.22f), new(-.1f, -.22f));
        mesh.AddExtruded(outline, thickness: .22f, edgeRadius: .04f);
    }
}
