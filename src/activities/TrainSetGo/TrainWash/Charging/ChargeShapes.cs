namespace Mobbi.TrainSetGo;

/// <summary>Models of the wind turbine, the charging plug and the battery. All of them are lime green, with a lightning bolt.</summary>
static class ChargeShapes
{
    public const float BatteryLength = 3.6f;
    public const float RotorRadius = 1.32f;
    public const float PlugLength = 1.3f;

    public static readonly Vector3 Hub = new(-.1f, 8.25f, -.62f);

    public static readonly Model Bolt = Model.Create(mesh => DrawBolt(mesh.In(Palette.Honey), .85f));

    public static readonly Model Tower = Model.Create(mesh =>
    {
        mesh.In(Palette.Night).AddBlock(new(2.1f, .26f, 1.7f), .1f);
        mesh.In(Palette.Lime).Block(0, .2f, 0, new(1.8f, 1.8f, 1.4f), .3f, 3);
        using (mesh.At(0, 1.12f, -.68f)) mesh.In(Palette.Night).Plaque(.64f, .08f);
        using (mesh.At(0, 1.12f, -.8f)) DrawBolt(mesh.In(Palette.Honey), .48f);
        mesh.In(Palette.Milk).Revolve(18, .05f, new(0, 1.9f), new(.46f, 1.9f), new(.36f, 2.2f), new(.2f, Hub.Y), new(0, Hub.Y));
        using (mesh.At(0, 2.14f, 0)) mesh.In(Palette.Ocean).Ring(.38f, .1f, 18);
        mesh.In(Palette.Lime).AddSphere(Hub with { Z = .1f }, new Vector3(.46f, .46f, .75f), 5);
    });

    public static readonly Model Rotor = Model.Create(mesh =>
    {
        Colour[] tips = [Palette.Poppy, Palette.Honey, Palette.Ocean];
        for (int i = 0; i < tips.Length; i++)
        {
            using var _ = mesh.At(default, roll: 120 * i + 15);
            mesh.In(Palette.Milk).AddTube(.12f, 8, default, new(0, .7f, 0));
            mesh.In(tips[i]).Extrude(mesh.Closed(.24f, new(-.16f, .42f), new(.56f, .8f), new(.26f, RotorRadius + .1f),
                new(-.26f, RotorRadius + .1f)), .18f, .08f);
        }
        mesh.In(Palette.Milk).AddSphere(new(0, 0, -.1f), .42f, 5);
    });

    /// <summary>Charging plug, whose pins point along +z. Its origin is at the front of the body.</summary>
    public static readonly Model Plug = Model.Create(mesh =>
    {
        mesh.Both(.2f, x => mesh.In(Palette.Milk.Mix(Palette.Night, .2f)).AddTube(.1f, 8, new(x, 0, -.1f), new(x, 0, .55f)));
        using (mesh.At(default, pitch: -90))
        {
            mesh.In(Palette.Milk).Revolve(22, .06f, new(0, 0), new(.64f, 0), new(.64f, .22f), new(0, .22f));
            mesh.In(Palette.Lime).Revolve(22, .16f, new(0, .2f), new(.56f, .2f), new(.56f, .8f), new(.22f, 1.1f), new(0, 1.1f));
            mesh.In(Palette.Night).Revolve(12, .04f, new(0, 1), new(.2f, 1), new(.16f, PlugLength), new(0, PlugLength));
        }
        using (mesh.At(new Vector3(0, .56f, -.52f), pitch: 90)) DrawBolt(mesh.In(Palette.Night), .26f);
    });

    /// <summary>Battery with five cells that lies on its side. Its filling and its mouth are separate models.</summary>
    public static readonly Model Battery = Model.Create(mesh =>
    {
        mesh.In(Palette.Night).AddBox(new(BatteryLength + .6f, 2.3f, .6f), .28f, 3);
        mesh.Box(BatteryLength / 2 + .42f, 0, 0, new(.5f, .95f, .5f), .16f);
        mesh.In(Palette.Milk).Box(0, 0, -.26f, new(BatteryLength + .2f, 1.9f, .2f), .1f);
        mesh.Both(BatteryLength / 10, x => mesh.Box(x, 0, -.43f, new(.08f, 1.72f, .24f), .03f, 1));
        mesh.Both(BatteryLength * .3f, x => mesh.Box(x, 0, -.43f, new(.08f, 1.72f, .24f), .03f, 1));
        mesh.Both(.5f, x =>
        {
            mesh.In(Palette.Night).AddSphere(new(x, .26f, -.58f), new Vector3(.17f, .23f, .08f), 4);
            mesh.In(Palette.Milk).AddSphere(new(x - .05f, .35f, -.65f), .055f, 2);
        });
    });

    public static readonly Model Filling = Model.Create(mesh =>
        mesh.In(Paint.Tinted).Box(BatteryLength / 2, 0, 0, new(BatteryLength, 1.68f, .2f), .09f));

    public static readonly Model Mouth = Model.Create(mesh =>
        mesh.In(Palette.Night).AddTube(.075f, 8, new(-.4f, .1f, 0), new(-.2f, -.06f, 0), new(0, -.1f, 0), new(.2f, -.06f, 0),
        new(.4f, .1f, 0)));

    static void DrawBolt(MeshBuilder mesh, float size)
    {
        using var _ = mesh.At(default, scale: size);
        mesh.Extrude(mesh.Closed(.05f, new(-.3f, -1.05f), new(.62f, .22f), new(.1f, .22f), new(.3f, 1.05f), new(-.62f, -.22f),
            new(-.1f, -.22f)),
            .22f, .04f);
    }
}
