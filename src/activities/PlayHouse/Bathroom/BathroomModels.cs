using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>Models of the bathroom furniture.</summary>
static class BathroomModels
{
    public static readonly Model Tub = Model.Create(static mesh =>
    {
        DrawTubBowl(mesh);
        DrawTubFeet(mesh);
        DrawFoamAroundRim(mesh);
        DrawDotsOnFront(mesh);
    });

    public static readonly Model Basin = Model.Create(static mesh =>
    {
        DrawBasinCabinet(mesh);
        using (mesh.PushScale(x: 1.45f)) DrawBasinBowl(mesh);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .66f, .38f, new(1.3f, .34f, .22f), edgeRadius: .06f);
    });

    public static readonly Model Cabinet = HouseModels.CreateChest(drawerY: .04f, Palette.Lagoon);

    static void DrawTubBowl(MeshBuilder mesh)
    {
        var outside = mesh.CreateSmoothProfile(new(0, .14f), new(.45f, .15f), new(.64f, .32f), new(.72f, .62f), new(.73f, .78f));
        Vector2[] rimAndInside = [new(.7f, .74f), new(.79f, .74f), new(.79f, .86f), new(.66f, .86f), new(.62f, .55f), new(0, .5f)];
        using var _ = mesh.PushScale(x: 2);
        mesh.SetPaint(new Colour(0xFF8A78)).AddRevolved(44, outside);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 44, edgeRadius: .04f, rimAndInside);
        mesh.DrawWaterSurface(new(0, .68f, 0), radius: .66f, segments: 36);
    }

    static void DrawTubFeet(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        foreach (float z in (float[])[-.36f, .36f])
            mesh.ForBothSides(.9f,
                x => mesh.AddMetaballs([new(x * 1.05f, .1f, z * 1.1f, .12f), new(x, .24f, z, .14f)], blendDistance: .08f));
    }

    static void DrawFoamAroundRim(MeshBuilder mesh)
    {
        const float MinRadius = .1f;
        const float RadiusStep = .025f;
        int[] radiusSteps = [0, 2, 4, 1, 3];
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        foreach (var (i, direction) in Angle.Directions(26).Index())
        {
            bool isGap = i % 7 >= 4;
            if (isGap) continue;
            float height = .76f + i % 2 * .05f;
            float radius = MinRadius + radiusSteps[i % radiusSteps.Length] * RadiusStep;
            mesh.AddSphere(new(direction.X * 1.16f, height, direction.Y * .52f), radius, detail: 4);
        }
    }

    static void DrawDotsOnFront(MeshBuilder mesh)
    {
        foreach (var (x, y, radius) in new[] { (-.5f, .5f, .09f), (-.24f, .42f, .05f), (.3f, .54f, .07f), (.62f, .45f, .1f) })
            mesh.AddDot(new(x, y, GetTubFrontZ(x, y)), outward: new(x * .2f, -.25f, -1), radius);
    }

    /// <summary>Returns the z coordinate of the tub's front, which recedes towards both ends and leans forward towards the rim.</summary>
    static float GetTubFrontZ(float x, float y)
    {
        const float MiddleZ = -.62f, RecessionPerUnit = .06f, LeanPerUnit = .15f;
        return RecessionPerUnit * MathF.Abs(x) + MiddleZ - y * LeanPerUnit;
    }

    static void DrawBasinCabinet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddStandingBox(new(1.2f, .68f, .75f), edgeRadius: .07f);
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .4f);
        mesh.ForBothSides(.28f, x => mesh.AddStandingBox(x, .09f, -.37f, new(.5f, .5f, .06f), edgeRadius: .03f));
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(.09f, x => mesh.AddSphere(new(x, .42f, -.43f), radius: .045f, detail: 3));
    }

    static void DrawBasinBowl(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(.36f, 0), new(.48f, .22f), new(.48f, .3f), new(.4f, .3f), new(.3f, .12f), new(0, .1f)];
        mesh.AddRevolved(new(0, .66f, -.05f), segments: 36, edgeRadius: .04f, profile);
        mesh.DrawWaterSurface(new(0, .85f, -.05f), radius: .36f, segments: 24);
    }
}
