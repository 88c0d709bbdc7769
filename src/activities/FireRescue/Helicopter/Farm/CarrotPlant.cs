using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Carrot plant that grows in three steps while watered. In the last step, the carrot pops out of the soil.</summary>
public sealed class CarrotPlant : Component, IHitByWaterHandler, IVisibilityChangeHandler, IClipEventListener
{
    /// <summary>Name of the animation event at the end of each growth step.</summary>
    public const string FinishedEvent = nameof(HandleOnAnimationFinished);

    /// <summary>Name of the animation event for the carrot popping out of the soil.</summary>
    public const string PoppedEvent = nameof(PlayBubblePop);

    static readonly int completeId = Animator.Hash("Complete");
    static readonly int grownId = Animator.Hash("Grown");
    static readonly Wait timerDelay = Wait.Seconds(1);

    /// <summary>
    /// Animator of the carrot plant, with a trigger for each growth step. The integer parameter "Grown" holds the current
    /// <see cref="GrowState"/>.
    /// </summary>
    public Animator animator = null!;

    /// <summary>Renderer of the carrot plant. The plant grows only while this renderer is visible.</summary>
    public Renderer carrotRenderer = null!;

    public FarmAreaController farmAreaController = null!;
    public FarmMissionTarget farmMissionTarget = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? growthTimer;
    bool isHitByWater;
    bool isGrowing;

    public enum GrowState { SEED, SMALL, LARGE, POP }

    public GrowState State { get; private set; }

    /// <summary>Whether the carrot has popped out of the soil.</summary>
    public bool IsCarrot => State == GrowState.POP && !isGrowing;

    public void HandleHitByWater()
    {
        if (isHitByWater) return;
        isHitByWater = true;
        Grow();
    }

    public void HandleVisibilityChanged(bool isVisible)
    {
        growthTimer?.Stop();
        if (!isVisible) return;
        if (farmMissionTarget.IsProgressComplete) animator.SetBool(completeId, true);
        else growthTimer = RunCoroutine(AllowOneStepPerSecond());
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == FinishedEvent) HandleOnAnimationFinished();
        else if (name == PoppedEvent) PlayBubblePop();
    }

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouch += HelicopterPointerNavigationController.Steer;
        VisibilityChanger.AddTo(carrotRenderer, this);
    }

    // Completes a growth step that was interrupted when the mission site was deactivated.
    protected override void OnEnabled()
    {
        if (isGrowing) HandleOnAnimationFinished();
        else animator.SetInt(grownId, (int)State);
    }

    protected override void OnDestroyed() => touchInput.OnTouch -= HelicopterPointerNavigationController.Steer;

    void Grow()
    {
        if (isGrowing || State == GrowState.POP) return;
        isGrowing = true;
        State++;
        switch (State)
        {
            case GrowState.SMALL: PlayStep("Small_Leaves", AudioId.PlantsGrowing1); break;
            case GrowState.LARGE: PlayStep("Large_Leaves", AudioId.PlantsGrowing2); break;
            case GrowState.POP:
                PlayStep("Carrot_Pop", AudioId.PlantsGrowing3);
                growthTimer?.Stop();
                break;
        }

        void PlayStep(string animation, string sound)
        {
            animator.SetTrigger(animation);
            PlayAudio(sound);
        }
    }

    void HandleOnAnimationFinished()
    {
        if (!isGrowing) return;
        isGrowing = false;
        animator.SetInt(grownId, (int)State);
        if (IsCarrot) farmAreaController.CheckPuzzle();
    }

    void PlayBubblePop() => PlayAudio(AudioId.BubblePop);

    void PlayAudio(string name)
    {
        if (HelicopterHighSceneController.Instance is { IsActiveScene: true }) Sound.RaiseEvent(name, Transform);
    }

    // Coroutine that limits the growth of the carrot plant to one step per second, however long the water hits the plant.
    IEnumerator<Wait> AllowOneStepPerSecond()
    {
        while (true)
        {
            isHitByWater = false;
            yield return timerDelay;
        }
    }
}
