namespace Mobbi.SoundsOfSummer;

/// <summary>
/// The song of the sea: creatures sing one after the other, and the child taps them in the same order. Each song is longer than the last,
/// and now and then somebody joins.
/// </summary>
public sealed class SequenceManager_UNDE : Component
{
    public const float TimeBeforeNextLevel = 1;
    public const float TimeBeforeRetry = .7f;
    public const float SuccessTime = 1;

    /// <summary>From here on each song opens the chest.</summary>
    public const int CelebrationLevel = 8;

    const float DotSpacing = 104;

    static readonly Level[] levels =
    [
        new(2), new(3), new(3, AddsSinger: true), new(4, AddsSinger: true), new(4), new(4, AddsSinger: true), new(5),
        new(6, HasRepeats: true),
        new(7, HasRepeats: true),
    ];

    /// <summary>Up to this one, all who have joined are heard.</summary>
    const int LastForAllGuests = 3;

    public List<SequenceCreature_UNDE> initialCreatures = [];

    /// <summary>Those who have not joined yet.</summary>
    public List<SequenceCreature_UNDE> additionalCreatures = [];

    public UiRect breadcrumbParent = null!;

    readonly List<SequenceCreature_UNDE> creaturesAdded = [];
    readonly List<SequenceCreature_UNDE> playerSequence = [];
    readonly List<BreadcrumbItem_UNDE> breadcrumbsSequence = [];
    List<SequenceCreature_UNDE> givenSequence = [];
    int lastLevelSetup = -1;
    float setupDelayBeforeSequence;
    Coroutine? round;

    public int CurrentLevel { get; private set; }

    /// <summary>Whom the child has to tap next, while it is the child's turn.</summary>
    public SequenceCreature_UNDE? Next { get; private set; }

    public IReadOnlyList<SequenceCreature_UNDE> GivenSequence => givenSequence;

    IEnumerable<SequenceCreature_UNDE> Everybody => initialCreatures.Concat(creaturesAdded).Concat(additionalCreatures);

    static SceneController_UNDE Reef => SceneController_UNDE.Instance;

    public void StartNewSequence()
    {
        SetCreaturesInteractable(false);
        PlaceSingers();
        GetRandomSequence();
        Restart(ref round, PlaySequence(setupDelayBeforeSequence));
    }

    public void NextLevel()
    {
        CurrentLevel = Math.Min(CurrentLevel + 1, CelebrationLevel);
        lastLevelSetup = -1;
        StartNewSequence();
    }

    /// <summary>The view leaves. The same song begins anew when it comes back.</summary>
    public void Stop() => round?.Stop();

    public void Pressed(SequenceCreature_UNDE pressed)
    {
        Reef.ResetTimeout();
        SetCreaturesInteractable(false);
        if (playerSequence.Count == 0) return;
        if (pressed != playerSequence[0])
        {
            pressed.PlayIncorrectSound();
            Restart(ref round, PlaySequence(TimeBeforeRetry));
            return;
        }
        playerSequence.RemoveAt(0);
        breadcrumbsSequence[0].SetFill(true);
        breadcrumbsSequence.RemoveAt(0);
        pressed.PlayCorrectSound();
        if (playerSequence.Count == 0) Restart(ref round, Succeed());
        else AwaitNext();
    }

    public void SetCreaturesInteractable(bool value)
    {
        Next = value ? playerSequence[0] : null;
        foreach (var creature in Everybody) creature.SetInteractable(value);
    }

    public void ResetAllHighlights()
    {
        foreach (var creature in Everybody) creature.highlight.ResetHighlight();
    }

    /// <summary>Whoever has joined is there, and the others wait outside.</summary>
    public void PlaceSingers()
    {
        foreach (var guest in creaturesAdded) guest.creatureMovement?.SetToTargetPosition();
        foreach (var guest in additionalCreatures) guest.creatureMovement?.ResetPosition();
    }

    public void WobbleNextCreature()
    {
        if (Next is null) return;
        Sound.PlayIfIdle(SFX.default_prompt, Next.Transform);
        Next.Transform.PunchScale(.1f * Transform.LocalScale, 1);
    }

    void GetRandomSequence()
    {
        setupDelayBeforeSequence = 0;
        if (CurrentLevel != lastLevelSetup) givenSequence = SetUp(CurrentLevel);
        lastLevelSetup = CurrentLevel;
    }

    List<SequenceCreature_UNDE> SetUp(int level)
    {
        var (length, joins, repeats) = levels[level];
        List<SequenceCreature_UNDE> singers = [];
        List<SequenceCreature_UNDE> pool = [.. initialCreatures];
        (level <= LastForAllGuests ? singers : pool).AddRange(creaturesAdded);
        if (joins) singers.Add(InviteGuest());
        while (singers.Count < length)
        {
            var singer = Chance.Pick(pool);
            if (!repeats) pool.Remove(singer);
            singers.Add(singer);
        }
        if (level >= 2) Chance.Shuffle(singers);
        return singers;
    }

    SequenceCreature_UNDE InviteGuest()
    {
        var guest = Chance.Pick(additionalCreatures);
        additionalCreatures.Remove(guest);
        creaturesAdded.Add(guest);
        setupDelayBeforeSequence += guest.creatureMovement?.JoinIn() ?? 0;
        Reef.Celebrate();
        return guest;
    }

    void AwaitNext()
    {
        breadcrumbsSequence[0].Highlight();
        SetCreaturesInteractable(true);
    }

    IEnumerator<Wait> PlaySequence(float delay)
    {
        yield return Wait.Seconds(delay);
        Reef.ResetTimeout();
        SetCreaturesInteractable(false);
        foreach (var dot in breadcrumbParent.Transform.Children.ToArray()) dot.Object.Destroy();
        breadcrumbsSequence.Clear();
        foreach (var creature in givenSequence)
        {
            creature.PlayCorrectSound();
            AddDot(creature);
            Reef.ResetTimeout();
            creature.highlight.Highlight();
            yield return Wait.Seconds(creature.highlight.Duration);
        }
        playerSequence.Clear();
        playerSequence.AddRange(givenSequence);
        AwaitNext();
        Reef.ResetTimeout();
    }

    void AddDot(SequenceCreature_UNDE creature)
    {
        var dot = creature.breadcrumbPrefab.Object.Copy(breadcrumbParent.Transform, isActive: true).Require<BreadcrumbItem_UNDE>();
        dot.image.Rect.AnchoredPosition = new((breadcrumbsSequence.Count - (givenSequence.Count - 1) / 2f) * DotSpacing, 0);
        dot.SetFill(false);
        breadcrumbsSequence.Add(dot);
    }

    IEnumerator<Wait> Succeed()
    {
        if (CurrentLevel < CelebrationLevel)
        {
            yield return Wait.Seconds(SuccessTime);
            Sound.Restart(SFX.default_mini_success, Transform);
            // So that it is seen too: all who sang glow together.
            foreach (var singer in givenSequence.Distinct()) singer.highlight.Highlight();
            yield return Wait.Seconds(SuccessTime);
        }
        else yield return Wait.Seconds(Reef.Celebrate());
        yield return Wait.Seconds(TimeBeforeNextLevel);
        NextLevel();
    }

    /// <param name="AddsSinger">Somebody new swims in and sings along.</param>
    /// <param name="HasRepeats">The same creature may sing again.</param>
    readonly record struct Level(int Length, bool AddsSinger = false, bool HasRepeats = false);
}
