namespace Mobbi.VyxWater;

/// <summary>Object pool for splashes, which are shown when an object hits the water.</summary>
sealed class SplashPool
{
    /// <summary>Minimum impact speed of an object at which it causes a splash, in units per second.</summary>
    const float MinImpactSpeed = 5;

    /// <summary>Impact speed at which an object causes the largest splash, in units per second.</summary>
    const float MaxImpactSpeed = 40;

    /// <summary>Scale of the largest splash. The smallest one has a scale of 1.</summary>
    const float MaxScale = 3;

    static readonly int splashTriggerId = Animator.Hash("Splash");

    readonly RoundRobin<Animator> splashes;

    /// <summary>Creates the splashes of the pool, which are invisible at first.</summary>
    /// <param name="template">Prefab of a splash. Its animator may be on a child.</param>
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

    /// <summary>Shows a splash at a position. Has no effect if the impact speed is too low.</summary>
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
