namespace Mobbi.FireRescue;

/// <summary>Pizza spawn point on the training tower. A pizza that was taken respawns after a delay.</summary>
sealed class RT_PizzaSpawnPoint : AttachPoint
{
    public RT_Pizza template = null!;

    /// <summary>Respawn delay in seconds.</summary>
    public float spawnTime = 10;

    readonly List<AttachPoint> attachPoints = [];

    /// <summary>Sets the attach point that pizzas fly to. Also applies to a pizza that has already spawned.</summary>
    public void SetReceivingPoint(AttachPoint hands)
    {
        attachPoints.Clear();
        attachPoints.Add(hands);
        if (Attached is not RT_Pizza pizza) return;
        pizza.ClearAttachPoints();
        pizza.AddAttachPoints(attachPoints);
    }

    public void SpawnPizza()
    {
        if (Attached is not null) return;
        // The pizza becomes a child of the level, so that it is deactivated with the level.
        var pizza = template.Object.Copy(Transform.Parent, isActive: true).Require<RT_Pizza>();
        pizza.AddAttachPoints(attachPoints);
        Attach(pizza);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnItemDetached += HandleItemDetached;
    }

    protected override void OnDestroyed() => OnItemDetached -= HandleItemDetached;

    void HandleItemDetached(IAttachable pizza, AttachPoint point) => After(spawnTime, SpawnPizza);
}
