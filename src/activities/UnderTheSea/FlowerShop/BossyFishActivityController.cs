namespace Mobbi.UnderTheSea;

/// <summary>
/// Pattern game sub-scene controller. The player completes a row of flowers. Creates the rounds, decides which slot is next, and celebrates
/// a completed row.
/// </summary>
public sealed class BossyFishActivityController : AbstractSceneController<BossyFishActivityController>
{
    /// <summary>Minimum y coordinate of a dragged flower, in world space.</summary>
    public const float FloorLevel = -3.33f;

    /// <summary>Time without a touch before the flowers prompt the player, in seconds.</summary>
    const float PromptDelay = 8;

    const float CelebrationSeconds = 3;
    const float flowerSpinDelay = .2f;
    const float flowerClearDelay = .15f;
    const float CurrentBubbleRate = 40;

    public ParticleSystem currentBubbles = null!;
    public SoundClip completeSequenceClip = Sound.GetClip("round_complete");
    public SoundClip coralsFloatAwayClip = SeaSounds.Book.GetClip("rising");
    public SoundClip promptClip = Sound.GetClip("mobbi_prompt");
    public Colour[] flowerColours = [];
    public SoundSource aSource = null!;

    /// <summary>Time since the last touch, in seconds. Set to a large negative value to suppress prompts.</summary>
    public float InactivityTimer = float.MinValue;

    /// <summary>Zero-based index of the current round, or -1 before the first one.</summary>
    int roundCount = -1;

    /// <summary>Slots of the pattern, from left to right.</summary>
    public List<Slot> Slots { get; } = [];

    /// <summary>Flowers that the fish plants in the pattern.</summary>
    public List<Flower> SlottedFlowers { get; } = [];

    /// <summary>Flowers that the player can choose from.</summary>
    public List<Flower> OptionFlowers { get; } = [];

    public bool IsCelebrating { get; private set; }

    public void TransitionComplete()
    {
        if (roundCount < 0) NextRound();
    }

    public void NextRound()
    {
        roundCount++;
        var round = PatternRound.Create(roundCount);
        IsCelebrating = false;
        BossyFish.Instance.LayoutRound(round.CompletePattern, round.OccupiedSlots, round.Options);
    }

    public bool IsRoundComplete() => Slots.TrueForAll(static slot => slot.IsCorrect);

    /// <summary>Returns the next slot to fill. Null if the row is complete, or if a wrong flower has to be removed first.</summary>
    public Slot? GetActiveSlot()
    {
        var firstUnsolved = Slots.Find(static slot => !slot.IsCorrect);
        return firstUnsolved is { AttachedFlower: null } ? firstUnsolved : null;
    }

    /// <summary>Returns the wrong flower closest to the fish, or null if there is none.</summary>
    public Flower? FindIncorrectFlower()
    {
        var incorrectSlots = Slots.Where(static slot => slot is { IsCorrect: false, AttachedFlower: not null });
        return incorrectSlots.MinBy(static slot => slot.Transform.DistanceTo(BossyFish.Instance.Transform))?.AttachedFlower;
    }

    public void UpdateActiveSlotHighlight()
    {
        var active = GetActiveSlot();
        foreach (var slot in Slots)
        {
            if (slot == active) slot.Highlight();
            else slot.StopHighlight();
        }
    }

    /// <summary>Restarts the delay before the next prompt. Also resumes prompts after <see cref="PausePrompts"/>.</summary>
    public void RestartPromptDelay() => InactivityTimer = 0;

    /// <summary>Suppresses prompts until <see cref="RestartPromptDelay"/> is called.</summary>
    public void PausePrompts() => InactivityTimer = float.NegativeInfinity;

    public void DoPrompt()
    {
        if (GetActiveSlot() is null) return;
        aSource.PlayOneShot(promptClip);
        foreach (var flower in OptionFlowers)
        {
            if (flower.Slot is null) flower.DoPrompt();
        }
    }

    /// <summary>Starts the celebration of a completed row, unless it has already started.</summary>
    public void CelebrateRoundComplete()
    {
        if (IsCelebrating) return;
        IsCelebrating = true;
        PausePrompts();
        foreach (var slot in Slots) slot.AttachedFlower!.LockInSlot();
        RunCoroutine(CelebrateRoundCompleteCoroutine());
    }

    /// <summary>Does nothing when the player has been idle, because the pattern game has its own prompt.</summary>
    public override void HandleTimeOut() { }

    protected override void OnUpdate()
    {
        InactivityTimer += Time.Delta;
        if (InactivityTimer <= PromptDelay || !SubSceneSession.FindFor(this).HasArrived) return;
        DoPrompt();
        RestartPromptDelay();
    }

    IEnumerator<Wait> CelebrateRoundCompleteCoroutine()
    {
        yield return Wait.Seconds(1);
        BossyFish.Instance.RoundCompleteCelebration(CelebrationSeconds);
        aSource.PlayOneShot(completeSequenceClip);
        foreach (var slot in Slots)
        {
            slot.AttachedFlower!.Spin();
            yield return Wait.Seconds(flowerSpinDelay);
        }
        yield return Wait.Seconds(2);

        yield return Wait.For(ClearFlowers());
        yield return Wait.Seconds(1);
        NextRound();
    }

    /// <summary>Makes the current sweep all flowers away, from right to left.</summary>
    IEnumerator<Wait> ClearFlowers()
    {
        aSource.PlayOneShot(coralsFloatAwayClip);
        currentBubbles.Rate = CurrentBubbleRate;
        for (int i = Slots.Count - 1; i >= 0; i--)
        {
            Slots[i].AttachedFlower!.Clear();
            yield return Wait.Seconds(flowerClearDelay);
        }
        foreach (var flower in OptionFlowers)
        {
            if (flower.Slot is null) flower.Clear();
        }
        OptionFlowers.Clear();
        currentBubbles.Rate = 0;
    }
}
