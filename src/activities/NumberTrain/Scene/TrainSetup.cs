namespace Mobbi.NumberTrain;

/// <summary>Builds the train: an engine with a face, and three carriages.</summary>
static class TrainSetup
{
    const int CarriageCount = 3;

    static readonly Colour[] plateColours = [Palette.Sky, Palette.Honey, Palette.Blossom];
    static readonly Colour[] wheelColours = [Palette.Poppy, Palette.Leaf, Palette.Ocean];

    /// <summary>Adds the train to the scene.</summary>
    /// <param name="position">Initial position. The height is ignored.</param>
    public static Train AddTrain(this Scene scene, Vector3 position)
    {
        var train = scene.Add("Train", position with { Y = .5f * RailwayTracks.TrainHeight }, new(0, -90, 0)).Add<Train>();
        AddEngine(scene, train);
        train.carriages = [.. Enumerable.Range(1, CarriageCount).Select(number => AddCarriage(scene, train.Object, number))];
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

    // Adds a parent for the models of an engine or a carriage. The models are drawn from the side, with the x axis pointing forwards.
    static SceneObject AddSideParent(SceneObject vehicle) => vehicle.AddChild("Side", default, new(0, 90, 0));

    static void AddEngine(Scene scene, Train train)
    {
        var engine = train.Object.AddChild("Engine");
        var side = AddSideParent(engine);
        AddEngineBody(scene, side);
        train.funnelModel = AddFunnelModel(side);
        train.funnel = AddFunnelSteam(scene, train, train.funnelModel);
        AddEngineSeats(train, side);
        train.engineCarriage = engine.Add<Carriage>(carriage => carriage.wheels = AddAxles(engine, carriage, -.9f, -.05f, .95f));
    }

    static void AddEngineBody(Scene scene, SceneObject side)
    {
        // Turned from the front of the engine towards the player.
        const float FaceYaw = 142;
        side.AddPart("Body", TrainShapes.Engine).Require<ModelRenderer>().Colour = Palette.Ocean;
        // The window of the cab has no collider, so that the player can drag the driver out.
        side.AddTouchArea(new(2.9f, .85f, 1.1f), new(.1f, .58f, 0));
        side.AddTouchArea(new(1.3f, .4f, 1.1f), new(TrainShapes.CabX, TrainShapes.RoofHeight - .2f, 0));
        var face = scene.Add(TrainShapes.Face, TrainShapes.FacePosition, FaceYaw, parent: side.Transform);
        face.Transform.Sizing = Sizing.Grid;
    }

    static SceneObject AddFunnelModel(SceneObject side)
    {
        var funnelModel = side.AddPart("Funnel", TrainShapes.Chimney, TrainShapes.FunnelPosition);
        funnelModel.AddTouchArea(new(.6f, .9f, .6f), new(0, .45f, 0));
        // A tap on the face of the engine also makes the train whistle.
        funnelModel.AddTouchArea(new(1.55f, .95f, 1.1f), new Vector3(.78f, 1.47f, 0) - TrainShapes.FunnelPosition);
        return funnelModel;
    }

    static Funnel AddFunnelSteam(Scene scene, Train train, SceneObject funnelModel) => train.Add<Funnel>(funnel =>
    {
        funnel.train = train;
        funnel.chimney = funnelModel.Transform;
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
        var driverSeat = AddSeat(side, "Driver", new(TrainShapes.CabX, TrainShapes.DriverSeatHeight, -.1f));
        var roof = AddPlate(side, "Roof", TrainShapes.RoofPlate, new(TrainShapes.CabX, TrainShapes.RoofBottom, 0), pegCount: 2);
        var roofSeat = AddSeat(roof.Object, "Perch", new(0, Grid.LayerHeight + .02f, -.05f));
        roof.snapPegsForHuman = [roofSeat];
        train.topFlapSnapPeg = roofSeat;
        train.animalSnapPegsOnTrainEngine = [driverSeat, roofSeat];
    }

    // Adds a carriage to the train.
    static Carriage AddCarriage(Scene scene, SceneObject train, int number)
    {
        var sceneObject = train.AddChild($"Carriage {number}", new(0, 0, number * Train.CarriageLength));
        var carriage = sceneObject.Add<Carriage>();
        var side = AddSideParent(sceneObject);
        side.AddPart("Frame", TrainShapes.Carriage);
        side.WithBoxCollider(new(2.4f, .9f, 1.2f), new(0, .55f, 0), isTrigger: true);
        var plate = AddPlate(side, "Plate", TrainShapes.Plate, new(0, TrainShapes.PlateHeight - Grid.LayerHeight, 0), pegCount: 3);
        plate.snapPegsForHuman = [.. GetPegPositions(3).Select(x => AddSeat(plate.Object, "Seat", new(x, Grid.LayerHeight + .02f, -.05f)))];
        carriage.snapPegsForHuman = plate.snapPegsForHuman;
        carriage.body = plate.Require<ModelRenderer>();
        carriage.colors = plateColours;
        carriage.wheelColors = wheelColours;
        carriage.wheels = AddAxles(sceneObject, carriage, -.7f, .7f);
        carriage.numberPegs =
            [.. GetPegPositions(3).Select(x => side.AddChild("Number peg", new(x, TrainShapes.PlateHeight, 0)).Add<NumberPeg>())];
        // The two halves of the cargo box open to opposite sides.
        carriage.cargoCabins = [AddCabin(sceneObject, isRear: true), AddCabin(sceneObject, isRear: false)];
        carriage.fixed123BrickCompound = AddFixedBricks(side);
        return carriage;
    }

    // Returns the x coordinates of a row of pegs, centred at 0.
    static IEnumerable<float> GetPegPositions(int count) =>
        Enumerable.Range(0, count).Select(i => (i - (count - 1) / 2f) * Grid.PegSpacing);

    // Adds a part of the train on which the player can build. Touches pass through it, so that the player can drag the train there.
    static KiroBrick AddPlate(SceneObject side, string name, Model model, Vector3 position, int pegCount)
    {
        var plate = side.AddPart(name, model, position);
        return plate.Add<KiroBrick>(brick =>
        {
            brick.isBase = true;
            brick.Interactable = false;
            brick.pegs = [.. GetPegPositions(pegCount).Select(x => plate.AddChild("Peg", new(x, Grid.LayerHeight, 0)).Transform)];
            brick.polygonCollider2d = AddSilhouette();
        });

        Silhouette AddSilhouette()
        {
            const float Bottom = .03f;
            const float Top = Grid.LayerHeight - .03f;
            float halfWidth = pegCount * Grid.PegSpacing / 2 - .04f;
            return plate.Add<Silhouette>(silhouette => silhouette.Corners =
                [new(halfWidth, Bottom), new(halfWidth, Top), new(-halfWidth, Top), new(-halfWidth, Bottom)]);
        }
    }

    static BaseSnapPeg AddSeat(SceneObject parent, string name, Vector3 position) =>
        parent.AddChild(name, position, new(0, 180, 0)).Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true);

    // Adds the axles of an engine or a carriage at the given x coordinates.
    static Transform[] AddAxles(SceneObject vehicle, Carriage carriage, params float[] positions)
    {
        SceneObject[] axles =
            [.. positions.Select(x => vehicle.AddPart("Wheels", TrainShapes.Wheels, new(0, TrainShapes.WheelRadius, -x)))];
        carriage.rims = [.. axles.Select(static axle => axle.Require<ModelRenderer>())];
        foreach (var rim in carriage.rims) rim.Colour = Palette.Poppy;
        return [.. axles.Select(static axle => axle.Transform)];
    }

    /// <summary>Adds the front or rear half of the cargo box to a carriage, with its lid and seat.</summary>
    /// <param name="isRear">True for the rear half, false for the front half.</param>
    static Cabin AddCabin(SceneObject vehicle, bool isRear)
    {
        const float HalfWidth = TrainShapes.BoxHalfWidth;
        const float Height = TrainShapes.BoxHeight;
        int endSign = isRear ? 1 : -1;
        float boxYaw = isRear ? 180 : 0;
        // The model and the figure in the box have the same direction at both ends, although the outer wall of the box is always at -z.
        float modelYaw = -90 * endSign;
        var box = vehicle.AddChild("Cabin", new(0, TrainShapes.PlateHeight, endSign * HalfWidth), new(0, boxYaw, 0));
        var visual = box.AddChild("Box", default, new(0, modelYaw, 0));
        visual.AddRenderer(isRear ? TrainShapes.RearCabin : TrainShapes.FrontCabin);

        var hinge = box.AddChild("Hinge", new(0, Height, -HalfWidth));
        var lid = hinge.AddPart("Lid", TrainShapes.Lid, default, new(0, -90, 0));

        // The collider is behind the seat, so that the player can drag a figure out of the box.
        box.AddTouchArea(new(.1f, Height + .1f, 2 * HalfWidth), new(-endSign * .6f, Height / 2, 0));

        var cabin = box.Add<Cabin>();
        cabin.flapTransform = hinge.Transform;
        cabin.tintedParts = [visual.Require<ModelRenderer>(), lid.Require<ModelRenderer>()];
        AddCabinSeat(box, cabin, yaw: -modelYaw);
        SetCabinSounds(cabin);
        box.IsActive = false;
        return cabin;
    }

    static void AddCabinSeat(SceneObject box, Cabin cabin, float yaw)
    {
        var seat = box.AddChild("Seat", new(0, .05f, 0), new(0, yaw, 0));
        cabin.snapPegForHuman = seat.Add<CabinSnapPeg>(peg =>
        {
            peg.cabin = cabin;
            peg.IsSitPegForHuman = true;
        });
    }

    static void SetCabinSounds(Cabin cabin)
    {
        cabin.aSource = cabin.Add<SoundSource>();
        cabin.openClip = Sound.GetClip("box_open");
        cabin.closeClip = Sound.GetClip("box_close");
        cabin.promptClip = Sound.GetClip("brick_prompt");
    }

    // Adds the three fixed bricks that a carriage has at the party station, with a seat on top.
    static SceneObject AddFixedBricks(SceneObject side)
    {
        var bricks = side.AddChild("One two three", new(0, TrainShapes.PlateHeight, 0));
        foreach (var (i, x) in GetPegPositions(3).Index())
        {
            int number = i + 1;
            var brick = bricks.AddPart($"{number}", BrickShapes.NumberBricks[number], new(x, 0, 0));
            brick.Require<ModelRenderer>().Colour = BrickShapes.NumberColours[number];
        }
        AddSeat(bricks, "High seat", new(0, BrickShapes.NumberHeight + .02f, -.05f));
        bricks.IsActive = false;
        return bricks;
    }

    // Adds the inactive rainbow that comes out of the engine's funnel.
    static void AddRainbow(Scene scene, Train train)
    {
        var sceneObject = scene.Add(FunnelRainbow.RainbowToy, parent: train.Transform);
        sceneObject.Transform.Sizing = Sizing.Grid;
        sceneObject.Transform.LocalPosition = new(0, TrainShapes.FunnelPosition.Y + .6f, -TrainShapes.FunnelPosition.X);
        var body = sceneObject.Require<RiggedModelRenderer>();
        train.rainbow = sceneObject.Add<TrainRainbow>(rainbow =>
        {
            rainbow.animator = sceneObject.Require<Animator>();
            rainbow.leftCloud = body[FunnelRainbow.LeftCloud]!;
            rainbow.rightCloud = body[FunnelRainbow.RightCloud]!;
            rainbow.bow = body[FunnelRainbow.Bow]!;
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
