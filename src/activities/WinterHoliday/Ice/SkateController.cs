namespace Mobbi.WinterHoliday;

/// <summary>Knows the lake and all who skate on it. They set off as the view comes, and greet it with a trick.</summary>
public sealed class SkateController : AbstractSceneController<SkateController>
{
    public FrozenLake frozenLake = null!;

    public Skater[] skaters = null!;

    /// <summary>The skaters invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var skater in skaters)
            if (skater is not ClumsySkater && skater.CanSkate) skater.PlayTrick();
    }

    protected override void Prepare()
    {
        foreach (var skater in skaters)
            if (skater.CanSkate) skater.Skate(1);
    }
}
