namespace Mobbi.FireRescue;

/// <summary>
/// Component that spawns hot dogs on their stand. While the grill smokes, a hot dog that has been taken is replaced after a delay.
/// </summary>
public sealed class HotDogStandRespawnAttachPoint : Component
{
    /// <summary>Attach points to which the player can drag the hot dogs, mostly the hands of figures.</summary>
    public List<AttachPoint> sceneAttachPoints = [];

    /// <summary>Prefabs of the hot dogs. One of them is chosen at random for each hot dog.</summary>
    public BaseProp[] propPrefabs = [];

    public HelicopterHotDogController helicopterHotDogController = null!;

    /// <summary>Delay before a hot dog that has been taken is replaced, in seconds.</summary>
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
