namespace Mobbi.FireRescue;

/// <summary>Where pizzas come from: some time after one has gone there is another.</summary>
sealed class RT_PizzaSpawnPoint : AttachPoint
{
    public RT_Pizza template = null!;

    /// <summary>Seconds.</summary>
    public float spawnTime = 10;

    readonly List<AttachPoint> attachPoints = [];

    /// <summary>From now on its pizzas, and the one that lies there, are for these hands and no others.</summary>
    public void Serve(AttachPoint hands)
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
        // It goes with its level.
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
