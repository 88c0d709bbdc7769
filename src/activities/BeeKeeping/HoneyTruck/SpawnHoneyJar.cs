namespace Mobbi.BeeKeeping;

/// <summary>Beehive that produces a honey jar with each tap, until the shelf is full.</summary>
public sealed class SpawnHoneyJar : AbstractTappable
{
    /// <summary>Time in which a new honey jar grows to full size, in seconds.</summary>
    const float JarGrowSeconds = .2f;

    /// <summary>Inactive honey jar prefab.</summary>
    public Jar_HNEY honeyJarPrefab = null!;

    public Transform spawnPosition = null!;

    /// <summary>Attach points for honey jars on the shelf, in the order they are filled.</summary>
    public List<AttachPoint> targetPoints = [];

    public ParticleSystem hiveBurst = null!;

    static HNEY_SceneController Controller => HNEY_SceneController.Instance;

    protected override void HandleTap()
    {
        Object.TriggerAnimation("Bounce");
        if (targetPoints.Find(static point => point.IsAvailable) is not { } attachPoint)
        {
            Sound.Restart("sfx_wood_knock", Transform);
            return;
        }
        hiveBurst.Play();
        Sound.PlayIfIdle(SFX.beee_gloopy_honey, Transform);
        var jar = honeyJarPrefab.Object.Copy(position: spawnPosition.Position, isActive: true).Require<Jar_HNEY>();
        jar.AddAttachPoints([.. Controller.truck.attachPointManager.TruckAttachPoints, attachPoint]);
        jar.SetHome(attachPoint);
        var fullScale = jar.Transform.LocalScale;
        jar.Transform.LocalScale = default;
        jar.Transform.ScaleTo(fullScale, JarGrowSeconds);
        jar.HopOnto(attachPoint, seconds: 1, height: 1.6f, landed: () => Sound.PlayIfIdle(SFX.default_brick_drop_01, Transform));
    }
}
