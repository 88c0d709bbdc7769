using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Tops for vans, with one high roof over the driver and the load.</summary>
static class VanTops
{
    const float Roof = 2.95f;

    static readonly Shape skin = RoundedBox(-2.42f, 2.4f, Roof, .5f).Subtract(.3f, Sdf.HalfSpace(new(0, -.5f, -1), -3.05f)).CutAtDeck();

    static Model CreateVan(Colour low, Colour high, float belt, params Shape[] windows) =>
        ShapeMesher.Build(skin.CutWindows([Window(.05f, 1.72f, 1.2f, 2.52f, round: .36f), Windscreen(1.2f, 1.3f, 2.45f), .. windows]),
            high.WithGloss(1), [new(Sdf.HalfSpace(Vector3.UnitY, belt), low.WithGloss(1))]);

    static void AddFront(MeshBuilder mesh, Colour trim)
    {
        mesh.AddSteeringWheel(1.45f, 1.4f);
        mesh.ForBothSides(.6f, z =>
        {
            mesh.SetPaint(trim).AddSphere(new(2.28f, .72f, z), new Vector3(.14f, .3f, .3f), detail: 5);
            mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(2.36f, .72f, z), new Vector3(.12f, .21f, .21f), detail: 5);
        });
    }

    public static readonly Model Surf = CreateVan(Palette.Lagoon.Mix(Palette.Sky, .35f), Palette.Milk, 1.08f,
        Window(-1.95f, -.35f, 1.35f, 2.4f, round: .32f)).With(static mesh =>
    {
        AddFront(mesh, Palette.Milk);
        // Wave pattern along the side, and curtains.
        mesh.AddSigns(0, .3f, 1.99f, static s =>
        {
            s.SetPaint(Palette.Milk);
            for (int i = 0; i < 5; i++)
                s.AddTube(.07f, 6, new(-1.9f + i * .78f, .1f, 0), new(-1.7f + i * .78f, .32f, 0), new(-1.4f + i * .78f, .34f, 0),
                    new(-1.3f + i * .78f, .16f, 0), new(-1.12f + i * .78f, .1f, 0));
        });
        mesh.SetPaint(Palette.Carrot);
        mesh.ForBothSides(.78f, z =>
        {
            foreach (float x in stackalloc[] { -1.76f, -.54f }) mesh.AddBox(x, 1.9f, z, new(.34f, 1.05f, .1f), .05f, steps: 1);
        });
        mesh.SetPaint(Palette.Carrot);
        foreach (float x in stackalloc[] { -1.4f, .4f }) mesh.AddBox(x, Roof + .02f, 0, new(.14f, .12f, 1.7f), .05f, steps: 1);
    });

    public static readonly Model Camper = CreateVan(Palette.Carrot, Palette.Straw.Mix(Palette.Milk, .4f), 1.02f,
        Window(-1.6f, -.4f, 1.35f, 2.35f, round: .3f)).With(static mesh =>
    {
        AddFront(mesh, Palette.Carrot);
        // Raised roof for sleeping.
        using (mesh.PushTransform(-.35f, Roof - .1f, 0))
        {
            mesh.SetPaint(Palette.Milk).AddSlab(1.5f, .1f, .06f, new(-1.55f, 0), new(1.3f, 0), new(-1.5f, .75f));
            mesh.SetPaint(Palette.Leaf);
            foreach (float x in stackalloc[] { -1.2f, -.6f, 0 })
                mesh.AddSlab(1.54f, .04f, .02f, new(x - .1f, .02f), new(x + .1f, .02f), new(x + .1f, .5f - .26f * (x + .6f)),
                    new(x - .1f, .55f - .26f * (x + .6f)));
            using (mesh.PushTransform(new Vector3(0, .42f, 0), roll: -15)) mesh.SetPaint(Palette.Carrot).AddBox(new(3.2f, .2f, 1.9f), .1f);
        }
        mesh.AddSigns(-.85f, .6f, 1.98f, static s =>
        {
            s.SetPaint(Palette.Leaf).AddExtruded(s.RoundedOutline(.06f, new(-.4f, -.3f), new(.4f, -.3f), new(0, .38f)), .09f, .03f);
            using (s.PushTransform(.5f, 0, 0))
                s.AddExtruded(s.RoundedOutline(.06f, new(-.3f, -.3f), new(.3f, -.3f), new(0, .2f)), .08f, .03f);
        });
    });

    public static readonly Model Bakery =
        CreateVan(Palette.Blossom, Palette.Milk, .95f, Window(-2, -.35f, 1.15f, 2.2f, round: .15f)).With(static mesh =>
    {
        AddFront(mesh, Palette.Blossom);
        mesh.AddSigns(-1.18f, 0, 1.94f, static s =>
        {
            s.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .25f)).AddStandingBox(0, 1.02f, -.1f, new(1.9f, .14f, .45f), .05f);
            using (s.PushTransform(0, 2.66f, .02f)) s.AddAwning(2.05f, .55f, 6, Palette.Blossom);
            s.SetPaint(Palette.Carrot.Mix(Palette.Straw, .45f));
            for (int i = 0; i < 4; i++) s.AddSphere(new(-.66f + i * .44f, 1.28f, -.08f), new Vector3(.22f, .18f, .16f), detail: 5);
        });
    });
}
