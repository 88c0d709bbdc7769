namespace Mobbi.TrainSetGo;

/// <summary>Mud flies when the train comes through: onto the screen, and about every second time onto the train.</summary>
public class MuddyTrack_TSG : Component
{
    /// <summary>How much more is on each cart then.</summary>
    public float dirtAmount = 1;

    public ParticleSystem[] mudSplashParticles = [];

    public void OnTrainEnter()
    {
        foreach (var splash in mudSplashParticles) splash.Play();
        if (TrainController_TSG.Instance.OrNull() is { } train && Chance.Value > .5f)
            foreach (var cart in train.MudControllers) cart.IncreaseDirtAmount(dirtAmount);
        ScreenSplatEffect_TSG.Instance.OrNull()?.ShowSplat();
    }
}
