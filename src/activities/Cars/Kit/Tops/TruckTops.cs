using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Tops for trucks: a high cab in front, and equipment behind it.</summary>
static class TruckTops
{
    const float Roof = 2.95f;
    const float Back = .35f;

    static Model CreateCab(Colour body, Colour roof)
    {
        var skin = RoundedBox(Back, 2.42f, Roof, .42f).UnionWith(.1f, RoundedBox(-2.42f, .6f, .5f, .2f)).CutAtDeck();
        return ShapeMesher.Build(skin.CutWindows(Window(.62f, 2.1f, 1.2f, 2.52f, round: .32f), Windscreen(1.6f, 1.25f, 2.45f)),
            body.WithGloss(1), [new(Sdf.HalfSpace(-Vector3.UnitY, -2.62f), roof.WithGloss(1)),
                new(RoundedBox(-9, .34f, .5f, .1f, side: 9, low: -.1f), Dark)]);
    }

    static void AddFront(MeshBuilder mesh, Colour trim)
    {
        mesh.AddSteeringWheel(1.95f, 1.35f);
        mesh.ForBothSides(.62f, z =>
        {
            mesh.SetPaint(trim).AddSphere(new(2.32f, .66f, z), new Vector3(.14f, .28f, .28f), detail: 5);
            mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(2.4f, .66f, z), new Vector3(.11f, .2f, .2f), detail: 5);
        });
    }

    public static readonly Model Fire = CreateCab(Palette.Poppy, Palette.Milk).With(static mesh =>
    {
        AddFront(mesh, Palette.Honey);
        mesh.SetPaint(Palette.Poppy).AddStandingBox(-1.05f, .4f, 0, new(2.7f, 1.25f, 1.94f), .2f, steps: 3);
        mesh.AddSigns(-1.05f, 1, 1.95f, static s =>
        {
            s.SetPaint(Steel);
            for (int i = -1; i <= 1; i++) s.AddBox(i * .82f, .08f, 0, new(.7f, .72f, .08f), .05f, steps: 1);
            s.SetPaint(Palette.Honey).AddBox(0, -.42f, -.02f, new(2.6f, .14f, .08f), .04f, steps: 1);
            using (s.PushTransform(-.82f, .08f, -.06f)) s.SetPaint(Palette.Honey).AddUprightRing(.2f, .08f, segments: 16);
        });
        mesh.SetPaint(Steel).AddRevolved(new(-.1f, 1.6f, 0), 20, .06f, new(0, 0), new(.55f, 0), new(.5f, .2f), new(0, .2f));
    });

    public static readonly Model Excavator = CreateCab(Palette.Honey, Palette.Honey).With(static mesh =>
    {
        AddFront(mesh, Palette.Night);
        mesh.SetPaint(Palette.Honey).AddStandingBox(-1.4f, .45f, 0, new(1.9f, 1.05f, 1.9f), .25f, steps: 3);
        mesh.SetPaint(Dark);
        for (int i = 0; i < 3; i++) mesh.ForBothSides(.96f, z => mesh.AddBox(-1.9f + i * .22f, 1, z, new(.1f, .5f, .06f), .02f, steps: 1));
        mesh.AddTube(.1f, 8, new(-2, 1.4f, .5f), new(-2, 2.1f, .5f), new(-2.12f, 2.25f, .5f));
        // Arm of the excavator, above the cab.
        mesh.SetPaint(Palette.Carrot).AddTube(.2f, 10, new(-1, 1.4f, 0), new(-1.1f, 2.6f, 0), new(-.3f, 3.75f, 0), new(1.2f, 4, 0),
            new(2.4f, 3.4f, 0));
        mesh.SetPaint(Dark).AddSphere(new(2.4f, 3.4f, 0), .25f, detail: 5);
        mesh.SetPaint(Palette.Carrot).AddTube(.17f, 10, new(2.4f, 3.4f, 0), new(3.05f, 2.5f, 0));
        mesh.SetPaint(Steel).AddSlab(1.15f, .14f, .08f, new(2.72f, 2.4f), new(2.78f, 1.72f), new(3.3f, 1.5f), new(3.72f, 1.8f),
            new(3.45f, 1.85f), new(3.25f, 2.5f));
    });

    public static readonly Model Garbage = CreateCab(Palette.Leaf, Palette.Milk).With(static mesh =>
    {
        AddFront(mesh, Palette.Milk);
        mesh.SetPaint(Palette.Lime).AddSlab(1.9f, .35f, .2f, new(-2.15f, .45f), new(.2f, .45f), new(.2f, 2.75f), new(-1.55f, 2.75f),
            new(-2.3f, 1.9f));
        mesh.SetPaint(Palette.Leaf);
        foreach (float x in stackalloc[] { -.35f, -1.25f })
            mesh.AddSlab(1.98f, .06f, .04f, new(x, .5f), new(x + .18f, .5f), new(x + .18f, 2.8f), new(x, 2.8f));
        mesh.AddSigns(-.72f, 1.6f, 1.98f, static s =>
        {
            s.SetPaint(Palette.Milk).AddUprightDisc(.36f, .05f);
            using (s.PushTransform(0, 0, -.08f)) s.SetPaint(Palette.Leaf).AddExtruded(Symbols.CreateHeart(s, .26f), .06f, .02f);
        });
        // Dustbin that is being emptied.
        using (mesh.PushTransform(new Vector3(-2.55f, 1.3f, 0), roll: -30))
        {
            mesh.SetPaint(Palette.Ocean).AddStandingBox(0, 0, 0, new(.7f, .95f, .95f), .12f);
            mesh.SetPaint(Palette.Night).AddStandingBox(0, .92f, 0, new(.78f, .14f, 1.02f), .06f);
        }
    });
}
