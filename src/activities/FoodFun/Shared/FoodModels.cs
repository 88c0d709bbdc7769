namespace Mobbi.FoodFun;

/// <summary>Shapes that more than one place uses.</summary>
static class FoodModels
{
    public static readonly Model SteamingTop = Model.Of(static b => b.Coin(.7f, .05f, .02f, 10));

    /// <summary>Hangs from its origin, three units long.</summary>
    public static readonly Model Whisk = Model.Of(static b =>
    {
        b.In(new Colour(0xD8E0EC)).Tube(.18f, 8, default, new(0, -1, 0));
        for (int loop = 0; loop < 6; loop++)
            using (b.At(Vector3.Zero, yaw: loop * 60))
                b.Tube(.07f, 6, new(.1f, -.9f, 0), new(.6f, -1.7f, 0), new(.75f, -2.4f, 0), new(0, -3, 0));
    });

    /// <summary>Whipped cream or batter: rings that grow smaller, up to a tip.</summary>
    public static void Swirl(this MeshBuilder b, Vector3 at, float radius)
    {
        for (int i = 0; i < 4; i++) b.Ball(at.Add(y: i * .25f * radius), new Vector3(1 - .24f * i, .3f, 1 - .24f * i) * radius, 5);
    }

    /// <summary>A paper lace that looks at the viewer, one unit wide.</summary>
    public static void Doily(this MeshBuilder b, Colour paper) =>
        b.In(paper.Shine(.15f)).Extrude(Scalloped(b, .47f, 14, .03f), .04f, .015f);

    /// <summary>A circle whose rim goes in and out so many times.</summary>
    public static Outline Scalloped(MeshBuilder b, float radius, int waves, float depth)
    {
        int points = waves * b.Steps(6, 4);
        return Outline.Curve([.. Angle.Directions(points)
            .Select((way, i) => way * (radius + depth * MathF.Sin(i * MathF.Tau * waves / points)))]);
    }

    /// <summary>An open bowl that stands on the builder's place, pale within.</summary>
    public static void OpenBowl(this MeshBuilder b, float radius, float high, Colour glaze)
    {
        using var _ = b.Stretched(radius, high, radius);
        b.In(glaze).Revolve(40, b.Bend(new(.42f, .04f), new(.72f, .22f), new(.93f, .6f), new(1, .97f)));
        b.Revolve(32, .02f, new(0, 0), new(.5f, 0), new(.48f, .1f), new(0, .1f));
        b.In(Palette.Milk).Revolve(40, b.Bend(new(.95f, .97f), new(.87f, .6f), new(.6f, .25f), new(0, .16f)));
        using (b.At(0, .97f, 0)) b.Ring(.975f, .05f, 40);
    }
}
