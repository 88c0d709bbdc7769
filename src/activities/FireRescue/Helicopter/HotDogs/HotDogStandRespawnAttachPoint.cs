using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.FireRescue;

/// <summary>The place on the stand where hot dogs lie. While the grill smokes, one that is taken is soon followed by another.</summary>
public sealed class HotDogStandRespawnAttachPoint : Component
{
    /// <summary>Where the hot dogs may be put: hands, above all.</summary>
    public List<AttachPoint> sceneAttachPoints = [];

    /// <summary>Templates.</summary>
    public BaseProp[] propPrefabs = [];

    public HelicopterHotDogController helicopterHotDogController = null!;

    /// <summary>Seconds.</summary>
    public float respawnDelay = 2.5f;

    BaseProp? currentProp;
    Coroutine? respawning;

    public bool IsRespawnActive { get; set; } = true;

    public AttachPoint RespawnAttachPoint { get; private set; } = null!;

    public void RemoveSceneAttachPoints(AttachPoint point) => sceneAttachPoints.Remove(point);

    protected override void OnCreated() => RespawnAttachPoint = this.Require<AttachPoint>();

    protected override void OnStarted() => SpawnProp();

    // A new one may have been due when the site was left.
    protected override void OnEnabled()
    {
        if (currentProp is { AttachPoint: var attachPoint } && attachPoint != RespawnAttachPoint && IsRespawnActive) StartRespawning();
    }

    void SpawnProp()
    {
        if (!IsRespawnActive || currentProp is not null || !RespawnAttachPoint.IsAvailable
            || propPrefabs.RandomElement() is not { } template) return;
        currentProp = template.Object.Copy(Transform, isActive: true).Require<BaseProp>();
        SetUpProp(currentProp);
    }

    void SetUpProp(BaseProp prop)
    {
        helicopterHotDogController.AddHotDog(prop);
        prop.OnAttached += HandleAttached;
        prop.OnDetached += HandleDetached;
        prop.returnToOrigin = false;
        prop.AttachToPoint(RespawnAttachPoint);
        prop.AddAttachPoints(sceneAttachPoints);
    }

    void HandleAttached(IAttachable prop, AttachPoint point)
    {
        if (point == RespawnAttachPoint) respawning?.Stop();
    }

    void HandleDetached(IAttachable prop, AttachPoint point)
    {
        if (IsRespawnActive && Object.IsActiveInHierarchy) StartRespawning();
    }

    void StartRespawning()
    {
        After(ref respawning, respawnDelay, () =>
        {
            RemoveProp();
            SpawnProp();
        });
    }

    void RemoveProp()
    {
        if (currentProp is not { } prop) return;
        prop.OnAttached -= HandleAttached;
        prop.OnDetached -= HandleDetached;
        currentProp = null;
    }
}
