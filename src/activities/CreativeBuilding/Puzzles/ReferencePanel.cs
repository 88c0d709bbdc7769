namespace Mobbi.CreativeBuilding;

/// <summary>
/// Shows a picture of what to build: large for a new model, then small in its corner. When it has shrunk, the model flies apart, so the
/// child has seen it whole. Its arrows lead on to the next model, and back to those that are built.
/// </summary>
public class ReferencePanel : PicturePanel
{
    const float FirstBuildDelay = .4f;

    /// <summary>Held for as long, in seconds, an arrow was not meant.</summary>
    const float LongPress = 1;

    public FreeBuildController freeBuildController = null!;

    public FreeBuildLevelTransition freeBuildLevelTransition = null!;

    public CollectableObject? collectableObject;

    public NextArrow nextArrow = null!;

    public PreviousArrow previousArrow = null!;

    /// <summary>Its frame.</summary>
    public UiImage referencePanelImage = null!;

    /// <summary>Heard for a new picture, and whenever else it grows or shrinks.⧉2</summary>
    public SoundClip? revealClip;
    public SoundClip? toggleClip;

    bool isNewImage;
    bool isCollectableObjectActive;
    int referenceImageCount;
    double arrowPointerDownTime;

    public static ReferencePanel? Instance { get; private set; }

    /// <summary>Whether a pixel shows a part of it.</summary>
    /// <param name="camera">The one that it hangs before; none if it lies over the screen.</param>
    public static bool IsPointBehind(Vector2 screenPosition, Camera? camera) =>
        Instance.OrNull()?.ContainsPoint(screenPosition, camera) == true;

    /// <summary>A finger has tapped on it. It answers when the newest model is in view.</summary>
    public override void OnTap()
    {
        if (!IsChangingSize && freeBuildController.CurrentLevel == freeBuildLevelTransition.CurrentNavigatedLevel + 1)
            ReferenceImageInteraction();
    }

    /// <summary>Opens or closes it.</summary>
    public override void ReferenceImageInteraction()
    {
        if (isCollectableObjectActive || freeBuildController.LevelComplete || collectableObject.OrNull() is { IsCelebrating: true }) return;
        if (IsEnlarged)
        {
            Shrink();
            freeBuildController.PlayAudio(toggleClip);
        }
        else
        {
            Enlarge();
            if (freeBuildLevelTransition.CurrentNavigatedLevel == freeBuildController.CurrentLevel)
            {
                previousArrow.FadeOut();
                After(FirstBuildDelay, freeBuildController.NewBuild);
            }
            if (isNewImage) ChangeReferenceImage(freeBuildController.buildBlueprints[referenceImageCount].referenceImage);
            freeBuildController.PlayAudio(isNewImage ? revealClip : toggleClip);
            isNewImage = false;
        }
        Turn(!IsEnlarged);
    }

    /// <summary>A star wants to be seen: it makes room, and stays small until the star is in its slot.</summary>
    public override void MinimizeReferencePanel()
    {
        if (!IsEnlarged) return;
        base.MinimizeReferencePanel();
        freeBuildController.PlayAudio(toggleClip);
        isCollectableObjectActive = true;
    }

    /// <summary>The star is in its slot.</summary>
    public void CollectionComplete() => isCollectableObjectActive = false;

    /// <summary>All is built, so there is nothing left to show.</summary>
    public void CelebrationComplete() => Hide();

    /// <summary>Opens as for a new model.</summary>
    public void RestartPuzzle()
    {
        IsEnlarged = false;
        isNewImage = true;
        // The star that filled the row has no slot to reach any more.
        isCollectableObjectActive = false;
        NextLevelHideUI();
        // The child may be looking at an older one.
        freeBuildLevelTransition.LevelTransition(freeBuildController.CurrentLevel - freeBuildLevelTransition.CurrentNavigatedLevel);
        freeBuildLevelTransition.CurrentNavigatedLevel = freeBuildController.CurrentLevel;
        ReferenceImageInteraction();
    }

    public void LeftArrowPointerDown() => arrowPointerDownTime = Time.UnscaledNow;

    public void RightArrowPointerDown() => arrowPointerDownTime = Time.UnscaledNow;

    public void LeftArrowPointerUp()
    {
        if (Time.UnscaledNow - arrowPointerDownTime < LongPress) PreviousLevel();
    }

    public void RightArrowPointerUp()
    {
        if (Time.UnscaledNow - arrowPointerDownTime < LongPress) NextLevel();
    }

    /// <summary>There is something to go on to.</summary>
    public void NextLevelRevealUI()
    {
        nextArrow.Reveal();
        if (freeBuildLevelTransition.CurrentNavigatedLevel > 0) LookBackThrough();
    }

    public void NextLevelHideUI() => nextArrow.Hide();

    /// <summary>There is something to go back to.</summary>
    public void LookBackThrough() => previousArrow.Reveal();

    protected override void OnCreated() => Instance = this;

    protected override void OnStarted()
    {
        base.OnStarted();
        isNewImage = true;
        NextLevelHideUI();
        nextArrow.Prompted += freeBuildController.PlayPromptAudio;
        previousArrow.Hide();
        freeBuildLevelTransition.CurrentNavigatedLevel = freeBuildController.CurrentLevel;
        After(FirstBuildDelay, freeBuildController.NewBuild);
        if (!collectableObject.IsAlive()) return;
        collectableObject.OnObjectAppear += MinimizeReferencePanel;
        collectableObject.OnCollectionComplete += CollectionComplete;
        collectableObject.OnCelebrationComplete += CelebrationComplete;
    }

    protected override void OnDestroyed()
    {
        if (collectableObject.IsAlive())
        {
            collectableObject.OnObjectAppear -= MinimizeReferencePanel;
            collectableObject.OnCollectionComplete -= CollectionComplete;
            collectableObject.OnCelebrationComplete -= CelebrationComplete;
        }
        if (Instance == this) Instance = null;
    }

    void NextLevel()
    {
        // The newest model has to be finished before there is another one.
        int begun = freeBuildController.CurrentLevel;
        int last = freeBuildController.BuildComplete && begun < freeBuildController.MaxLevel ? begun : begun - 1;
        if (freeBuildLevelTransition.CurrentNavigatedLevel < last)
        {
            freeBuildLevelTransition.CurrentNavigatedLevel++;
            LookBackThrough();
            freeBuildLevelTransition.LevelTransition(1);
            if (freeBuildLevelTransition.CurrentNavigatedLevel == begun) ShowNextModel();
        }
        if (freeBuildLevelTransition.CurrentNavigatedLevel >= last) NextLevelHideUI();
    }

    void ShowNextModel()
    {
        referenceImageCount++;
        isNewImage = true;
        IsEnlarged = false;
        // The last one's star may still be flying; the child has gone on.
        isCollectableObjectActive = false;
        ReferenceImageInteraction();
    }

    void PreviousLevel()
    {
        if (freeBuildLevelTransition.CurrentNavigatedLevel <= 0) return;
        if (IsEnlarged) ReferenceImageInteraction();
        freeBuildLevelTransition.CurrentNavigatedLevel--;
        freeBuildLevelTransition.LevelTransition(-1);
        NextLevelRevealUI();
        if (freeBuildLevelTransition.CurrentNavigatedLevel == 0) previousArrow.FadeOut();
    }

    protected override void ShowImages(bool isShown)
    {
        base.ShowImages(isShown);
        referencePanelImage.IsEnabled = isShown;
    }

    protected override void HandleMoveEnd()
    {
        if (Vector2.DistanceSquared(Scale, originalScale) < 1e-10f && !freeBuildController.BuildComplete)
            freeBuildController.CallBlueprintExplosion();
    }
}
