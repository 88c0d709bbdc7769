using static Mobbi.Cars.Shells;

namespace Mobbi.Cars;

/// <summary>Tops for cars with one seat. Most of them have no roof.</summary>
static class Roadsters
{
    static readonly Shape cockpit = Sdf.Box(.72f, 1, .86f, .45f).At(0, 1.4f, -.25f);

    static Toy CreateExtra(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };

    public static Model Racer(Colour body, Colour stripe, Colour sign)
    {
        var skin = Sdf.Capsule(new(0, .42f, -1.3f), new(0, .3f, 1.95f), .96f, .55f).Scaled(1, .95f, 1)
            .With(.35f, Sdf.Ellipsoid(.5f, .55f, .95f).At(0, 1.25f, -1.45f)).CutAtDeck();
        return ShapeMesher.Build(skin.Subtract(.16f, cockpit), body.Shine(1),
            [new(Sdf.Box(.26f, 9, 9, .05f), stripe.Shine(1)), new(cockpit.Inflated(.03f), Dark)])
            .With(mesh =>
            {
                mesh.AddSteeringWheel(.32f, 1.28f);
                mesh.AddWindscreen(.62f, .98f, .42f, stripe, .5f, 30);
                mesh.In(stripe).Block(2.4f, 0, 0, new(.5f, .16f, 2.3f), .08f);
                mesh.Both(1.1f, z => mesh.Block(2.4f, 0, z, new(.6f, .42f, .14f), .06f));
                mesh.In(Steel);
                mesh.Both(.98f, z =>
                {
                    for (int i = 0; i < 3; i++)
                        mesh.AddTube(.09f, 8, new(.75f - i * .32f, .62f, z * .8f), new(.6f - i * .32f, .58f, z * 1.02f),
                            new(.2f - i * .32f, .55f, z * 1.04f));
                });
                mesh.Signs(-1.35f, .72f, 1.94f, s =>
                {
                    s.In(sign).Plaque(.4f, .06f);
                    using (s.At(0, 0, -.08f)) s.In(stripe == sign ? body : stripe).Extrude(Symbols.Star(s, .3f), .08f, .03f);
                });
            });
    }

    public static readonly Toy Spoiler = CreateExtra("Spoiler", static mesh =>
    {
        mesh.In(Palette.Milk).Box(0, .55f, 0, new(2.5f, .15f, .75f), .07f);
        mesh.Both(1.22f, x => mesh.In(Palette.Honey).Box(x, .52f, 0, new(.14f, .55f, .95f), .06f));
        mesh.Both(.42f, x => mesh.In(Steel).Box(x, .25f, .05f, new(.12f, .6f, .3f), .05f, 1));
    });

    public static Model Sports(Colour body, Colour trim)
    {
        // The front is long, and the rear end is higher.
        var skin = Sdf.Box(Side, .5f, 2.45f, .42f).At(0, .5f, 0)
            .With(.45f, Sdf.Ellipsoid(.96f, .75f, 1.1f).At(0, .85f, -1.5f), Sdf.Ellipsoid(.86f, .5f, 1.25f).At(0, .72f, 1.15f));
        var seats = Sdf.Box(.76f, 1, .92f, .42f).At(0, 1.6f, -.2f);
        return ShapeMesher.Build(skin.CutAtDeck().Subtract(.14f, seats), body.Shine(1),
            [
                new(seats.Inflated(.04f), trim.Shine(.6f)),
                new(Sdf.Box(.2f, 9, 9, .05f).At(.42f, 0, 0).Mirrored(), trim.Shine(1)),
            ]).With(mesh =>
            {
                mesh.AddSteeringWheel(.3f, 1.45f);
                mesh.AddWindscreen(.78f, 1.12f, .72f, Steel, .8f, 28);
                mesh.In(Palette.Poppy).Block(-1.12f, .9f, 0, new(.32f, 1.05f, 1.25f), .15f);
                // Pop-up headlights that look like the eyes of a frog.
                mesh.Both(.58f, z =>
                {
                    mesh.In(body).AddSphere(new(1.78f, 1.08f, z), new Vector3(.34f, .32f, .34f));
                    mesh.In(Palette.Milk.Unlit()).AddSphere(new(1.98f, 1.12f, z), new Vector3(.19f, .23f, .25f), 5);
                });
                mesh.In(trim).Box(-2.3f, 1.78f, 0, new(.55f, .14f, 2.1f), .06f);
                mesh.Both(.7f, z => mesh.Box(-2.2f, 1.45f, z, new(.22f, .6f, .13f), .05f, 1));
                mesh.In(Steel);
                mesh.Both(.5f, z => mesh.AddTube(.1f, 8, new(-2.2f, .18f, z), new(-2.62f, .18f, z)));
            });
    }

    public static Model Vintage(Colour body, Colour trim)
    {
        var skin = Pebble(-2.3f, .75f, 1.15f, .42f).With(.2f, Pebble(.2f, 2.25f, 1.22f, .34f, .64f)).CutAtDeck();
        var seats = Sdf.Box(.75f, 1, 1.05f, .38f).At(0, 1.45f, -.62f);
        return ShapeMesher.Build(skin.Subtract(.14f, seats), body.Shine(1), [new(seats.Inflated(.05f), trim.Shine(.6f))]).With(mesh =>
        {
            mesh.AddSteeringWheel(.12f, 1.5f);
            mesh.AddWindscreen(.5f, 1.18f, .82f, Gold, .78f, 6);
            // Radiator with a cap.
            mesh.In(Gold).Block(2.22f, .02f, 0, new(.26f, 1.36f, 1.24f), .12f);
            mesh.In(Dark);
            for (int i = -2; i <= 2; i++) mesh.Box(2.36f, .68f, i * .2f, new(.06f, .95f, .09f), .03f, 1);
            mesh.In(Gold).AddSphere(new(2.22f, 1.48f, 0), .13f, 4);
            mesh.Both(.82f, z =>
            {
                mesh.In(Gold).AddSphere(new(1.95f, .78f, z), new Vector3(.34f, .32f, .32f));
                mesh.In(Palette.Milk.Unlit()).AddSphere(new(2.12f, .78f, z), new Vector3(.2f, .26f, .26f), 5);
                for (int i = 0; i < 4; i++) mesh.In(trim).Box(1.5f - i * .25f, .68f, z * .79f, new(.09f, .5f, .08f), .03f, 1);
            });
            // Folded roof.
            mesh.In(trim).AddTube(.25f, 10, new(-1.72f, 1.28f, -.72f), new(-1.75f, 1.32f, 0), new(-1.72f, 1.28f, .72f));
            // Horn with a rubber bulb.
            mesh.In(Gold).AddTube(8, static t => .06f + .2f * t * t * t, new(.2f, 1.2f, -1.02f), new(.6f, 1.25f, -1.08f),
                new(1.1f, 1.28f, -1.08f));
            mesh.In(Dark).AddSphere(new(.08f, 1.2f, -1.02f), .17f, 4);
        });
    }

    public static readonly Toy Basket = CreateExtra("Picnic basket", static mesh =>
    {
        mesh.In(Palette.Straw.Mix(Palette.Cocoa, .35f)).Block(0, 0, 0, new(1.3f, .5f, .62f), .12f);
        mesh.In(Palette.Poppy).Block(0, .42f, 0, new(1.36f, .14f, .68f), .06f);
        mesh.In(Palette.Milk).AddTube(.06f, 8, new(-.45f, .5f, 0), new(-.3f, .85f, 0), new(.3f, .85f, 0), new(.45f, .5f, 0));
    });

    public static Model Patrol(Colour body, Colour trim)
    {
        var hull = Pebble(-2.4f, 2.42f, .98f, .4f).With(.3f, Pebble(-1.75f, 1.05f, 2.75f, .55f, .94f)).CutAtDeck();
        return ShapeMesher.Build(hull.Open(Window(-.95f, .72f, .95f, 2.4f, .4f), WindowShape(.5f, 1.12f, 2.3f)), body.Shine(1),
            [new(Sdf.HalfSpace(-Vector3.UnitY, -2.42f), trim.Shine(1)), new(Sdf.Box(9, .2f, 9, .02f).At(0, .45f, 0), trim.Shine(1))])
                .With(mesh =>
            {
                mesh.AddSteeringWheel(.62f, 1.3f);
                mesh.Signs(-.05f, .45f, 1.98f, s => s.In(Palette.Honey).Extrude(Symbols.Star(s, .36f), .1f, .04f));
                mesh.Both(.62f, z =>
                {
                    mesh.In(Palette.Milk).AddSphere(new(2.2f, .62f, z), new Vector3(.24f, .24f, .26f), 5);
                    mesh.In(Palette.Milk.Unlit()).AddSphere(new(2.34f, .62f, z), new Vector3(.14f, .18f, .2f), 4);
                });
            });
    }
}
