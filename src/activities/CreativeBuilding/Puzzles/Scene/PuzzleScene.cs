using Mobbi.UI;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Scene of the brick puzzles: a picture book with a model on each page. The player rebuilds the model on a base plate from loose bricks,
/// and can seat two characters on it.
/// </summary>
/// <param name="neighbour">Name of a scene to open with an additional button, or null for no such button.</param>
/// <param name="book">Puzzle pack that the scene shows.</param>
sealed class PuzzleScene(MobbiIAPProductID activity, Lesson lesson, Book book, string? neighbour = null) : Scene
{
    const int PageWidth = FreeBuildLevelTransition.transitionDistance;

    static readonly Vector3 cameraPosition = new(0, 7.4f, -20.6f);

    /// <summary>Look-at point of the camera, around which it sways when the player tilts the device.</summary>
    static readonly Vector3 pivotPosition = new(0, 3.75f, 0);

    FreeBuildController controller = null!;
    BrickBuilding building = null!;
    CharacterCelebration characterCelebration = null!;

    protected override void Build()
    {
        IsIsolated = neighbour is not null;
        controller = Add<FreeBuildController>(name: "Puzzles");
        var levelTransition = AddView();
        var cameraRig = levelTransition.cameraWraperTransform;
        AddBuilding(cameraRig);
        AddCharacterCelebration(cameraRig);
        AddModels();
        AddBackdrop(cameraRig);
        AddPages(cameraRig);
        PreparePages();

        Add<CrowdAvoidance>();
        Add<TouchFeedback>();
        new PuzzleEffectsSetup(this, controller).AddEffects();
        this.AddMusic(book.MusicName);
        if (book.Backdrop is not null) Add("Ambience").AddSoundLoop(book.Ambience).PlaysOnStart = true;
        new PuzzleButtons(this, controller, levelTransition).AddButtons(book, neighbour);
        Add("Play clock").AddPlayTimer(lesson).startsAutomatically = true;
        this.AddLearningGoalsPopup(activity, LearningGoalV2.LearnSpatialAwareness, LearningGoalV2.LearnToRecreate,
            LearningGoalV2.KeepTrying);
    }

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

    /// <summary>
    /// Adds the building, which manages placed and loose bricks. It moves with the camera, because loose bricks fall down at its position.
    /// </summary>
    void AddBuilding(Transform cameraRig)
    {
        var position = new Vector3(0, BasePlates.Top, BuildingCharacters.LooseBrickZ);
        building = cameraRig.Object.AddChild("Brick building", position - cameraPosition).Add<CharacterBuilding>();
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
        controller.buildBlueprints = [.. book.Pages.Select((page, i) => setup.AddModels(page, book, i * PageWidth))];
        controller.highlightOptions = setup.Highlighters;
        building.AnchoredKiroBricks.Add(controller.buildBlueprints[0].newBase!);
    }

    /// <summary>Adds the backdrop shared by all pages, or only a ground to stand on if there is none.</summary>
    void AddBackdrop(Transform cameraRig)
    {
        Vector3 centre = new(PageWidth * (book.Pages.Length - 1) / 2f, 0, 0);
        if (book.Backdrop is not null) Add(book.Backdrop, centre);
        else Add("Ground", centre.Add(y: -1)).Add<BoxCollider>().Size = new(2 * centre.X + PageLandscape.Width, 2, 40);
        if (book.Weather is { } weather) Add(weather, -cameraPosition, parent: cameraRig);
    }

    void AddPages(Transform cameraRig)
    {
        var setup = new PuzzlePageSetup(this, book, building, characterCelebration, cameraRig);
        for (int i = 0; i < book.Pages.Length; i++) setup.AddPage(i, controller.buildBlueprints[i]);
    }

    /// <summary>Preloads the 3D models of the first page immediately, and those of the other pages in the background.</summary>
    void PreparePages()
    {
        book.Pages[0].Prepare();
        Task.Run(() => Array.ForEach(book.Pages[1..], static page => page.Prepare()));
    }
}
