namespace Mobbi.TrainSetGo;

/// <summary>Muddy section of the track. A passing train splashes mud onto the screen and, about half of the time, onto itself.</summary>
public class MuddyTrack_TSG : Component
{
    /// <summary>Amount of mud added to each train cart, from 0 (none) to 1 (fully covered).</summary>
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
