namespace Mobbi.FireRescue;

/// <summary>
/// Helicopter mission target that must be sprayed with water for a few seconds, such as a fire. Progress slowly decays while no water hits
/// it.
/// </summary>
public class HelicopterMissionTarget : Component
{
    // Difference between <see cref="missionCompleteTrigger"/> and the watering time that is actually required, in seconds.
    const float EarlyCompletionSeconds = .5f;

    // Progress that the mission target loses for each second without water, in seconds of watering time.
    const float ProgressLossRate = .25f;

    const int CelebrationsPerFigure = 2;

    /// <summary>Figures that react to the mission target, for example by celebrating its completion.</summary>
    public List<MobbiTottle> tottles = [];

    /// <summary>Total spraying time needed to complete the mission target, in seconds.</summary>
    public float missionCompleteTrigger = 5;

    protected bool isHitting;

    /// <summary>Accumulated spraying time, in seconds. Decays while no water hits the mission target.</summary>
    float missionProgressAmount;

    public event Action? OnProgressComplete;

    public bool IsProgressComplete { get; set; }

    /// <summary>Whether the mission target is audible, which requires the player to be in the helicopter sub-scene.</summary>
    protected static bool IsAudible => HelicopterHighSceneController.Instance is { IsActiveScene: true };

    /// <summary>Mission progress from 0 to 1 (complete).</summary>
    public float MissionProgress => missionProgressAmount / missionCompleteTrigger;

    public virtual void TottlesWave() => ForEachAfterRandomDelay(.65f, static figure => figure.WaveAtCamera());

    public void TottlesLaugh() => ForEachAfterRandomDelay(.4f, static figure => figure.Laugh());

    /// <summary>Prompts an idle player by drawing attention to the mission target.</summary>
    public virtual void HandleTimeout() { }

    public virtual void Celebrate()
    {
        HelicopterHighSceneController.Instance?.CallCelebration();
        for (int i = 0; i < CelebrationsPerFigure; i++) ForEachAfterRandomDelay(.5f, static figure => figure.Celebrate());
    }

    public virtual void StartHittingTarget() => isHitting = true;

    public virtual void StopHittingTarget() => isHitting = false;

    /// <summary>
    /// Starts a sound loop by raising its start event. Has no effect if the loop is already playing or the player is in another sub-scene.
    /// </summary>
    protected void StartLoop(string loop, string startEvent)
    {
        if (IsAudible && !Sound.IsPlaying(loop)) Sound.RaiseEvent(startEvent, Transform);
    }

    /// <summary>
    /// Stops a sound loop by raising its stop event, even if the player is in another sub-scene. Has no effect if the loop is not playing.
    /// </summary>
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
