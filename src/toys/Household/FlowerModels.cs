namespace Toybox.Toys.Household;

static class FlowerModels
{
    public static readonly Toy Pot = new()
    {
        Name = "Flowers",
        Model = Model.Create(mesh =>
        {
            const float RimBottom = .5f, RimTop = .72f;
            Vector2[] body = [new(0, 0), new(.7f, 0), new(.85f, RimBottom)];
            Vector2[] rim = [new(.95f, RimBottom), new(.95f, RimTop), new(.76f, RimTop), new(.74f, .55f)];
            mesh.SetPaint(Palette.Carrot).AddRevolved(segments: 22, edgeRadius: .08f, [.. body, .. rim]);
            mesh.SetPaint(Palette.Cocoa.WithGloss(.1f))
                .AddRevolved(new(0, .6f, 0), segments: 18, Outline.SmoothOpen(new(.8f, 0), new(0, .06f)));
        }),
        CollisionShapes = [CollisionShape.Box(new(2.2f, 2.7f, 1.4f), new(0, 1.35f, 0))],
    };

    public static readonly Model Flower = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Leaf).AddPole(radius: .07f, bottom: -1.5f, top: 0, segments: 6);
        mesh.ForBothSides(.26f, x => mesh.AddSphere(new(x, -.72f, 0), radii: new(.25f, .07f, .13f), detail: 3));
        mesh.SetPaint(Paint.Tinted).AddExtruded(Garden.CreatePetals(mesh, 6, inner: .36f, outer: .6f), thickness: .2f, edgeRadius: .09f);
        mesh.SetPaint(Palette.Honey).AddSphere(default, radii: new(.25f, .25f, .19f), detail: 5);
    });
}
