using Toybox.Toys.Prizes;

namespace Mobbi.CreativeBuilding;

/// <summary>
/// Creates the user interface of the brick puzzles: the picture panel with its arrows, the stars, and the buttons that leave the scene.
/// </summary>
sealed class PuzzleButtons(Scene scene, FreeBuildController controller, FreeBuildLevelTransition levelTransition)
{
    /// <summary>Width of the picture panel at its normal size, in canvas units.</summary>
    const float PanelSize = 168;

    const float ArrowSize = 118;

    /// <summary>Redo icon: a circular arrow, for building a model again.</summary>
    static readonly Texture redoPicture = Texture.FromSvg("""
        <svg viewBox='0 0 100 100'><circle cx='50' cy='50' r='44' fill='#489F6C'/>
        <path d='M73 50A23 23 0 1 1 62 30' fill='none' stroke='#FFFAEE' stroke-width='10' stroke-linecap='round'/>
        <path d='M54 14 80 27 57 45Z' fill='#FFFAEE' stroke='#FFFAEE' stroke-width='4' stroke-linejoin='round'/></svg>
        """, width: 512, height: 512);

    readonly UiRoot root = scene.Add<UiRoot>(name: "Buttons");

    /// <summary>Adds the user interface to the puzzle scene.</summary>
    /// <param name="neighbourScene">Name of a scene to open with an additional button, or null for no such button.</param>
    public void AddButtons(Book book, string? neighbourScene)
    {
        root.ReferenceSize = new(1280, 720);
        var panel = AddPanel();
        AddNextArrow(panel);
        AddPreviousArrow(panel);

        AddRedo(panel, book);

        // Add these buttons last, because the enlarged panel catches all touches outside it.
        root.AddHomeButton(controller.NavigateHome);
        if (neighbourScene is not null) root.AddSceneSwitchButton(neighbourScene, BrickBox.AddHeap);
    }

    ReferencePanel AddPanel()
    {
        var panel = root.Rect.AddPicturePanel<ReferencePanel>(new(-28, -24), PanelSize, Palette.Honey);
        panel.freeBuildController = controller;
        panel.freeBuildLevelTransition = levelTransition;
        panel.referencePanelImage = panel.Require<UiImage>();
        panel.revealClip = Sound.GetClip("panel_reveal");
        panel.toggleClip = Sound.GetClip("MenuPanelSound");
        panel.Add<AttentionPrompt>().panel = panel;
        return panel;
    }

    void AddNextArrow(ReferencePanel panel)
    {
        var button = AddArrowButton("Next arrow", isNext: true, panel.RightArrowPointerDown, panel.RightArrowPointerUp);
        var arrow = button.Add<NextArrow>();
        arrow.animator = button.Add<Animator>();
        arrow.animator.Controller = ObjectControllers.NextArrow;
        panel.nextArrow = arrow;
    }

    SceneObject AddArrowButton(string name, bool isNext, Action onPressed, Action onReleased)
    {
        const float EdgeDistance = 22;
        var colour = isNext ? Palette.Leaf : Palette.Ocean;
        Vector2 anchor = new(isNext ? 1 : 0, .5f);
        Vector2 position = new(isNext ? -EdgeDistance : EdgeDistance, 20);
        var button = root.Rect.AddRoundButton(name, UiTextures.Arrow, colour, ArrowSize, position, anchor).Object;
        if (!isNext) button.Require("Sign").Transform.LocalScale = new(-1, 1, 1);
        var relay = button.Add<PointerRelay>();
        relay.Down = _ => onPressed();
        relay.Up = _ => onReleased();
        return button;
    }

    void AddPreviousArrow(ReferencePanel panel)
    {
        var button = AddArrowButton("Previous arrow", isNext: false, panel.LeftArrowPointerDown, panel.LeftArrowPointerUp);
        var arrow = button.Add<PreviousArrow>();
        arrow.group = button.Add<UiGroup>();
        panel.previousArrow = arrow;
    }

    // Adds the button to build the last model again, and the stars. The panel is visible from the start, and becomes that button after the
    // last model.
    void AddRedo(ReferencePanel panel, Book book)
    {
        var redo = panel.Add<RedoPuzzle>();
        redo.redoImage = redoPicture;
        controller.OnStart += redo.HandlePuzzleStarted;
        panel.Require<UiButton>().Clicked += redo.HandleClickedAtRedoBtn;
        if (book.HasFallingStars) AddFallingStars(book.Pages.Length, panel, redo);
        else AddStarCounter(book.Pages.Length, panel, redo);
    }

    void AddFallingStars(int count, ReferencePanel panel, RedoPuzzle redo)
    {
        var stars = FallingStars.AddTo(scene, count, controller.mainCamera!);
        stars.referencePanel = panel;
        stars.SetController(controller);
        controller.OnComplete += () =>
        {
            panel.Minimize();
            stars.CollectStar();
            if (controller.LevelComplete) redo.HandlePuzzleFinished();
        };
    }

    void AddStarCounter(int count, ReferencePanel panel, RedoPuzzle redo)
    {
        var stars = scene.AddStarRow(count, scene.Add<FreeBuildSceneCheck>());
        panel.collectableObject = stars;
        controller.starCollector = stars;
        // The player keeps the stars after the last model, so the counter does not start again.
        stars.loopedCollectableExperience = false;
        stars.OnCelebrationComplete += redo.HandlePuzzleFinished;
        stars.OnCollectionComplete += () =>
        {
            if (!controller.LevelComplete) return;
            // The player has built the last model again, so no celebration of a complete row follows.
            redo.HandlePuzzleFinished();
            controller.HandleCelebrationOver();
        };
    }
}
