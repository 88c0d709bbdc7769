using Mobbi.Tottle;

namespace Mobbi.FireRescue;

/// <summary>One thing that needs water. It is done after some seconds in the jet, and dries again slowly while that is elsewhere.</summary>
public class HelicopterMissionTarget : Component
{
    // The child need not hold out to the very end.
    const float GraceSeconds = .5f;

    const float Drying = .25f;

    public List<MobbiTottle> tottles = [];

    /// <summary>Seconds of water.</summary>
    public float missionCompleteTrigger = 5;

    protected bool isHitting;

    float missionProgressAmount;

    public event Action? OnProgressComplete;

    public bool IsProgressComplete { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float MissionProgress { get; private set; }

    public virtual void TottlesWave() => ForEachWithin(.65f, static figure => figure.WaveAt(null));

    public void TottlesLaugh() => ForEachWithin(.4f, static figure => figure.Laugh());

    /// <summary>Invites an idle child.</summary>
    public virtual void HandleTimeout() { }

    public virtual void Celebrate()
    {
        HelicopterHighSceneController.Instance?.CallCelebration();
        for (int i = 0; i < 2; i++) ForEachWithin(.5f, static figure => figure.Celebrate());
    }

    public virtual void StartHittingTarget() => isHitting = true;

    public virtual void StopHittingTarget() => isHitting = false;

    protected override void OnEnabled() => OnProgressComplete += Celebrate;

    protected override void OnDisabled() => OnProgressComplete -= Celebrate;

    protected override void OnUpdate()
    {
        if (IsProgressComplete) return;
        if (HelicopterHighWaterController.Instance?.ActiveWaterTarget == this)
        {
            missionProgressAmount += Time.Delta;
            if (!isHitting) StartHittingTarget();
        }
        else
        {
            missionProgressAmount -= Drying * Time.Delta;
            if (isHitting) StopHittingTarget();
        }
        if (missionProgressAmount >= missionCompleteTrigger - GraceSeconds)
        {
            missionProgressAmount = missionCompleteTrigger;
            IsProgressComplete = true;
            MissionProgress = 1;
            OnProgressComplete?.Invoke();
        }
        missionProgressAmount = Math.Clamp(missionProgressAmount, 0, missionCompleteTrigger);
        MissionProgress = missionProgressAmount / missionCompleteTrigger;
    }

    void ForEachWithin(float within, Action<MobbiTottle> act)
    {
        foreach (var figure in tottles) After(Chance.Range(0, within), () => act(figure));
    }
}
