namespace Mobbi.PlayHouse;

/// <summary>Prefab of the bathroom sink with two water taps, where the player opens the hand-washing game.</summary>
static class WashstandPrefab
{
    static readonly Model basin = Model.Create(static mesh =>
    {
        DrawCabinet(mesh);
        using (mesh.PushScale(x: 1.45f)) DrawBowl(mesh);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .66f, .38f, new(1.3f, .34f, .22f), edgeRadius: .06f);
    });

    static void DrawCabinet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddStandingBox(new(1.2f, .68f, .75f), edgeRadius: .07f);
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .4f);
        mesh.ForBothSides(.28f, x => mesh.AddStandingBox(x, .09f, -.37f, new(.5f, .5f, .06f), edgeRadius: .03f));
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(.09f, x => mesh.AddSphere(new(x, .42f, -.43f), radius: .045f, detail: 3));
    }

    static void DrawBowl(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(.36f, 0), new(.48f, .22f), new(.48f, .3f), new(.4f, .3f), new(.3f, .12f), new(0, .1f)];
        mesh.AddRevolved(new(0, .66f, -.05f), segments: 36, edgeRadius: .04f, profile);
        mesh.DrawWaterSurface(new(0, .85f, -.05f), radius: .36f, segments: 24);
    }

    /// <summary>Adds the sink to the bathroom. The caller adds the hand-washing game.</summary>
    public static BathroomSink AddTo(BathroomBuilder bathroom)
    {
        const float TapFall = .42f;
        Vector3 workerPosition = new(-.72f, 0, .15f);
        var washstand = bathroom.Scene.AddFurniture("Sink", basin, new(-1.75f, 0, .95f))
            .WithBoxCollider(new(1.4f, 1, 1), new(0, .5f, -.05f));
        var sink = bathroom.AddSpot<BathroomSink>(washstand, travel: workerPosition, peg: workerPosition, yaw: 245, isSeat: false);
        sink.BeckonProximity = 3;
        sink.SplashClips = HouseSounds.GetClipVariants("splash");
        sink.faucets =
        [
            bathroom.AddFaucet(washstand, new(-.27f, 1, .38f), Palette.Poppy, TapFall),
            bathroom.AddFaucet(washstand, new(.27f, 1, .38f), Palette.Ocean, TapFall),
        ];
        return sink;
    }
}
