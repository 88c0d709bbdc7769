namespace Toybox.Toys.Motion;

/// <summary>Lets any thing in a scene move by name.</summary>
public static class Acting
{
    /// <summary>
    /// Plays a movement: <c>carrot.Act("Wobble")</c>. A thing that has no animator yet gets one that knows what things do.
    /// </summary>
    public static Animator Act(this SceneObject thing, string movement)
    {
        var animator = thing.Get<Animator>() ?? thing.With<Animator>(animator => animator.Controller = ThingMoves.Any);
        animator.SetTrigger(movement);
        return animator;
    }
}
