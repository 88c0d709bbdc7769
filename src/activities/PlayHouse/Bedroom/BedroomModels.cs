using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Models of the bedroom furniture. The foot of the bed points along +z.</summary>
static class BedroomModels
{
    public static readonly Model BedFrame = Model.Create(static mesh =>
    {
        const float EndZ = 1.42f;
        mesh.SetPaint(Wood).AddStandingBox(0, .14f, 0, new(1.66f, .22f, 2.8f), edgeRadius: .06f);
        mesh.DrawAt(new(0, 0, -EndZ), static mesh => DrawBedEnd(mesh, height: 1.45f));
        mesh.DrawAt(new(0, 0, EndZ), static mesh => DrawBedEnd(mesh, height: .78f));
    });

    /// <summary>Model of the mattress and the pillow. The origin is at the top of the mattress.</summary>
    public static readonly Model Mattress = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(0, -.28f, 0, new(1.54f, .28f, 2.72f), edgeRadius: .1f, steps: 3);
        DrawPillow(mesh);
    });

    public static readonly Model Nightstand = HouseModels.CreateChest(drawerY: .42f, Palette.Sky);

    public static readonly Model NightLight = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .02f, segments: 6, new(0, .35f, 0), new(0, 4, 0));
        mesh.SetPaint(Palette.Plum.Mix(Palette.Sky, .3f)).AddSphere(default, radius: .42f, detail: 8);
        mesh.Paint = Palette.Milk;
        DrawStarsOnSphere(mesh, radius: .4f, size: .12f);
    });

    /// <summary>Model of bright stars, which cover the pale stars of the <see cref="NightLight"/> while it is on.</summary>
    public static readonly Model NightLightStars = Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0xFFE890).Unlit();
        DrawStarsOnSphere(mesh, radius: .415f, size: .135f);
    });

    /// <summary>Model of an open book that is held upright. Its covers face along +z.</summary>
    public static readonly Model OpenBook = Model.Create(static mesh => mesh.ForBothSides(1, side =>
    {
        var symbol = side < 0 ? Symbols.CreateStar(mesh, radius: .28f) : Symbols.CreateHeart(mesh, radius: .22f);
        using var _ = mesh.PushTransform(0, 0, .1f, yaw: side * 20);
        mesh.SetPaint(Palette.Poppy).AddBox(side * .46f, 0, 0, new(.95f, 1.2f, .08f), edgeRadius: .035f);
        mesh.SetPaint(Palette.Milk).AddBox(side * .43f, .02f, -.08f, new(.84f, 1.14f, .1f), edgeRadius: .03f);
        using (mesh.PushTransform(side * .48f, 0, .05f))
            mesh.SetPaint(Palette.Honey).AddExtruded(symbol, thickness: .06f, edgeRadius: .02f);
    }));

    static void DrawPillow(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .1f, -1.02f), pitch: 12);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGloss(.1f)).AddBox(new(1.2f, .26f, .66f), edgeRadius: .12f, steps: 3);
    }

    /// <summary>Adds the headboard or the footboard of the bed to the mesh: two posts, with a star between them.</summary>
    static void DrawBedEnd(MeshBuilder mesh, float height)
    {
        const float HalfWidth = .8f;
        float shoulderHeight = height - .35f;
        mesh.ForBothSides(HalfWidth + .02f, x => mesh.DrawAt(new(x, 0, 0), mesh => DrawBedPost(mesh, height)));
        var board = mesh.RoundedOutline(.3f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, shoulderHeight), new(0, height),
            new(-HalfWidth, shoulderHeight));
        using var _ = mesh.PushTransform(0, .2f, 0);
        mesh.SetPaint(Wood.Mix(Palette.Milk, .25f)).AddExtruded(board, thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey.WithGlow(.5f)).DrawAt(new(0, height - .42f, 0), static mesh =>
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .17f, edgeRadius: .03f));
    }

    static void DrawBedPost(MeshBuilder mesh, float height)
    {
        mesh.SetPaint(Wood).AddTube(radius: .08f, segments: 10, new(0, .05f, 0), new(0, height, 0));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, height + .08f, 0), radius: .12f, detail: 5);
    }

    /// <summary>Adds the geometry of stars on a sphere, along a spiral from top to bottom.</summary>
    static void DrawStarsOnSphere(MeshBuilder mesh, float radius, float size)
    {
        const int StarCount = 14;
        const float GoldenAngle = 137.5f;
        for (int i = 0; i < StarCount; i++)
        {
            using var heading = mesh.PushTransform(Vector3.Zero, yaw: i * GoldenAngle);
            using var elevation = mesh.PushTransform(Vector3.Zero, pitch: -58 + i * 9);
            using var surface = mesh.PushTransform(0, 0, -radius);
            mesh.AddExtruded(Symbols.CreateStar(mesh, size), thickness: .05f, edgeRadius: .015f);
        }
    }
}
