namespace Mobbi.SpaceExplorers;

/// <summary>
/// Prefabs of the surface sections that make up the planet: three with flag holes, three with hills and three with geysers.
/// </summary>
sealed class PlanetSurfacePrefabs(SubScene scene, PlanetMissionController game)
{
    /// <summary>Adds the surface section prefabs and their spawn points around the planet.</summary>
    public void Build()
    {
        game.planetSurfaceScenesPoints = [AddPoint(8), AddPoint(24), AddPoint(40)];
        game.planetSurfaceHillsPoints = [AddPoint(0), AddPoint(16), AddPoint(32)];
        AddFlagSurfaces();
        AddHillSurfaces();
        AddGeyserSurfaces();

        PlanetSurface[] surfaces = [.. game.surfaceScenesTemplates, .. game.surfaceHillsTemplates, .. game.surfaceGeyserTemplates];
        foreach (var surface in surfaces)
        {
            surface.stones =
                [.. surface.Object.GetAllInChildren<ModelRenderer>(includeInactive: true).Where(static part => part.Name is "Stone")];
            surface.Object.IsActive = false;
        }
    }

    PlanetSurfacePoint AddPoint(float x)
    {
        var point = scene.Add<PlanetSurfacePoint>(PlanetLoop.GetPointOnGround(x), $"Ground at {x}");
        point.Add<LoopingPosition>();
        return point;
    }

    void AddFlagSurfaces()
    {
        game.surfaceScenesTemplates =
        [
            AddSurface("Crystal hole", static surface =>
            {
                AddStone(surface, SurfaceModels.Crater, new(-3.4f, 0, 3.4f), scale: 1.2f);
                AddCrystal(surface, new(3.2f, 0, 3), scale: 1);
                AddCrystal(surface, new(-2.6f, 0, 3.6f), scale: .6f);
            }),
            AddSurface("Mast hole", static surface =>
            {
                AddStone(surface, SurfaceModels.Hill, new(3.2f, 0, 5), scale: .9f);
                surface.AddPart("Mast", SurfaceModels.WeatherMast, new(-2.8f, 0, 3));
            }),
            AddSurface("Arch hole", static surface =>
            {
                AddStone(surface, SurfaceModels.Arch, new(-.4f, .2f, 4.6f), scale: 1.5f);
                AddStone(surface, SurfaceModels.Crater, new(4, 0, 2.8f), scale: .8f);
            }),
        ];
        foreach (var surface in game.surfaceScenesTemplates)
            surface.flagSnapPegPositions = [FlagHolePrefab.AddTo(surface, game, -.8f), FlagHolePrefab.AddTo(surface, game, .9f)];
    }

    PlanetSurface AddSurface(string name, Action<SceneObject> addObjects)
    {
        var surface = scene.Add(name);
        addObjects(surface);
        return surface.Add<PlanetSurface>();
    }

    static void AddStone(SceneObject surface, Model model, Vector3 position, float scale)
    {
        var stone = surface.AddChild("Stone", position, scale: scale).WithModel(model);
        stone.Transform.Sizing = Sizing.Toy;
    }

    static void AddCrystal(SceneObject surface, Vector3 position, float scale)
    {
        var crystal = surface.AddChild("Crystal", position, scale: scale).WithModel(SurfaceModels.Crystals);
        crystal.Transform.Sizing = Sizing.Toy;
        crystal.AddTouchArea(new(2.6f, 2.8f, 1.5f), new(0, 1.2f, 0));
        crystal.AddTapResponse(sound: "lamp_chime");
    }

    void AddHillSurfaces() => game.surfaceHillsTemplates =
    [
        AddSurface("Craters", static surface =>
        {
            AddStone(surface, SurfaceModels.Crater, new(-1.6f, 0, 3), scale: 1.5f);
            AddStone(surface, SurfaceModels.Crater, new(2.4f, 0, 4.6f), scale: 1);
            AddStone(surface, SurfaceModels.Hill, new(.6f, 0, 6), scale: 1);
        }),
        AddSurface("Crystals", static surface =>
        {
            AddStone(surface, SurfaceModels.Hill, new(0, 0, 5.4f), scale: 1.3f);
            AddCrystal(surface, new(-2.4f, 0, 2.8f), scale: 1.2f);
            AddCrystal(surface, new(2.8f, 0, 3.4f), scale: .8f);
        }),
        AddSurface("Arch", static surface => AddStone(surface, SurfaceModels.Arch, new(0, .2f, 4), scale: 1.9f)),
    ];

    void AddGeyserSurfaces()
    {
        var geysers = new GeyserPrefab(scene, game);
        game.surfaceGeyserTemplates =
        [
            AddSurface("Geyser", surface =>
            {
                geysers.AddGeyser(surface, x: -1);
                AddStone(surface, SurfaceModels.Hill, new(2.8f, 0, 5.4f), scale: 1);
            }),
            AddSurface("Two geysers", surface =>
            {
                geysers.AddGeyser(surface, x: -2.2f);
                geysers.AddGeyser(surface, x: 2.4f);
            }),
            AddSurface("Boulders", geysers.AddRowWithBoulders),
        ];
        foreach (var surface in game.surfaceGeyserTemplates)
            surface.snapPegPositions =
                [.. surface.Object.GetAllInChildren<Geyser>(includeInactive: true).Select(static geyser => geyser.snapPeg)];
    }
}
