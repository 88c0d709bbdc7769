namespace Mobbi.HomeSweetHome;

/// <summary>Models of the house with its five rooms, in toy units.</summary>
static class RoomsToys
{
    /// <summary>Height of a storey, in toy units.</summary>
    public const float Height = 10.8f;

    /// <summary>Distance from the centre of a room to its side walls, in toy units.</summary>
    public const float HalfWidth = 8.7f;

    const float FrontZ = -3.4f;
    const float Back = 4.4f;

    static readonly Colour brick = new(0xD9694F);
    static readonly Colour plaster = new(0xFFF1DC);

    /// <summary>Creates the floor and the side walls of a storey.</summary>
    public static Model CreateStorey(Colour wall) => Model.Create(mesh =>
    {
        float depth = Back - FrontZ;
        float middle = (Back + FrontZ) / 2;
        mesh.SetPaint(plaster.WithGloss(.2f)).AddStandingBox(0, -.7f, middle, new(2 * HalfWidth + 1, .68f, depth), .1f);
        mesh.SetPaint(wall.Mix(Palette.Milk, .25f).WithGloss(.2f)).ForBothSides(HalfWidth + .25f,
            x => mesh.AddStandingBox(x, -.7f, middle, new(.6f, Height, depth), .12f));
    });

    /// <summary>Model of the floor of the terrace with a low wall and a hedge.</summary>
    public static readonly Model Parapet = Model.Create(static mesh =>
    {
        mesh.SetPaint(plaster.WithGloss(.2f)).AddStandingBox(0, -.7f, (Back + FrontZ) / 2,
            new(2 * HalfWidth + 1, .68f, Back - FrontZ), .1f);
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Milk, .12f).WithGloss(.1f));
        for (int i = 0; i < 9; i++) mesh.AddSphere(new((i - 4) * 1.95f, 1.1f, Back - .3f), new Vector3(1.25f, 1.25f, .8f), detail: 7);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddStandingBox(0, 0, Back - 1.2f, new(2 * HalfWidth + .6f, .5f, .5f), .1f);
    });

    /// <summary>Model of a tiled roof with a chimney.</summary>
    public static readonly Model Roof = Model.Create(static mesh =>
    {
        mesh.SetPaint(plaster.WithGloss(.2f)).AddStandingBox(0, -.7f, (Back + FrontZ) / 2,
            new(2 * HalfWidth + 1.4f, .68f, Back - FrontZ), .1f);
        using (mesh.PushTransform(new Vector3(0, 0, 2.3f), pitch: 18))
        {
            const float Slant = 5.2f, Top = 5.3f;
            mesh.SetPaint(brick.Mix(Palette.Cocoa, .35f))
                .AddExtruded(mesh.RoundedOutline(.2f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth - Slant, Top),
                    new(Slant - HalfWidth, Top)),
                    .3f, .1f);
            for (int row = 0; row < 6; row++)
            {
                mesh.SetPaint((row % 2 == 0 ? brick : brick.Mix(Palette.Milk, .14f)).WithGloss(.25f));
                float width = 2 * (HalfWidth - Slant * row * .9f / Top);
                int count = (int)MathF.Round(width / 1.35f);
                for (int i = 0; i < count; i++)
                    using (mesh.PushTransform(new Vector3((i - (count - 1) / 2f) * width / count, .5f + row * .9f, -.28f), pitch: -7))
                        mesh.AddBox(new Vector3(width / count - .06f, 1.12f, .26f), .13f);
            }
        }
        mesh.SetPaint(brick.Mix(Palette.Cocoa, .2f)).AddStandingBox(4.6f, 1, 2.6f, new(1.7f, 5.4f, 1.4f), .12f);
        mesh.SetPaint(plaster).AddStandingBox(4.6f, 6.3f, 2.6f, new(2.1f, .5f, 1.8f), .12f);
    });

    /// <summary>Model of a pot with a tomato plant on a stake, without tomatoes.</summary>
    public static readonly Model Stake = Model.Create(static mesh =>
    {
        mesh.SetPaint(GardenToys.Terracotta.WithGloss(.2f))
            .AddRevolved(24, .06f, new(0, 0), new(.6f, 0), new(.8f, 1), new(.88f, 1), new(.88f, 1.2f), new(0, 1.2f));
        mesh.SetPaint(Palette.Straw).AddTube(.09f, 8, new(0, 1, 0), new(0, 5.2f, 0));
        mesh.SetPaint(Palette.Leaf);
        for (int i = 0; i < 7; i++)
            mesh.AddSphere(new(i % 2 == 0 ? -.42f : .42f, 1.5f + i * .55f, .1f), new Vector3(.5f, .16f, .26f), detail: 4);
    });
}
