namespace Mobbi.SummerAdventure;

/// <summary>The splashes of a place with water, each with its sound.</summary>
sealed class SA_SplashController : SplashController
{
    public string waterSplash = "sfx_default_splash";

    public override void DoSplash(Vector3 splashPos, float magnitude)
    {
        base.DoSplash(splashPos, magnitude);
        Sound.Play(waterSplash, Transform);
    }
}
