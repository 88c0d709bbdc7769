namespace Mobbi.PlayHouse;

/// <summary>Prefab of a bathtub with four feet, full of water and foam.</summary>
static class BathtubPrefab
{
    const float RimHeight = .86f;
    const float WaterHeight = .68f;

    static readonly Model tub = Model.Create(static mesh =>
    {
        DrawBowl(mesh);
        DrawFeet(mesh);
        DrawFoamAroundRim(mesh);
        DrawDotsOnFront(mesh);
    });

    static void DrawBowl(MeshBuilder mesh)
    {
        var outside = mesh.CreateSmoothProfile(new(0, .14f), new(.45f, .15f), new(.64f, .32f), new(.72f, .62f), new(.73f, .78f));
        Vector2[] rimAndInside =
            [new(.7f, .74f), new(.79f, .74f), new(.79f, RimHeight), new(.66f, RimHeight), new(.62f, .55f), new(0, .5f)];
        using var _ = mesh.PushScale(x: 2);
        mesh.SetPaint(new Colour(0xFF8A78)).AddRevolved(44, outside);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 44, edgeRadius: .04f, rimAndInside);
        mesh.DrawWaterSurface(new(0, WaterHeight, 0), radius: .66f, segments: 36);
    }

    static void DrawFeet(MeshBuilder mesh)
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
        const float FoamLength = 1.16f;
        const float FoamWidth = .52f;
        int[] radiusSteps = [0, 2, 4, 1, 3];
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        foreach (var (i, direction) in Angle.Directions(26).Index())
        {
            // The pattern repeats: four bubbles, followed by a gap as wide as three.
            bool isGap = i % 7 >= 4;
            if (isGap) continue;
            float height = .76f + i % 2 * .05f;
            float radius = MinRadius + radiusSteps[i % radiusSteps.Length] * RadiusStep;
            mesh.AddSphere(new(direction.X * FoamLength, height, direction.Y * FoamWidth), radius, detail: 4);
        }
    }

    static void DrawDotsOnFront(MeshBuilder mesh)
    {
        foreach (var (x, y, radius) in new[] { (-.5f, .5f, .09f), (-.24f, .42f, .05f), (.3f, .54f, .07f), (.62f, .45f, .1f) })
            mesh.AddDot(new(x, y, GetFrontZ(x, y)), outward: new(x * .2f, -.25f, -1), radius);
    }

    /// <summary>
    /// Returns the z coordinate of the bathtub's front, which recedes towards both ends and leans forward towards the rim.
    /// </summary>
    static float GetFrontZ(float x, float y)
    {
        const float MiddleZ = -.62f;
        const float RecessionPerUnit = .06f;
        const float LeanPerUnit = .15f;
        return RecessionPerUnit * MathF.Abs(x) + MiddleZ - y * LeanPerUnit;
    }

    public static BathroomBathtub AddTo(BathroomBuilder bathroom, BathroomBubbleGun bubbleGun)
    {
        var sceneObject = bathroom.Scene.AddFurniture("Bathtub", tub, new(2.7f, 0, .3f))
            .WithBoxCollider(new(3, .85f, 1.5f), new(0, .42f, 0));
        sceneObject.AddChild("Water").WithBoxCollider(new(3.2f, .1f, 1.2f), new(0, .3f, 0)).Layer = BathroomCharacter.WaterLayer;
        var bathtub = bathroom.AddSpot<BathroomBathtub>(sceneObject, travel: new(2, 0, -1), peg: new(2.4f, .58f, .3f), yaw: 190);
        bathtub.BeckonProximity = 2.5f;
        bathtub.Faucet = bathroom.AddFaucet(sceneObject, new(1.15f, RimHeight, .42f), Palette.Ocean, fall: .46f, yaw: 50);
        bathtub.WaterSplash = sceneObject.AddSplash(new(-.3f, .7f, 0), size: .75f);
        bathtub.SplashClips = HouseSounds.GetClipVariants("splash");
        bathtub.Suds = sceneObject.AddSuds<BathroomSudsmaster>(new(0, .74f, -.5f), columnCount: 7, width: 1.9f, bubbleSize: .42f);
        bathtub.BubbleGun = bubbleGun;
        return bathtub;
    }
}
