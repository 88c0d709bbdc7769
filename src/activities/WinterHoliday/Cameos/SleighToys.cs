namespace Mobbi.WinterHoliday;

/// <summary>3D models of Santa's sleigh and its harness, facing along the z axis.</summary>
static class SleighToys
{
    static readonly Colour gold = new(0xFFC848);

    public static readonly Model Sleigh = Model.Create(static mesh =>
    {
        DrawRunners(mesh);
        DrawSleighBody(mesh);
        DrawRailings(mesh);
        DrawSackOfPresents(mesh);
    });

    static void DrawRunners(MeshBuilder mesh)
    {
        mesh.SetPaint(gold.WithGloss(.8f));
        mesh.ForBothSides(.85f, DrawRunner);
        mesh.ForBothSides(.85f, x => mesh.ForBothSides(.9f, z => DrawStrut(x, z)));

        void DrawRunner(float x) => mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, -1.7f), new(x, .08f, 1.5f), new(x, .3f, 2.2f),
            new(x, .95f, 2.45f), new(x, 1.25f, 2.05f));

        void DrawStrut(float x, float z) => mesh.AddTube(radius: .07f, segments: 7, new(x, .1f, z), new(x * .8f, .75f, z * .9f));
    }

    static void DrawSleighBody(MeshBuilder mesh)
    {
        Vector2[] sideView =
        [
            new(-1.75f, .65f), new(1.9f, .65f), new(2.35f, 1.9f), new(1.95f, 2.85f),
            new(1.5f, 1.75f), new(-.7f, 1.5f), new(-1.3f, 2.35f), new(-2, 2.2f),
        ];
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f));
        using var _ = mesh.PushTransform(Vector3.Zero, yaw: 90);
        mesh.AddExtruded(mesh.RoundedOutline(.3f, sideView), thickness: 1.9f, edgeRadius: .12f);
    }

    static void DrawRailings(MeshBuilder mesh)
    {
        mesh.SetPaint(gold.WithGloss(.8f));
        mesh.ForBothSides(.98f, x => mesh.AddTube(radius: .07f, segments: 7, new(x, 1.5f, .8f), new(x, 1.7f, -1.4f), new(x, 2.8f, -1.95f)));
    }

    static void DrawSackOfPresents(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xB87848).WithGloss(.1f)).AddSphere(new(0, 2.2f, -1.3f), new Vector3(.95f, .95f, .7f), detail: 6);
        mesh.SetPaint(Palette.Honey).AddBox(.2f, 3, -1.35f, new(.6f, .6f, .5f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Sky).AddBox(-.45f, 2.9f, -1.2f, new(.5f, .5f, .5f), edgeRadius: .06f);
    }

    public static readonly Model Harness = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x7A3A28));
        mesh.ForBothSides(.55f,
            x => mesh.AddTube(radius: .045f, segments: 6, new(x, 1.3f, 2), new(x * 1.3f, 1.2f, 3.4f), new(x, 1.6f, 5.2f)));
        mesh.SetPaint(gold.WithGloss(.9f));
        mesh.ForBothSides(.62f, DrawBells);

        void DrawBells(float x)
        {
            for (int i = 0; i < 4; i++) mesh.AddSphere(new(x, 1.24f + .06f * i, 2.7f + .6f * i), radius: .11f, detail: 3);
        }
    });
}
