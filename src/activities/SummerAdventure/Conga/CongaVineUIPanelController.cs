namespace Mobbi.SummerAdventure;

/// <summary>
/// Draws one pattern after the other, and shows it on a panel that comes down from the upper edge. In the first two, some of the dancers
/// come onto the vine by themselves.
/// </summary>
sealed class CongaVineUIPanelController : Component
{
    /// <summary>How far up the panel is when it is in, in units of its canvas.</summary>
    const float Up = 200;

    /// <summary>Seconds that the panel stays out.</summary>
    const float TimeoutDelay = 6;

    /// <summary>How many levels come in turn, and the first of the harder ones, of which any comes from then on.⧉2</summary>
    const int LevelsInTurn = 5;
    const int FirstHardLevel = 4;

    /// <summary>From left to right.</summary>
    public List<UiImage> slots = [];

    public List<AnimalOption> animalOptions = [];
    public List<LevelSettings> levelSettings = [];
    public UiButton dropDownArrowButton = null!;
    public UiButton panelButton = null!;

    /// <summary>What the tab shows while the panel is out, and while it is in.⧉2</summary>
    public SceneObject upArrow = null!;
    public SceneObject downArrow = null!;

    /// <summary>The panel with its tab.</summary>
    public UiRect panelGroup = null!;

    int levelCount;
    bool isUIActive;
    bool isOnBoardingSequence;
    Coroutine? transitionUI;
    Coroutine? transitionTimeout;

    public CongaPattern Pattern { get; private set; } = new([]);

    /// <summary>Whose heads the panel shows.</summary>
    public IReadOnlyList<AnimalOption> Heads { get; private set; } = [];

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    /// <summary>The next pattern, and an open vine.</summary>
    public void SetLevelSolution()
    {
        Game.vineController.Open();
        int level = levelCount < LevelsInTurn ? levelCount : Chance.Range(FirstHardLevel, levelSettings.Count);
        var drawn = levelSettings[level].Draw(animalOptions);
        Heads = drawn;
        Pattern = new([.. drawn.Select(static option => option.AnimalID)]);
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].Object.IsActive = i < drawn.Count;
            if (i < drawn.Count) slots[i].Texture = drawn[i].AnimalHead;
        }
        levelCount++;
    }

    /// <summary>The panel comes in first, so that nobody sees how it changes.</summary>
    public void NewLevelSolution()
    {
        HideUI(.3f, Next);

        void Next()
        {
            SetLevelSolution();
            CheckForOnBoarding();
        }
    }

    public void CheckForOnBoarding()
    {
        isOnBoardingSequence = levelCount <= 2;
        if (isOnBoardingSequence) Run(OnBoarding(count: 3 - levelCount));
        else After(.3f, () => RevealUI(.75f));
    }

    public void RevealUI(float transitionDuration)
    {
        if (isUIActive || isOnBoardingSequence || !Game.IsActiveScene) return;
        Game.ResetTimeout();
        isUIActive = true;
        ShowArrow(isOut: true);
        Game.PlayAudio(CongaVineSceneController.AudioID.CE_UIAppear);
        Slide(transitionDuration, 0, Easing.Back.Out);
        After(ref transitionTimeout, TimeoutDelay, () => HideUI(.3f));
    }

    /// <param name="callback">Runs in any case, also if the child leaves meanwhile.</param>
    public void HideUI(float transitionDuration, Action? callback = null)
    {
        if (!isUIActive)
        {
            callback?.Invoke();
            return;
        }
        isUIActive = false;
        transitionTimeout?.Stop();
        Game.ResetTimeout();
        Game.PlayAudio(CongaVineSceneController.AudioID.CE_UIDisappear);
        Slide(transitionDuration, Up, Easing.Back.In);
        After(transitionDuration, () =>
        {
            if (!isUIActive) ShowArrow(isOut: false);
            callback?.Invoke();
        });
    }

    /// <summary>The panel comes out, and the heads on it nod.</summary>
    public void HandleTimeout()
    {
        float delay = isUIActive ? 0 : .5f;
        RevealUI(.6f);
        foreach (var slot in slots)
        {
            float way = Chance.Happens(.5f) ? 45 : -45;
            After(delay, () =>
                Over(1, progress => slot.Transform.LocalAngles = new(0, 0, progress < 1 ? way * MathF.Sin(3 * MathF.PI * progress) : 0)));
        }
    }

    protected override void OnCreated()
    {
        dropDownArrowButton.Clicked += ToggleUI;
        panelButton.Clicked += () =>
        {
            if (!isUIActive) ToggleUI();
        };
        panelGroup.AnchoredPosition = new(0, Up);
        ShowArrow(isOut: false);
    }

    void ToggleUI()
    {
        if (!Game.IsActiveScene || Game.IsCelebrating) return;
        if (isUIActive) HideUI(.3f);
        else RevealUI(.3f);
    }

    void ShowArrow(bool isOut) => (upArrow.IsActive, downArrow.IsActive) = (isOut, !isOut);

    void Slide(float seconds, float to, Func<float, float> ease)
    {
        float from = panelGroup.AnchoredPosition.Y;
        Over(ref transitionUI, seconds, progress => panelGroup.AnchoredPosition = new(0, from + (to - from) * ease(progress)));
    }

    // The first dancers of the pattern come to the second point and on, from both sides in turn.
    IEnumerator<Wait> OnBoarding(int count)
    {
        while (!Game.IsTransitionComplete || Game.IsCelebrating) yield return Wait.Frame;
        for (int i = 0; i < count; i++)
            Game.congaLine.GetReleventAnimal(Game.vineController.attachPoints[i + 1], Heads[i], leftSide: i % 2 == 0);
        isOnBoardingSequence = false;
        yield return Wait.Seconds(count > 1 ? 2.85f : 1.9f);
        RevealUI(.75f);
    }
}
