using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>
/// Tops for the small base, which look like animals. Their faces are drawn in a front view, in which the z axis points forward.
/// </summary>
static class SmallTops
{
    const float HalfLength = CarBase.SmallHalfLength;

    static readonly Shape seat = Sdf.Box(.66f, 1, .72f, .5f).At(0, 1.55f, -.3f);
    static readonly Shape bubble =
        Sdf.Ellipsoid(1.05f, 1.15f, HalfLength + .05f).At(0, .25f, 0).Intersect(.1f, Sdf.HalfSpace(Vector3.UnitY, 1.28f)).CutAtDeck();

    static Model Body(Colour colour, Colour inside, Action<MeshBuilder> face, params PaintRegion[] coats) =>
        Body(bubble, colour, inside, face, coats);

    static Model Body(Shape shape, Colour colour, Colour inside, Action<MeshBuilder> face, params PaintRegion[] coats)
    {
        var shell = ShapeMesher.Build(shape.Subtract(.16f, seat), colour.WithGloss(1),
            [.. coats, new(seat.Inflated(.05f), inside.WithGloss(.6f))]);
        return Model.Create(mesh =>
        {
            mesh.AddModel(shell);
            face(mesh);
            using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddSteeringWheel(.35f, 1.35f);
        });
    }

    /// <summary>Model of a car in the shape of a duck.</summary>
    public static readonly Model Yellow = Body(bubble.UnionWith(.3f, Sdf.Capsule(new(0, .8f, -1.4f), new(0, 1.35f, -1.95f), .3f, .12f)),
        Palette.Honey, Palette.Carrot, static mesh =>
    {
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .62f, 1.82f), new Vector3(.5f, .12f, .42f));
        mesh.AddSphere(new(0, .48f, 1.72f), new Vector3(.4f, .1f, .36f));
        mesh.ForBothSides(.42f, x => mesh.AddEye(new(x, 1.16f, 1.12f), .24f, Palette.Milk, MathF.Sign(x) * 38));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .25f));
        mesh.ForBothSides(1, x => mesh.AddSphere(new(x, .62f, -.25f), new Vector3(.14f, .34f, .62f)));
    });

    /// <summary>Model of a car in the shape of a ladybird.</summary>
    public static readonly Model Red = Body(Palette.Poppy, Palette.Night, static mesh =>
    {
        mesh.ForBothSides(.36f, x =>
        {
            mesh.AddEye(new(x * 1.15f, .92f, 1.32f), .25f, Palette.Milk, MathF.Sign(x) * 38);
            mesh.SetPaint(Dark).AddTube(.05f, 6, new(x * .8f, 1.1f, 1.1f), new(x * 1.3f, 1.6f, 1.3f));
            mesh.AddSphere(new(x * 1.3f, 1.66f, 1.32f), .13f, detail: 4);
        });
        mesh.SetPaint(Dark);
        mesh.ForBothSides(1, x =>
        {
            mesh.AddDot(new(x * .99f, .55f, .45f), new(x, .2f, .1f), .24f, detail: 4);
            mesh.AddDot(new(x * 1, .55f, -.55f), new(x, .2f, -.1f), .26f, detail: 4);
            mesh.AddDot(new(x * .72f, .95f, -1.15f), new(x, 1, -.8f), .2f, detail: 4);
        });
        mesh.SetPaint(Palette.Poppy).AddTube(.045f, 6, new(-.25f, .5f, 1.72f), new(0, .42f, 1.78f), new(.25f, .5f, 1.72f));
    }, new PaintRegion(Sdf.HalfSpace(-Vector3.UnitZ, -.95f), Dark));

    /// <summary>Model of a car in the shape of a whale.</summary>
    public static readonly Model Blue =
        Body(bubble.UnionWith(.35f, Sdf.Capsule(new(0, .7f, -1.3f), new(0, 1.25f, -2.05f), .4f, .14f),
            Sdf.Ellipsoid(.42f, .1f, .28f).Rotated(-30, 35).At(.36f, 1.38f, -2.15f).Mirrored()),
        Palette.Ocean.Mix(Palette.Sky, .35f), Palette.Sky, static mesh =>
    {
        mesh.ForBothSides(.84f, x => mesh.AddEye(new(x, .78f, 1), .2f, Palette.Milk, MathF.Sign(x) * 45));
        mesh.SetPaint(Palette.Night).AddTube(.045f, 6, new(-.62f, .55f, 1.46f), new(-.3f, .44f, 1.7f), new(0, .42f, 1.79f),
            new(.3f, .44f, 1.7f), new(.62f, .55f, 1.46f));
    }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .34f), Palette.Milk.WithGloss(1)));

    /// <summary>Model of a car in the shape of a crab.</summary>
    public static readonly Model Coral = Body(new(0xFF7A66), Palette.Milk, static mesh =>
    {
        mesh.ForBothSides(.34f, x =>
        {
            mesh.SetPaint(new Colour(0xFF7A66)).AddTube(.08f, 8, new(x, .95f, 1.15f), new(x * 1.1f, 1.5f, 1.3f));
            mesh.AddEye(new(x * 1.1f, 1.62f, 1.32f), .23f, Palette.Milk, MathF.Sign(x) * 38);
        });
        mesh.ForBothSides(1, x =>
        {
            mesh.SetPaint(new Colour(0xF0604E)).AddTube(.11f, 8, new(x * .8f, .6f, 1.05f), new(x * 1.25f, .62f, 1.5f),
                new(x * 1.1f, .8f, 1.95f));
            mesh.AddSphere(new(x * 1, .98f, 2.05f), new Vector3(.2f, .3f, .24f));
            mesh.AddSphere(new(x * .78f, 1.05f, 2.12f), new Vector3(.1f, .22f, .14f), detail: 4);
        });
        mesh.SetPaint(Palette.Berry).AddTube(.045f, 6, new(-.28f, .56f, 1.7f), new(0, .46f, 1.78f), new(.28f, .56f, 1.7f));
    });

    /// <summary>Model of a car in the shape of a frog.</summary>
    public static readonly Model Green =
        Body(bubble.UnionWith(.2f, Sdf.Sphere(.34f).At(.5f, 1.12f, 1).Mirrored()), Palette.Lime, Palette.Leaf, static mesh =>
    {
        mesh.ForBothSides(.5f, x => mesh.AddEye(new(x, 1.24f, 1.1f), .27f, Palette.Milk, MathF.Sign(x) * 40));
        mesh.SetPaint(Palette.Pine).AddTube(.05f, 6, new(-.68f, .62f, 1.36f), new(-.35f, .44f, 1.66f), new(0, .4f, 1.78f),
            new(.35f, .44f, 1.66f), new(.68f, .62f, 1.36f));
        mesh.SetPaint(Palette.Blossom);
        mesh.ForBothSides(.78f, x => mesh.AddDot(new(x, .5f, 1.27f), new(x, .1f, 1), .14f, detail: 3));
    }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .32f), Palette.Lime.Mix(Palette.Milk, .55f).WithGloss(1)));
}
