namespace Mobbi.NumberTrain;

/// <summary>Builds the train: an engine with a face, and three carriages.</summary>
static class TrainSetup
{
    const int CarriageCount = 3;

    /// <summary>Adds the train to the scene.</summary>
    /// <param name="position">Initial position. The height is ignored.</param>
    public static Train AddTrain(this Scene scene, Vector3 position)
    {
        var train = scene.Add("Train", position with { Y = .5f * RailwayTracks.TrainHeight }, new(0, -90, 0)).Add<Train>();
        scene.AddEngine(train);
        train.carriages = [.. Enumerable.Range(1, CarriageCount).Select(number => train.Object.AddCarriage(number))];
        train.aSourceSFX = train.Add<SoundSource>();
        train.aSourceLoop = train.Object.AddSoundLoop("train_loop");
        train.whistleClip = TrainSounds.Book.GetClip("toot");
        train.longWhistles = [Sound.GetClip("whistle_long_01"), Sound.GetClip("whistle_long_02")];
        train.correctClips = [Sound.GetClip("correct_answer_01"), Sound.GetClip("correct_answer_02")];
        train.incorrectClip = Sound.GetClip("incorrect_soft");
        train.brickAppearClip = Sound.GetClip("bricks_tumble");
        AddRainbow(scene, train);
        return train;
    }

    // Adds the inactive rainbow that comes out of the engine's funnel.
    static void AddRainbow(Scene scene, Train train)
    {
        var sceneObject = scene.Add(FunnelRainbow.RainbowToy, parent: train.Transform);
        sceneObject.Transform.Sizing = Sizing.Grid;
        sceneObject.Transform.LocalPosition = new(0, EngineModels.FunnelPosition.Y + .6f, -EngineModels.FunnelPosition.X);
        var body = sceneObject.Require<RiggedModelRenderer>();
        train.rainbow = sceneObject.Add<TrainRainbow>(rainbow =>
        {
            rainbow.animator = sceneObject.Require<Animator>();
            rainbow.leftCloud = body[FunnelRainbow.LeftCloud]!;
            rainbow.rightCloud = body[FunnelRainbow.RightCloud]!;
            rainbow.bow = body[FunnelRainbow.ColouredArc]!;
            rainbow.cloudPuffCLip = Sound.GetClip("sfx_boing_small");
            rainbow.rainbowHarpClip = Sound.GetClip("harp_gliss");
            rainbow.rainbowAppearClips = [Sound.GetClip("rainbow_appear"), Sound.GetClip("rainbow")];
            AddTapResponse(rainbow.leftCloud, rainbow.LeftCloudTap, new(1.2f, .8f, .6f));
            AddTapResponse(rainbow.rightCloud, rainbow.RightCloudTap, new(1.2f, .8f, .6f));
            AddTapResponse(rainbow.bow, rainbow.RainbowTapped, new(2.6f, .7f, .3f), new(0, 1.4f, 0));
        });
        sceneObject.IsActive = false;

        static void AddTapResponse(Transform part, Action onTap, Vector3 size, Vector3 centre = default)
        {
            part.Object.AddTouchArea(size, centre);
            part.Object.AddTapHandler(onTap);
        }
    }
}
