namespace Mobbi.TrainSetGo;

/// <summary>Mud flies when the train comes through: onto the screen, and about every second time onto the train.</summary>
public class MuddyTrack_TSG : Component
{
    /// <summary>So much more is on each cart then.</summary>
    public float dirtAmount = 1;

    public ParticleSystem[] mudSplashParticles = [];

    TrainController_TSG? train;

    public void OnTrainEnter()
    {
        foreach (var splash in mudSplashParticles) splash.Play();
        if (train.OrNone() is { } known && Chance.Share > .5f)
            foreach (var cart in known.MudControllers) cart.IncreaseDirtAmount(dirtAmount);
        ScreenSplatEffect_TSG.Instance.OrNone()?.ShowSplat();
    }

    protected override void OnStarted() => train = TrainController_TSG.Instance;
}
