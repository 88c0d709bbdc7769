using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Models of the bathroom furniture.</summary>
static class BathroomModels
{
    public static readonly Model Tub = Model.Create(static mesh =>
    {
        using (mesh.Scaled(x: 2))
        {
            mesh.In(new Colour(0xFF8A78)).Revolve(44,
                mesh.SmoothProfile(new(0, .14f), new(.45f, .15f), new(.64f, .32f), new(.72f, .62f), new(.73f, .78f)));
            mesh.In(Palette.Milk).Revolve(44, .04f, new(.7f, .74f), new(.79f, .74f), new(.79f, .86f), new(.66f, .86f), new(.62f, .55f),
                new(0, .5f));
            mesh.In(Water).Turn(new(0, .68f, 0), 36, .005f, new(.66f, 0), new(0, .01f));
        }
        foreach (float z in (float[])[-.36f, .36f])
            mesh.Both(.9f, x => mesh.In(Palette.Honey).AddMetaballs([new(x * 1.05f, .1f, z * 1.1f, .12f), new(x, .24f, z, .14f)], .08f));
        mesh.In(Palette.Milk.Shine(.5f));
        foreach (var (i, direction) in Angle.Directions(26).Index())
            if (i % 7 < 4) mesh.AddSphere(new(direction.X * 1.16f, .76f + i % 2 * .05f, direction.Y * .52f), .1f + i * 7 % 5 * .025f, 4);
        foreach (var (x, y, size) in new[] { (-.5f, .5f, .09f), (-.24f, .42f, .05f), (.3f, .54f, .07f), (.62f, .45f, .1f) })
            mesh.Dot(new(x, y, .03f * MathF.Abs(x) * 2 - .62f - y * .15f), new(x * .2f, -.25f, -1), size);
    });

    public static readonly Model Basin = Model.Create(static mesh =>
    {
        mesh.In(Palette.Honey).AddBlock(new(1.2f, .68f, .75f), .07f);
        mesh.Both(.28f, x => mesh.In(Palette.Honey.Mix(Palette.Milk, .4f)).Block(x, .09f, -.37f, new(.5f, .5f, .06f), .03f));
        mesh.Both(.09f, x => mesh.In(Palette.Milk).AddSphere(new(x, .42f, -.43f), .045f, 3));
        using (mesh.Scaled(x: 1.45f))
        {
            mesh.Turn(new(0, .66f, -.05f), 36, .04f, new(0, 0), new(.36f, 0), new(.48f, .22f), new(.48f, .3f), new(.4f, .3f),
                new(.3f, .12f),
                new(0, .1f));
            mesh.In(Water).Turn(new(0, .85f, -.05f), 24, .005f, new(.36f, 0), new(0, .01f));
        }
        mesh.In(Palette.Milk).Block(0, .66f, .38f, new(1.3f, .34f, .22f), .06f);
    });

    public static readonly Model Cabinet = HouseModels.Chest(drawerAt: .04f, Palette.Lagoon);
}
