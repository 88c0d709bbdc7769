namespace Mobbi.NumberTrain;

/// <summary>Puts the train together: an engine with a face, and three carriages for all stations.</summary>
static class TrainSetup
{
    const int Carriages = 3;

    static readonly Colour[] plates = [Palette.Sky, Palette.Honey, Palette.Blossom];
    static readonly Colour[] rims = [Palette.Poppy, Palette.Leaf, Palette.Ocean];

    /// <param name="position">Where it stands at first.</param>
    public static Train AddTrain(this Scene scene, Vector3 position)
    {
        var train = scene.Add("Train", position with { Y = .5f * Tracks.Height }, new(0, -90, 0)).Add<Train>();
        train.puffer = AddEngine(scene, train);
        train.carriages = [.. Enumerable.Range(1, Carriages).Select(place => AddCarriage(scene, train.Object, place))];
        train.aSourceSFX = train.Add<SoundSource>();
        train.aSourceLoop = train.Object.WithLoop("train_loop");
        train.whistleClip = TrainSounds.Book.Clip("toot");
        train.longWhistles = [Sound.Clip("whistle_long_01"), Sound.Clip("whistle_long_02")];
        train.correctClips = [Sound.Clip("correct_answer_01"), Sound.Clip("correct_answer_02")];
        train.incorrectClip = Sound.Clip("incorrect_soft");
        train.brickAppearClip = Sound.Clip("bricks_tumble");
        AddRainbow(scene, train);
        return train;
    }

    // From here on x leads ahead, as it does for all that is drawn.
    static SceneObject Side(SceneObject vehicle) => vehicle.AddChild("Side", default, new(0, 90, 0));

    static SceneObject AddEngine(Scene scene, Train train)
    {
        var engine = train.Object.AddChild("Engine");
        var side = Side(engine);
        side.AddPart("Body", TrainShapes.Engine).Require<ModelRenderer>().Colour = Palette.Ocean;
        // Through the window of the cab the driver can be taken.
        side.Touchable(new(2.9f, .85f, 1.1f), new(.1f, .58f, 0));
        side.Touchable(new(1.3f, .4f, 1.1f), new(TrainShapes.CabX, TrainShapes.Roof - .2f, 0));
        var face = scene.Add(TrainShapes.Face, TrainShapes.Nose, 90 + 52, parent: side.Transform);
        face.Transform.Sizing = Sizing.Grid;
        var chimney = side.AddPart("Funnel", TrainShapes.Chimney, TrainShapes.Funnel);
        chimney.Touchable(new(.6f, .9f, .6f), new(0, .45f, 0));
        // Whoever taps its face wants to hear it too.
        chimney.Touchable(new(1.55f, .95f, 1.1f), new Vector3(.78f, 1.47f, 0) - TrainShapes.Funnel);
        train.funnel = train.Add<Funnel>(funnel =>
        {
            funnel.train = train;
            funnel.chimney = chimney.Transform;
            // Before a station they are twice as large, which leaves no gaps.
            funnel.minScale = .85f;
            funnel.maxScale = 1.55f;
            funnel.steamBurster = chimney.AddChild("Mouth", new(0, .8f, 0)).Transform;
            funnel.steamParticlePrefab = scene.Add("Steam");
            funnel.steamParticlePrefab.IsActive = false;
            funnel.steamParticlePrefab.AddRenderer(ParticleArt.Puff, RenderRole.Backdrop).Colour = Palette.Milk;
        });
        var seat = Seat(side, "Driver", new(TrainShapes.CabX, TrainShapes.BenchHeight, -.1f));
        var roof = AddPlate(side, "Roof", TrainShapes.RoofPlate, new(TrainShapes.CabX, TrainShapes.RoofBottom, 0), pegs: 2);
        var perch = Seat(roof.Object, "Perch", new(0, Grid.Layer + .02f, -.05f));
        roof.snapPegsForHuman = [perch];
        train.topFlapSnapPeg = perch;
        train.animalSnapPegsOnTrainEngine = [seat, perch];
        train.engineCarriage = engine.Add<Carriage>(carriage => carriage.wheels = AddAxles(engine, carriage, -.9f, -.05f, .95f));
        return chimney;
    }

    static Carriage AddCarriage(Scene scene, SceneObject train, int place)
    {
        var sceneObject = train.AddChild($"Carriage {place}", new(0, 0, place * Train.CarriageLength));
        var carriage = sceneObject.Add<Carriage>();
        var side = Side(sceneObject);
        side.AddPart("Frame", TrainShapes.Carriage);
        side.WithBox(new(2.4f, .9f, 1.2f), new(0, .55f, 0), isTrigger: true);
        var plate = AddPlate(side, "Plate", TrainShapes.Plate, new(0, TrainShapes.DeckHeight - Grid.Layer, 0), pegs: 3);
        plate.snapPegsForHuman = [.. Pegs(3).Select(x => Seat(plate.Object, "Seat", new(x, Grid.Layer + .02f, -.05f)))];
        carriage.snapPegsForHuman = plate.snapPegsForHuman;
        carriage.body = plate.Require<ModelRenderer>();
        carriage.colors = plates;
        carriage.wheelColors = rims;
        carriage.wheels = AddAxles(sceneObject, carriage, -.7f, .7f);
        carriage.numberPegs = [.. Pegs(3).Select(x => side.AddChild("Number peg", new(x, TrainShapes.DeckHeight, 0)).Add<NumberPeg>())];
        // Both open outwards.
        carriage.cargoCabins = [AddCabin(sceneObject, carriage, 1), AddCabin(sceneObject, carriage, -1)];
        carriage.fixed123BrickCompound = AddFixedBricks(side);
        return carriage;
    }

    static IEnumerable<float> Pegs(int count) => Enumerable.Range(0, count).Select(i => (i - (count - 1) / 2f) * Grid.PegSpacing);

    // A part of the train that can be built on. Fingers go through to the train.
    static KiroBrick AddPlate(SceneObject side, string name, Model model, Vector3 position, int pegs)
    {
        var plate = side.AddPart(name, model, position);
        float half = pegs * Grid.PegSpacing / 2 - .04f;
        return plate.Add<KiroBrick>(brick =>
        {
            brick.isBase = true;
            brick.Interactable = false;
            brick.pegs = [.. Pegs(pegs).Select(x => plate.AddChild("Peg", new(x, Grid.Layer, 0)).Transform)];
            brick.polygonCollider2d = plate.Add<Silhouette>(side => side.Corners =
                [new(half, .03f), new(half, Grid.Layer - .03f), new(-half, Grid.Layer - .03f), new(-half, .03f)]);
        });
    }

    static BaseSnapPeg Seat(SceneObject parent, string name, Vector3 position) =>
        parent.AddChild(name, position, new(0, 180, 0)).Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true);

    static Transform[] AddAxles(SceneObject vehicle, Carriage carriage, params float[] ahead)
    {
        SceneObject[] axles = [.. ahead.Select(x => vehicle.AddPart("Wheels", TrainShapes.Wheels, new(0, TrainShapes.Wheel, -x)))];
        carriage.rims = [.. axles.Select(static axle => axle.Require<ModelRenderer>())];
        foreach (var rim in carriage.rims) rim.Colour = Palette.Poppy;
        return [.. axles.Select(static axle => axle.Transform)];
    }

    /// <param name="end">1 is the hind one, which is heard.</param>
    static Cabin AddCabin(SceneObject vehicle, Carriage carriage, int end)
    {
        float half = TrainShapes.BoxSize.X;
        float height = TrainShapes.BoxSize.Y;
        var box = vehicle.AddChild("Cabin", new(0, TrainShapes.DeckHeight, end * half), new(0, end > 0 ? 180 : 0, 0));
        // Its wall is at its own -z.
        var visual = box.AddChild("Box", default, new(0, end > 0 ? -90 : 90, 0));
        visual.AddRenderer(end > 0 ? TrainShapes.Cabin : TrainShapes.OtherCabin);
        var hinge = box.AddChild("Hinge", new(0, height, -half));
        var lid = hinge.AddPart("Lid", TrainShapes.Lid, default, new(0, -90, 0));
        // Behind whoever sits in it.
        box.Touchable(new(.1f, height + .1f, 2 * half), new(-end * .6f, height / 2, 0));
        var seat = box.AddChild("Seat", new(0, .05f, 0), new(0, end > 0 ? 90 : -90, 0));
        var cabin = box.Add<Cabin>();
        cabin.flapTransform = hinge.Transform;
        cabin.painted = [visual.Require<ModelRenderer>(), lid.Require<ModelRenderer>()];
        cabin.snapPegForHuman = seat.Add<CabinSnapPeg>(peg =>
        {
            peg.cabin = cabin;
            peg.IsSitPegForHuman = true;
        });
        cabin.aSource = box.Add<SoundSource>();
        cabin.openClip = Sound.Clip("box_open");
        cabin.closeClip = Sound.Clip("box_close");
        cabin.promptClip = Sound.Clip("brick_prompt");
        box.IsActive = false;
        return cabin;
    }

    static SceneObject AddFixedBricks(SceneObject side)
    {
        var bricks = side.AddChild("One two three", new(0, TrainShapes.DeckHeight, 0));
        foreach (var (i, x) in Pegs(3).Index())
            bricks.AddPart($"{i + 1}", BrickShapes.Numbers[i + 1], new(x, 0, 0)).Require<ModelRenderer>().Colour =
                BrickShapes.NumberColours[i + 1];
        Seat(bricks, "High seat", new(0, BrickShapes.Number + .02f, -.05f));
        bricks.IsActive = false;
        return bricks;
    }

    static void AddRainbow(Scene scene, Train train)
    {
        var rainbow = scene.Add(FunnelRainbow.Design, parent: train.Transform);
        rainbow.Transform.Sizing = Sizing.Grid;
        rainbow.Transform.LocalPosition = new(0, TrainShapes.Funnel.Y + .6f, -TrainShapes.Funnel.X);
        var body = rainbow.Require<RiggedModelRenderer>();
        train.rainbow = rainbow.Add<TrainRainbow>(show =>
        {
            show.animator = rainbow.Require<Animator>();
            show.leftCloud = body[Joint.ArmLeft]!;
            show.rightCloud = body[Joint.ArmRight]!;
            show.bow = body[Joint.Body]!;
            show.cloudPuffCLip = Sound.Clip("sfx_boing_small");
            show.rainbowHarpClip = Sound.Clip("harp_gliss");
            show.rainbowAppearClips = [Sound.Clip("rainbow_appear"), Sound.Clip("rainbow")];
            Touch(show.leftCloud, show.LeftCloudTap, new(1.2f, .8f, .6f));
            Touch(show.rightCloud, show.RightCloudTap, new(1.2f, .8f, .6f));
            Touch(show.bow, show.RainbowTapped, new(2.6f, .7f, .3f), new(0, 1.4f, 0));
        });
        rainbow.IsActive = false;

        static void Touch(Transform part, Action tapped, Vector3 size, Vector3 centre = default)
        {
            part.Object.Touchable(size, centre);
            part.Object.WhenTapped(tapped);
        }
    }
}
