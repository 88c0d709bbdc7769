namespace Mobbi.CreativeBuilding;

/// <summary>
/// Panel with a picture of the brick model to build, and with arrows to the next model and to finished ones. For a new model, the panel is
/// first enlarged. Once it has shrunk into its corner, the model breaks up into loose bricks.
/// </summary>
public class ReferencePanel : PicturePanel
{
    const float FirstBuildDelay = .4f;

    /// <summary>Minimum duration of a long press on an arrow, in seconds. Shorter presses are taps.</summary>
    const float LongPressSeconds = 1;

    public FreeBuildController freeBuildController = null!;
    public FreeBuildLevelTransition freeBuildLevelTransition = null!;
    public CollectableObject? collectableObject;
    public NextArrow nextArrow = null!;
    public PreviousArrow previousArrow = null!;

    /// <summary>Image of the picture panel's frame.</summary>
    public UiImage referencePanelImage = null!;

    /// <summary>Sound of the panel opening with the picture of another model.</summary>
    public SoundClip? revealClip;

    /// <summary>Sound of the panel growing or shrinking without a new picture.</summary>
    public SoundClip? toggleClip;

    readonly ModelNavigation navigation;

    /// <summary>Whether the panel has to switch to the picture of the next model when it is enlarged.</summary>
    bool isNewImage;

    /// <summary>Whether an earned star is still on its way to its slot. The panel stays small in the meantime.</summary>
    bool isCollectableObjectActive;
    int referenceImageCount;
    double arrowPointerDownTime;

    public ReferencePanel() => navigation = new(this);

    public static ReferencePanel? Instance { get; private set; }

    /// <summary>Whether the player is looking at an earlier, finished model.</summary>
    public bool IsShowingOlderLevel => navigation.LevelInView < navigation.NewestLevel;

    bool IsArrowTap => Time.UnscaledNow - arrowPointerDownTime < LongPressSeconds;

    protected override void OnCreated() => Instance = this;

    protected override void OnStarted()
    {
        base.OnStarted();
        isNewImage = true;
        NextLevelHideUI();
        nextArrow.Prompted += freeBuildController.PlayPromptAudio;
        previousArrow.Hide();
        navigation.ResetToUpcomingLevel();
        After(FirstBuildDelay, freeBuildController.NewBuild);
        if (collectableObject.IsAlive()) SubscribeToStars(collectableObject);
    }

    void SubscribeToStars(CollectableObject stars)
    {
        stars.OnObjectAppear += MinimizeReferencePanel;
        stars.OnCollectionComplete += CollectionComplete;
        stars.OnCelebrationComplete += CelebrationComplete;
    }

    /// <summary>Returns whether the panel covers a point on the screen. Returns false if there is no panel.</summary>
    /// <param name="camera">Camera of the panel's canvas. Null if the canvas is a screen overlay.</param>
    public static bool IsPointBehind(Vector2 screenPosition, Camera? camera) =>
        Instance.AliveOrNull()?.ContainsPoint(screenPosition, camera) == true;

    /// <summary>Enlarges or shrinks the panel when the player taps it. Has no effect while an earlier model is in view.</summary>
    public override void OnTap()
    {
        bool isNewestInView = navigation.LevelInView == navigation.NewestLevel;
        if (!IsChangingSize && isNewestInView) ToggleSize();
    }

    /// <summary>Enlarges or shrinks the panel. Has no effect during a celebration or once all models are finished.</summary>
    public override void ToggleSize()
    {
        bool isCelebrating = collectableObject.AliveOrNull() is { IsCelebrating: true };
        if (isCollectableObjectActive || freeBuildController.LevelComplete || isCelebrating) return;
        if (IsEnlarged) ClosePanel();
        else OpenPanel();
    }

    void ClosePanel()
    {
        Shrink();
        freeBuildController.PlayAudio(toggleClip);
        SetEnlarged(false);
    }

    void OpenPanel()
    {
        Enlarge();
        StartBuildIfInView();
        ShowImage();
        SetEnlarged(true);
    }

    /// <summary>Starts the next model after a delay if it is the one in view.</summary>
    void StartBuildIfInView()
    {
        if (!navigation.IsUpcomingLevelInView) return;
        previousArrow.FadeOut();
        After(FirstBuildDelay, freeBuildController.NewBuild);
    }

    void ShowImage()
    {
        if (isNewImage) ChangeReferenceImage(freeBuildController.buildBlueprints[referenceImageCount].referenceImage);
        freeBuildController.PlayAudio(isNewImage ? revealClip : toggleClip);
        isNewImage = false;
    }

    /// <summary>
    /// Shrinks the panel, and keeps it small until the earned star has reached its slot. Called when the player earns a star.
    /// </summary>
    public override void MinimizeReferencePanel()
    {
        if (!IsEnlarged) return;
        Minimize();
        // The star that has just appeared keeps the panel small until it has reached its slot.
        isCollectableObjectActive = true;
    }

    /// <summary>
    /// Shrinks the panel. Unlike after <see cref="MinimizeReferencePanel"/>, the player can enlarge it again immediately.
    /// </summary>
    public void Minimize()
    {
        if (!IsEnlarged) return;
        base.MinimizeReferencePanel();
        freeBuildController.PlayAudio(toggleClip);
    }

    /// <summary>Allows the panel to be enlarged again. Called when an earned star has reached its slot.</summary>
    public void CollectionComplete() => isCollectableObjectActive = false;

    /// <summary>Hides the panel, because there is no model left. Called at the end of the final celebration.</summary>
    public void CelebrationComplete() => Hide();

    /// <summary>Enlarges the panel and moves the camera back to the model. Called when the player builds a model again.</summary>
    public void RestartPuzzle()
    {
        NextLevelHideUI();
        navigation.GoTo(navigation.UpcomingLevel);
        EnlargeWithNewImage();
    }

    /// <summary>Enlarges the panel with the picture of the next model.</summary>
    void EnlargeWithNewImage()
    {
        isNewImage = true;
        IsEnlarged = false;
        // The star of the previous model may still be on its way, or may have filled the last slot.
        isCollectableObjectActive = false;
        ToggleSize();
    }

    public void LeftArrowPointerDown() => arrowPointerDownTime = Time.UnscaledNow;

    public void RightArrowPointerDown() => arrowPointerDownTime = Time.UnscaledNow;

    public void LeftArrowPointerUp()
    {
        if (IsArrowTap) PreviousLevel();
    }

    void PreviousLevel()
    {
        if (navigation.IsFirstLevelInView) return;
        if (IsEnlarged) ToggleSize();
        navigation.GoTo(navigation.LevelInView - 1);
        NextLevelRevealUI();
        if (navigation.IsFirstLevelInView) previousArrow.FadeOut();
    }

    public void RightArrowPointerUp()
    {
        if (IsArrowTap) NextLevel();
    }

    void NextLevel()
    {
        if (navigation.CanGoForward)
        {
            LookBackThrough();
            navigation.GoTo(navigation.LevelInView + 1);
            if (navigation.IsUpcomingLevelInView) ShowUpcomingLevel();
        }
        if (!navigation.CanGoForward) NextLevelHideUI();
    }

    void ShowUpcomingLevel()
    {
        referenceImageCount++;
        EnlargeWithNewImage();
    }

    /// <summary>Shows the arrow to the next brick model and, if there are earlier models, the back arrow.</summary>
    public void NextLevelRevealUI()
    {
        nextArrow.Reveal();
        if (!navigation.IsFirstLevelInView) LookBackThrough();
    }

    public void NextLevelHideUI() => nextArrow.Hide();

    /// <summary>Shows the back arrow to finished brick models.</summary>
    public void LookBackThrough() => previousArrow.Reveal();

    protected override void OnDestroyed()
    {
        if (collectableObject.IsAlive()) UnsubscribeFromStars(collectableObject);
        if (Instance == this) Instance = null;
    }

    void UnsubscribeFromStars(CollectableObject stars)
    {
        stars.OnObjectAppear -= MinimizeReferencePanel;
        stars.OnCollectionComplete -= CollectionComplete;
        stars.OnCelebrationComplete -= CelebrationComplete;
    }

    protected override void ShowImages(bool isShown)
    {
        base.ShowImages(isShown);
        referencePanelImage.IsEnabled = isShown;
    }

    /// <summary>
    /// Breaks an unfinished model up into loose bricks once the panel has shrunk. Called when the panel has grown or shrunk.
    /// </summary>
    protected override void HandleMoveEnd()
    {
        bool isSmall = Vector2.DistanceSquared(Scale, originalScale) < 1e-10f;
        if (isSmall && !freeBuildController.BuildComplete) freeBuildController.CallBlueprintExplosion();
    }
}
