namespace Mobbi.WinterHoliday;

/// <summary>
/// Controller of the frozen lake sub-scene. When the player arrives, all skaters start skating and greet the player with a trick.
/// </summary>
public sealed class SkateController : AbstractSceneController<SkateController>
{
    public FrozenLake frozenLake = null!;

    public Skater[] skaters = null!;

    /// <summary>No-op, because the skaters handle idle prompts on their own.</summary>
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
