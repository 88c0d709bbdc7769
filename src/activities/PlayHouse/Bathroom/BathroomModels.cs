using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Models of the bathroom furniture.</summary>
static class BathroomModels
{
    public static readonly Model Tub = Model.Create(static mesh =>
    {
        using (mesh.PushScale(x: 2))
        {
            mesh.SetPaint(new Colour(0xFF8A78)).AddRevolved(44,
                mesh.CreateSmoothProfile(new(0, .14f), new(.45f, .15f), new(.64f, .32f), new(.72f, .62f), new(.73f, .78f)));
            mesh.SetPaint(Palette.Milk)
                .AddRevolved(44, .04f, new(.7f, .74f), new(.79f, .74f), new(.79f, .86f), new(.66f, .86f), new(.62f, .55f), new(0, .5f));
            mesh.SetPaint(Water).AddRevolved(new(0, .68f, 0), 36, .005f, new(.66f, 0), new(0, .01f));
        }
        foreach (float z in (float[])[-.36f, .36f])
            mesh.ForBothSides(.9f,
                x => mesh.SetPaint(Palette.Honey).AddMetaballs([new(x * 1.05f, .1f, z * 1.1f, .12f), new(x, .24f, z, .14f)], .08f));
        mesh.SetPaint(Palette.Milk.WithGloss(.5f));
        foreach (var (i, direction) in Angle.Directions(26).Index())
            if (i % 7 < 4)
                mesh.AddSphere(new(direction.X * 1.16f, .76f + i % 2 * .05f, direction.Y * .52f), .1f + i * 7 % 5 * .025f, detail: 4);
        foreach (var (x, y, size) in new[] { (-.5f, .5f, .09f), (-.24f, .42f, .05f), (.3f, .54f, .07f), (.62f, .45f, .1f) })
            mesh.AddDot(new(x, y, .03f * MathF.Abs(x) * 2 - .62f - y * .15f), new(x * .2f, -.25f, -1), size);
    });

    public static readonly Model Basin = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey).AddStandingBox(new(1.2f, .68f, .75f), .07f);
        mesh.ForBothSides(.28f,
            x => mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f)).AddStandingBox(x, .09f, -.37f, new(.5f, .5f, .06f), .03f));
        mesh.ForBothSides(.09f, x => mesh.SetPaint(Palette.Milk).AddSphere(new(x, .42f, -.43f), .045f, detail: 3));
        using (mesh.PushScale(x: 1.45f))
        {
            mesh.AddRevolved(new(0, .66f, -.05f), 36, .04f, new(0, 0), new(.36f, 0), new(.48f, .22f), new(.48f, .3f), new(.4f, .3f),
                new(.3f, .12f), new(0, .1f));
            mesh.SetPaint(Water).AddRevolved(new(0, .85f, -.05f), 24, .005f, new(.36f, 0), new(0, .01f));
        }
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .66f, .38f, new(1.3f, .34f, .22f), .06f);
    });

    public static readonly Model Cabinet = HouseModels.CreateChest(drawerAt: .04f, Palette.Lagoon);
}
