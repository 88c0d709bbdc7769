namespace Mobbi.Treehouse;

/// <summary>
/// Hide-and-seek sub-scene controller. All windows of the house open for a moment, then the player has to remember where the pictures on a
/// bingo card are hidden. After three wrong answers, everything not yet found is shuffled and shown again. When the card is full, a new
/// round starts.
/// </summary>
public sealed class Controller_PEEK : AbstractSceneController<Controller_PEEK>
{
    public List<BingoItem> bingoItems = [];
    public WinchSystem_TH winch = null!;
    public BingoCard bingoCard = null!;
    public CelebrationConfetti confetti = null!;
    public List<Tottle_TH> searchers = [];

    /// <summary>Torch in the searcher's hand.</summary>
    public BaseProp torchProp = null!;

    /// <summary>Light of the torch: the beam and the light spot.</summary>
    public Torch_PEEK torch = null!;

    /// <summary>Point on the torch where the light beam starts.</summary>
    public Transform attachPoint = null!;

    /// <summary>Number of wrong answers before everything not yet found is shuffled between the windows.</summary>
    public int tooManyWrongAnswersCount = 3;

    /// <summary>Delay between the arrival of the searcher and the start of the game, in seconds.</summary>
    public float searcherBeginDuration = .3f;

    /// <summary>Time that all windows stay open to show what is hidden where, in seconds.</summary>
    public float revealAnswersDuration = 3;

    /// <summary>Delay between the last answer and the celebration or shuffle, in seconds.</summary>
    public float openAndEvaluateDuration = 3;

    /// <summary>Duration of the celebration for a full bingo card, in seconds.</summary>
    public float bingoCelebrateDuration = 3;

    /// <summary>Time that the window stays open after the reaction to a wrong answer, in seconds.</summary>
    public float wrongAnswerDisapointmentDuration = 3;

    /// <summary>Pause after the windows have closed or their contents have been shuffled, in seconds.</summary>
    public float closeDoorsAndResetAfterCelebrationDuration = .5f;

    /// <summary>Delay between a window opening as a prompt and the reaction behind it, in seconds.</summary>
    public float timeoutPeekReactionStart = .5f;

    /// <summary>Time that a window opened as a prompt stays open after the reaction starts, in seconds.</summary>
    public float timeoutPeekReactionEnd = 1.1f;

    /// <summary>Time that the searcher's basket takes to move up or down, in seconds.</summary>
    public float winchDuration = 3.1f;

    /// <summary>
    /// Delay between turning on the light behind a window and opening its shutter, and between closing the shutter and turning off the
    /// light, in seconds.
    /// </summary>
    public float lightDelay = .25f;

    /// <summary>Duration of the shaking of the searcher's basket, in seconds.</summary>
    public float duration = 1;

    /// <summary>Strength of the shaking of the searcher's basket: the maximum angle about each axis, in degrees.</summary>
    public Vector3 strength = new(0, 0, 9);

    readonly AnswerReactions reactions;
    readonly PeekRounds rounds;
    bool isShaking;

    public Controller_PEEK()
    {
        reactions = new(this);
        rounds = new(this);
    }

    /// <summary>Figure with the torch, who searches the house until the bingo card is full.</summary>
    public Tottle_TH searcher { get; private set; } = null!;

    /// <summary>Whether tapping a window currently counts as an answer.</summary>
    public bool TapActive => rounds.TapActive;

    protected override void OnStarted()
    {
        foreach (var item in bingoItems)
        {
            item.flap.TurnLightOff();
            item.OnHandleTouch += HandleTapWindow;
        }
        winch.IsDraggable = false;
        winch.OnTap += _ => ShakeWinch();
        foreach (var figure in searchers) figure.OnTap += _ => HandleSearcherTap(figure);
        base.OnStarted();
    }

    void HandleTapWindow(BingoItem item)
    {
        ResetTimeout();
        if (!TapActive || !CanBeChosen(item) || item.IsWrongAnswer)
        {
            PlayItemResponse(item);
            return;
        }
        rounds.EndRevealEarly(item);
        item.RunBehaviour(EvaluateAnswer(item));
    }

    internal bool CanBeChosen(BingoItem item) => !item.IsChosen && !bingoCard.IsFound(item);

    /// <summary>Plays the reaction to a tap on a window that does not count as an answer.</summary>
    static void PlayItemResponse(BingoItem item)
    {
        if (item.flap.IsOpen)
        {
            item.Tap(resetTrigger: false);
            return;
        }
        item.flap.PlayRattle();
        Sound.PlayIfIdle("sfx_wood_knock", item.Transform);
    }

    /// <summary>Aims the torch at a window, opens it and checks the answer.</summary>
    IEnumerator<Wait> EvaluateAnswer(BingoItem item)
    {
        item.IsChosen = true;
        torch.SetActive(true);
        Sound.PlayIfIdle(SFX.default_swish_small, item.Transform);
        yield return Wait.For(torch.AimAt(item.Transform.Position));
        yield return Wait.For(item.Open(SFX.default_mobbi_door_open));
        bool isCorrect = bingoCard.DabBingoSquare(item.ID);
        item.IsWrongAnswer = !isCorrect;
        if (!isCorrect) rounds.CountWrongAnswer();
        item.IsChosen = false;
        yield return Wait.For(reactions.Play(item, isCorrect));
        if (isCorrect) yield break;
        yield return Wait.Seconds(wrongAnswerDisapointmentDuration);
        Sound.PlayIfIdle(SFX.default_mobbi_door_close, item.Transform);
        yield return Wait.For(item.Close(playEffect: false));
    }

    void ShakeWinch()
    {
        if (isShaking) return;
        isShaking = true;
        Sound.PlayIfIdle(SFX.th_wheelbarrow_wiggle, winch.Transform);
        winch.Transform.ShakeRotation(strength, duration).WhenDone(() => isShaking = false);
    }

    void HandleSearcherTap(Tottle_TH figure)
    {
        figure.IsTapHandled = true;
        if (GameRandom.Happens(.5f)) figure.Celebrate();
        else ShakeWinch();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confetti.HandleOnTransitionComplete();
        rounds.Start();
    }

    /// <summary>Picks a random figure as the searcher, and puts it into the basket with the torch in its hand.</summary>
    internal void ChooseSearcher()
    {
        torchProp.Detach();
        searcher?.Detach();
        searcher = GameRandom.Pick(searchers);
        foreach (var figure in searchers) figure.Object.IsActive = figure == searcher;
        searcher.AttachToPoint(winch.winchAttachPoint);
        torchProp.AttachToPoint(searcher.MugHoldPoint);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        rounds.Stop();
        foreach (var item in bingoItems) item.Reset();
        winch.Halt();
        Sound.Stop(SFX.mf_kids_cheer);
        Sound.Stop(SFX.mf_fireworks_mixed);
    }

    /// <summary>
    /// Prompts the player by briefly opening a random closed window, to show what is behind it. Called when the player has been idle.
    /// </summary>
    public override void HandleTimeOut()
    {
        var closedItems = bingoItems.FindAll(static item => !item.flap.IsOpen);
        if (!TapActive || rounds.IsRevealing || closedItems.Count == 0) return;
        var item = GameRandom.Pick(closedItems);
        item.RunBehaviour(ShowHint(item));
    }

    IEnumerator<Wait> ShowHint(BingoItem item)
    {
        yield return Wait.For(item.Open(SFX.th_multidoor_open));
        yield return Wait.Seconds(timeoutPeekReactionStart);
        item.PlaySignal();
        yield return Wait.Seconds(timeoutPeekReactionEnd);
        yield return Wait.For(item.Close(playEffect: true));
        Sound.PlayIfIdle(SFX.th_multidoor_close, item.Transform);
    }

    protected override void Prepare()
    {
        foreach (var item in bingoItems) item.CloseInstantly();
        // The player may have left during the celebration.
        confetti.HandleOnTransitionAway();
        foreach (var square in bingoCard.bingoSquares) square.bingoEffect?.Stop(clear: true);
        torch.SetActive(false);
        winch.MoveToPos(winch.bottomPos, duration: 0);
        ChooseSearcher();
        bingoCard.ResetCard(searcher.Object);
    }

    protected override void OnLateUpdate() => torch.AttachFlashlight(attachPoint.Position);
}
