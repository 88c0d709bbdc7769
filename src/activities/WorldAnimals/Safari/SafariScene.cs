using Toybox.Toys.Effects;

namespace Mobbi.WorldAnimals;

/// <summary>Sub-scene at a savannah water hole, with giraffes, lions and a photographer.</summary>
sealed class SafariScene : SubScene
{
    /// <summary>Z coordinate of the giraffes while dragged.</summary>
    const float GiraffesZ = .5f;

    /// <summary>Z coordinate of the photographer and the lion cub while dragged.</summary>
    const float DragZ = -1.5f;

    static readonly Vector3 poolCentre = new(4.6f, 0, .05f);
    static readonly Vector2 poolSize = new(4.4f, 2.6f);

    SavannaActivityController safari = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.5f, -13), new(0, 2.35f, 1));
        ViewSettings.overrideFOV = 30;
        LightingZone.Lighting = LightingPresets.Sunset with
        {
            SkyTop = new(0xD8603C),
            SkyMiddle = new(0xF8924A),
            SkyBottom = new(0xFFD078),
            FogColour = new(0xF8B070),
        };
        var ground = Pattern.Strewn(new(0xD0A048), new(0xE8C060)) with { GroundParticles = GroundParticles.Grass };
        Add(new LandBackdrop(ground, Skyline.Mesas(new(0xC87850), new(0xD88C68)) with { Height = .6f }) { BackZ = 15 });
        SetSoundscape("savannah", ambience: "crickets");

        safari = Add<SavannaActivityController>();
        AddGiraffes();
        var croc = AddWaterHole();
        AddLions(croc);
        foreach (Animal animal in (Animal[])[safari.adultGiraffe, safari.babyGiraffe, safari.adultLion]) LetWade(animal);
        AddPhotographer();
        var camera = AddCamera();
        AddSaddles();
        AddPhotos(camera);
        AddBird();
        Scatter(Toy.Grass(new(0xC89838)), sound: "sfx_grass", scale: 1.6f, (-5.6f, -2), (5.9f, 2.4f), (-1.9f, 3), (3.4f, -2.6f));
        Arrived += safari.yorraThePhotographer.InviteToPlay;
        Leaving += safari.OnTransitionAway;
    }

    void AddGiraffes()
    {
        var kisses = Add<KissingActivityController>();
        var adult =
            AddGiraffe<GiraffeAdult>("giraffe", new(-3.5f, 0, GiraffesZ), yaw: 90, scale: 1.5f, SafariAnimators.AdultGiraffe, kisses);
        safari.adultGiraffe = adult;
        kisses.adultGiraffe = adult;
        var calf =
            AddGiraffe<GiraffeCalf>("baby giraffe", new(.3f, 0, GiraffesZ), yaw: 270, scale: 1.4f, SafariAnimators.GiraffeCalf, kisses);
        safari.babyGiraffe = calf;
        kisses.babyGiraffe = calf;
        adult.giraffeCalf = calf;
        calf.adultGiraffe = adult;
        adult.kissFocusTransform = calf.mouthTransform;
        calf.kissFocusTransform = adult.mouthTransform;
        calf.headFwdOffset = .85f;
        calf.adultHeadFwdOffset = 1.85f;
        kisses.kissHeart = RisingHeart.AddTo(Add("Heart anchor").Transform, default).Object;
        kisses.aSource = kisses.Add<SoundSource>();
        kisses.kissAudioClip = FindSound("kiss");
    }

    T AddGiraffe<T>(string species, Vector3 position, float yaw, float scale, AnimatorController animatorController,
        KissingActivityController kisses)
        where T : Giraffe, new()
    {
        var giraffe = this.AddAnimal<T>(species, position, yaw, scale, animatorController);
        giraffe.kissActivityController = kisses;
        AddBodyAndNeckColliders(giraffe);
        giraffe.mouthTransform = giraffe.Require(Joint.Head).Object.AddChild("Mouth", new(0, .1f, .8f)).Transform;
        giraffe.jumpAudioClip = FindSound("animal_jump");
        giraffe.jumpDistance = 1.2f;
        return giraffe;
    }

    /// <summary>
    /// Replaces a giraffe's collider with separate ones for body and neck, so that the player can touch a rider behind the neck.
    /// </summary>
    static void AddBodyAndNeckColliders(Giraffe giraffe)
    {
        giraffe.Object.DisableColliders();
        var size = giraffe.Require<RiggedModelRenderer>().RiggedModel.RestBounds.Max;
        giraffe.Object.AddTouchArea(new Vector3(1.3f, .52f * size.Y, 1.1f * size.Z), new(0, .26f * size.Y, 0));
        giraffe.Object.AddTouchArea(new Vector3(1, .5f * size.Y, .75f * size.Z), new(0, .75f * size.Y, .6f * size.Z));
    }

    Crocodile AddWaterHole()
    {
        var water = this.AddPool(poolCentre, poolSize, new(0x3FA0B8), new(0xB87838));
        return this.AddCrocodile<Crocodile>(new(4.55f, 0, -.1f), yaw: 205, water, FindSound, scale: 1.35f);
    }

    static void LetWade(Animal animal) => animal.Add<WadingAnimal>(static wading =>
    {
        wading.poolCentre = poolCentre;
        wading.poolSize = poolSize;
    });

    void AddLions(Crocodile croc)
    {
        var lion = AddLion();
        safari.adultLion = lion;
        var cub = AddLionCub();
        safari.lionCub = cub;
        cub.crocodile = croc;
        lion.freakables = [safari.adultGiraffe, safari.babyGiraffe, cub];
        croc.freakables = [safari.adultGiraffe, safari.babyGiraffe, cub];
    }

    Lion AddLion()
    {
        var lion = this.AddAnimal<Lion>("lion", new(1.9f, 0, -.5f), yaw: 205, scale: 1.45f, SafariAnimators.Lion);
        lion.overrideZDragCoordinate = lion.Transform.LocalPosition.Z;
        lion.bigRoar = FindSound("lion_roar");
        lion.animator.EventReached += eventName =>
        {
            if (eventName != SafariAnimators.Roar) return;
            lion.PlayBigRoarAudio();
            // A frightened cub resets the camera, so the shake must start after that.
            lion.FreakFreakables();
            lion.ShakeCamera();
        };
        return lion;
    }

    LionCub AddLionCub()
    {
        var cub = this.AddAnimal<LionCub>("lion cub", new(-1.5f, 0, DragZ - 1), yaw: 160, scale: 1.5f, SafariAnimators.Lion);
        cub.overrideZDragCoordinate = DragZ;
        cub.growlClip = FindSound("lion_cub_happy");
        cub.bigRoarAudioClip = FindSound("lion_cub_roar");
        cub.animator.EventReached += eventName =>
        {
            if (eventName == SafariAnimators.Roar) cub.FreakFreakables();
        };
        cub.waterRefTransform = AddMarker("Water edge", new(2.7f, 0, -1.2f));
        cub.waterActivityRadius = .7f;
        cub.wayPoints =
        [
            AddMarker("Water approach waypoint", new(2, 0, -1.7f)),
            AddMarker("Shore waypoint", new(2.3f, 0, -1.3f)),
            AddMarker("Drinking waypoint", new(2.8f, 0, -1)),
        ];
        cub.drinkWaterCircles = Add(WaterEffects.CreateRings(1.3f), new(3.6f, .14f, -.75f)).Require<WaterWave>();
        cub.drinkWaterLoopAudioSource = cub.Object.AddSoundLoop(FindSound("lapping_loop"));
        cub.camZoomDistace = 8;
        return cub;
    }

    void AddPhotographer()
    {
        var yorra = AddRoundPerson<YorraThePhotographer>(Characters.Photographer, new(-4.6f, 0, DragZ), scale: 1.15f,
            animatorController: SafariAnimators.Photographer);
        safari.yorraThePhotographer = yorra;
        MakeTemplate(yorra.Object);
        safari.adultLion.freakables = [.. safari.adultLion.freakables, yorra];
        yorra.screamAudioClip = FindSound(yorra.Require<ProceduralAnimation>().GetSoundName("startled"));
        yorra.animator = yorra.Require<Animator>();
        yorra.animator.StateEntered += state =>
        {
            if (state.Name == "Freak") yorra.Scream();
        };
    }

    SceneObject AddCamera()
    {
        var hand = safari.yorraThePhotographer.Require(Joint.HandRight);
        return Add(Toy.PhotoCamera(Palette.Night), new(0, -.1f, .15f), scale: .5f, parent: hand).DisableColliders();
    }

    void AddSaddles()
    {
        AddSaddle(safari.adultGiraffe);
        AddSaddle(safari.babyGiraffe);
        AddSaddle(safari.adultLion);
    }

    /// <summary>Adds a saddle for the photographer to an animal's back.</summary>
    void AddSaddle(Animal animal)
    {
        var saddle = animal.Require(Joint.Body).Object.AddChild("Saddle", new(0, .5f, -.15f)).Add<BaseSnapPeg>();
        saddle.IsSitPegForHuman = true;
        saddle.IsMountPegForHuman = true;
        safari.yorraThePhotographer.AddSnapPegs([saddle]);
    }

    /// <summary>Adds the photos that appear when the photographer uses her camera.</summary>
    void AddPhotos(SceneObject camera)
    {
        var canvas = AddCanvas("Photos", new(1280, 720), distance: 3);
        safari.yorraThePhotographer.photoEffect =
            canvas.AddPhotos(camera.Transform, SafariToys.PhotoGround, CreatePhoto("giraffe", Joint.Head), CreatePhoto("lion", Joint.Head),
                CreatePhoto("baby giraffe"), CreatePhoto("lion cub"), CreatePhoto("crocodile", Joint.Head), CreatePhoto("budgie"));

        static Portrait CreatePhoto(string species, Joint? closeUp = null) =>
            new(Toy.Animal(species)) { CloseUpJoint = closeUp, Lighting = LightingPresets.Sunset, Yaw = 205 };
    }

    void AddBird()
    {
        const float TreeScale = .95f;
        var tree = Add(SafariToys.Acacia, new(-.6f, 0, 3.4f), scale: TreeScale);
        tree.AddTapResponse(sound: "sfx_leaves_rustle");
        var perch = tree.Transform.LocalPosition + SafariToys.Perch * TreeScale * ToyScale;
        var bird = this.AddAnimal<YellowBird>("budgie", perch, yaw: 195, scale: 1.35f, SafariAnimators.Bird);
        bird.Object.Recolour(Palette.Honey);
        bird.flyingSquawkClip = FindSound("bird_chirp");
        bird.activePeg = AddSnapPeg<BaseSnapPeg>("Perch", perch, isSeat: false);
        // High enough to leave the view with the last tap, but not before.
        bird.maxCount = 4;
        bird.clickFlyIncreaseAmout = 1;
        safari.lionCub.AddSnapPegs([bird.activePeg]);
        safari.yorraThePhotographer.AddSnapPegs([bird.activePeg]);
    }
}
