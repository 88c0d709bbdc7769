namespace Mobbi.SummerAdventure;

/// <summary>
/// Pattern panel of the conga game. Slides in from the top of the screen and shows the dancers that the player has to place on the vine.
/// For the first two patterns, some dancers jump onto the vine on their own.
/// </summary>
sealed class CongaVineUIPanelController : Component
{
    /// <summary>Time until the pattern panel hides automatically, in seconds.</summary>
    const float AutoHideDelay = 6;

    // Durations of the panel's slide animations, in seconds.
    const float QuickSlide = .3f;
    const float SlowSlide = .75f;

    /// <summary>Images of the dancers' heads in the pattern, from left to right.</summary>
    public List<UiImage> slots = [];

    public List<AnimalOption> animalOptions = [];
    public List<LevelSettings> levelSettings = [];
    public UiButton dropDownArrowButton = null!;
    public UiButton panelButton = null!;

    /// <summary>Up arrow on the panel's tab, visible while the panel is open.</summary>
    public SceneObject upArrow = null!;

    /// <summary>Down arrow on the panel's tab, visible while the panel is hidden.</summary>
    public SceneObject downArrow = null!;

    /// <summary>Parent of the panel and its tab. Slides in and out.</summary>
    public UiRect panelGroup = null!;

    readonly PatternPanelMotion motion;
    readonly CongaLevels levels;
    bool isUIActive;
    bool isOnBoardingSequence;
    Coroutine? autoHide;

    public CongaVineUIPanelController()
    {
        motion = new(this);
        levels = new(this);
    }

    public CongaPattern Pattern { get; private set; } = new([]);

    /// <summary>Dancers in the current pattern, from left to right. The panel shows their heads.</summary>
    public IReadOnlyList<AnimalOption> Heads { get; private set; } = [];

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    /// <summary>Creates the next pattern for the player to recreate, and frees the vine for it.</summary>
    public void SetLevelSolution()
    {
        Game.vineController.ReleaseReservations();
        Heads = levels.CreateNextPattern();
        Pattern = new([.. Heads.Select(static option => option.AnimalID)]);
        ShowHeads();
    }

    /// <summary>Hides the panel and then switches to the next pattern.</summary>
    public void NewLevelSolution() => HideUI(QuickSlide, () =>
    {
        SetLevelSolution();
        CheckForOnBoarding();
    });

    /// <summary>Shows the pattern panel. For the first two patterns, helpers jump onto the vine first.</summary>
    public void CheckForOnBoarding()
    {
        const float RevealDelay = .3f;
        isOnBoardingSequence = levels.HelperCount > 0;
        if (isOnBoardingSequence) RunCoroutine(OnBoarding(levels.HelperCount));
        else After(RevealDelay, () => RevealUI(SlowSlide));
    }

    public void RevealUI(float transitionDuration)
    {
        if (isUIActive || isOnBoardingSequence || !Game.IsActiveScene) return;
        Game.ResetTimeout();
        isUIActive = true;
        ShowArrow(isOut: true);
        Game.PlayAudio(CongaVineSceneController.AudioID.CE_UIAppear);
        motion.SlideIn(transitionDuration);
        After(ref autoHide, AutoHideDelay, () => HideUI(QuickSlide));
    }

    /// <summary>Slides the pattern panel out.</summary>
    /// <param name="transitionDuration">Duration of the slide animation, in seconds.</param>
    /// <param name="callback">Called once the panel is hidden, or immediately if it already was. Also called if the player leaves the
    /// sub-scene in the meantime.</param>
    public void HideUI(float transitionDuration, Action? callback = null)
    {
        if (!isUIActive)
        {
            callback?.Invoke();
            return;
        }
        isUIActive = false;
        autoHide?.Stop();
        Game.ResetTimeout();
        Game.PlayAudio(CongaVineSceneController.AudioID.CE_UIDisappear);
        motion.SlideOut(transitionDuration);
        After(transitionDuration, () =>
        {
            if (!isUIActive) ShowArrow(isOut: false);
            callback?.Invoke();
        });
    }

    /// <summary>Prompts an idle player: shows the pattern panel and shakes the heads on it.</summary>
    public void HandleTimeout()
    {
        float delay = isUIActive ? 0 : .5f;
        RevealUI(.6f);
        foreach (var slot in slots)
        {
            float amplitude = GameRandom.Happens(.5f) ? 45 : -45;
            After(delay, () => motion.Shake(slot, amplitude));
        }
    }

    protected override void OnCreated()
    {
        dropDownArrowButton.Clicked += ToggleUI;
        panelButton.Clicked += () =>
        {
            if (!isUIActive) ToggleUI();
        };
        motion.Hide();
        ShowArrow(isOut: false);
    }

    void ShowHeads()
    {
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].Object.IsActive = i < Heads.Count;
            if (i < Heads.Count) slots[i].Texture = Heads[i].AnimalHead;
        }
    }

    void ToggleUI()
    {
        if (!Game.IsActiveScene || Game.IsCelebrating) return;
        if (isUIActive) HideUI(QuickSlide);
        else RevealUI(QuickSlide);
    }

    void ShowArrow(bool isOut)
    {
        upArrow.IsActive = isOut;
        downArrow.IsActive = !isOut;
    }

    // Makes the first dancers of the pattern jump onto the vine, starting at its second point and alternately from the left and the right.
    // Then shows the panel.
    IEnumerator<Wait> OnBoarding(int helperCount)
    {
        const float SingleJumpSeconds = 1.9f;
        const float TwoJumpsSeconds = 2.85f;
        while (!Game.IsTransitionComplete || Game.IsCelebrating) yield return Wait.NextFrame;
        for (int i = 0; i < helperCount; i++)
            Game.congaLine.GetReleventAnimal(Game.vineController.attachPoints[i + 1], Heads[i], leftSide: i % 2 == 0);
        isOnBoardingSequence = false;
        yield return Wait.Seconds(helperCount > 1 ? TwoJumpsSeconds : SingleJumpSeconds);
        RevealUI(SlowSlide);
    }
}
