using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>A carrot that water lets grow in three steps, until it pops out of the soil.</summary>
public sealed class CarrotPlant : Component, IHitByWaterHandler, IVisibilityChangeHandler, IClipEventListener
{
    /// <summary>Marks in the clips of its growth.⧉2</summary>
    public const string Finished = nameof(HandleOnAnimationFinished);
    public const string Popped = nameof(PlayBubblePop);

    static readonly int complete = Animator.Hash("Complete");
    static readonly int grown = Animator.Hash("Grown");
    static readonly Wait timerDelay = Wait.Seconds(1);

    /// <summary>Answers to "Small_Leaves", "Large_Leaves" and "Carrot_Pop"; "Grown" says what it looks like between.</summary>
    public Animator animator = null!;

    /// <summary>It drinks while this is in the picture.</summary>
    public Renderer carrotRenderer = null!;

    public FarmAreaController farmAreaController = null!;
    public FarmMissionTarget farmMissionTarget = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? watering;
    bool isHitByWater;
    bool isGrowing;

    public enum GrowState { SEED, SMALL, LARGE, POP }

    public GrowState State { get; private set; }

    /// <summary>It has popped.</summary>
    public bool IsCarrot { get; private set; }

    public void HandleHitByWater()
    {
        if (isHitByWater) return;
        isHitByWater = true;
        Grow();
    }

    public void HandleVisibilityChanged(bool isVisible)
    {
        watering?.Stop();
        if (!isVisible) return;
        if (farmMissionTarget.IsProgressComplete) animator.SetBool(complete, true);
        else watering = Run(DrinkRepeatedly());
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == Finished) HandleOnAnimationFinished();
        else if (name == Popped) PlayBubblePop();
    }

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouch += HelicopterPointerNavigationController.Steer;
        VisibilityChanger.AddTo(carrotRenderer, this);
    }

    // The site may have been left while it grew.
    protected override void OnEnabled()
    {
        if (isGrowing) HandleOnAnimationFinished();
        else animator.SetInt(grown, (int)State);
    }

    protected override void OnDestroyed() => touchInput.OnTouch -= HelicopterPointerNavigationController.Steer;

    void Grow()
    {
        if (isGrowing || State == GrowState.POP) return;
        isGrowing = true;
        State++;
        var (trigger, sound) = State switch
        {
            GrowState.SMALL => ("Small_Leaves", AudioId.PlantsGrowing1),
            GrowState.LARGE => ("Large_Leaves", AudioId.PlantsGrowing2),
            _ => ("Carrot_Pop", AudioId.PlantsGrowing3),
        };
        animator.SetTrigger(trigger);
        PlayAudio(sound);
        if (State == GrowState.POP) watering?.Stop();
    }

    void HandleOnAnimationFinished()
    {
        if (!isGrowing) return;
        isGrowing = false;
        animator.SetInt(grown, (int)State);
        if (State != GrowState.POP) return;
        IsCarrot = true;
        farmAreaController.CheckPuzzle();
    }

    void PlayBubblePop() => PlayAudio(AudioId.BubblePop);

    void PlayAudio(string name)
    {
        if (HelicopterHighSceneController.Instance is { IsActiveScene: true }) Sound.Fire(name, Transform);
    }

    // However long the water stays, it takes one step a second.
    IEnumerator<Wait> DrinkRepeatedly()
    {
        while (true)
        {
            isHitByWater = false;
            yield return timerDelay;
        }
    }
}
