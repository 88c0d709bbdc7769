namespace Mobbi.VyxWater;

/// <summary>Object pool of the drops that splash up where an object hits the water.</summary>
sealed class SplashPool
{
    /// <summary>Minimum speed at which an object that hits the water causes drops, in units per second.</summary>
    const float MinDropSpeed = 5;

    /// <summary>Speed at or above which an object that hits the water causes the largest drops, in units per second.</summary>
    const float MaxDropSpeed = 40;

    static readonly int splashTriggerId = Animator.Hash("Splash");

    readonly RoundRobin<Animator> splashes;

    /// <summary>Creates the splashes, which are not visible yet.</summary>
    /// <param name="template">Prefab of a splash. Its animator may be on a child.</param>
    public SplashPool(SceneObject template, int size, Scene scene)
    {
        splashes = new([.. Enumerable.Range(0, size).Select(_ => CreateSplash())]);

        Animator CreateSplash()
        {
            var drops = template.Copy(isActive: true);
            drops.MoveToScene(scene);
            return drops.RequireInChildren<Animator>();
        }
    }

    /// <summary>Emits drops at a position. Has no effect if the object that has hit the water is too slow.</summary>
    public void Emit(Vector3 position, float speed)
    {
        if (speed <= MinDropSpeed || splashes.Items.Count == 0) return;
        var drops = splashes.Next();
        var root = drops.Transform.Root;
        root.Position = position;
        root.LocalScale = new(1 + 2 * Utils.Normalize(speed, MinDropSpeed, MaxDropSpeed));
        drops.SetTrigger(splashTriggerId);
    }
}
