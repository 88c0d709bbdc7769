using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>
/// Models of car tops (<see cref="CarTop"/>) in the shape of animals. Their faces are drawn in a front view, in which the z axis points
/// forward.
/// </summary>
static class SmallTops
{
    const float HalfLength = CarBase.SmallHalfLength;

    static readonly Shape seat = Sdf.Box(.66f, 1, .72f, cornerRadius: .5f).At(0, 1.55f, -.3f);
    static readonly Shape roundBody = Sdf.Ellipsoid(1.05f, 1.15f, HalfLength + .05f).At(0, .25f, 0)
        .IntersectedWith(.1f, Sdf.HalfSpace(Vector3.UnitY, height: 1.28f)).CutAtDeck();

    /// <summary>Model of a car top in the shape of a duck.</summary>
    public static readonly Model Duck = CreateDuck();

    /// <summary>Model of a car top in the shape of a ladybird.</summary>
    public static readonly Model Ladybird = CreateLadybird();

    /// <summary>Model of a car top in the shape of a whale.</summary>
    public static readonly Model Whale = CreateWhale();

    /// <summary>Model of a car top in the shape of a crab.</summary>
    public static readonly Model Crab = CreateCrab();

    /// <summary>Model of a car top in the shape of a frog.</summary>
    public static readonly Model Frog = CreateFrog();

    static Model CreateDuck()
    {
        var tail = Sdf.Capsule(new(0, .8f, -1.4f), new(0, 1.35f, -1.95f), radius: .3f, endRadius: .12f);
        return CreateAnimal(roundBody.UnionWith(.3f, tail), Palette.Honey, Palette.Carrot, static mesh =>
        {
            DrawBeak(mesh);
            DrawEyes(mesh, new(.42f, 1.16f, 1.12f), radius: .24f, yaw: 38);
            DrawWings(mesh);
        });

        static void DrawBeak(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Carrot;
            mesh.AddSphere(new(0, .62f, 1.82f), new Vector3(.5f, .12f, .42f));
            mesh.AddSphere(new(0, .48f, 1.72f), new Vector3(.4f, .1f, .36f));
        }

        static void DrawWings(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, .25f);
            mesh.ForBothSides(1, x => mesh.AddSphere(new(x, .62f, -.25f), new Vector3(.14f, .34f, .62f)));
        }
    }

    static Model CreateLadybird()
    {
        var head = new PaintRegion(Sdf.HalfSpace(-Vector3.UnitZ, height: -.95f), Dark);
        return CreateAnimal(roundBody, Palette.Poppy, Palette.Night, static mesh =>
        {
            mesh.ForBothSides(.36f, x =>
            {
                mesh.AddEye(new(x * 1.15f, .92f, 1.32f), radius: .25f, Palette.Milk, MathF.Sign(x) * 38);
                DrawFeeler(mesh, x);
            });
            mesh.Paint = Dark;
            mesh.ForBothSides(1, x => DrawDots(mesh, x));
            mesh.Paint = Palette.Poppy;
            DrawMouth(mesh, radius: .045f, new(0, .42f, 1.78f), new(.25f, .5f, 1.72f));
        }, head);

        static void DrawFeeler(MeshBuilder mesh, float eyeX)
        {
            mesh.Paint = Dark;
            mesh.AddTube(radius: .05f, segments: 6, new(eyeX * .8f, 1.1f, 1.1f), new(eyeX * 1.3f, 1.6f, 1.3f));
            mesh.AddSphere(new(eyeX * 1.3f, 1.66f, 1.32f), radius: .13f, detail: 4);
        }

        static void DrawDots(MeshBuilder mesh, float side)
        {
            mesh.AddDot(new(side * .99f, .55f, .45f), new(side, .2f, .1f), radius: .24f, detail: 4);
            mesh.AddDot(new(side, .55f, -.55f), new(side, .2f, -.1f), radius: .26f, detail: 4);
            mesh.AddDot(new(side * .72f, .95f, -1.15f), new(side, 1, -.8f), radius: .2f, detail: 4);
        }
    }

    static Model CreateWhale()
    {
        var tail = Sdf.Capsule(new(0, .7f, -1.3f), new(0, 1.25f, -2.05f), radius: .4f, endRadius: .14f);
        var flukes = Sdf.Ellipsoid(.42f, .1f, .28f).Rotated(-30, 35).At(.36f, 1.38f, -2.15f).Mirrored();
        var belly = new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, height: .34f), Palette.Milk.WithGloss(1));
        return CreateAnimal(roundBody.UnionWith(.35f, tail, flukes), Palette.Ocean.Mix(Palette.Sky, .35f), Palette.Sky, static mesh =>
        {
            DrawEyes(mesh, new(.84f, .78f, 1), radius: .2f, yaw: 45);
            mesh.Paint = Palette.Night;
            DrawMouth(mesh, radius: .045f, new(0, .42f, 1.79f), new(.3f, .44f, 1.7f), new(.62f, .55f, 1.46f));
        }, belly);
    }

    static Model CreateCrab()
    {
        var red = new Colour(0xFF7A66);
        return CreateAnimal(roundBody, red, Palette.Milk, mesh =>
        {
            mesh.ForBothSides(.34f, x => DrawStalkedEye(mesh, x));
            mesh.ForBothSides(1, x => DrawClaw(mesh, x));
            mesh.Paint = Palette.Berry;
            DrawMouth(mesh, radius: .045f, new(0, .46f, 1.78f), new(.28f, .56f, 1.7f));
        });

        void DrawStalkedEye(MeshBuilder mesh, float x)
        {
            mesh.Paint = red;
            mesh.AddTube(radius: .08f, segments: 8, new(x, .95f, 1.15f), new(x * 1.1f, 1.5f, 1.3f));
            mesh.AddEye(new(x * 1.1f, 1.62f, 1.32f), radius: .23f, Palette.Milk, MathF.Sign(x) * 38);
        }

        static void DrawClaw(MeshBuilder mesh, float side)
        {
            mesh.Paint = new Colour(0xF0604E);
            mesh.AddTube(radius: .11f, segments: 8, new(side * .8f, .6f, 1.05f), new(side * 1.25f, .62f, 1.5f),
                new(side * 1.1f, .8f, 1.95f));
            mesh.AddSphere(new(side, .98f, 2.05f), new Vector3(.2f, .3f, .24f));
            mesh.AddSphere(new(side * .78f, 1.05f, 2.12f), new Vector3(.1f, .22f, .14f), detail: 4);
        }
    }

    static Model CreateFrog()
    {
        var eyeBumps = Sdf.Sphere(.34f).At(.5f, 1.12f, 1).Mirrored();
        var belly = new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, height: .32f), Palette.Lime.Mix(Palette.Milk, .55f).WithGloss(1));
        return CreateAnimal(roundBody.UnionWith(.2f, eyeBumps), Palette.Lime, Palette.Leaf, static mesh =>
        {
            DrawEyes(mesh, new(.5f, 1.24f, 1.1f), radius: .27f, yaw: 40);
            mesh.Paint = Palette.Pine;
            DrawMouth(mesh, radius: .05f, new(0, .4f, 1.78f), new(.35f, .44f, 1.66f), new(.68f, .62f, 1.36f));
            // Pink cheeks.
            mesh.Paint = Palette.Blossom;
            mesh.ForBothSides(.78f, x => mesh.AddDot(new(x, .5f, 1.27f), new(x, .1f, 1), radius: .14f, detail: 3));
        }, belly);
    }

    /// <summary>Creates the model of a car body with an open seat and the face of an animal.</summary>
    /// <param name="regions">Areas of the body with another paint.</param>
    static Model CreateAnimal(Shape body, Colour colour, Colour seatColour, Action<MeshBuilder> drawFace, params PaintRegion[] regions)
    {
        var seatRegion = new PaintRegion(seat.Inflated(.05f), seatColour.WithGloss(.6f));
        var shell = ShapeMesher.Build(body.SubtractedBy(.16f, seat), colour.WithGloss(1), [.. regions, seatRegion]);
        return Model.Create(mesh =>
        {
            mesh.AddModel(shell);
            drawFace(mesh);
            using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddSteeringWheel(.35f, 1.35f);
        });
    }

    /// <summary>Adds the two eyes of a car that looks like an animal to the mesh. The eyes look outwards.</summary>
    /// <param name="position">Position of the right eye.</param>
    static void DrawEyes(MeshBuilder mesh, Vector3 position, float radius, float yaw) =>
        mesh.ForBothSides(position.X, x => mesh.AddEye(position with { X = x }, radius, Palette.Milk, MathF.Sign(x) * yaw));

    /// <summary>Adds a symmetrical mouth to the mesh.</summary>
    /// <param name="rightHalf">Points from the middle of the mouth to its right corner.</param>
    static void DrawMouth(MeshBuilder mesh, float radius, params Vector3[] rightHalf)
    {
        var leftHalf = rightHalf.Skip(1).Reverse().Select(static point => point with { X = -point.X });
        mesh.AddTube(radius, segments: 6, [.. leftHalf, .. rightHalf]);
    }
}
