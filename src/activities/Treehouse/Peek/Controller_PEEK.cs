namespace Mobbi.Treehouse;

/// <summary>
/// Controller of the hide-and-seek sub-scene. All windows of the house open for a moment. Then the player has to find the pictures of a
/// bingo card behind the closed windows. After three wrong answers, the animals, objects and figures that have not been found swap windows
/// and are shown again. When the card is full, the next round begins.
/// </summary>
public sealed class Controller_PEEK : AbstractSceneController<Controller_PEEK>
{
    public List<BingoItem> bingoItems = [];
    public WinchSystem_TH winch = null!;
    public BingoCard bingoCard = null!;
    public CelebrationConfetti confetti = null!;
    public List<Tottle_TH> searchers = [];

    /// <summary>Torch in the hand of the figure that searches the house.</summary>
    public BaseProp torchProp = null!;

    /// <summary>Component for the light beam and the light spot of the torch.</summary>
    public Torch_PEEK torch = null!;

    /// <summary>Point of the torch at which the light beam begins.</summary>
    public Transform attachPoint = null!;

    /// <summary>Number of wrong answers after which the hidden animals, objects and figures swap windows.</summary>
    public int tooManyWrongAnswersCount = 3;

    /// <summary>Delay after the searching figure has arrived before the game starts, in seconds.</summary>
    public float searcherBeginDuration = .3f;

    /// <summary>Time that all windows stay open to reveal who is hidden where, in seconds.</summary>
    public float revealAnswersDuration = 3;

    /// <summary>Delay after the last answer before the figures celebrate or swap windows, in seconds.</summary>
    public float openAndEvaluateDuration = 3;

    /// <summary>Time that the figures celebrate a full bingo card, in seconds.</summary>
    public float bingoCelebrateDuration = 3;

    /// <summary>Time that the window of a wrong answer stays open after the reaction, in seconds.</summary>
    public float wrongAnswerDisapointmentDuration = 3;

    /// <summary>Pause after the windows close or their contents are swapped, before the game continues, in seconds.</summary>
    public float closeDoorsAndResetAfterCelebrationDuration = .5f;

    /// <summary>Delay after a window opens for an idle prompt before the figure behind it reacts, in seconds.</summary>
    public float timeoutPeekReactionStart = .5f;

    /// <summary>Delay after the reaction of a figure that is shown as an idle prompt before its window closes, in seconds.</summary>
    public float timeoutPeekReactionEnd = 1.1f;

    /// <summary>Time that the basket with the searching figure takes to move up or down, in seconds.</summary>
    public float winchDuration = 3.1f;

    /// <summary>Delay between switching the light behind a window and moving its shutter, in seconds.</summary>
    public float lightDelay = .25f;

    /// <summary>Time that the basket with the searching figure shakes, in seconds.</summary>
    public float duration = 1;

    /// <summary>Maximum angles by which the basket with the searching figure shakes, in degrees.</summary>
    public Vector3 strength = new(0, 0, 9);

    readonly AnswerReactions reactions;
    readonly PeekRounds rounds;
    bool isShaking;

    public Controller_PEEK()
    {
        reactions = new(this);
        rounds = new(this);
    }

    /// <summary>Figure with the torch, which searches the house until the bingo card is full.</summary>
    public Tottle_TH searcher { get; private set; } = null!;

    /// <summary>Whether a tap on a window counts as an answer in the hide-and-seek game.</summary>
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
        if (!TapActive || !CanBeChosen(item))
        {
            PlayItemResponse(item);
            return;
        }
        rounds.EndRevealEarly(item);
        item.RunBehaviour(EvaluateAnswer(item));
    }

    internal bool CanBeChosen(BingoItem item) => !item.IsChosen && !bingoCard.IsFound(item);

    /// <summary>Plays the reaction of a window that is tapped but does not count as an answer.</summary>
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

    /// <summary>Aims the torch at a window, opens it, and evaluates the answer.</summary>
    IEnumerator<Wait> EvaluateAnswer(BingoItem item)
    {
        item.IsChosen = true;
        torch.SetActive(true);
        Sound.PlayIfIdle(SFX.default_swish_small, item.Transform);
        yield return Wait.For(torch.AimAt(item.Transform.Position));
        yield return Wait.For(item.Open(SFX.default_mobbi_door_open));
        bool isCorrect = bingoCard.DabBingoSquare(item.ID);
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

    /// <summary>Chooses a random figure as the searcher, and puts it into the basket with the torch in its hand.</summary>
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

    /// <summary>Makes an animal, object or figure peek out of a closed window. Called when the player has been idle.</summary>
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
        torch.SetActive(false);
        winch.MoveToPos(winch.bottomPos, duration: 0);
        ChooseSearcher();
        bingoCard.ResetCard(searcher.Object);
    }

    protected override void OnLateUpdate()
    {
        if (torch.flashlight.Object.IsActive) torch.AttachFlashlight(attachPoint.Position);
    }
}
