using Mobbi.NumberTrain;

namespace Mobbi.SeasonalHunt;

/// <summary>
/// Controller of the seasonal hidden-object game, in which the player finds items along the track at Easter or Halloween. Each found item
/// becomes a star in a row. When the row is full, boxes with surprises roll in. Afterwards, the items are hidden again as soon as the
/// camera is at another station.
/// </summary>
public sealed class SeasonalHuntController : Component
{
    /// <summary>Minimum spacing of the boxes with the surprises, in canvas units.</summary>
    const float minSpacing = 400;

    /// <summary>Opacity of the layer that dims the scene during the celebration, from 0 to 1.</summary>
    const float DimmedAlpha = .5f;

    public HuntSounds sounds = null!;

    /// <summary>Full-screen image that dims the scene during the celebration.</summary>
    public UiImage fadeImage = null!;

    public TrainStation[] stations = [];

    /// <summary>Images of the slots in the row of stars, one for each hidden item.</summary>
    public UiImage[] emptyCounterImages = [];

    /// <summary>Texture of an empty slot in the row of stars.</summary>
    public Texture emptyCounterSprite = null!;

    /// <summary>Texture of a collected star in the row of stars.</summary>
    public Texture activeCounterSprite = null!;

    public StarContainer starContainer = null!;

    public SeasonalHuntItem[] items = [];

    /// <summary>All places at which an item can be hidden. There must be at least as many places as items.</summary>
    public SeasonalItemHider[] itemHider = [];

    /// <summary>Boxes with surprises, which roll in when all items have been found.</summary>
    public SeasonalHuntRewardContainer[] rewardContainers = [];

    /// <summary>Whether the items are hidden again after the celebration.</summary>
    public bool resetHunt = true;

    /// <summary>Station that was closest to the camera when the last celebration began.</summary>
    TrainStation? celebratingTrainStation;

    /// <summary>Number of hidden items that the player has found.</summary>
    int foundCount;

    /// <summary>Number of stars that have reached their places in the row.</summary>
    int shownStarCount;

    int openedContainerCount;

    /// <summary>Raised when the last star has reached its place in the row and the celebration starts.</summary>
    public event Action? OnCelebrating;

    /// <summary>Raised when the player has opened all boxes with surprises.</summary>
    public event Action? OnFinishedCelebrating;

    public bool IsCelebrating { get; private set; }

    /// <summary>Whether all items have been found, and have not been hidden again yet.</summary>
    public bool IsComplete { get; private set; }

    bool CanStartNewHunt => IsComplete && !IsCelebrating && resetHunt && GetClosestStation() != celebratingTrainStation;

    /// <summary>Shows a star for a found item and adds it to the row of stars.</summary>
    public void ItemFound(Transform item)
    {
        var counterImage = emptyCounterImages[foundCount];
        foundCount++;
        starContainer.DoRewardAnimation(item.Position, counterImage);
    }

    /// <summary>
    /// Marks a star in the row as collected. The last star starts the celebration. Called when a star has reached its place.
    /// </summary>
    public void ActivateCounterImage(UiImage counterImage)
    {
        counterImage.Texture = activeCounterSprite;
        shownStarCount++;
        if (shownStarCount >= items.Length) Celebrate();
    }

    /// <summary>Counts an opened box, and ends the celebration after the last box. Called when the player has opened a box.</summary>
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
        yield return Over(FadeSeconds, progress => fadeImage.Alpha = DimmedAlpha * (1 - progress));
        foreach (var counterImage in emptyCounterImages) counterImage.Texture = emptyCounterSprite;
        starContainer.ResetStarContainer();
        foreach (var container in rewardContainers) container.ResetContainer();
        fadeImage.Object.IsActive = false;
        IsCelebrating = false;
    }
}
