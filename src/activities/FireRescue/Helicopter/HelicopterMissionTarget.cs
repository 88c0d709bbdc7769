namespace Mobbi.FireRescue;

/// <summary>
/// Target of a helicopter mission that needs water, such as a fire. It is complete after a few seconds of water, and slowly loses its
/// progress while no water hits it.
/// </summary>
public class HelicopterMissionTarget : Component
{
    // Difference between <see cref="missionCompleteTrigger"/> and the watering time that is actually required, in seconds.
    const float EarlyCompletionSeconds = .5f;

    // Progress that the mission target loses for each second without water, in seconds of watering time.
    const float ProgressLossRate = .25f;

    const int CelebrationsPerFigure = 2;

    /// <summary>Figures that react to the progress of this mission target.</summary>
    public List<MobbiTottle> tottles = [];

    /// <summary>Time for which water must hit the mission target to complete it, in seconds.</summary>
    public float missionCompleteTrigger = 5;

    protected bool isHitting;

    /// <summary>
    /// Accumulated time for which water has hit the mission target, in seconds. It decreases while no water hits the target.
    /// </summary>
    float missionProgressAmount;

    public event Action? OnProgressComplete;

    public bool IsProgressComplete { get; set; }

    /// <summary>Whether the player is in the helicopter's sub-scene and can hear the mission target.</summary>
    protected static bool IsAudible => HelicopterHighSceneController.Instance is { IsActiveScene: true };

    /// <summary>Progress of the mission target, from 0 to 1 (complete).</summary>
    public float MissionProgress => missionProgressAmount / missionCompleteTrigger;

    public virtual void TottlesWave() => ForEachAfterRandomDelay(.65f, static figure => figure.WaveAtCamera());

    public void TottlesLaugh() => ForEachAfterRandomDelay(.4f, static figure => figure.Laugh());

    /// <summary>Draws the player's attention to the mission target. Called when the player has been idle.</summary>
    public virtual void HandleTimeout() { }

    public virtual void Celebrate()
    {
        HelicopterHighSceneController.Instance?.CallCelebration();
        for (int i = 0; i < CelebrationsPerFigure; i++) ForEachAfterRandomDelay(.5f, static figure => figure.Celebrate());
    }

    public virtual void StartHittingTarget() => isHitting = true;

    public virtual void StopHittingTarget() => isHitting = false;

    /// <summary>Raises the event that starts a sound loop, unless the loop is playing or the player is in another sub-scene.</summary>
    protected void StartLoop(string loop, string startEvent)
    {
        if (IsAudible && !Sound.IsPlaying(loop)) Sound.RaiseEvent(startEvent, Transform);
    }

    /// <summary>Raises the event that stops a sound loop if the loop is playing, even if the player is in another sub-scene.</summary>
    protected void StopLoop(string loop, string stopEvent)
    {
        if (Sound.IsPlaying(loop)) Sound.RaiseEvent(stopEvent, Transform);
    }

    protected override void OnEnabled() => OnProgressComplete += Celebrate;

    protected override void OnDisabled() => OnProgressComplete -= Celebrate;

    protected override void OnUpdate()
    {
        if (IsProgressComplete) return;
        bool isHit = HelicopterHighWaterController.Instance?.ActiveWaterTarget == this;
        float change = isHit ? Time.Delta : -ProgressLossRate * Time.Delta;
        missionProgressAmount = Math.Clamp(missionProgressAmount + change, 0, missionCompleteTrigger);
        if (isHit && !isHitting) StartHittingTarget();
        else if (!isHit && isHitting) StopHittingTarget();
        if (missionProgressAmount >= missionCompleteTrigger - EarlyCompletionSeconds) Complete();
    }

    void Complete()
    {
        missionProgressAmount = missionCompleteTrigger;
        IsProgressComplete = true;
        OnProgressComplete?.Invoke();
    }

    // Calls an action for each figure at the mission target, after a different random delay.
    void ForEachAfterRandomDelay(float maxDelay, Action<MobbiTottle> action)
    {
        foreach (var figure in tottles) After(GameRandom.Range(0, maxDelay), () => action(figure));
    }
}
