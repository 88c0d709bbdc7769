using Mobbi.NumberTrain;

namespace Mobbi.SeasonalHunt;

/// <summary>
/// Controller of the seasonal hidden-object game, in which the player finds items along the track at Easter or Halloween. Each found item
/// earns a star, and all stars together earn boxes with surprises. A new hunt starts when the camera has moved on to another station.
/// </summary>
public sealed class SeasonalHuntController : Component
{
    /// <summary>Minimum spacing between the surprise boxes, in canvas units.</summary>
    const float minSpacing = 400;

    /// <summary>Opacity of <see cref="fadeImage"/> during the celebration, from 0 to 1.</summary>
    const float DimmedAlpha = .5f;

    public HuntSounds sounds = null!;

    /// <summary>Full-screen overlay that dims the scene during the celebration.</summary>
    public UiImage fadeImage = null!;

    public TrainStation[] stations = [];

    /// <summary>Slots in the row of stars, one for each hidden item.</summary>
    public UiImage[] emptyCounterImages = [];

    /// <summary>Texture of an empty slot.</summary>
    public Texture emptyCounterSprite = null!;

    /// <summary>Texture of a slot with a collected star.</summary>
    public Texture activeCounterSprite = null!;

    public StarContainer starContainer = null!;

    public SeasonalHuntItem[] items = [];

    /// <summary>All hiding places. There must be at least as many as there are items.</summary>
    public SeasonalItemHider[] itemHider = [];

    /// <summary>Surprise boxes, which roll in when the player has found all items.</summary>
    public SeasonalHuntRewardContainer[] rewardContainers = [];

    /// <summary>Whether a new hunt starts after the celebration.</summary>
    public bool resetHunt = true;

    /// <summary>Station that was closest to the camera when the latest celebration started.</summary>
    TrainStation? celebratingTrainStation;

    /// <summary>Number of items that the player has found.</summary>
    int foundCount;

    /// <summary>Number of stars that have reached the row.</summary>
    int shownStarCount;

    int openedContainerCount;

    /// <summary>Raised when the celebration starts, after the last star has reached the row.</summary>
    public event Action? OnCelebrating;

    /// <summary>Raised when the player has opened all surprise boxes.</summary>
    public event Action? OnFinishedCelebrating;

    public bool IsCelebrating { get; private set; }

    /// <summary>Whether the player has found all items and no new hunt has started yet.</summary>
    public bool IsComplete { get; private set; }

    bool CanStartNewHunt => IsComplete && !IsCelebrating && resetHunt && GetClosestStation() != celebratingTrainStation;

    /// <summary>Awards a star for a found item. The star then flies to the next slot in the row.</summary>
    public void ItemFound(Transform item)
    {
        var counterImage = emptyCounterImages[foundCount];
        foundCount++;
        starContainer.DoRewardAnimation(item.Position, counterImage);
    }

    /// <summary>Fills a slot in the row of stars. Starts the celebration if it was the last one.</summary>
    public void ActivateCounterImage(UiImage counterImage)
    {
        counterImage.Texture = activeCounterSprite;
        shownStarCount++;
        if (shownStarCount >= items.Length) Celebrate();
    }

    /// <summary>Called when the player has opened a surprise box. Ends the celebration after the last one.</summary>
    public void RewardContainerOpened()
    {
        sounds.Play(sounds.ContainerOpened, openedContainerCount);
        sounds.Play(sounds.ItemPop);
        sounds.Play(sounds.ItemReveal);
        openedContainerCount++;
        if (openedContainerCount == rewardContainers.Length) RunCoroutine(EndCelebration());
    }

    /// <summary>Returns the station closest to the camera, or null if there are no stations.</summary>
    public TrainStation? GetClosestStation()
    {
        float x = Camera.GetCameraOf(this).Transform.Position.X;
        return stations.MinBy(station => MathF.Abs(station.Transform.Position.X - x));
    }

    protected override void OnStarted()
    {
        fadeImage.Object.IsActive = false;
        foreach (var container in rewardContainers) container.Object.IsActive = false;
        HideItems();
    }

    protected override void OnLateUpdate()
    {
        if (CanStartNewHunt) StartNewHunt();
    }

    // Hides the items again. Called when the camera has left the station after the celebration.
    void StartNewHunt()
    {
        IsComplete = false;
        foundCount = 0;
        shownStarCount = 0;
        openedContainerCount = 0;
        CallAfter(1, () =>
        {
            HideItems();
            foreach (var item in items) item.ResetHuntItem();
        });
    }

    void HideItems()
    {
        var hiders = HidingPlaces.Choose(itemHider, items.Length);
        foreach (var (item, hider) in items.Zip(hiders)) hider.AssignWorldTapElement(item);
    }

    void Celebrate()
    {
        IsComplete = true;
        IsCelebrating = true;
        celebratingTrainStation = GetClosestStation();
        OnCelebrating?.Invoke();
        fadeImage.Object.IsActive = true;
        fadeImage.Alpha = DimmedAlpha;
        sounds.Play(sounds.ContainerReveal);
        sounds.Play(sounds.KidCheer);
        RunCoroutine(RollInContainers());
    }

    // Coroutine that rolls the boxes onto the screen one after the other, at decreasing intervals.
    IEnumerator<Wait> RollInContainers()
    {
        const float FirstPause = .4f;
        const float PauseReduction = .07f;
        float width = fadeImage.Rect.Width;
        float spacing = MathF.Max(minSpacing, width / (rewardContainers.Length + 1));
        for (int i = 0; i < rewardContainers.Length; i++)
        {
            float x = spacing * (i - (rewardContainers.Length - 1) / 2f);
            rewardContainers[i].RollIn(new(x, 0), width);
            yield return Wait.Seconds(FirstPause - PauseReduction * i);
        }
    }

    IEnumerator<Wait> EndCelebration()
    {
        const float SurpriseSeconds = 2.5f;
        const float FadeSeconds = 1.5f;
        OnFinishedCelebrating?.Invoke();
        yield return Wait.Seconds(SurpriseSeconds);
        foreach (var container in rewardContainers) container.Shrink(FadeSeconds);
        yield return Over(FadeSeconds, progress => fadeImage.Alpha = DimmedAlpha * (1 - progress));
        foreach (var counterImage in emptyCounterImages) counterImage.Texture = emptyCounterSprite;
        starContainer.ResetStarContainer();
        foreach (var container in rewardContainers) container.ResetContainer();
        fadeImage.Object.IsActive = false;
        IsCelebrating = false;
    }
}
