namespace Mobbi.VyxWater;

/// <summary>Object pool for the splashes of objects that hit the water.</summary>
sealed class SplashPool
{
    /// <summary>Minimum impact speed for a splash, in units per second.</summary>
    const float MinImpactSpeed = 5;

    /// <summary>Impact speed from which splashes have their maximum size, in units per second.</summary>
    const float MaxImpactSpeed = 40;

    /// <summary>Maximum scale of a splash. The minimum is 1.</summary>
    const float MaxScale = 3;

    static readonly int splashTriggerId = Animator.Hash("Splash");

    readonly RoundRobin<Animator> splashes;

    /// <summary>Fills the pool with invisible splashes.</summary>
    /// <param name="template">Prefab of a splash. Its animator may be on a child.</param>
    /// <param name="size">Number of splashes.</param>
    public SplashPool(SceneObject template, int size, Scene scene)
    {
        splashes = new([.. Enumerable.Range(0, size).Select(_ => CreateSplash())]);

        Animator CreateSplash()
        {
            var splash = template.Copy(isActive: true);
            splash.MoveToScene(scene);
            return splash.RequireInChildren<Animator>();
        }
    }

    /// <summary>Shows a splash whose size depends on the impact speed. Has no effect if the impact is too slow.</summary>
    /// <param name="position">Position in world space.</param>
    /// <param name="speed">Impact speed, in units per second.</param>
    public void Emit(Vector3 position, float speed)
    {
        if (speed <= MinImpactSpeed || splashes.Items.Count == 0) return;
        var splash = splashes.Next();
        var root = splash.Transform.Root;
        root.Position = position;
        float strength = Utils.Normalize(speed, MinImpactSpeed, MaxImpactSpeed);
        root.LocalScale = new(1 + (MaxScale - 1) * strength);
        splash.SetTrigger(splashTriggerId);
    }
}
