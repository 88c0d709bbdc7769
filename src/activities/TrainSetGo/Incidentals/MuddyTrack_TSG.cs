namespace Mobbi.TrainSetGo;

/// <summary>
/// A muddy part of the track. When the train passes, mud splashes onto the screen, and about every second time onto the train.
/// </summary>
public class MuddyTrack_TSG : Component
{
    /// <summary>Mud that is added to each cart, where 1 covers it completely.</summary>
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
