namespace Mobbi.FireRescue;

/// <summary>Attach point on the training tower that spawns pizzas. When a pizza has been taken, a new one appears after a delay.</summary>
sealed class RT_PizzaSpawnPoint : AttachPoint
{
    public RT_Pizza template = null!;

    /// <summary>Delay before a new pizza spawns, in seconds.</summary>
    public float spawnTime = 10;

    readonly List<AttachPoint> attachPoints = [];

    /// <summary>Sets the attach point to which the pizzas fly, including the pizza that is already at the spawn point.</summary>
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
