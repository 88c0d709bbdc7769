namespace Mobbi.PlayHouse;

/// <summary>
/// Controller of the hand-washing game with its five steps: wet, soap, rub, rinse and dry. Its object is the root of the game, and is
/// active only while the game is open.
/// </summary>
sealed class HandwashingController : Component
{
    static readonly HandwashingAction[] steps =
        [HandwashingAction.Wet, HandwashingAction.Soap, HandwashingAction.Bubbles, HandwashingAction.Rinse, HandwashingAction.Dry];

    public HandwashingAction currentAction;
    public StepPanel panel = null!;
    public WaterPouring waterPouring = null!;
    public WaterDroplets waterDroplets = null!;
    public HandsController handsController = null!;
    public BubbleSpawner bubbleSpawner = null!;
    public ConfettiSpawn confettiSpawn = null!;
    public Soap soap = null!;
    public Towel towel = null!;
    public HandShine shine = null!;
    public SoundSource aSource = null!;
    public SoundSource aSourceLoop = null!;
    public SceneObject exitIcon = null!;
    public SceneObject starGroup = null!;
    public HandwashingSparkle[] starSparkles = [];
    public Animator starAnimator = null!;

    /// <summary>Sounds that play at the start of each step of the hand-washing game, indexed by step.</summary>
    public SoundClip[] activeInteraction = [];

    public SoundClip? interactionSpawn;
    public SoundClip? shineClip;
    public SoundClip? clickClip;
    public SoundClip? celebration;
    public SoundClip? starAppear;

    /// <summary>Cooldown after the start of a step, during which the hands do not shrug.</summary>
    Cooldown stepChange;

    /// <summary>Zero-based index of the current step of the hand-washing game.</summary>
    public int CurrentState { get; private set; }

    /// <summary>Whether the current step of the hand-washing game started less than 0.75 seconds ago.</summary>
    public bool InteractionChange => stepChange.IsActive;

    /// <summary>Whether the player has yet to complete the game for the first time. Until then, the game cannot be closed early.</summary>
    public bool FirstClean { get; private set; } = true;

    public bool IsOpen => Object.IsActive;
    public bool InteractionWaiting => currentAction == HandwashingAction.Waiting;
    public bool InteractionWet => currentAction == HandwashingAction.Wet;
    public bool InteractionSoap => currentAction == HandwashingAction.Soap;
    public bool InteractionBubbles => currentAction == HandwashingAction.Bubbles;
    public bool InteractionRinse => currentAction == HandwashingAction.Rinse;
    public bool InteractionDry => currentAction == HandwashingAction.Dry;
    public bool IsWaterRunning => InteractionWet || InteractionRinse;

    public void Open()
    {
        if (IsOpen) return;
        Object.IsActive = true;
        SetFullScreen(true);
        Initialize();
    }

    /// <summary>Turns full-screen mode on or off. In full-screen mode, swipes are disabled and the home button is hidden.</summary>
    void SetFullScreen(bool isFullScreen)
    {
        var session = SubSceneSession.FindFor(this);
        session.AreSwipesDisabled = isFullScreen;
        session.Home.IsHidden = isFullScreen;
    }

    void Initialize()
    {
        const float PanelSoundDelay = .2f;
        exitIcon.IsActive = !FirstClean;
        CurrentState = 0;
        currentAction = HandwashingAction.Waiting;
        ResetParts();
        After(PanelSoundDelay, () => PlayOneShot(interactionSpawn));
        RunCoroutine(Intro());
    }

    void ResetParts()
    {
        bubbleSpawner.ToggleBubbles();
        waterPouring.ToggleWater();
        waterDroplets.ToggleDroplets();
        soap.ToggleSoap();
        towel.ToggleTowel();
        handsController.ToggleHands();
        confettiSpawn.ToggleConfetti();
        shine.ToggleShine();
        panel.Reset();
        starGroup.IsActive = false;
    }

    IEnumerator<Wait> Intro()
    {
        const float PanelDelay = .35f;
        const float GreetingSeconds = 2.5f;
        const float PresentationSeconds = 1;
        yield return Wait.Seconds(PanelDelay);
        yield return Wait.For(panel.RevealSteps());
        PlayOneShot(interactionSpawn);
        handsController.HandsAppear();
        yield return Wait.Seconds(GreetingSeconds);
        panel.PresentFirstStep();
        yield return Wait.Seconds(PresentationSeconds);
        panel.BeginStep();
    }

    public void ExitHandWashing()
    {
        SetWaitingAction();
        waterPouring.StopWater();
        bubbleSpawner.StopBubbles();
        // Deactivating the object also stops all coroutines and sounds of the game.
        Object.IsActive = false;
        SetFullScreen(false);
        BathroomController.Instance.EndHandwashing();
    }

    /// <summary>
    /// Performs the action of the current step, unless an action is already in progress. Called when the player touches the object of the
    /// step, such as the towel.
    /// </summary>
    public void StageInteraction()
    {
        if (!InteractionWaiting) return;
        currentAction = steps[CurrentState];
        switch (currentAction)
        {
            case HandwashingAction.Wet: WetHands(); break;
            case HandwashingAction.Bubbles: RubHands(); break;
            case HandwashingAction.Rinse: RinseHands(); break;
        }
    }

    void WetHands()
    {
        panel.PressTarget();
        PlayOneShot(clickClip);
        waterPouring.StartWater();
    }

    void RubHands()
    {
        handsController.ExcitedHandsKid();
        bubbleSpawner.StartBubbleSequence();
    }

    void RinseHands()
    {
        waterPouring.StartWater();
        waterPouring.StartWettingHands();
        PlayOneShot(clickClip);
        RunCoroutine(bubbleSpawner.ShrinkBackgroundBubbles());
    }

    public void NextStage()
    {
        const float StepChangeSeconds = .75f;
        SetWaitingAction();
        stepChange.Start(this, StepChangeSeconds);
        CurrentState = (CurrentState + 1) % steps.Length;
        PlayOneShot(activeInteraction[CurrentState]);
        panel.BeginStep();
    }

    public void SetWaitingAction()
    {
        currentAction = HandwashingAction.Waiting;
        handsController.HandStage();
    }

    /// <summary>Starts the finale, with sparkles on the hands. Called when the hands are clean and dry.</summary>
    public void StartShine()
    {
        RunCoroutine(new HandwashingFinale(this).Play());
        shine.StartShine();
    }

    /// <summary>Closes the hand-washing game at the end of the finale, and unlocks its exit button for the next time.</summary>
    public void CompleteGame()
    {
        FirstClean = false;
        ExitHandWashing();
    }

    public void PlayOneShot(SoundClip? aClip) => aSource.PlayOneShot(aClip);

    public void PlayLoop(SoundClip aClip)
    {
        aSourceLoop.Clip = aClip;
        aSourceLoop.Play();
    }

    public void PauseLoop() => aSourceLoop.Pause();

    public void UnPauseLoop() => aSourceLoop.Resume();

    public void StopLoop() => aSourceLoop.Stop();

    /// <summary>Returns the distance between two components in canvas units, independent of the screen size.</summary>
    public float Distance(Component component, Component other)
    {
        var offset = Transform.PointFromWorld(component.Transform.Position) - Transform.PointFromWorld(other.Transform.Position);
        return offset.AsVector2().Length();
    }
}
