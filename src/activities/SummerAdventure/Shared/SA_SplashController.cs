namespace Mobbi.SummerAdventure;

/// <summary>Component that creates splashes of water with a sound.</summary>
sealed class SA_SplashController : SplashController
{
    /// <summary>Name of the sound that is played with each splash.</summary>
    public string waterSplash = "sfx_default_splash";

    public override void DoSplash(Vector3 splashPos, float magnitude)
    {
        base.DoSplash(splashPos, magnitude);
        Sound.Play(waterSplash, Transform);
    }
}
