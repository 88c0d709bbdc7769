using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Models of car tops (<see cref="CarTop"/>) for trucks: a high cab in front, and equipment behind it.</summary>
static class TruckTops
{
    /// <summary>Height of the truck cab's roof above the deck, in toy units.</summary>
    const float RoofHeight = 2.95f;

    /// <summary>Z coordinate of the truck cab's rear wall, in toy units.</summary>
    const float CabBack = .35f;

    public static readonly Model FireEngine = CreateCab(Palette.Poppy, Palette.Milk).WithSideViewDetails(static mesh =>
    {
        DrawFront(mesh, Palette.Honey);
        DrawBody();
        DrawTurntable();

        void DrawBody()
        {
            mesh.Paint = Palette.Poppy;
            mesh.AddStandingBox(-1.05f, .4f, 0, new(2.7f, 1.25f, 1.94f), edgeRadius: .2f, steps: 3);
            mesh.DrawOnBothSides(-1.05f, 1, width: 1.95f, DrawShutters);
        }

        // The ladder stands on the turntable.
        void DrawTurntable()
        {
            mesh.Paint = Steel;
            mesh.AddRevolved(new(-.1f, 1.6f, 0), segments: 20, edgeRadius: .06f, new(0, 0), new(.55f, 0), new(.5f, .2f), new(0, .2f));
        }

        static void DrawShutters(MeshBuilder mesh)
        {
            mesh.Paint = Steel;
            for (int i = -1; i <= 1; i++) mesh.AddBox(i * .82f, .08f, 0, new(.7f, .72f, .08f), edgeRadius: .05f, steps: 1);
            mesh.Paint = Palette.Honey;
            mesh.AddBox(0, -.42f, -.02f, new(2.6f, .14f, .08f), edgeRadius: .04f, steps: 1);
            // Coiled hose.
            using (mesh.PushTransform(-.82f, .08f, -.06f)) mesh.AddUprightRing(radius: .2f, thickness: .08f, segments: 16);
        }
    });

    public static readonly Model Excavator = CreateCab(Palette.Honey, Palette.Honey).WithSideViewDetails(static mesh =>
    {
        DrawFront(mesh, Palette.Night);
        DrawEngine();
        DrawArm();
        DrawBucket();

        void DrawEngine()
        {
            mesh.Paint = Palette.Honey;
            mesh.AddStandingBox(-1.4f, .45f, 0, new(1.9f, 1.05f, 1.9f), edgeRadius: .25f, steps: 3);
            // Vents and exhaust pipe.
            mesh.Paint = Dark;
            for (int i = 0; i < 3; i++)
            {
                float x = -1.9f + i * .22f;
                mesh.ForBothSides(.96f, z => mesh.AddBox(x, 1, z, new(.1f, .5f, .06f), edgeRadius: .02f, steps: 1));
            }
            mesh.AddTube(radius: .1f, segments: 8, new(-2, 1.4f, .5f), new(-2, 2.1f, .5f), new(-2.12f, 2.25f, .5f));
        }

        // The arm reaches over the cab.
        void DrawArm()
        {
            var elbow = new Vector3(2.4f, 3.4f, 0);
            mesh.Paint = Palette.Carrot;
            mesh.AddTube(radius: .2f, segments: 10, new(-1, 1.4f, 0), new(-1.1f, 2.6f, 0), new(-.3f, 3.75f, 0), new(1.2f, 4, 0), elbow);
            mesh.Paint = Dark;
            mesh.AddSphere(elbow, radius: .25f, detail: 5);
            mesh.Paint = Palette.Carrot;
            mesh.AddTube(radius: .17f, segments: 10, elbow, new(3.05f, 2.5f, 0));
        }

        void DrawBucket()
        {
            mesh.Paint = Steel;
            mesh.AddSideProfile(width: 1.15f, cornerRadius: .14f, edgeRadius: .08f, new(2.72f, 2.4f), new(2.78f, 1.72f), new(3.3f, 1.5f),
                new(3.72f, 1.8f), new(3.45f, 1.85f), new(3.25f, 2.5f));
        }
    });

    public static readonly Model GarbageTruck = CreateCab(Palette.Leaf, Palette.Milk).WithSideViewDetails(static mesh =>
    {
        DrawFront(mesh, Palette.Milk);
        DrawContainer();
        mesh.DrawOnBothSides(-.72f, 1.6f, width: 1.98f, DrawHeartSign);
        DrawDustbin();

        void DrawContainer()
        {
            mesh.Paint = Palette.Lime;
            mesh.AddSideProfile(width: 1.9f, cornerRadius: .35f, edgeRadius: .2f, new(-2.15f, .45f), new(.2f, .45f), new(.2f, 2.75f),
                new(-1.55f, 2.75f), new(-2.3f, 1.9f));
            mesh.Paint = Palette.Leaf;
            foreach (float x in stackalloc[] { -.35f, -1.25f })
                mesh.AddSideProfile(width: 1.98f, cornerRadius: .06f, edgeRadius: .04f, new(x, .5f), new(x + .18f, .5f),
                    new(x + .18f, 2.8f), new(x, 2.8f));
        }

        static void DrawHeartSign(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddUprightDisc(radius: .36f, thickness: .05f);
            mesh.Paint = Palette.Leaf;
            using (mesh.PushTransform(0, 0, -.08f))
                mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .26f), thickness: .06f, edgeRadius: .02f);
        }

        // The dustbin is tilted, as if it was being emptied.
        void DrawDustbin()
        {
            using var _ = mesh.PushTransform(new Vector3(-2.55f, 1.3f, 0), roll: -30);
            mesh.Paint = Palette.Ocean;
            mesh.AddStandingBox(0, 0, 0, new(.7f, .95f, .95f), edgeRadius: .12f);
            mesh.Paint = Palette.Night;
            mesh.AddStandingBox(0, .92f, 0, new(.78f, .14f, 1.02f), edgeRadius: .06f);
        }
    });

    static Model CreateCab(Colour body, Colour roof)
    {
        var cab = CreateStandingBox(back: CabBack, front: 2.42f, height: RoofHeight, cornerRadius: .42f);
        var platform = CreateStandingBox(back: -2.42f, front: .6f, height: .5f, cornerRadius: .2f);
        var sideWindow = CreateSideWindow(back: .62f, front: 2.1f, bottom: 1.2f, top: 2.52f, cornerRadius: .32f);
        var shape = cab.UnionWith(.1f, platform).CutAtDeck().CutWindows(sideWindow, CreateWindscreenOpening(1.6f, 1.25f, top: 2.45f));
        var roofArea = Sdf.HalfSpace(-Vector3.UnitY, height: -2.62f);
        var platformArea = CreateStandingBox(back: -9, front: .34f, height: .5f, cornerRadius: .1f, halfWidth: 9, bottom: -.1f);
        return ShapeMesher.Build(shape, body.WithGloss(1), [new(roofArea, roof.WithGloss(1)), new(platformArea, Dark)]);
    }

    /// <summary>Adds the steering wheel and the headlights of a truck to the mesh.</summary>
    static void DrawFront(MeshBuilder mesh, Colour trim)
    {
        mesh.AddSteeringWheel(1.95f, 1.35f);
        mesh.ForBothSides(.62f, z =>
        {
            mesh.Paint = trim;
            mesh.AddSphere(new(2.32f, .66f, z), new Vector3(.14f, .28f, .28f), detail: 5);
            mesh.Paint = Palette.Milk.Unlit();
            mesh.AddSphere(new(2.4f, .66f, z), new Vector3(.11f, .2f, .2f), detail: 5);
        });
    }
}
