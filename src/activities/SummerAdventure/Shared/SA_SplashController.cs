namespace Mobbi.SummerAdventure;

/// <summary>Creates water splashes with sound.</summary>
sealed class SA_SplashController : SplashController
{
    /// <summary>Name of the splash sound effect.</summary>
    public string waterSplash = "sfx_default_splash";

    public override void DoSplash(Vector3 splashPos, float magnitude)
    {
        base.DoSplash(splashPos, magnitude);
        Sound.Play(waterSplash, Transform);
    }
}
