using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Models of car tops (<see cref="CarTop"/>) for vans, with one high roof over the driver and the load.</summary>
static class VanTops
{
    /// <summary>Height of the van's roof above the deck, in toy units.</summary>
    const float RoofHeight = 2.95f;

    static readonly Shape van = CreateStandingBox(back: -2.42f, front: 2.4f, height: RoofHeight, cornerRadius: .5f)
        .SubtractedBy(.3f, Sdf.HalfSpace(new(0, -.5f, -1), height: -3.05f))
        .CutAtDeck();

    public static readonly Model SurfVan = CreateSurfVan();
    public static readonly Model Camper = CreateCamper();
    public static readonly Model BakeryVan = CreateBakeryVan();

    static Model CreateSurfVan()
    {
        var sideWindow = CreateSideWindow(back: -1.95f, front: -.35f, bottom: 1.35f, top: 2.4f, cornerRadius: .32f);
        var body = CreateBody(Palette.Lagoon.Mix(Palette.Sky, .35f), Palette.Milk, beltHeight: 1.08f, sideWindow);
        return body.WithSideViewDetails(static mesh =>
        {
            DrawFront(mesh, Palette.Milk);
            mesh.DrawOnBothSides(0, .3f, width: 1.99f, DrawWaves);
            DrawCurtains(mesh);
            DrawRoofRack(mesh);
        });

        static void DrawWaves(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            for (int i = 0; i < 5; i++)
            {
                float x = i * .78f;
                mesh.AddTube(radius: .07f, segments: 6, new(-1.9f + x, .1f, 0), new(-1.7f + x, .32f, 0), new(-1.4f + x, .34f, 0),
                    new(-1.3f + x, .16f, 0), new(-1.12f + x, .1f, 0));
            }
        }

        static void DrawCurtains(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Carrot;
            mesh.ForBothSides(.78f, z =>
            {
                foreach (float x in stackalloc[] { -1.76f, -.54f })
                    mesh.AddBox(x, 1.9f, z, new(.34f, 1.05f, .1f), edgeRadius: .05f, steps: 1);
            });
        }

        static void DrawRoofRack(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Carrot;
            foreach (float x in stackalloc[] { -1.4f, .4f })
                mesh.AddBox(x, RoofHeight + .02f, 0, new(.14f, .12f, 1.7f), edgeRadius: .05f, steps: 1);
        }
    }

    static Model CreateCamper()
    {
        var sideWindow = CreateSideWindow(back: -1.6f, front: -.4f, bottom: 1.35f, top: 2.35f, cornerRadius: .3f);
        var body = CreateBody(Palette.Carrot, Palette.Straw.Mix(Palette.Milk, .4f), beltHeight: 1.02f, sideWindow);
        return body.WithSideViewDetails(static mesh =>
        {
            DrawFront(mesh, Palette.Carrot);
            using (mesh.PushTransform(-.35f, RoofHeight - .1f, 0)) DrawRoofTent(mesh);
            mesh.DrawOnBothSides(-.85f, .6f, width: 1.98f, DrawFirs);
        });

        static void DrawRoofTent(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddSideProfile(width: 1.5f, cornerRadius: .1f, edgeRadius: .06f, new(-1.55f, 0), new(1.3f, 0), new(-1.5f, .75f));
            mesh.Paint = Palette.Leaf;
            foreach (float x in stackalloc[] { -1.2f, -.6f, 0 }) DrawStripe(mesh, x);
            mesh.Paint = Palette.Carrot;
            using (mesh.PushTransform(new Vector3(0, .42f, 0), roll: -15)) mesh.AddBox(new(3.2f, .2f, 1.9f), edgeRadius: .1f);
        }

        static void DrawStripe(MeshBuilder mesh, float x)
        {
            // The tent becomes lower towards the front.
            float drop = .26f * (x + .6f);
            mesh.AddSideProfile(width: 1.54f, cornerRadius: .04f, edgeRadius: .02f, new(x - .1f, .02f), new(x + .1f, .02f),
                new(x + .1f, .5f - drop), new(x - .1f, .55f - drop));
        }

        static void DrawFirs(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Leaf;
            mesh.AddExtruded(mesh.RoundedOutline(.06f, new(-.4f, -.3f), new(.4f, -.3f), new(0, .38f)), thickness: .09f, edgeRadius: .03f);
            using (mesh.PushTransform(.5f, 0, 0))
                mesh.AddExtruded(mesh.RoundedOutline(.06f, new(-.3f, -.3f), new(.3f, -.3f), new(0, .2f)), thickness: .08f,
                    edgeRadius: .03f);
        }
    }

    static Model CreateBakeryVan()
    {
        var salesWindow = CreateSideWindow(back: -2, front: -.35f, bottom: 1.15f, top: 2.2f, cornerRadius: .15f);
        return CreateBody(Palette.Blossom, Palette.Milk, beltHeight: .95f, salesWindow).WithSideViewDetails(static mesh =>
        {
            DrawFront(mesh, Palette.Blossom);
            mesh.DrawOnBothSides(-1.18f, 0, width: 1.94f, DrawCounter);
        });

        static void DrawCounter(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .25f);
            mesh.AddStandingBox(0, 1.02f, -.1f, new(1.9f, .14f, .45f), edgeRadius: .05f);
            using (mesh.PushTransform(0, 2.66f, .02f)) mesh.AddAwning(width: 2.05f, depth: .55f, 6, Palette.Blossom);
            // Bread rolls.
            mesh.Paint = Palette.Carrot.Mix(Palette.Straw, .45f);
            for (int i = 0; i < 4; i++) mesh.AddSphere(new(-.66f + i * .44f, 1.28f, -.08f), new Vector3(.22f, .18f, .16f), detail: 5);
        }
    }

    /// <summary>Creates the model of a van's body in two colours.</summary>
    /// <param name="beltHeight">Height above the deck at which the colour changes.</param>
    /// <param name="sideWindow">Window behind the driver's window.</param>
    static Model CreateBody(Colour lowerColour, Colour upperColour, float beltHeight, Shape sideWindow)
    {
        var driversWindow = CreateSideWindow(back: .05f, front: 1.72f, bottom: 1.2f, top: 2.52f, cornerRadius: .36f);
        var shape = van.CutWindows(driversWindow, CreateWindscreenOpening(1.2f, 1.3f, top: 2.45f), sideWindow);
        var lowerPart = Sdf.HalfSpace(Vector3.UnitY, beltHeight);
        return ShapeMesher.Build(shape, upperColour.WithGloss(1), [new(lowerPart, lowerColour.WithGloss(1))]);
    }

    /// <summary>Adds the steering wheel and the headlights of a van to the mesh.</summary>
    static void DrawFront(MeshBuilder mesh, Colour trim)
    {
        mesh.AddSteeringWheel(1.45f, 1.4f);
        mesh.ForBothSides(.6f, z =>
        {
            mesh.Paint = trim;
            mesh.AddSphere(new(2.28f, .72f, z), new Vector3(.14f, .3f, .3f), detail: 5);
            mesh.Paint = Palette.Milk.Unlit();
            mesh.AddSphere(new(2.36f, .72f, z), new Vector3(.12f, .21f, .21f), detail: 5);
        });
    }
}
