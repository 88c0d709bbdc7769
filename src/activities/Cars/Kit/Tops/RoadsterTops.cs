using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Models of car tops (<see cref="CarTop"/>) with one seat. Most of them have no roof.</summary>
static class RoadsterTops
{
    static readonly Shape cockpit = Sdf.Box(.72f, 1, .86f, cornerRadius: .45f).At(0, 1.4f, -.25f);

    public static Model CreateRacer(Colour body, Colour stripe, Colour sign)
    {
        return CreateBody().WithSideViewDetails(mesh =>
        {
            mesh.AddSteeringWheel(.32f, 1.28f);
            mesh.AddWindscreen(.62f, .98f, height: .42f, stripe, halfWidth: .5f, lean: 30);
            DrawFrontWing(mesh);
            DrawExhaustPipes(mesh);
            mesh.DrawOnBothSides(-1.35f, .72f, width: 1.94f, DrawStarSign);
        });

        Model CreateBody()
        {
            var hull = Sdf.Capsule(new(0, .42f, -1.3f), new(0, .3f, 1.95f), radius: .96f, endRadius: .55f).Scaled(1, .95f, 1);
            var headrest = Sdf.Ellipsoid(.5f, .55f, .95f).At(0, 1.25f, -1.45f);
            var shape = hull.UnionWith(.35f, headrest).CutAtDeck().SubtractedBy(.16f, cockpit);
            var middle = Sdf.Box(.26f, 9, 9, cornerRadius: .05f);
            return ShapeMesher.Build(shape, body.WithGloss(1), [new(middle, stripe.WithGloss(1)), new(cockpit.Inflated(.03f), Dark)]);
        }

        void DrawFrontWing(MeshBuilder mesh)
        {
            mesh.Paint = stripe;
            mesh.AddStandingBox(2.4f, 0, 0, new(.5f, .16f, 2.3f), edgeRadius: .08f);
            mesh.ForBothSides(1.1f, z => mesh.AddStandingBox(2.4f, 0, z, new(.6f, .42f, .14f), edgeRadius: .06f));
        }

        void DrawStarSign(MeshBuilder mesh)
        {
            mesh.Paint = sign;
            mesh.AddUprightDisc(radius: .4f, thickness: .06f);
            mesh.Paint = stripe == sign ? body : stripe;
            using (mesh.PushTransform(0, 0, -.08f))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .3f), thickness: .08f, edgeRadius: .03f);
        }

        static void DrawExhaustPipes(MeshBuilder mesh)
        {
            const float Spacing = .32f;
            mesh.Paint = Steel;
            mesh.ForBothSides(.98f, z =>
            {
                for (int i = 0; i < 3; i++)
                {
                    float x = -i * Spacing;
                    Vector3 manifold = new(.75f + x, .62f, z * .8f);
                    Vector3 bend = new(.6f + x, .58f, z * 1.02f);
                    Vector3 outlet = new(.2f + x, .55f, z * 1.04f);
                    mesh.AddTube(radius: .09f, segments: 8, manifold, bend, outlet);
                }
            });
        }
    }

    public static readonly Toy Spoiler = new() { Name = "Spoiler", CollisionShapes = [], Model = Model.Create(DrawSpoiler) };

    static void DrawSpoiler(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddBox(0, .55f, 0, new(2.5f, .15f, .75f), edgeRadius: .07f);
        // End plates.
        mesh.Paint = Palette.Honey;
        mesh.ForBothSides(1.22f, x => mesh.AddBox(x, .52f, 0, new(.14f, .55f, .95f), edgeRadius: .06f));
        // Struts.
        mesh.Paint = Steel;
        mesh.ForBothSides(.42f, x => mesh.AddBox(x, .25f, .05f, new(.12f, .6f, .3f), edgeRadius: .05f, steps: 1));
    }

    public static Model CreateSportsCar(Colour body, Colour trim)
    {
        return CreateBody().WithSideViewDetails(mesh =>
        {
            mesh.AddSteeringWheel(.3f, 1.45f);
            mesh.AddWindscreen(.78f, 1.12f, height: .72f, Steel, halfWidth: .8f, lean: 28);
            DrawSeatBack(mesh);
            DrawPopUpHeadlights(mesh);
            DrawSpoiler(mesh);
            DrawExhaustPipes(mesh);
        });

        Model CreateBody()
        {
            // The front is long, and the rear end is higher.
            var hull = Sdf.Box(HalfDeckWidth, .5f, 2.45f, cornerRadius: .42f).At(0, .5f, 0);
            var rear = Sdf.Ellipsoid(.96f, .75f, 1.1f).At(0, .85f, -1.5f);
            var bonnet = Sdf.Ellipsoid(.86f, .5f, 1.25f).At(0, .72f, 1.15f);
            var seats = Sdf.Box(.76f, 1, .92f, cornerRadius: .42f).At(0, 1.6f, -.2f);
            var shape = hull.UnionWith(.45f, rear, bonnet).CutAtDeck().SubtractedBy(.14f, seats);
            var stripes = Sdf.Box(.2f, 9, 9, cornerRadius: .05f).At(.42f, 0, 0).Mirrored();
            return ShapeMesher.Build(shape, body.WithGloss(1),
                [new(seats.Inflated(.04f), trim.WithGloss(.6f)), new(stripes, trim.WithGloss(1))]);
        }

        static void DrawSeatBack(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Poppy;
            mesh.AddStandingBox(-1.12f, .9f, 0, new(.32f, 1.05f, 1.25f), edgeRadius: .15f);
        }

        // The headlights look like the eyes of a frog.
        void DrawPopUpHeadlights(MeshBuilder mesh) => mesh.ForBothSides(.58f, z =>
        {
            mesh.Paint = body;
            mesh.AddSphere(new(1.78f, 1.08f, z), new Vector3(.34f, .32f, .34f));
            mesh.Paint = Palette.Milk.Unlit();
            mesh.AddSphere(new(1.98f, 1.12f, z), new Vector3(.19f, .23f, .25f), detail: 5);
        });

        void DrawSpoiler(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            mesh.AddBox(-2.3f, 1.78f, 0, new(.55f, .14f, 2.1f), edgeRadius: .06f);
            mesh.ForBothSides(.7f, z => mesh.AddBox(-2.2f, 1.45f, z, new(.22f, .6f, .13f), edgeRadius: .05f, steps: 1));
        }

        static void DrawExhaustPipes(MeshBuilder mesh)
        {
            mesh.Paint = Steel;
            mesh.ForBothSides(.5f, z => mesh.AddTube(radius: .1f, segments: 8, new(-2.2f, .18f, z), new(-2.62f, .18f, z)));
        }
    }

    public static Model CreatePatrolCar(Colour body, Colour trim)
    {
        return CreateBody().WithSideViewDetails(mesh =>
        {
            mesh.AddSteeringWheel(.62f, 1.3f);
            mesh.DrawOnBothSides(-.05f, .45f, width: 1.98f, DrawStar);
            mesh.ForBothSides(.62f, z => DrawHeadlight(mesh, z));
        });

        Model CreateBody()
        {
            var hull = CreateStandingBox(back: -2.4f, front: 2.42f, height: .98f, cornerRadius: .4f);
            var cabin = CreateStandingBox(back: -1.75f, front: 1.05f, height: 2.75f, cornerRadius: .55f, halfWidth: .94f);
            var sideWindow = CreateSideWindow(back: -.95f, front: .72f, bottom: .95f, top: 2.4f, cornerRadius: .4f);
            var shape = hull.UnionWith(.3f, cabin).CutAtDeck().CutWindows(sideWindow, CreateWindscreenOpening(.5f, 1.12f, top: 2.3f));
            var roof = Sdf.HalfSpace(-Vector3.UnitY, height: -2.42f);
            var belt = Sdf.Box(9, .2f, 9, cornerRadius: .02f).At(0, .45f, 0);
            return ShapeMesher.Build(shape, body.WithGloss(1), [new(roof, trim.WithGloss(1)), new(belt, trim.WithGloss(1))]);
        }

        static void DrawStar(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .36f), thickness: .1f, edgeRadius: .04f);
        }

        static void DrawHeadlight(MeshBuilder mesh, float z)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(2.2f, .62f, z), new Vector3(.24f, .24f, .26f), detail: 5);
            mesh.Paint = Palette.Milk.Unlit();
            mesh.AddSphere(new(2.34f, .62f, z), new Vector3(.14f, .18f, .2f), detail: 4);
        }
    }
}
