using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>Models of the treasure hunt: the submarine, the pier and the shipwreck.</summary>
static class TreasureModels
{
    /// <summary>Position of the hinge of the submarine's lid, relative to the centre of the submarine.</summary>
    public static readonly Vector3 Hinge = new(0, .36f, -1.95f);

    static readonly Colour orange = new(0xFF8A20);
    static readonly Colour wood = new(0xB8784A);

    static readonly AnimatorLayer submarineMovements = new("Whole",
        WhenTriggered("Bump", Clip.Once("Bump", seconds: .8f, BumpSubmarine)) with { BlendSeconds = .03f },
        WhenTriggered("PunchDown", Clip.Once("PunchDown", seconds: .9f, PunchSubmarineDown)) with { BlendSeconds = .03f },
        Else(Clip.Loop("Idle", seconds: 4, RockSubmarine)));

    static readonly AnimatorLayer coinMovements = new("Whole",
        WhenTriggered("Glow", Clip.Once("Glow", seconds: 1, TurnCoinOnce)),
        WhenTriggered("Collect", Clip.Loop("Collect", seconds: .4f, SpinCoin)),
        Else(Clip.Loop("Idle", seconds: 2, BobCoin)));

    static readonly Clip capsizing = Clip.Once("Capsizing", seconds: 4, CapsizeWreck) with
    {
        Events = [(1.5f, PirateShip.PointOfNoReturnEvent), (3.9f, PirateShip.CapsizeCompleteEvent)],
    };

    static readonly Clip shaking = Clip.Loop("Shaking", seconds: 1, ShakeWreck);

    public static Toy Submarine =>
        field ??= SeaEffects.CreateJointedToy("Hull", Model.Create(DrawHull), new AnimatorController("Submarine").With(submarineMovements));

    /// <summary>Model of the glass dome of the submarine's lid. Its origin is the centre of the submarine.</summary>
    public static Model Glass => field ??= ShapeMesher.Build(Sdf.Box(.9f, 1.4f, 1.9f, cornerRadius: .8f).At(0, .3f, 0)
        .IntersectedWith(.03f, Sdf.HalfSpace(-Vector3.UnitY, height: -.36f)), Paint.Tinted.WithGloss(1));

    /// <summary>Model of the frame of the submarine's lid. Its origin is the centre of the submarine.</summary>
    public static Model LidFrame => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Honey;
        AddRim(mesh, height: .45f);
        AddLidArch(mesh);
        AddPeriscope(mesh);
    });

    public static Model Propeller => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(default, radius: .2f, detail: 4);
        for (int i = 0; i < 3; i++)
        {
            using var blade = mesh.PushTransform(default, roll: i * 120);
            using var pitch = mesh.PushTransform(default, yaw: 35);
            mesh.AddSphere(new(0, .42f, 0), new Vector3(.26f, .38f, .06f), detail: 4);
        }
    });

    /// <summary>Model of the pier at which the submarine docks. Its origin is the right end of the deck.</summary>
    public static Model Pier => field ??= Model.Create(static mesh =>
    {
        const int PlankCount = 22;
        for (int i = 0; i < PlankCount; i++) AddPierPlank(mesh, i);
    });

    public static Toy Coin => field ??=
        SeaEffects.CreateJointedToy("Gold", Model.Create(DrawCoin), new AnimatorController("Coin").With(coinMovements));

    public static Texture CoinIcon => field ??= SeaSceneExtensions.CreateTexture(width: 192, height: 192,
        "<circle cx='96' cy='96' r='92' fill='#ec9812'/><circle cx='96' cy='96' r='76' fill='#ffd22e'/>");

    public static Texture CoinRays => field ??= CreateCoinRays();

    /// <summary>
    /// Model of a shipwreck with an animation in which it capsizes. After the first 1.5 seconds of the animation, the ship can no longer
    /// right itself.
    /// </summary>
    public static Toy Wreck => field ??= SeaEffects.CreateJointedToy("Ship", Model.Create(DrawWreck), new AnimatorController("Wreck")
        .With(new AnimatorLayer("Whole", Else(capsizing) with { SpeedParameter = "capsizingSpeed" }))
        .With(new AnimatorLayer("Shaking", Else(shaking) with { SpeedParameter = "shakingSpeed" }) { IsAdditive = true }));

    public static Model Cannon => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Night.Mix(Palette.Sky, .2f);
        mesh.AddTube(10, static progress => .45f - .12f * progress, new(-.4f, .4f, .1f), new(.9f, .85f, -.5f));
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(-.2f, .25f, -.4f), new Vector3(.38f, .38f, .12f), detail: 4);
    });

    static void BumpSubmarine(Pose pose, float t) =>
        pose.Rotate(Joint.Body, x: -10 * DampedOscillation(t), z: 6 * DampedOscillation(t, frequency: 5));

    static void PunchSubmarineDown(Pose pose, float t) => pose.Move(Joint.Body, y: -.25f * DampedOscillation(t, frequency: 2, damping: 4));

    static void RockSubmarine(Pose pose, float t) => pose.Rotate(Joint.Body, x: 1.5f * SineWave(t, .25f), z: 2 * SineWave(t, .5f));

    static void TurnCoinOnce(Pose pose, float t) => pose.Rotate(Joint.Body, y: 360 * InterpolateKeys(t, (0, 0), (1, 1)));

    static void SpinCoin(Pose pose, float t) => pose.Rotate(Joint.Body, y: 900 * t);

    static void BobCoin(Pose pose, float t) => pose.Move(Joint.Body, y: .2f * SineWave(t, .5f));

    static void ShakeWreck(Pose pose, float t) => pose.Rotate(Joint.Body, z: 2 * SineWave(t, 8));

    static void CapsizeWreck(Pose pose, float t)
    {
        float pitch = InterpolateKeys(t, (0, 0), (1.5f, -18), (2.6f, -75));
        float roll = InterpolateKeys(t, (0, -6), (1.5f, 8), (3, 14));
        pose.Rotate(Joint.Body, x: pitch, z: roll);
        pose.Move(Joint.Body, y: InterpolateKeys(t, (2, 0), (3.9f, -4)));
    }

    static Texture CreateCoinRays()
    {
        var rays = Enumerable.Range(0, 12)
            .Select(static i => $"<path d='M128 128 L110 0 H146Z' fill='url(#r)' transform='rotate({30 * i} 128 128)'/>");
        return SeaSceneExtensions.CreateTexture(width: 256, height: 256, $"""
            <radialGradient id='r' gradientUnits='userSpaceOnUse' cx='128' cy='128' r='128'>
              <stop offset='.5' stop-color='#fff8c0'/>
              <stop offset='1' stop-color='#ffd22e' stop-opacity='0'/>
            </radialGradient>
            <circle cx='128' cy='128' r='110' fill='url(#r)' opacity='.3'/>
            {string.Concat(rays)}
            """);
    }

    static void DrawCoin(MeshBuilder mesh)
    {
        using var upright = mesh.PushTransform(default, pitch: 90);
        mesh.Paint = new Colour(0xFFC414).WithGloss(.5f);
        mesh.AddRevolved(segments: 24, edgeRadius: .05f, new(0, -.16f), new(1.1f, -.16f), new(1.1f, .16f), new(0, .16f));
        // A flower with five petals on each side of the coin.
        mesh.Paint = new Colour(0xE87810);
        for (int i = 0; i < 5; i++)
            using (mesh.PushTransform(default, yaw: i * 72)) mesh.AddSphere(new(0, 0, -.34f), new Vector3(.17f, .22f, .42f), detail: 3);
    }

    static void AddPierPosts(MeshBuilder mesh, float x)
    {
        const float SeaBed = -23;
        mesh.Paint = Palette.Cocoa.WithGloss(.2f);
        mesh.AddTube(radius: .16f, segments: 8, new(x, SeaBed, -.85f), new(x, -.3f, -.85f));
        mesh.AddTube(radius: .16f, segments: 8, new(x, SeaBed, 1.1f), new(x, .45f, 1.1f));
    }

    /// <summary>Adds a tube along the edge of the submarine's cockpit.</summary>
    static void AddRim(MeshBuilder mesh, float height)
    {
        var points = Angle.DirectionsBetween(0, 360, steps: 20).Select(direction => new Vector3(
            .92f * MathF.CopySign(MathF.Sqrt(MathF.Abs(direction.X)), direction.X),
            height,
            1.92f * MathF.CopySign(MathF.Pow(MathF.Abs(direction.Y), .6f), direction.Y)));
        mesh.AddTube(radius: .09f, segments: 7, [.. points]);
    }

    // Adds an arch over the glass dome of the lid, from the stern to the bow.
    static void AddLidArch(MeshBuilder mesh) => mesh.AddTube(radius: .05f, segments: 6,
        new(0, .45f, -1.9f), new(0, 1.05f, -1.88f), new(0, 1.52f, -1.6f), new(0, 1.7f, -1),
        new(0, 1.7f, 1), new(0, 1.52f, 1.6f), new(0, 1.05f, 1.88f), new(0, .45f, 1.9f));

    static void AddPeriscope(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .11f, segments: 8, new(0, 1.65f, .2f), new(0, 2.1f, .2f), new(0, 2.25f, .32f), new(0, 2.25f, .55f));
        mesh.AddSphere(new(0, 1.68f, .2f), new Vector3(.3f, .1f, .3f), detail: 4);
        mesh.Paint = Palette.Poppy;
        mesh.AddSphere(new(0, 2.25f, .6f), radius: .19f, detail: 4);
    }

    static void DrawHull(MeshBuilder mesh)
    {
        AddHullBody(mesh);
        AddFins(mesh);
        AddHeadlight(mesh);
        AddCockpit(mesh);
        foreach (float side in (float[])[-1, 1])
        {
            for (int i = -1; i <= 1; i++) AddPorthole(mesh, side, z: i * 1.1f);
        }
    }

    static void AddHeadlight(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Honey, .4f).Unlit();
        mesh.AddSphere(new(0, -.3f, 2.68f), radius: .3f, detail: 5);
    }

    static void AddPierPlank(MeshBuilder mesh, int index)
    {
        const float PlankSpacing = .6f;
        const int PostInterval = 6;
        float x = -.3f - index * PlankSpacing;
        bool hasPosts = index % PostInterval == 2;
        mesh.Paint = wood.Mix(Palette.Straw, index % 3 * .1f).WithGloss(.3f);
        using (mesh.PushTransform(x, -.1f, 0)) mesh.AddBox(new(.56f, .2f, 2.2f), edgeRadius: .05f);
        if (hasPosts) AddPierPosts(mesh, x);
    }

    static void AddHullBody(MeshBuilder mesh)
    {
        mesh.Paint = orange.WithGloss(.9f);
        using (mesh.PushTransform(0, -.4f, 0)) mesh.AddBox(new(2.2f, 1.5f, 4.7f), edgeRadius: .7f, steps: 6);
        mesh.AddSphere(new(0, -.42f, 1.9f), new Vector3(.95f, .72f, .95f), detail: 8);
        mesh.AddTube(12, static progress => .7f - .45f * progress, new(0, -.4f, -1.9f), new(0, -.35f, -2.8f));
    }

    static void AddFins(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(new Vector3(0, .25f, -2.5f), pitch: -25))
            mesh.AddSphere(default, new Vector3(.1f, .65f, .36f), detail: 5);
        mesh.AddSphere(new(0, -.4f, -2.3f), new Vector3(1.35f, .1f, .38f), detail: 5);
    }

    static void AddCockpit(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        AddRim(mesh, height: .3f);
        mesh.Paint = Palette.Berry.WithGloss(.2f);
        using (mesh.PushTransform(0, .3f, 0)) mesh.AddBox(new(1.55f, .14f, 3.5f), edgeRadius: .07f);
    }

    static void AddPorthole(MeshBuilder mesh, float side, float z)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(side * 1.05f, -.25f, z), new Vector3(.12f, .33f, .33f), detail: 5);
        mesh.Paint = Palette.Ocean.WithGloss(1);
        mesh.AddSphere(new(side * 1.12f, -.25f, z), new Vector3(.1f, .22f, .22f), detail: 4);
    }

    static void DrawWreck(MeshBuilder mesh)
    {
        AddWreckHull(mesh);
        AddWreckPortholes(mesh);
        // The mast is at the stern, so that it does not hide the submarine.
        using var stern = mesh.PushTransform(-1.5f, 0, 0);
        AddMast(mesh);
        AddTornSail(mesh);
    }

    static void AddWreckHull(MeshBuilder mesh)
    {
        const int Layers = 4;
        for (int i = 0; i < Layers; i++)
        {
            bool isTop = i == Layers - 1;
            mesh.Paint = (isTop ? Palette.Poppy : wood.Mix(Palette.Cocoa, i % 2 * .4f)).WithGloss(.2f);
            using (mesh.PushTransform(i * .12f, i * .55f, 0))
                mesh.AddStandingBox(new(4.4f + .75f * i, .62f, 1.8f + .25f * i), edgeRadius: .3f, steps: 3);
        }
        mesh.Paint = wood.WithGloss(.2f);
        using (mesh.PushTransform(-2, 2.1f, 0)) mesh.AddStandingBox(new(1.9f, 1.2f, 2.2f), edgeRadius: .2f);
        // The bowsprit of the ship.
        mesh.AddTube(radius: .11f, segments: 8, new(3, 2, 0), new(4.6f, 2.9f, 0));
    }

    static void AddWreckPortholes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        for (int i = -2; i <= 2; i++) mesh.AddSphere(new(i * 1.05f + .2f, 1.4f, -1.15f), new Vector3(.2f, .2f, .08f), detail: 3);
    }

    static void AddMast(MeshBuilder mesh)
    {
        mesh.Paint = wood.WithGloss(.2f);
        mesh.AddTube(radius: .15f, segments: 8, new(.2f, 2, .3f), new(.4f, 6.6f, .3f));
        mesh.AddTube(radius: .11f, segments: 8, new(-1.3f, 5.7f, .1f), new(2, 5.5f, .1f));
    }

    // Adds the stripes of the sail, which are torn off at different heights.
    static void AddTornSail(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++)
        {
            int tear = i * i % 3;
            mesh.Paint = (i % 2 == 0 ? Palette.Milk : Palette.Poppy).WithGloss(.1f);
            using (mesh.PushTransform(.35f + i * .58f, 4.7f - .04f * i + .12f * tear, 0))
                mesh.AddBox(new(.6f, 1.8f - .24f * tear, .12f), edgeRadius: .05f);
        }
    }
}
