using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Tops for cars with one seat. Most of them have no roof.</summary>
static class RoadsterTops
{
    static readonly Shape cockpit = Sdf.Box(.72f, 1, .86f, .45f).At(0, 1.4f, -.25f);

    static Toy CreateExtra(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };

    public static Model CreateRacer(Colour body, Colour stripe, Colour sign)
    {
        var skin = Sdf.Capsule(new(0, .42f, -1.3f), new(0, .3f, 1.95f), .96f, .55f).Scaled(1, .95f, 1)
            .UnionWith(.35f, Sdf.Ellipsoid(.5f, .55f, .95f).At(0, 1.25f, -1.45f)).CutAtDeck();
        return ShapeMesher.Build(skin.Subtract(.16f, cockpit), body.WithGloss(1),
            [new(Sdf.Box(.26f, 9, 9, .05f), stripe.WithGloss(1)), new(cockpit.Inflated(.03f), Dark)]).With(mesh =>
            {
                mesh.AddSteeringWheel(.32f, 1.28f);
                mesh.AddWindscreen(.62f, .98f, .42f, stripe, side: .5f, lean: 30);
                mesh.SetPaint(stripe).AddStandingBox(2.4f, 0, 0, new(.5f, .16f, 2.3f), .08f);
                mesh.ForBothSides(1.1f, z => mesh.AddStandingBox(2.4f, 0, z, new(.6f, .42f, .14f), .06f));
                mesh.SetPaint(Steel);
                mesh.ForBothSides(.98f, z =>
                {
                    for (int i = 0; i < 3; i++)
                        mesh.AddTube(.09f, 8, new(.75f - i * .32f, .62f, z * .8f), new(.6f - i * .32f, .58f, z * 1.02f),
                            new(.2f - i * .32f, .55f, z * 1.04f));
                });
                mesh.AddSigns(-1.35f, .72f, 1.94f, s =>
                {
                    s.SetPaint(sign).AddUprightDisc(.4f, .06f);
                    using (s.PushTransform(0, 0, -.08f)) s.SetPaint(stripe == sign
                        ? body : stripe).AddExtruded(Symbols.CreateStar(s, .3f), .08f, .03f);
                });
            });
    }

    public static readonly Toy Spoiler = CreateExtra("Spoiler", static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddBox(0, .55f, 0, new(2.5f, .15f, .75f), .07f);
        mesh.ForBothSides(1.22f, x => mesh.SetPaint(Palette.Honey).AddBox(x, .52f, 0, new(.14f, .55f, .95f), .06f));
        mesh.ForBothSides(.42f, x => mesh.SetPaint(Steel).AddBox(x, .25f, .05f, new(.12f, .6f, .3f), .05f, steps: 1));
    });

    public static Model CreateSportsCar(Colour body, Colour trim)
    {
        // The front is long, and the rear end is higher.
        var skin = Sdf.Box(Side, .5f, 2.45f, .42f).At(0, .5f, 0)
            .UnionWith(.45f, Sdf.Ellipsoid(.96f, .75f, 1.1f).At(0, .85f, -1.5f), Sdf.Ellipsoid(.86f, .5f, 1.25f).At(0, .72f, 1.15f));
        var seats = Sdf.Box(.76f, 1, .92f, .42f).At(0, 1.6f, -.2f);
        return ShapeMesher.Build(skin.CutAtDeck().Subtract(.14f, seats), body.WithGloss(1),
            [
                new(seats.Inflated(.04f), trim.WithGloss(.6f)),
                new(Sdf.Box(.2f, 9, 9, .05f).At(.42f, 0, 0).Mirrored(), trim.WithGloss(1)),
            ]).With(mesh =>
            {
                mesh.AddSteeringWheel(.3f, 1.45f);
                mesh.AddWindscreen(.78f, 1.12f, .72f, Steel, side: .8f, lean: 28);
                mesh.SetPaint(Palette.Poppy).AddStandingBox(-1.12f, .9f, 0, new(.32f, 1.05f, 1.25f), .15f);
                // Pop-up headlights that look like the eyes of a frog.
                mesh.ForBothSides(.58f, z =>
                {
                    mesh.SetPaint(body).AddSphere(new(1.78f, 1.08f, z), new Vector3(.34f, .32f, .34f));
                    mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(1.98f, 1.12f, z), new Vector3(.19f, .23f, .25f), detail: 5);
                });
                mesh.SetPaint(trim).AddBox(-2.3f, 1.78f, 0, new(.55f, .14f, 2.1f), .06f);
                mesh.ForBothSides(.7f, z => mesh.AddBox(-2.2f, 1.45f, z, new(.22f, .6f, .13f), .05f, steps: 1));
                mesh.SetPaint(Steel);
                mesh.ForBothSides(.5f, z => mesh.AddTube(.1f, 8, new(-2.2f, .18f, z), new(-2.62f, .18f, z)));
            });
    }

    public static Model CreateVintageCar(Colour body, Colour trim)
    {
        var skin = RoundedBox(-2.3f, .75f, 1.15f, .42f).UnionWith(.2f, RoundedBox(.2f, 2.25f, 1.22f, .34f, side: .64f)).CutAtDeck();
        var seats = Sdf.Box(.75f, 1, 1.05f, .38f).At(0, 1.45f, -.62f);
        return ShapeMesher.Build(skin.Subtract(.14f, seats), body.WithGloss(1),
            [new(seats.Inflated(.05f), trim.WithGloss(.6f))]).With(mesh =>
        {
            mesh.AddSteeringWheel(.12f, 1.5f);
            mesh.AddWindscreen(.5f, 1.18f, .82f, Gold, side: .78f, lean: 6);
            // Radiator with a cap.
            mesh.SetPaint(Gold).AddStandingBox(2.22f, .02f, 0, new(.26f, 1.36f, 1.24f), .12f);
            mesh.SetPaint(Dark);
            for (int i = -2; i <= 2; i++) mesh.AddBox(2.36f, .68f, i * .2f, new(.06f, .95f, .09f), .03f, steps: 1);
            mesh.SetPaint(Gold).AddSphere(new(2.22f, 1.48f, 0), .13f, detail: 4);
            mesh.ForBothSides(.82f, z =>
            {
                mesh.SetPaint(Gold).AddSphere(new(1.95f, .78f, z), new Vector3(.34f, .32f, .32f));
                mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(2.12f, .78f, z), new Vector3(.2f, .26f, .26f), detail: 5);
                for (int i = 0; i < 4; i++)
                    mesh.SetPaint(trim).AddBox(1.5f - i * .25f, .68f, z * .79f, new(.09f, .5f, .08f), .03f, steps: 1);
            });
            // Folded roof.
            mesh.SetPaint(trim).AddTube(.25f, 10, new(-1.72f, 1.28f, -.72f), new(-1.75f, 1.32f, 0), new(-1.72f, 1.28f, .72f));
            // Horn with a rubber bulb.
            mesh.SetPaint(Gold).AddTube(8, static t => .06f + .2f * t * t * t, new(.2f, 1.2f, -1.02f), new(.6f, 1.25f, -1.08f),
                new(1.1f, 1.28f, -1.08f));
            mesh.SetPaint(Dark).AddSphere(new(.08f, 1.2f, -1.02f), .17f, detail: 4);
        });
    }

    public static readonly Toy Basket = CreateExtra("Picnic basket", static mesh =>
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .35f)).AddStandingBox(0, 0, 0, new(1.3f, .5f, .62f), .12f);
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, .42f, 0, new(1.36f, .14f, .68f), .06f);
        mesh.SetPaint(Palette.Milk).AddTube(.06f, 8, new(-.45f, .5f, 0), new(-.3f, .85f, 0), new(.3f, .85f, 0), new(.45f, .5f, 0));
    });

    public static Model CreatePatrolCar(Colour body, Colour trim)
    {
        var hull = RoundedBox(-2.4f, 2.42f, .98f, .4f).UnionWith(.3f, RoundedBox(-1.75f, 1.05f, 2.75f, .55f, side: .94f)).CutAtDeck();
        return ShapeMesher.Build(hull.CutWindows(Window(-.95f, .72f, .95f, 2.4f, round: .4f), Windscreen(.5f, 1.12f, 2.3f)),
            body.WithGloss(1), [new(Sdf.HalfSpace(-Vector3.UnitY, -2.42f), trim.WithGloss(1)),
                new(Sdf.Box(9, .2f, 9, .02f).At(0, .45f, 0), trim.WithGloss(1))]).With(mesh =>
            {
                mesh.AddSteeringWheel(.62f, 1.3f);
                mesh.AddSigns(-.05f, .45f, 1.98f, s => s.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(s, .36f), .1f, .04f));
                mesh.ForBothSides(.62f, z =>
                {
                    mesh.SetPaint(Palette.Milk).AddSphere(new(2.2f, .62f, z), new Vector3(.24f, .24f, .26f), detail: 5);
                    mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(2.34f, .62f, z), new Vector3(.14f, .18f, .2f), detail: 4);
                });
            });
    }
}
