namespace Mobbi.TrainSetGo;

/// <summary>
/// Component for the muddy section of the track. When the train passes, mud splashes onto the screen, and about every second time also onto
/// the train.
/// </summary>
public class MuddyTrack_TSG : Component
{
    /// <summary>Amount of mud that is added to each train cart, from 0 to 1 (fully covered).</summary>
    public float dirtAmount = 1;

    public ParticleSystem[] mudSplashParticles = [];

    public void OnTrainEnter()
    {
        foreach (var splash in mudSplashParticles) splash.Play();
        if (TrainController_TSG.Instance.AliveOrNull() is { } train && GameRandom.NextValue > .5f)
            foreach (var cart in train.MudControllers) cart.IncreaseDirtAmount(dirtAmount);
        ScreenSplatEffect_TSG.Instance.AliveOrNull()?.ShowSplat();
    }
}
