namespace Mobbi.WorldAnimals;

/// <summary>Lion cub in the matching game, which swishes its tail.</summary>
public sealed class LionCubMatchingGame : MatchingGameProp
{
    public void SwishTail() => animator.SetTrigger("TailSwish");

    // Starts the coroutine that swishes the tail. Called each time the object is activated, because the coroutine stops when the object is
    // deactivated between two games.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        RunCoroutine(TailAnimation.SwishPeriodically(SwishTail));
    }
}
