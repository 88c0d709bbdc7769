namespace Mobbi.FoodFun;

/// <summary>
/// Baking game controller. The player chooses a cake, fills the bowl, mixes the batter and bakes the cake. Players who leave can resume at
/// the same step.
/// </summary>
public sealed class TimeToBakeController : AbstractSceneController<TimeToBakeController>
{
    public enum AudioId
    {
        Item_Selection_Wheel, Item_Transition, Item_Select, Ingredient_Select, Ingredient_Added, Yum_Mix, Mixer_Loop, Food_Splash,
        Oven_Door_Open, Oven_Door_Close, Oven_Timer_Click, Oven_Timer_Ding, Mixing_Complete, Crowd_Cheer, time_out_prompt,
        Ingredient_crack_egg,
    }

    /// <summary>World units per canvas unit. Some hop and slide distances in the baking game are given in canvas units.</summary>
    public const float Unit = .0072f;

    /// <summary>Index of the mixing step.</summary>
    const int MixingStage = 1;

    /// <summary>Index of the baking step in the oven.</summary>
    const int BakingStage = 2;

    public SoundSource aSource = null!;
    public CakeSelectionScreen cakeSelectionScreen = null!;
    public MixerController mixerController = null!;
    public MixingBowl mixingBowl = null!;
    public OvenController ovenController = null!;
    public CakeCelebration celebration = null!;
    public Wallpaper backgroundWallpaper = null!;
    public BakingStepUI[] bakingStepUIs = [];

    /// <summary>Ingredient slots on the rack. There must be at least as many as any cake has ingredients.</summary>
    public Transform[] ingredientsOptions = [];

    /// <summary>Point above the bowl where an ingredient waits for the tap that pours or cracks it.</summary>
    public Transform TippingPoint = null!;

    /// <summary>Position of the bowl when it is set aside next to the mixer or the oven.</summary>
    public Transform BowlToTheSide = null!;

    /// <summary>Ingredient rack, which slides in when needed.</summary>
    public Transform IngredientsPanel = null!;

    /// <summary>Parent transform of the mixing bowl, which slides in from off-screen.</summary>
    public Transform bowlGroup = null!;

    /// <summary>Off-screen position of the ingredient rack.</summary>
    public Vector3 ingredientsPanelOutroPosition;

    /// <summary>Off-screen position of <see cref="bowlGroup"/>.</summary>
    public Vector3 bowlGroupOutroPosition;

    readonly IngredientRack rack;
    SlidingProp slidingRack = null!;
    SlidingProp slidingBowl = null!;
    Coroutine? entrance;

    /// <summary>Number of completed steps, which is also the index of the current step.</summary>
    int stageCount;

    public TimeToBakeController() => rack = new(this);

    public bool IsCakeSelected => ActiveChoice is not null;

    public bool IsAllIngredientsAdded => stageCount >= MixingStage;

    public bool IsCakeInOven => stageCount >= BakingStage;

    public TimeToBakeChoice? ActiveChoice { get; private set; }

    /// <summary>Ingredient that the player is adding to the bowl, or null if there is none.</summary>
    public Ingredients? ActiveIngredient => rack.Active;

    public IReadOnlyList<Ingredients> ActiveIngredients => rack.Ingredients;

    protected override void OnStarted()
    {
        slidingRack = new(this, IngredientsPanel, ingredientsPanelOutroPosition);
        slidingBowl = new(this, bowlGroup, bowlGroupOutroPosition);
        slidingRack.Hide();
        slidingBowl.Hide();
        base.OnStarted();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        backgroundWallpaper.FadeBackground(0, 1);
        // Slides may still be in progress if the player returns quickly.
        StopSlides();
        slidingRack.Hide();
        slidingBowl.Hide();
        cakeSelectionScreen.DisablePanel();
        Routines.Add(RunCoroutine(DisplayDelay()));
    }

    void StopSlides()
    {
        entrance?.Stop();
        slidingBowl.Stop();
        slidingRack.Stop();
    }

    IEnumerator<Wait> DisplayDelay()
    {
        yield return Wait.Seconds(.2f);
        if (IsCakeInOven) ovenController.InitializeOverrideOven();
        else if (IsAllIngredientsAdded) mixerController.InitializeMixer();
        else if (IsCakeSelected) IntroAnimateUIElements();
        else cakeSelectionScreen.InitializeSelection();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        rack.SetTransitionAwayState();
        // A celebration continues until the sub-scene is off the screen.
        if (!celebration.IsUnderWay) PlayStageOutro();
        StopPlayLoop();
        backgroundWallpaper.FadeBackground(backgroundWallpaper.Alpha, 0);
        IngredientsAnimationOutro();
    }

    void PlayStageOutro()
    {
        if (IsCakeInOven) ovenController.CallOvenAnimationOutro();
        else if (IsAllIngredientsAdded) mixerController.CallMixerAnimationOutro();
        else cakeSelectionScreen.SelectionOutro();
    }

    void IngredientsAnimationOutro()
    {
        IngredientsPanelOutro();
        slidingBowl.SlideOut();
    }

    void IngredientsPanelOutro()
    {
        StopSlides();
        slidingRack.SlideOut();
    }

    public override void HandleTimeOut()
    {
        if (!IsCakeSelected) cakeSelectionScreen.SignalTimeOut();
        else if (IsCakeInOven) ovenController.Hint();
        else if (IsAllIngredientsAdded) mixerController.MixerTimeout();
        else
        {
            PlayAudio(AudioId.time_out_prompt);
            if (ActiveIngredient is { } ingredient) ingredient.Squash();
            else rack.WobbleIngredients();
        }
    }

    public void PlayLoop(SoundClip clip)
    {
        aSource.Clip = clip;
        aSource.Loops = true;
        aSource.Play();
    }

    public void StopPlayLoop() => aSource.Stop();

    public void SetCakeChoice(TimeToBakeChoice choice)
    {
        ActiveChoice = choice;
        foreach (var step in bakingStepUIs) step.SetBakeChoiceImage(choice.CakeSprite);
        rack.Fill(choice.Ingredients);
    }

    public void IntroAnimateUIElements()
    {
        StopSlides();
        entrance = RunCoroutine(SlideBowlAndPanelIn());
    }

    IEnumerator<Wait> SlideBowlAndPanelIn()
    {
        PlayAudio(AudioId.Item_Transition);
        slidingBowl.SlideIn(arc: new(0, 300, 0));
        yield return Wait.Seconds(.75f);
        PlayAudio(AudioId.Item_Transition);
        slidingRack.SlideIn(arc: new(-175, 0, 0));
    }

    /// <summary>Selects an ingredient. All others fade in colour and return to the rack.</summary>
    /// <param name="ingredient">Ingredient to select. Null or the current selection clears the selection.</param>
    public void SetActiveIngredient(Ingredients? ingredient)
    {
        if (ingredient is null || ingredient == ActiveIngredient) SetIdleIngredients();
        else rack.Select(ingredient);
    }

    public void SetIdleIngredients() => rack.ClearSelection();

    public void AddActiveIngredient() => ActiveIngredient?.AddIngredeint();

    /// <summary>Updates the bowl after an ingredient has been added. The last ingredient brings in the mixer.</summary>
    public void IngredientsAdded()
    {
        mixingBowl.SetFillLevel(rack.AddedFraction);
        if (IsAllIngredientsAdded || rack.AddedFraction < 1) return;
        StageProgression();
        if (!IsActiveScene) return;
        IngredientsPanelOutro();
        mixerController.InitializeMixer();
    }

    /// <summary>Completes the current step, and makes its card tumble away. The last card stays.</summary>
    void StageProgression()
    {
        if (stageCount >= bakingStepUIs.Length - 1) return;
        bakingStepUIs[stageCount].RotateAwayStep();
        stageCount++;
    }

    public void CallOvenHandler()
    {
        StageProgression();
        ovenController.InitializeOven();
    }

    public void CelebrationSequence()
    {
        PlayAudio(AudioId.Yum_Mix);
        PlayAudio(AudioId.Crowd_Cheer);
        celebration.Begin(ActiveChoice!.FinalCake, () =>
        {
            ResetScene();
            cakeSelectionScreen.InitializeSelection();
            ResetTimeout();
        });
    }

    void ResetScene()
    {
        ActiveChoice = null;
        stageCount = 0;
        celebration.ResetValues();
        mixerController.ResetValues();
        ovenController.DisableOven();
        cakeSelectionScreen.ResetValues();
        slidingBowl.Hide();
        rack.Clear();
        ResetAudio(AudioId.Ingredient_Added);
        mixingBowl.ResetIn(bowlGroup);
        foreach (var step in bakingStepUIs) step.SetBakeChoiceImage(null);
    }

    protected override void Prepare()
    {
        mixerController.splatters.Clear();
        if (celebration.IsUnderWay) ResetScene();
        else if (IsCakeInOven) ovenController.PutBowlInOven();
    }
}
