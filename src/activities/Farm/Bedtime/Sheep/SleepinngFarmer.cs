using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Farmer who dozes by the fence of the bedtime scene. He sleeps more deeply with each sheep that jumps over the fence, and a tap startles
/// him awake.
/// </summary>
public sealed class SleepinngFarmer : Human
{
    // Increase in the emission rate of the letters above the sleeping farmer for each level of sleep, in particles per second.
    const float RateStep = .2f;

    const int MaxSleepDepth = 3;

    // Time after a reaction of the farmer in which he ignores taps, in seconds.
    const float ReactionInterval = 2;

    // Probability that the farmer waves after a tap, rather than farting.
    const float WaveChance = .8f;

    public ParticleSystem sleepingEffectParticleSystem = null!;

    readonly FarmerSnoring snoring;
    double nextReactionTime;

    // Level of sleep, from 0 (awake) to MaxSleepDepth.
    int sleepDepth;

    public SleepinngFarmer() => snoring = new(this);

    public bool IsAsleep => sleepDepth > 0;

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    protected override void OnStarted()
    {
        base.OnStarted();
        SetSitPoseActive(true);
        IncreaseSleeping();
    }

    public void IncreaseSleeping()
    {
        animator.SetTrigger(IsAsleep ? "FallingAsleep" : "StartSleeping");
        SetSleepDepth(Math.Min(sleepDepth + 1, MaxSleepDepth));
        ExpressionChange(GameRandom.Happens(.5f) ? HumanExpression.Silly : HumanExpression.Hungry, seconds: 4);
        snoring.Start(sleepDepth);
    }

    void SetSleepDepth(int depth)
    {
        sleepDepth = depth;
        animator.SetBool("IsSleeping", IsAsleep);
        ShowEyes(!IsAsleep);
        sleepingEffectParticleSystem.Rate = depth * RateStep;
        snoring.Stop();
    }

    public override void OnPointerClick(PointerEvent eventData)
    {
        // The sleeping farmer reacts to each tap, but the awake farmer ignores a tap that follows too quickly.
        bool canReact = TryReact();
        if (IsAsleep) WakeUpStartled();
        else if (canReact) WaveOrFart();
    }

    // Starts the farmer's reaction to a tap. Returns false if the last reaction was too short a time ago.
    bool TryReact()
    {
        if (Time.Now < nextReactionTime) return false;
        nextReactionTime = Time.Now + ReactionInterval;
        return true;
    }

    void WakeUpStartled()
    {
        string voice = sleepDepth == MaxSleepDepth ? AudioVO.AdultVO_SleepStartled : AudioVO.AdultVO_Startled;
        SetSleepDepth(0);
        PlayReaction("Startled", voice, HumanExpression.Surprised);
    }

    void WaveOrFart()
    {
        if (GameRandom.Happens(WaveChance)) WaveAt(Camera.GetCameraOf(this).Transform);
        else Fart();
    }

    public override void WaveAt(Transform waveTarget)
    {
        Bedtime.PlayVO(AudioVO.AdultVO_Wave);
        base.WaveAt(waveTarget);
    }

    void Fart()
    {
        Bedtime.PlaySFX(AudioSFX.Character_Fart);
        animator.SetTrigger("Startled");
        CallAfter(.4f, () => ExpressionChange(HumanExpression.EmbarrassedRed, seconds: 1.25f));
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (IsAsleep || !TryReact()) return;
        PlayReaction("Laugh", AudioVO.AdultVO_Laugh, GameRandom.Happens(.5f) ? HumanExpression.Laughing : HumanExpression.Laughing2);
    }

    public void Cheer()
    {
        if (!IsAsleep) PlayReaction("Cheer", AudioVO.AdultVO_Cheer, HumanExpression.Singing);
    }

    void PlayReaction(string trigger, string voice, Vector3 expression)
    {
        ExpressionChange(expression, seconds: 2.5f);
        Bedtime.PlayVO(voice);
        animator.SetTrigger(trigger);
    }

    public override bool CanLookAround() => IsSitting();

    public override void BlinkEyes()
    {
        if (!IsAsleep) base.BlinkEyes();
    }
}
