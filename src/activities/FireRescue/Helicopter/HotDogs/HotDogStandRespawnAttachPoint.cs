namespace Mobbi.FireRescue;

/// <summary>Spawn point for hot dogs on their stand. While the grill smokes, a hot dog that was taken respawns after a delay.</summary>
public sealed class HotDogStandRespawnAttachPoint : Component
{
    /// <summary>Attach points that the player can drag hot dogs to, mostly the figures' hands.</summary>
    public List<AttachPoint> sceneAttachPoints = [];

    /// <summary>Hot dog prefabs. Each spawn uses a random one.</summary>
    public BaseProp[] propPrefabs = [];

    public HelicopterHotDogController helicopterHotDogController = null!;

    /// <summary>Delay before a hot dog that was taken respawns, in seconds.</summary>
    public float respawnDelay = 2.5f;

    BaseProp? currentProp;
    Coroutine? respawning;

    public bool IsRespawnActive { get; set; } = true;

    public AttachPoint RespawnAttachPoint { get; private set; } = null!;

    public void RemoveSceneAttachPoints(AttachPoint point) => sceneAttachPoints.Remove(point);

    protected override void OnCreated() => RespawnAttachPoint = this.Require<AttachPoint>();

    protected override void OnStarted() => SpawnProp();

    // Restarts the delay before a hot dog is replaced, which was cancelled when the mission site was deactivated.
    protected override void OnEnabled()
    {
        if (!IsRespawnActive || currentProp is null) return;
        bool isTaken = currentProp.AttachPoint != RespawnAttachPoint;
        if (isTaken) StartRespawning();
    }

    void SpawnProp()
    {
        if (!IsRespawnActive || currentProp is not null || !RespawnAttachPoint.IsAvailable) return;
        if (propPrefabs.RandomElement() is not { } template) return;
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
