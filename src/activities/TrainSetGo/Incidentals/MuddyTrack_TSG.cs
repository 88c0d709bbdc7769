namespace Mobbi.TrainSetGo;

/// <summary>Mud flies when the train comes through: onto the screen, and about every second time onto the train.</summary>
public class MuddyTrack_TSG : Component
{
    /// <summary>So much more is on each cart then.</summary>
    public float dirtAmount = 1;

    public ParticleSystem[] mudSplashParticles = [];

    public void OnTrainEnter()
    {
        foreach (var splash in mudSplashParticles) splash.Play();
        this.The<ScreenSplatEffect_TSG>().ShowSplat();
        if (Chance.Share <= .5f) return;
        foreach (var cart in TrainController_TSG.Instance.MudControllers) cart.IncreaseDirtAmount(dirtAmount);
    }
}
