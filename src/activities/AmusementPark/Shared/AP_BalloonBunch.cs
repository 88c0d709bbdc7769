namespace Mobbi.AmusementPark;

/// <summary>Bunch of balloons in a balloon seller's hand. A balloon that is taken is soon replaced.</summary>
sealed class AP_BalloonBunch : Component
{
    /// <summary>Delay before a balloon taken from the bunch is replaced, in seconds.</summary>
    const float SpawnDelay = .5f;

    const float InflateTime = .5f;

    public List<AttachPoint> ballonHolders = [];
    public AP_BalloonSeller seller = null!;

    bool hasStarted;

    // Replaces balloons that were taken shortly before the balloon seller left. Deactivating the bunch has cancelled their delayed
    // replacement.
    protected override void OnEnabled()
    {
        if (!hasStarted) return;
        foreach (var holder in ballonHolders)
            if (holder.IsAvailable) AddBalloonTo(holder);
    }

    void AddBalloonTo(AttachPoint holder)
    {
        var prop = seller.balloonPrefab.Object.Copy(holder.Transform, Vector3.Zero, isActive: true).Require<BaseProp>();
        var balloon = prop.Require<Balloon>();
        balloon.adjustRotation = false;
        balloon.Inflate(InflateTime);
        prop.AttachToPoint(holder);
        seller.MakeDraggable(prop);
    }

    protected override void OnStarted()
    {
        hasStarted = true;
        foreach (var holder in ballonHolders)
        {
            holder.OnItemDetached += HandleBallonDetached;
            AddBalloonTo(holder);
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var holder in ballonHolders) holder.OnItemDetached -= HandleBallonDetached;
    }

    void HandleBallonDetached(IAttachable item, AttachPoint point)
    {
        seller.ResetTimeout();
        if (item.TryGetComponent<Balloon>(out var balloon)) balloon.adjustRotation = true;
        After(SpawnDelay, () =>
        {
            if (!point.IsAvailable) return;
            seller.TriggerOnSpawnEvent();
            AddBalloonTo(point);
        });
    }
}
