using Mobbi;
using Mobbi.VyxWater;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of splashes on the surface of simulated water.</summary>
public abstract class SplashFixture : WaterFixture
{
    protected readonly SplashController splashes;

    protected SplashFixture()
    {
        var splash = CreateDrops();
        splash.Add<Splash>();
        splashes = new SceneObject(name: "Splashes").Add<SplashController>(controller => controller.splashPrefab = splash);
    }

    protected IEnumerable<Splash> VisibleSplashes => splashes.Splashes.Where(static splash => splash.Object.IsActive);
}
