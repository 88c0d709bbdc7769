namespace Mobbi.SpaceExplorers;

/// <summary>Geysers that explorers can float on. There are single geysers, and rows of three that blow boulders to one another.</summary>
sealed class GeyserPrefab(SubScene scene, PlanetMissionController game)
{
    static readonly Model cone = Model.Create(mesh =>
    {
        Vector2[] coneProfile =
        [
            new(0, -.4f), new(1.5f, -.4f), new(1.5f, 0), new(1, .35f),
            new(.66f, .95f), new(.42f, .95f), new(.36f, .25f), new(0, .25f),
        ];
        mesh.SetPaint(Paint.Tinted.WithGloss(.1f)).AddRevolved(segments: 26, edgeRadius: .1f, coneProfile);
        using (mesh.PushTransform(0, .7f, 0))
            mesh.SetPaint(new Colour(0x39405F)).AddCylinder(radius: .4f, height: .05f, edgeRadius: .02f, segments: 18);
    });

    /// <summary>Adds a geyser to a surface section.</summary>
    /// <param name="geyserRow">Controller of the row that the geyser belongs to, or null for a single geyser.</param>
    public Geyser AddGeyser(SceneObject surface, float x, GeyserController? geyserRow = null)
    {
        var sceneObject = surface.AddChild("Geyser", new(x, 0, -.2f));
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddChild("Stone").WithModel(cone);
        sceneObject.AddTouchArea(new(2.6f, 1.6f, 2), new(0, .5f, 0));
        return sceneObject.Add<Geyser>(geyser =>
        {
            geyser.game = game;
            geyser.controller = geyserRow;
            geyser.snapPeg = sceneObject.AddChild("Seat", new(0, 2, 0), new(0, 0, 0)).Add<BaseSnapPeg>();
            AddSteam(geyser);
            geyser.bubbles =
            [
                AddBubble(sceneObject, SpaceBubble.EmissionType.Bubble),
                AddBubble(sceneObject, SpaceBubble.EmissionType.Dust),
                AddBubble(sceneObject, SpaceBubble.EmissionType.Fart),
            ];
        });
    }

    void AddSteam(Geyser geyser)
    {
        Vector3 opening = new(0, 1, 0);
        geyser.puff = scene.AddBurst(PlanetDust.CreatePuff(burstCount: 7), opening, geyser.Transform, seconds: .3f);
        geyser.burst = scene.AddBurst(PlanetDust.CreatePuff(burstCount: 16), opening, geyser.Transform, seconds: .3f);
        geyser.updraft = scene.AddBurst(PlanetDust.CreatePuff(burstCount: 0), opening, geyser.Transform);
        geyser.updraft.Rate = 14;
        geyser.updraft.Loops = true;
    }

    static SceneObject AddBubble(SceneObject geyser, SpaceBubble.EmissionType type)
    {
        var bubble = geyser.AddChild($"{type}", new(0, 1.3f, -.2f));
        if (type == SpaceBubble.EmissionType.Bubble) bubble.AddRenderer(ParticleArt.Bubble, new(1.3f, 1.3f));
        else bubble.WithModel(ParticleArt.Puff, type == SpaceBubble.EmissionType.Fart ? new(0x9ED45C) : new(0xE8F2FA));
        bubble.AddTouchArea(.8f);
        bubble.Add<SpaceBubble>().emissionType = type;
        bubble.IsActive = false;
        return bubble;
    }

    /// <summary>Adds a row of three geysers with two boulders to a surface section.</summary>
    public void AddRowWithBoulders(SceneObject surface)
    {
        var geyserRow = surface.Add<GeyserController>();
        geyserRow.geysers =
            [AddGeyser(surface, x: -2.5f, geyserRow), AddGeyser(surface, x: 0, geyserRow), AddGeyser(surface, x: 2.5f, geyserRow)];
        geyserRow.boulders = [AddBoulder(surface), AddBoulder(surface)];
    }

    static Boulder AddBoulder(SceneObject surface)
    {
        var sceneObject = surface.AddChild("Boulder");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddTouchArea(1.1f, new(0, 1.7f, 0));
        var pivot = sceneObject.AddChild("Middle", new(0, 1.75f, 0));
        var visual = pivot.AddChild("Look");
        visual.AddChild("Stone", scale: 1.25f).WithModel(SkyModels.Rock);
        return sceneObject.Add<Boulder>(boulder => boulder.model = visual.Transform);
    }
}
