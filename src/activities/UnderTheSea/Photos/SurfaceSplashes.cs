namespace Mobbi.UnderTheSea;

/// <summary>Makes a splash whenever a fish reaches the surface. The fish must dive before it can splash again.</summary>
sealed class SurfaceSplashes(Transform fish)
{
    /// <summary>Minimum depth that the fish must dive to before its next splash, in units.</summary>
    const float DivingDepth = 1;

    /// <summary>Depth at which a rising fish makes its splash, in units.</summary>
    const float SplashDepth = .3f;

    bool splashReady = true;

    /// <summary>Makes a splash if the fish has just reached the surface. Call this once per frame.</summary>
    public void Update(float surfaceLevel)
    {
        if (fish.Position.Y <= surfaceLevel - DivingDepth) splashReady = true;
        else if (fish.Position.Y >= surfaceLevel - SplashDepth && splashReady) SurfaceSplash();
    }

    void SurfaceSplash()
    {
        SnapHappySeaController.Instance.SplashAt(fish.Position with { Y = 0 });
        splashReady = false;
    }
}
