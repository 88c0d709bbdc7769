using Mobbi.UI;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// A picture book with a model on each page. It stands on a board of pegs in the middle; loose bricks lie on the ground before that, and
/// people and animals are about who like to sit on what is built.
/// </summary>
/// <param name="neighbour">The place that a button leads to, if there is one.</param>
sealed class PuzzleScene(MobbiIAPProductID activity, Lesson lesson, Book book, string? neighbour = null) : Scene
{
    const int PageWidth = FreeBuildLevelTransition.transitionDistance;

    /// <summary>From the middle of a page to each who lives there.</summary>
    public const float PerchOffset = 5.7f;

    /// <summary>They stand so high, and small animals are made as large, that loose bricks do not hide them.⧉2</summary>
    const float PerchHeight = 1;
    const float AnimalHeight = 2;

    /// <summary>The height of their feet there.</summary>
    public const float LookoutHeight = PerchHeight - .05f;

    static readonly Vector3 camera = new(0, 7.4f, -20.6f);
    static readonly Vector3 pivot = new(0, 3.75f, 0);

    FreeBuildController controller = null!;
    BrickBuilding building = null!;
    CharacterCelebration party = null!;

    protected override void Build()
    {
        IsIsolated = neighbour is not null;
        controller = Add<FreeBuildController>(name: "Puzzles");
        var view = AddView();
        // It goes along with the view; its place is where loose bricks fall.
        building = view.cameraWraperTransform.Object.AddChild("Brick building", new Vector3(0, Boards.Top, Sitters.LooseBrickZ) - camera)
            .Add<BrickBuilding>();
        building.Prepare();
        party = Add<CharacterCelebration>(name: "Party");
        party.controller = controller;
        var headroom = controller.mainCamera!.RequireAbove<CameraEffects>().Add<CameraHeadroom>();
        headroom.view = view.cameraWraperTransform;
        headroom.characters = party.guests;

        var workshop = new PuzzleModelSetup(this);
        controller.buildBlueprints = [.. book.Pages.Select((page, i) => workshop.AddModel(page, book, i * PageWidth))];
        controller.highlightOptions = workshop.Highlighters;
        building.AnchoredKiroBricks.Add(controller.buildBlueprints[0].newBase!);

        Vector3 centre = new(PageWidth * (book.Pages.Length - 1) / 2f, 0, 0);
        if (book.Backdrop is not null) Add(book.Backdrop, centre);
        else Add("Ground", centre.Add(y: -1)).Add<BoxCollider>().Size = new(2 * centre.X + PageLand.Width, 2, 40);
        if (book.Weather is { } weather) Add(weather, -camera, parent: view.cameraWraperTransform);
        for (int i = 0; i < book.Pages.Length; i++)
            AddPage(book.Pages[i], i * PageWidth, view.cameraWraperTransform, controller.buildBlueprints[i]);
        // The first page opens at once; for the others there is time while the child plays.
        book.Pages[0].Prepare();
        Task.Run(() => Array.ForEach(book.Pages[1..], static page => page.Prepare()));

        Add<CrowdAvoidance>();
        Add<TouchFeedback>();
        AddCelebration();
        this.AddMusic(book.Tune);
        if (book.Backdrop is not null) Add("Ambience").WithLoop(book.Ambience).PlaysOnStart = true;
        new PuzzleButtons(this, controller, view).Add(book, neighbour);
        Add("Play clock").AddPlayClock(lesson).startsAutomatically = true;
        this.AddLearningGoals(activity, LearningGoalV2.LearnSpatialAwareness, LearningGoalV2.LearnToRecreate, LearningGoalV2.KeepTrying);
    }

    static float HeightOf(Toy toy) => (toy.Puppet?.RestBounds ?? toy.Model![DetailLevel.Far].Bounds).Max.Y;

    FreeBuildLevelTransition AddView()
    {
        var view = Add<FreeBuildLevelTransition>(name: "Pages");
        view.cameraWraperTransform = Add("Camera wrapper", camera).Transform;
        view.gyroPivotTransform = Add("Camera pivot", pivot).Transform;
        var sway = view.cameraWraperTransform.Object.AddChild("Camera sway");
        var gyro = sway.Add<CameraGyroEffect>();
        gyro.camWrapper = sway.Transform;
        gyro.camPivot = view.gyroPivotTransform;
        var eye = MainCamera = controller.mainCamera = sway.AddChild("Camera").Add<Camera>(static eye => eye.IsMain = true);
        // The boards of the next pages are just beyond the edges of the usual picture.
        eye.FieldOfView = 31.4f;
        eye.FocusRange = new(14, 27);
        sway.Add<CameraEffects>().camTransform = eye.Transform;
        sway.Transform.LookAt(pivot);
        return view;
    }

    void AddCelebration()
    {
        controller.aSourceOneShot = controller.Add<SoundSource>();
        controller.explodingBlockClip = Sound.Clip("brick_whoosh");
        controller.tapMoveClip = Sound.Clip("brick_movement");
        controller.starAppearClip = Sound.Clip("sfx_default_starAppear");
        controller.starTapPlacedClip = Sound.Clip("sfx_default_star_ping");
        controller.promptClip = Sound.Clip("brick_prompt");
        controller.multiBlueprintSpawn = Sound.Clip("sfx_rem_mobbi_item_appear");

        var celebration = controller.celebration = controller.Add<Celebration>();
        celebration.aSourceOneShot = controller.aSourceOneShot;
        celebration.celebrationClip = Sound.Clip("sfx_default_kids_cheer");
        celebration.confettiClip = [Sound.Clip("confetti_01"), Sound.Clip("confetti_02"), Sound.Clip("confetti_03")];
        celebration.celebrationConfettiC = Confetti(180);
        celebration.celebrationConfettiL = Confetti(-28);
        celebration.celebrationConfettiR = Confetti(28);

        SceneObject Confetti(float lean)
        {
            var paper = Add(ParticleEffect.Confetti);
            paper.Transform.LocalAngles = new(0, 0, lean);
            paper.Require<ParticleSystem>().PlaysOnStart = true;
            paper.IsActive = false;
            return paper;
        }
    }

    // What stands on a page is there when it is opened for the first time.
    void AddPage(Page page, float x, Transform view, BuildBlueprint model)
    {
        var zone = Add<LightingZone>(new(x, 0, 0), "Light");
        zone.Lighting = page.Lighting ?? book.Lighting;
        zone.ShadowBounds = new(new(-13, -1, -6), new(13, 12, 17));
        var popUp = Add<PopUp>(new(x, 0, 0), "Page of the " + page.Model.Name);
        popUp.view = view;
        var stand = popUp.Add<PageStand>();
        stand.view = view;
        stand.model = model;
        // People stand at the left and at the right in turn.
        int side = (int)(x / PageWidth) % 2 == 0 ? -1 : 1;
        var home = popUp.Add<PageCharacters>();
        home.view = view;
        popUp.Closing += home.FoldAway;
        popUp.build = () => AddScenery(page, home, side);
        if (page.Land is { } land) AddLand(land, page.Ambience ?? book.Ambience, popUp);
    }

    void AddLand(LandBackdrop design, string ambience, PopUp page)
    {
        var land = page.Add<PageLand>();
        land.view = page.view!;
        land.ground = Add(new FloorPanel(design.Ground) { Width = PageLand.Width, Back = design.Back, IsSolid = false },
            parent: page.Transform).Transform;
        land.skyline = Add(design.Skyline with { Width = PageLand.Width + 40 }, new(0, 0, design.Back), parent: page.Transform).Transform;
        land.ambience = page.Object.WithLoop(ambience);
    }

    List<Transform> AddScenery(Page page, PageCharacters home, int side)
    {
        var toy = book.Perch();
        Prop perch = new(toy, PerchOffset, Sitters.WalkZ, book.PerchSound, PerchHeight / HeightOf(toy));
        Prop[] props = [.. page.Scenery(), perch with { X = side * PerchOffset }, perch with { X = -side * PerchOffset }];
        List<Transform> hinges = [.. props.Select(Put)];
        Vector3 lookout = new(0, LookoutHeight, 0);
        var animal = Toy.Animal(page.Animal);
        float size = Math.Clamp(AnimalHeight / HeightOf(animal), 1, 1.7f);
        foreach (var one in (Animal[])
        [
            building.SettlePerson(Add(Toy.RoundPerson(page.Person), lookout, 180 + 20 * side, parent: hinges[^2])),
            Sitters.SettleAnimal(Add(animal, lookout, 180 - 25 * side, size, hinges[^1])),
        ])
        {
            home.Add(one);
            party.guests.Add(one);
        }
        return hinges;

        Transform Put(Prop prop)
        {
            var hinge = home.Object.AddChild("Hinge", new(prop.X, prop.Up, prop.Z)).Transform;
            var sceneObject = Add(prop.Toy, default, prop.Yaw, prop.Size, hinge);
            sceneObject.PassThrough().WithTapResponse(prop.Sound);
            // A balloon knows only how it is filled and bent; here it has to wobble.
            if (sceneObject.Get<Animator>() is { } animator && animator.Controller == ThingMoves.Balloon) animator.Controller =
                ThingMoves.Default;
            return hinge;
        }
    }
}
