namespace Mobbi.CreativeBuilding;

/// <summary>
/// Shows a picture of what to build: large for a new model, then small in its corner. When it has shrunk, the model flies apart, so the
/// child has seen it whole. Its arrows lead on to the next model, and back to those that are built.
/// </summary>
public class ReferencePanel : Component
{
    const float MoveTime = .4f, FirstBuildDelay = .4f, HideTime = .3f;

    /// <summary>Held for as long, in seconds, an arrow was not meant.</summary>
    const float LongPress = 1;

    /// <summary>Units that it swings aside on its way, and shares of its size that it bulges when it grows and when it shrinks.</summary>
    const float Swing = 125, GrowBulge = 1.25f, ShrinkBulge = 1.75f;

    /// <summary>How far it has swung, over a change of size from 0 to 1.</summary>
    public KeyCurve scaleAnimation = new((0, 0), (1, 0));

    public FreeBuildController freeBuildController = null!;

    public FreeBuildLevelTransition freeBuildLevelTransition = null!;

    public CollectableObject? collectableObject;

    public NextArrow nextArrow = null!;

    public PreviousArrow previousArrow = null!;

    /// <summary>Its frame, the picture in it, and something over the whole screen that takes touches while it is large.</summary>
    public UiImage referencePanelImage = null!, referenceImage = null!, tapAnywhereMinimize = null!;

    /// <summary>Heard for a new picture, and whenever else it grows or shrinks.</summary>
    public SoundClip? revealClip, toggleClip;

    public Vector2 enlargedScale = new(3.3f);

    static UiRect? referencePanel;

    readonly RunToken scaleCoroutine = new();
    Vector2 originalPosition, originalScale;
    bool isEnlarged, isChangingSize, isNewImage, isCollectableObjectActive;
    int referenceImageCount;
    double arrowPointerDownTime;

    public static ReferencePanel? Instance { get; private set; }

    /// <summary>For whoever wants to draw attention to it.</summary>
    public bool IsEnlarged => isEnlarged;

    /// <summary>Whether a pixel shows a part of it.</summary>
    /// <param name="cam">The one that it hangs before; none if it lies over the screen.</param>
    public static bool IsPointBehind(Vector2 screenPosition, Camera? cam) =>
        referencePanel.OrNone() is { IsRunning: true, Transform.LocalScale.X: > 0 } panel
        && panel.ToLocal(screenPosition, cam.OrNone()) is { } point && panel.Area.Contains(point);

    /// <summary>A finger has tapped on it. It answers when the newest model is in view.</summary>
    public void OnTap()
    {
        if (!isChangingSize && freeBuildController.CurrentLevel == freeBuildLevelTransition.CurrentNavigatedLevel + 1) ReferenceImageInteraction();
    }

    /// <summary>Opens or closes it.</summary>
    public void ReferenceImageInteraction()
    {
        if (isCollectableObjectActive || freeBuildController.LevelComplete || collectableObject.OrNone() is { IsCelebrating: true }) return;
        if (isEnlarged)
        {
            Run(MoveToPosition(originalPosition, originalScale));
            freeBuildController.PlayAudio(toggleClip);
        }
        else
        {
            // In the middle of the screen.
            if (Vector2.DistanceSquared(Scale, enlargedScale) > 1e-10f) Run(MoveToPosition(default, enlargedScale));
            if (freeBuildLevelTransition.CurrentNavigatedLevel == freeBuildController.CurrentLevel)
            {
                previousArrow.FadeOut();
                Run(Utils.DoAfter(FirstBuildDelay, freeBuildController.NewBuild));
            }
            if (isNewImage) ChangeReferenceImage(freeBuildController.BuildBlueprints[referenceImageCount].ReferenceImage);
            freeBuildController.PlayAudio(isNewImage ? revealClip : toggleClip);
            isNewImage = false;
        }
        isEnlarged = !isEnlarged;
        CatchTouches(isEnlarged);
    }

    /// <summary>A star wants to be seen: it makes room, and stays small until the star is in its slot.</summary>
    public void MinimizeReferencePanel()
    {
        if (!isEnlarged) return;
        Run(MoveToPosition(originalPosition, originalScale));
        freeBuildController.PlayAudio(toggleClip);
        isEnlarged = false;
        isCollectableObjectActive = true;
        CatchTouches(false);
    }

    /// <summary>The star is in its slot.</summary>
    public void CollectionComplete() => isCollectableObjectActive = false;

    /// <summary>All is built, so there is nothing left to show.</summary>
    public void CelebrationComplete() =>
        Run(Utils.DoActionForDuration(HideTime, t => Transform.LocalScale = new(1 - t), () => ShowImages(false)));

    /// <summary>Opens as for a new model.</summary>
    public void RestartPuzzle()
    {
        isEnlarged = false;
        isNewImage = true;
        // The star that filled the row has no slot to reach any more.
        isCollectableObjectActive = false;
        NextLevelHideUI();
        // The child may be looking at an older one.
        freeBuildLevelTransition.LevelTransition(freeBuildController.CurrentLevel - freeBuildLevelTransition.CurrentNavigatedLevel);
        freeBuildLevelTransition.CurrentNavigatedLevel = freeBuildController.CurrentLevel;
        ReferenceImageInteraction();
    }

    public void ChangeReferenceImage(Picture? image)
    {
        ShowImages(true);
        referenceImage.Picture = image;
    }

    public void ShowReferenceImage()
    {
        Transform.LocalScale = new(originalScale, 1);
        ShowImages(true);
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

    protected override void OnCreated()
    {
        Instance = this;
        referencePanel = this.Get<UiRect>();
    }

    protected override void OnStarted()
    {
        isNewImage = true;
        NextLevelHideUI();
        nextArrow.Prompted += freeBuildController.PlayPromptAudio;
        previousArrow.Hide();
        originalPosition = Transform.LocalPosition.AsVector2();
        originalScale = Scale;
        CatchTouches(false);
        freeBuildLevelTransition.CurrentNavigatedLevel = freeBuildController.CurrentLevel;
        Run(Utils.DoAfter(FirstBuildDelay, freeBuildController.NewBuild));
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
        if (Instance == this) (Instance, referencePanel) = (null, null);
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
        isEnlarged = false;
        // The last one's star may still be flying; the child has gone on.
        isCollectableObjectActive = false;
        ReferenceImageInteraction();
    }

    void PreviousLevel()
    {
        if (freeBuildLevelTransition.CurrentNavigatedLevel <= 0) return;
        if (isEnlarged) ReferenceImageInteraction();
        freeBuildLevelTransition.CurrentNavigatedLevel--;
        freeBuildLevelTransition.LevelTransition(-1);
        NextLevelRevealUI();
        if (freeBuildLevelTransition.CurrentNavigatedLevel == 0) previousArrow.FadeOut();
    }

    Vector2 Scale => Transform.LocalScale.AsVector2();

    void ShowImages(bool isShown)
    {
        referencePanelImage.IsEnabled = isShown;
        referenceImage.IsEnabled = isShown;
    }

    void CatchTouches(bool catches) => tapAnywhereMinimize.ReceivesTouches = catches;

    IEnumerator<Wait> MoveToPosition(Vector2 position, Vector2 scale)
    {
        var run = scaleCoroutine.Next();
        var (fromPosition, fromScale, bulge) = (Transform.LocalPosition.AsVector2(), Scale, isEnlarged ? ShrinkBulge : GrowBulge);
        isChangingSize = true;
        for (float time = 0; time < MoveTime; time += Time.Delta)
        {
            float share = time / MoveTime, swing = scaleAnimation.At(share);
            Transform.LocalPosition = new(Vector2.Lerp(fromPosition, position, share) + new Vector2(swing * Swing), 0);
            Transform.LocalScale = new(Vector2.Lerp(fromScale, scale, share) + new Vector2(swing * bulge), 1);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        Transform.LocalPosition = new(position, 0);
        Transform.LocalScale = new(scale, 1);
        isChangingSize = false;
        if (Vector2.DistanceSquared(scale, originalScale) < 1e-10f && !freeBuildController.BuildComplete)
            freeBuildController.CallBlueprintExplosion();
    }
}
