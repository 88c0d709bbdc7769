namespace Mobbi.NumberTrain;

/// <summary>
/// Adds the party station: a square at dusk with a kiosk, lanterns, a chair, and the props that the player can give to the riders.
/// </summary>
static class CelebrationStationSetup
{
    /// <summary>Z coordinate of the party props on the ground.</summary>
    const float FrontZ = -3.6f;

    /// <summary>Z coordinate at which the player drags the party props.</summary>
    const float CarriedZ = -3.2f;

    static readonly Colour[] balloonColours = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];

    /// <summary>Adds the scenery and the props of the party, and the large balloon of the numbers station.</summary>
    public static void AddParty(this Scene scene, CelebrationStation station, NumbersStation numbers)
    {
        station.balloonPrefab = AddBalloon(scene);
        station.cakePrefab = AddCake(scene);
        station.openClip = Sound.GetClip("shutter_open");
        station.closeClip = Sound.GetClip("shutter_close");
        AddKiosk(scene, station);
        AddChair(scene, station);
        AddCakeTable(scene, station);
        // The left balloon is behind the riders.
        station.balloonPositions = [new(-4.4f, 0, -2), new(3.45f, 0, FrontZ + .6f)];

        AddConfettiPresent(scene, station);
        var bubblePresent = AddBubblePresent(scene, station);
        AddRainbowPresent(scene, station);
        AddBigBalloon(scene, numbers, bubblePresent.squirter);

        AddLanterns(scene, station.Transform);
        scene.Add(Toy.Bunting(width: 30), new(0, 5.4f, 3.4f), parent: station.Transform).DisableColliders();
        station.OnTrainArrived += () =>
        {
            foreach (var kid in Train.Instance.trainKids) kid.Celebration();
        };
    }

    static void AddCakeTable(Scene scene, CelebrationStation station)
    {
        const float X = 2.4f;
        scene.Add(Toy.RoundTable(Palette.Milk, Palette.Plum, radius: 1.1f), new(X, 0, FrontZ), scale: .62f, parent: station.Transform)
            .MakeCollidersTriggers();
        station.cakePositions = [new(station.Transform.Position.X + X, CelebrationModels.TableHeight, FrontZ)];
    }

    // Adds a row of paper lanterns above the party, on a sagging string.
    static void AddLanterns(Scene scene, Transform ground)
    {
        float[] lanternXs = [-6.2f, -3.9f, -1.3f, 1.3f, 3.9f, 6.2f];
        foreach (var (i, x) in lanternXs.Index())
        {
            float height = 5.3f - .25f * MathF.Cos(x);
            scene.Add(Toy.PaperLantern(balloonColours[i]), new(x, height, 3.2f), parent: ground)
                .MakeCollidersTriggers().AddTapResponse(sound: "lamp_click");
        }
    }

    static void AddConfettiPresent(Scene scene, CelebrationStation station) =>
        AddPresent<ConfettiPresent>(scene, station, x: -2.55f, Palette.Poppy, Palette.Honey, "confetti_loop", present =>
            present.confettiEmiters = [AddConfetti(scene, present.Object)]);

    static BubblePresent AddBubblePresent(Scene scene, CelebrationStation station)
    {
        var present = AddPresent<BubblePresent>(scene, station, x: -1.7f, Palette.Sky, Palette.Milk, "bubbles_loop", static present =>
        {
            var leftNozzle = AddNozzle(present.Object, x: -.25f);
            var rightNozzle = AddNozzle(present.Object, x: .25f);
            present.squirter = present.Object.AddBubbleSquirter<Bubble>(1.1f, leftNozzle, rightNozzle);
        });
        present.squirter.squirtVelocity = 9;
        present.squirter.loop = present.loop;
        return present;
    }

    static Transform AddNozzle(SceneObject sceneObject, float x) => sceneObject.AddChild("Nozzle", new(x, 1, 0)).Transform;

    // Adds a confetti emitter. Its rate is 0 until the present opens.
    static ParticleSystem AddConfetti(Scene scene, SceneObject sceneObject)
    {
        var particles = scene.Add(ParticleEffect.Confetti, new(0, .9f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
        particles.Loops = true;
        particles.PlaysOnStart = true;
        particles.Bursts.Clear();
        particles.Rate = 0;
        particles.Speed = (7, 12);
        return particles;
    }

    static T AddPresent<T>(
        Scene scene, CelebrationStation station, float x, Colour paper, Colour ribbon, string loopSound, Action<T> configure)
        where T : Present, new()
    {
        var position = new Vector3(x, 0, FrontZ) + station.Transform.Position;
        var sceneObject = scene.Add(Toy.Present(paper, ribbon), position, scale: 1.35f, name: typeof(T).Name).MakeCollidersTriggers();
        return sceneObject.Add<T>(present =>
        {
            present.dragZPos = CarriedZ;
            present.sizeInHands = .85f;
            present.offsetInHands = .55f;
            present.animator = sceneObject.Require<Animator>();
            present.rattleClip = Sound.GetClip("box_rattle");
            present.loop = sceneObject.Add<FadingLoop>(loop => loop.source = sceneObject.AddSoundLoop(loopSound));
            configure(present);
        });
    }

    static void AddRainbowPresent(Scene scene, CelebrationStation station)
    {
        var position = station.Transform.Position;
        var rainbow = scene.Add("Rainbow over the party", position + new Vector3(.4f, 2.75f, .9f), scale: .8f)
            .AddRainbow<RainbowOnClouds>(CelebrationModels.Cloud);
        var bagPosition = position + new Vector3(-.88f, 0, FrontZ);
        var bag = scene.Add(Toy.GiftBag(Palette.Plum, Palette.Honey), bagPosition, scale: 1.35f, name: nameof(RainbowPresent))
            .MakeCollidersTriggers();
        bag.Add<RainbowPresent>(present =>
        {
            present.dragZPos = CarriedZ;
            present.sizeInHands = .85f;
            present.offsetInHands = .75f;
            present.rainbow = rainbow;
            present.cludPuffCLip = Sound.GetClip("sfx_default_cloud_puff");
        });
        rainbow.cloudPeg2 = bag.AddChild("Opening", new(0, 1.2f, 0)).Transform;
    }

    static SceneObject AddBalloon(Scene scene)
    {
        var sceneObject = scene.Add(Toy.Balloon());
        sceneObject.IsActive = false;
        sceneObject.Transform.LocalScale = new(1.25f);
        sceneObject.MakeCollidersTriggers();
        sceneObject.Add<Balloon>(balloon =>
        {
            balloon.dragZPos = CarriedZ;
            balloon.topPartCollider = sceneObject.Require<Collider>();
            balloon.modelRenderer = sceneObject.Require<RiggedModelRenderer>();
            balloon.animator = sceneObject.Require<Animator>();
            balloon.colours = balloonColours;
            balloon.aSource = sceneObject.Add<SoundSource>();
            balloon.inflateClip = Sound.GetClip("balloon_inflate");
        });
        return sceneObject;
    }

    static SceneObject AddCake(Scene scene)
    {
        var sceneObject = scene.Add("Cake");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.IsActive = false;
        sceneObject.AddTouchArea(new(1.9f, 1.9f, 1.9f), new(0, .9f, 0));
        sceneObject.Add<Cake>(cake =>
        {
            cake.dragZPos = CarriedZ;
            cake.sizeInHands = .6f;
            cake.cakeMeshFilter = sceneObject.AddRenderer(CelebrationModels.Cakes[0]);
            cake.alternatingMeshes = CelebrationModels.Cakes;
            cake.appearClips = [Sound.GetClip("item_appear"), Sound.GetClip("pop_01")];
            cake.dropClips = [TrainSounds.Book.GetClip("plate"), Sound.GetClip("toy_land_soft")];
        });
        return sceneObject;
    }

    static void AddKiosk(Scene scene, CelebrationStation station)
    {
        var kiosk = scene.Add("Kiosk", new(-4.9f, 0, 2.6f), new(0, -12, 0), parent: station.Transform);
        kiosk.AddPart("House", CelebrationModels.Kiosk);
        Vector3 bakerPosition = new(0, CelebrationModels.CounterHeight - .2f, .1f);
        scene.Add(Toy.Animal("panda"), bakerPosition, yaw: 180, scale: 1.1f, kiosk.Transform, name: "Baker").DisableColliders();
        // The shutter hangs upside down on its hinge.
        var hinge = kiosk.AddChild("Hinge", CelebrationModels.HingePosition);
        hinge.AddPart("Shutter", CelebrationModels.Shutter, default, new(180, 0, 0));
        station.flapTransform = hinge.Transform;
        kiosk.AddTouchArea(new(2.6f, 3.4f, 1.4f), new(0, 1.7f, 0));
        kiosk.AddTapHandler(station.WindowTapped);
    }

    static void AddChair(Scene scene, CelebrationStation station)
    {
        var chair = scene.Add(Toy.Chair(Palette.Honey, Palette.Poppy), new(0, 0, -2.3f), yaw: 0, scale: .95f, station.Transform,
            name: "Chair").MakeCollidersTriggers();
        chair.AddTapResponse(sound: "wood_knock");
        station.chairSnapPeg = station.Object.AddChild("Chair seat", new(0, CelebrationModels.SeatHeight, -2.4f), new(0, 180, 0))
            .Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true);
    }

    static void AddBigBalloon(Scene scene, NumbersStation numbers, BubbleSquirter bubbles)
    {
        var sceneObject = scene.Add("Ten", numbers.Transform.Position + new Vector3(.3f, 3.2f, -2.2f));
        var visual = scene.Add(Toy.NumberBalloon(number: 10, Palette.Honey), new(0, -1.6f, 0), yaw: 180, scale: 2, sceneObject.Transform);
        visual.DisableColliders();
        sceneObject.AddTouchArea(new(2.2f, 1.9f, .6f), new(0, .4f, 0));
        numbers.bigBalloon = sceneObject.Add<BigBalloon>(balloon =>
        {
            balloon.bubbles = bubbles;
            balloon.aSource = sceneObject.AddSoundLoop(TrainSounds.Book.GetClip("squeal_loop"));
            balloon.deflateClips = [TrainSounds.Book.GetClip("squeal"), Sound.GetClip("checkup_raspberry")];
            balloon.touchArea = sceneObject.Require<Collider>();
            balloon.modelRenderer = visual.Require<Renderer>();
        });
        sceneObject.IsActive = false;
    }
}
