using Mobbi.UI;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Scene of the brick puzzles: a picture book with a model on each page. The player builds the model on a base plate in the centre, from
/// loose bricks in front of it. Each page has two characters, which can be placed on the bricks.
/// </summary>
/// <param name="neighbour">Name of the scene that an additional button opens. Null for no such button.</param>
/// <param name="book">Puzzle pack that the scene shows.</param>
sealed class PuzzleScene(MobbiIAPProductID activity, Lesson lesson, Book book, string? neighbour = null) : Scene
{
    const int PageWidth = FreeBuildLevelTransition.transitionDistance;

    /// <summary>Horizontal offset of each perch (an object on which a character stands) from the centre of its page, in units.</summary>
    public const float PerchOffset = 5.7f;

    /// <summary>
    /// Height of the objects on which the characters stand, in units. At this height, loose bricks do not hide the characters.
    /// </summary>
    const float PerchHeight = 1;

    /// <summary>Height to which small animals are scaled, so that loose bricks do not hide them, in units.</summary>
    const float AnimalHeight = 2;

    /// <summary>Height of a character's feet when it stands on its perch, in units.</summary>
    public const float PerchTopHeight = PerchHeight - .05f;

    static readonly Vector3 cameraPosition = new(0, 7.4f, -20.6f);

    /// <summary>Point that the camera looks at, and around which it sways when the player tilts the device.</summary>
    static readonly Vector3 pivotPosition = new(0, 3.75f, 0);

    FreeBuildController controller = null!;
    BrickBuilding building = null!;
    CharacterCelebration characterCelebration = null!;

    protected override void Build()
    {
        IsIsolated = neighbour is not null;
        controller = Add<FreeBuildController>(name: "Puzzles");
        var levelTransition = AddView();
        AddBuilding(levelTransition.cameraWraperTransform);
        AddCharacterCelebration(levelTransition.cameraWraperTransform);
        AddModels();
        AddBackdrop(levelTransition.cameraWraperTransform);
        for (int i = 0; i < book.Pages.Length; i++)
            AddPage(book.Pages[i], i * PageWidth, levelTransition.cameraWraperTransform, controller.buildBlueprints[i]);
        PreparePages();

        Add<CrowdAvoidance>();
        Add<TouchFeedback>();
        AddSounds();
        AddCelebration();
        this.AddMusic(book.MusicName);
        if (book.Backdrop is not null) Add("Ambience").AddSoundLoop(book.Ambience).PlaysOnStart = true;
        new PuzzleButtons(this, controller, levelTransition).AddButtons(book, neighbour);
        Add("Play clock").AddPlayTimer(lesson).startsAutomatically = true;
        this.AddLearningGoalsPopup(activity, LearningGoalV2.LearnSpatialAwareness, LearningGoalV2.LearnToRecreate,
            LearningGoalV2.KeepTrying);
    }

    /// <summary>
    /// Adds the building, the component that manages placed and loose bricks. It moves together with the camera, because loose bricks fall
    /// down at its position.
    /// </summary>
    void AddBuilding(Transform cameraRig)
    {
        var position = new Vector3(0, BasePlates.Top, Sitters.LooseBrickZ);
        building = cameraRig.Object.AddChild("Brick building", position - cameraPosition).Add<BrickBuilding>();
        building.PrepareForCharacters();
    }

    void AddCharacterCelebration(Transform cameraRig)
    {
        characterCelebration = Add<CharacterCelebration>(name: "Party");
        characterCelebration.controller = controller;
        var headroom = controller.mainCamera!.RequireInParents<CameraEffects>().Add<CameraHeadroom>();
        headroom.cameraRig = cameraRig;
        headroom.characters = characterCelebration.characters;
    }

    void AddModels()
    {
        var setup = new PuzzleModelSetup(this);
        controller.buildBlueprints = [.. book.Pages.Select((page, i) => setup.AddModel(page, book, i * PageWidth))];
        controller.highlightOptions = setup.Highlighters;
        building.AnchoredKiroBricks.Add(controller.buildBlueprints[0].newBase!);
    }

    /// <summary>Adds the backdrop that all pages share. If there is none, only adds a ground to stand on.</summary>
    void AddBackdrop(Transform cameraRig)
    {
        Vector3 centre = new(PageWidth * (book.Pages.Length - 1) / 2f, 0, 0);
        if (book.Backdrop is not null) Add(book.Backdrop, centre);
        else Add("Ground", centre.Add(y: -1)).Add<BoxCollider>().Size = new(2 * centre.X + PageLand.Width, 2, 40);
        if (book.Weather is { } weather) Add(weather, -cameraPosition, parent: cameraRig);
    }

    /// <summary>Creates the 3D models of the first page immediately, and those of the other pages in the background.</summary>
    void PreparePages()
    {
        book.Pages[0].Prepare();
        Task.Run(() => Array.ForEach(book.Pages[1..], static page => page.Prepare()));
    }

    static float GetHeight(Toy toy) => (toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Far].Bounds).Max.Y;

    FreeBuildLevelTransition AddView()
    {
        var levelTransition = Add<FreeBuildLevelTransition>(name: "Pages");
        levelTransition.cameraWraperTransform = Add("Camera wrapper", cameraPosition).Transform;
        levelTransition.gyroPivotTransform = Add("Camera pivot", pivotPosition).Transform;
        var sway = levelTransition.cameraWraperTransform.Object.AddChild("Camera sway");
        var gyro = sway.Add<CameraGyroEffect>();
        gyro.camWrapper = sway.Transform;
        gyro.camPivot = levelTransition.gyroPivotTransform;
        var camera = sway.AddChild("Camera").Add<Camera>(static camera => camera.IsMain = true);
        controller.mainCamera = camera;
        MainCamera = camera;
        // With this field of view and the usual aspect ratio, the base plates of the neighbouring pages are just outside the view.
        camera.FieldOfView = 31.4f;
        camera.FocusRange = new(14, 27);
        sway.Add<CameraEffects>().camTransform = camera.Transform;
        sway.Transform.LookAt(pivotPosition);
        return levelTransition;
    }

    void AddSounds()
    {
        controller.aSourceOneShot = controller.Add<SoundSource>();
        controller.explodingBlockClip = Sound.GetClip("brick_whoosh");
        controller.tapMoveClip = Sound.GetClip("brick_movement");
        controller.starAppearClip = Sound.GetClip("sfx_default_starAppear");
        controller.starTapPlacedClip = Sound.GetClip("sfx_default_star_ping");
        controller.promptClip = Sound.GetClip("brick_prompt");
        controller.multiBlueprintSpawn = Sound.GetClip("sfx_rem_mobbi_item_appear");
    }

    void AddCelebration()
    {
        var celebration = controller.Add<Celebration>();
        controller.celebration = celebration;
        celebration.aSourceOneShot = controller.aSourceOneShot;
        celebration.celebrationClip = Sound.GetClip("sfx_default_kids_cheer");
        celebration.confettiClip = [Sound.GetClip("confetti_01"), Sound.GetClip("confetti_02"), Sound.GetClip("confetti_03")];
        celebration.celebrationConfettiC = AddConfetti(180);
        celebration.celebrationConfettiL = AddConfetti(-28);
        celebration.celebrationConfettiR = AddConfetti(28);

        SceneObject AddConfetti(float direction)
        {
            var confetti = Add(ParticleEffect.Confetti);
            confetti.Transform.LocalEulerAngles = new(0, 0, direction);
            confetti.Require<ParticleSystem>().PlaysOnStart = true;
            confetti.IsActive = false;
            return confetti;
        }
    }

    // Adds a page to the scene. Its scenery is created when the page is opened for the first time.
    void AddPage(Page page, float x, Transform cameraRig, BuildBlueprint model)
    {
        var zone = Add<LightingZone>(new(x, 0, 0), name: "Light");
        zone.Lighting = page.Lighting ?? book.Lighting;
        zone.ShadowBounds = new(new(-13, -1, -6), new(13, 12, 17));
        var popUp = Add<PopUp>(new(x, 0, 0), "Page of the " + page.Model.Name);
        popUp.cameraRig = cameraRig;
        var visibility = popUp.Add<PageVisibility>();
        visibility.cameraRig = cameraRig;
        visibility.model = model;
        // The person stands alternately on the left and on the right.
        int side = (int)(x / PageWidth) % 2 == 0 ? -1 : 1;
        var characters = popUp.Add<PageCharacters>();
        characters.cameraRig = cameraRig;
        popUp.Closing += characters.ParkCharactersOnPerches;
        popUp.createHinges = () => AddScenery(page, characters, side);
        if (page.Land is { } land) AddLand(land, page.Ambience ?? book.Ambience, popUp);
    }

    void AddLand(LandBackdrop design, string ambience, PopUp popUp)
    {
        var land = popUp.Add<PageLand>();
        land.cameraRig = popUp.cameraRig!;
        land.ground = Add(new FloorPanel(design.Ground) { Width = PageLand.Width, BackZ = design.BackZ, IsSolid = false },
            parent: popUp.Transform).Transform;
        land.skyline = Add(design.Skyline with { Width = PageLand.Width + 40 }, new(0, 0, design.BackZ), parent: popUp.Transform).Transform;
        land.ambience = popUp.Object.AddSoundLoop(ambience);
    }

    /// <summary>
    /// Adds the scenery of a page with its two characters. Returns the hinges of all objects, around which they rotate when the page opens.
    /// </summary>
    /// <param name="side">Side of the page on which the person stands: 1 for right, -1 for left.</param>
    List<Transform> AddScenery(Page page, PageCharacters characters, int side)
    {
        var perchToy = book.CreatePerch();
        Prop perch = new(perchToy, PerchOffset, Sitters.WalkZ, book.PerchSound, PerchHeight / GetHeight(perchToy));
        List<Transform> hinges = [.. page.Scenery().Select(AddProp)];
        var personPerch = AddProp(perch with { X = side * PerchOffset });
        var animalPerch = AddProp(perch with { X = -side * PerchOffset });
        hinges.AddRange([personPerch, animalPerch]);
        SettleCharacters(page, characters, side, personPerch, animalPerch);
        return hinges;

        Transform AddProp(Prop prop)
        {
            var hinge = characters.Object.AddChild("Hinge", new(prop.X, prop.Up, prop.Z)).Transform;
            var sceneObject = Add(prop.Toy, default, prop.Yaw, prop.Scale, hinge);
            sceneObject.MakeCollidersTriggers().AddTapResponse(prop.Sound);
            KeepBalloonStill(sceneObject);
            bool isBehindGround = prop.Z > page.Land?.BackZ;
            if (isBehindGround) RemoveShadow(sceneObject);
            return hinge;
        }
    }

    // Removes the shadow of an object. Pieces of the shadow would float in the air between the upright rows of the skyline.
    static void RemoveShadow(SceneObject sceneObject)
    {
        foreach (var renderer in sceneObject.GetAllInChildren<Renderer>())
            if (renderer.Role == RenderRole.Toy) renderer.Role = RenderRole.Backdrop;
    }

    // The animations of balloons do not include the wobble for taps, so balloons get the default animations.
    static void KeepBalloonStill(SceneObject sceneObject)
    {
        var animator = sceneObject.Get<Animator>();
        if (animator?.Controller == ObjectControllers.Balloon) animator.Controller = ObjectControllers.Default;
    }

    void SettleCharacters(Page page, PageCharacters characters, int side, Transform personPerch, Transform animalPerch)
    {
        Vector3 lookout = new(0, PerchTopHeight, 0);
        var animalToy = Toy.Animal(page.Animal);
        float size = Math.Clamp(AnimalHeight / GetHeight(animalToy), 1, 1.7f);
        var person = building.SettlePerson(Add(Toy.RoundPerson(page.Person), lookout, 180 + 20 * side, parent: personPerch));
        var animal = Sitters.SettleAnimal(Add(animalToy, lookout, 180 - 25 * side, size, animalPerch));
        foreach (var character in (Animal[])[person, animal])
        {
            characters.AddCharacter(character);
            characterCelebration.characters.Add(character);
        }
    }
}
