namespace Mobbi.UnderTheSea;

/// <summary>The pattern game: chooses each round's row of colours, knows which slot is next, and celebrates a row that is right.</summary>
public sealed class BossyFishActivityController : AbstractSceneController<BossyFishActivityController>
{
    /// <summary>A finger brings no flower lower.</summary>
    public const float FloorLevel = -3.33f;

    const float PromptDelay = 8;
    const float flowerSpinDelay = .2f;
    const float flowerClearDelay = .15f;
    const float CurrentBubbleRate = 40;

    public ParticleSystem currentBubbles = null!;
    public SoundClip completeSequenceClip = Sound.Clip("round_complete");
    public SoundClip coralsFloatAwayClip = SeaSounds.Book.Clip("rising");
    public SoundClip promptClip = Sound.Clip("mobbi_prompt");
    public Colour[] flowerColours = [];
    public SoundSource aSource = null!;

    /// <summary>Seconds since the child did something; far below 0 while no prompt is wanted.</summary>
    public float InactivityTimer = float.MinValue;

    int roundCount = -1;

    /// <summary>From left to right.</summary>
    public List<Slot> Slots { get; } = [];

    /// <summary>Those that the fish plants itself.</summary>
    public List<Flower> SlottedFlowers { get; } = [];

    public List<Flower> OptionFlowers { get; } = [];

    public bool IsCelebrating { get; private set; }

    public void TransitionComplete()
    {
        if (roundCount < 0) NextRound();
    }

    public void NextRound()
    {
        var round = PatternRound.Create(++roundCount);
        IsCelebrating = false;
        BossyFish.Instance.LayoutRound(round.CompletePattern, round.OccupiedSlots, round.Options);
    }

    public bool IsRoundComplete() => Slots.TrueForAll(static slot => slot.IsCorrect);

    /// <summary>The first empty slot, unless a wrong flower stands before it.</summary>
    public Slot? GetActiveSlot() => Slots.Find(static slot => !slot.IsCorrect) is { AttachedFlower: null } empty ? empty : null;

    /// <summary>The wrongly planted flower that is nearest to the fish.</summary>
    public Flower? FindIncorrectFlower() => Slots.Where(static slot => slot is { IsCorrect: false, AttachedFlower: not null })
        .MinBy(static slot => slot.Transform.DistanceTo(BossyFish.Instance.Transform))?.AttachedFlower;

    public void UpdateActiveSlotHighlight()
    {
        var active = GetActiveSlot();
        foreach (var slot in Slots)
            if (slot == active) slot.Highlight();
            else slot.StopHighlight();
    }

    public void DoPrompt()
    {
        if (GetActiveSlot() is null) return;
        aSource.PlayOneShot(promptClip);
        foreach (var flower in OptionFlowers)
            if (flower.Slot is null) flower.DoPrompt();
    }

    /// <summary>Once a round, however many fingers finish it.</summary>
    public void CelebrateRoundComplete()
    {
        if (IsCelebrating) return;
        IsCelebrating = true;
        InactivityTimer = float.NegativeInfinity;
        foreach (var slot in Slots) slot.AttachedFlower!.Confirm();
        Run(CelebrateRoundCompleteCoroutine());
    }

    /// <summary>The pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    protected override void OnUpdate()
    {
        InactivityTimer += Time.Delta;
        if (InactivityTimer <= PromptDelay || !SubSceneSession.Of(this).HasArrived) return;
        DoPrompt();
        InactivityTimer = 0;
    }

    IEnumerator<Wait> CelebrateRoundCompleteCoroutine()
    {
        yield return Wait.Seconds(1);
        BossyFish.Instance.RoundCompleteCelebration(3);
        aSource.PlayOneShot(completeSequenceClip);
        foreach (var slot in Slots)
        {
            slot.AttachedFlower!.Spin();
            yield return Wait.Seconds(flowerSpinDelay);
        }
        yield return Wait.Seconds(2);

        aSource.PlayOneShot(coralsFloatAwayClip);
        currentBubbles.Rate = CurrentBubbleRate;
        for (int i = Slots.Count - 1; i >= 0; i--)
        {
            Slots[i].AttachedFlower!.Clear();
            yield return Wait.Seconds(flowerClearDelay);
        }
        foreach (var flower in OptionFlowers)
            if (flower.Slot is null) flower.Clear();
        OptionFlowers.Clear();
        currentBubbles.Rate = 0;
        yield return Wait.Seconds(1);
        NextRound();
    }
}
