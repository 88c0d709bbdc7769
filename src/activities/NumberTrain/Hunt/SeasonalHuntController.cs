namespace Mobbi.SeasonalHunt;

/// <summary>
/// A hunt for what a season has hidden along the track. Each find becomes a star in a row; when that is full, boxes with surprises roll in.
/// At the next station all is hidden anew.
/// </summary>
public sealed class SeasonalHuntController : Component
{
    /// <summary>Units between the boxes, at least.</summary>
    const float minSpacing = 400;

    /// <summary>Nearer than this to both neighbours, a place is crowded; and so often others are tried.</summary>
    const float CrowdedDistance = 25;

    const int MaxTries = 100;

    public HuntSounds sounds = null!;

    public UiImage fadeImage = null!;

    public NumberTrain.TrainStation[] stations = [];

    /// <summary>One for each item.</summary>
    public UiImage[] emptyCounterImages = [];

    public Texture emptyCounterSprite = null!;
    public Texture activeCounterSprite = null!;

    public StarContainer starContainer = null!;

    public SeasonalHuntItem[] items = [];

    /// <summary>At least as many as there are items.</summary>
    public SeasonalItemHider[] itemHider = [];

    public SeasonalHuntRewardContainer[] rewardContainers = [];

    /// <summary>Whether it ever begins again.</summary>
    public bool resetHunt = true;

    NumberTrain.TrainStation? celebratingTrainStation;
    int foundCount;
    int counter;
    int openedContainerCount;

    public event Action? OnCelebrating, OnFinishedCelebrating;

    public bool IsCelebrating { get; private set; }

    public bool IsComplete { get; private set; }

    /// <summary>Different places from left to right, of which no three are crowded, if that can be.</summary>
    public static SeasonalItemHider[] ChooseHiders(IReadOnlyList<SeasonalItemHider> all, int count)
    {
        SeasonalItemHider[] chosen = [];
        for (int i = 0; i < MaxTries; i++)
        {
            chosen = [.. RandomExtension.GetRandomNumbers(count, all.Count, allowRepeat: false).Select(number => all[number])
                .OrderBy(static hider => hider.Transform.Position.X)];
            if (!Enumerable.Range(2, Math.Max(count - 2, 0)).Any(k => Gap(k) < CrowdedDistance && Gap(k - 1) < CrowdedDistance)) break;
        }
        return chosen;

        float Gap(int before) => chosen[before].Transform.Position.X - chosen[before - 1].Transform.Position.X;
    }

    public void ItemFound(Transform item) => starContainer.DoRewardAnimation(item.Position, emptyCounterImages[foundCount++]);

    /// <summary>A star has come to its place.</summary>
    public void ActivateCounterImage(UiImage slot)
    {
        slot.Texture = activeCounterSprite;
        if (++counter < items.Length) return;
        celebratingTrainStation = GetClosestStation();
        Run(Celebrate());
    }

    public void RewardContainerOpened()
    {
        sounds.Play(sounds.ContainerOpened, openedContainerCount);
        sounds.Play(sounds.CollectablePop);
        sounds.Play(sounds.CollectableReveal);
        if (++openedContainerCount == rewardContainers.Length) Run(EndCelebration());
    }

    public NumberTrain.TrainStation? GetClosestStation()
    {
        float x = Camera.For(this).Transform.Position.X;
        return stations.MinBy(station => MathF.Abs(station.Transform.Position.X - x));
    }

    protected override void OnStarted()
    {
        fadeImage.Object.IsActive = false;
        foreach (var box in rewardContainers) box.Object.IsActive = false;
        HideItems();
    }

    protected override void OnLateUpdate()
    {
        if (!IsComplete || IsCelebrating || !resetHunt || GetClosestStation() == celebratingTrainStation) return;
        IsComplete = false;
        foundCount = 0;
        counter = 0;
        openedContainerCount = 0;
        CallAfter(1, () =>
        {
            HideItems();
            foreach (var item in items) item.ResetHuntItem();
        });
    }

    void HideItems()
    {
        foreach (var (item, hider) in items.Zip(ChooseHiders(itemHider, items.Length))) hider.AssignWorldTapElement(item);
    }

    IEnumerator<Wait> Celebrate()
    {
        IsComplete = true;
        IsCelebrating = true;
        OnCelebrating?.Invoke();
        fadeImage.Object.IsActive = true;
        fadeImage.Alpha = .5f;
        float width = fadeImage.Rect.Width;
        float spacing = MathF.Max(minSpacing, width / (rewardContainers.Length + 1));
        sounds.Play(sounds.ContainerReveal);
        sounds.Play(sounds.KidCheer);
        for (int i = 0; i < rewardContainers.Length; i++)
        {
            rewardContainers[i].RollIn(new(spacing * (i - (rewardContainers.Length - 1) / 2f), 0), width);
            yield return Wait.Seconds(.4f - .07f * i);
        }
    }

    IEnumerator<Wait> EndCelebration()
    {
        OnFinishedCelebrating?.Invoke();
        yield return Wait.Seconds(2.5f);
        yield return Over(1.5f, progress => fadeImage.Alpha = .5f * (1 - progress));
        foreach (var slot in emptyCounterImages) slot.Texture = emptyCounterSprite;
        starContainer.ResetStarContainer();
        foreach (var box in rewardContainers) box.ResetContainer();
        fadeImage.Object.IsActive = false;
        IsCelebrating = false;
    }
}
