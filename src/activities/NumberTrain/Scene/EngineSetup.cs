namespace Mobbi.NumberTrain;

/// <summary>Adds the engine to the train, with its face, steaming funnel, and seats for the driver and the cat.</summary>
static class EngineSetup
{
    /// <summary>Adds the engine and its wheels at the front of the train.</summary>
    public static void AddEngine(this Scene scene, Train train)
    {
        var engine = train.Object.AddChild("Engine");
        var side = engine.AddSideParent();
        AddEngineBody(scene, side);
        train.funnelModel = AddFunnelModel(side);
        train.funnel = AddFunnelSteam(scene, train, train.funnelModel);
        AddEngineSeats(train, side);
        train.engineCarriage = engine.Add<Carriage>(carriage => carriage.wheels = engine.AddAxles(carriage, -.9f, -.05f, .95f));
    }

    static void AddEngineBody(Scene scene, SceneObject side)
    {
        // Turned from the front of the engine towards the player.
        const float FaceYaw = 142;
        side.AddPart("Body", EngineModels.Body).Require<ModelRenderer>().Colour = Palette.Ocean;
        // The window of the cab has no collider, so that the player can drag the driver out.
        side.WithBoxCollider(new(2.9f, .85f, 1.1f), new(.1f, .58f, 0));
        side.WithBoxCollider(new(1.3f, .4f, 1.1f), new(EngineModels.CabX, EngineModels.RoofHeight - .2f, 0));
        var face = scene.Add(EngineFace.Toy, EngineModels.FacePosition, FaceYaw, parent: side.Transform);
        face.Transform.Sizing = Sizing.Grid;
    }

    static SceneObject AddFunnelModel(SceneObject side)
    {
        var funnelModel = side.AddPart("Funnel", EngineModels.Funnel, EngineModels.FunnelPosition);
        funnelModel.WithBoxCollider(new(.6f, .9f, .6f), new(0, .45f, 0));
        // A tap on the face of the engine also makes the train whistle.
        const float FaceY = 1.47f;
        funnelModel.WithBoxCollider(new(1.55f, .95f, 1.1f), new(0, FaceY - EngineModels.FunnelPosition.Y, 0));
        return funnelModel;
    }

    static Funnel AddFunnelSteam(Scene scene, Train train, SceneObject funnelModel) => train.Add<Funnel>(funnel =>
    {
        funnel.train = train;
        funnel.model = funnelModel.Transform;
        // Puffs near a station are twice as large, so that the steam has no gaps.
        funnel.minScale = .85f;
        funnel.maxScale = 1.55f;
        funnel.steamBurster = funnelModel.AddChild("Mouth", new(0, .8f, 0)).Transform;
        var steamPrefab = scene.Add("Steam");
        steamPrefab.IsActive = false;
        steamPrefab.AddRenderer(ParticleArt.Puff, RenderRole.Backdrop).Colour = Palette.Milk;
        funnel.steamParticlePrefab = steamPrefab;
    });

    // Adds the driver's seat and the seat on the roof of the engine.
    static void AddEngineSeats(Train train, SceneObject side)
    {
        var driverSeat = side.AddSeat("Driver", new(EngineModels.CabX, EngineModels.DriverSeatHeight, -.1f));
        var roof = side.AddPlate("Roof", EngineModels.Roof, new(EngineModels.CabX, EngineModels.RoofBottom, 0), pegCount: 2);
        var roofSeat = roof.Object.AddSeat("Perch", new(0, Grid.LayerHeight + .02f, -.05f));
        roof.snapPegsForHuman = [roofSeat];
        train.topFlapSnapPeg = roofSeat;
        train.animalSnapPegsOnTrainEngine = [driverSeat, roofSeat];
    }
}
