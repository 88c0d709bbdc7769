using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of an open sports car's body, with two stripes and headlights like the eyes of a frog.</summary>
static class SportsCar
{
    public static Model Create(Colour body, Colour trim)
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
}
