using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of a racing car's body with an open cockpit, and of its spoiler, which is a separate part.</summary>
static class RacingCar
{
    static readonly Shape cockpit = Sdf.Box(.72f, 1, .86f, cornerRadius: .45f).At(0, 1.4f, -.25f);

    public static Model Create(Colour body, Colour stripe, Colour sign)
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
}
