namespace Mobbi;

/// <summary>
/// Cooldown timer that prevents an action from being repeated too soon. Ends early if the owner's coroutines are stopped, for example
/// because its object is deactivated.
/// </summary>
/// <example><code>if (honkCooldown.IsActive) return;
/// honkCooldown.Start(this, seconds: 2);</code></example>
public struct Cooldown
{
    Coroutine? timer;

    public readonly bool IsActive => timer is { IsRunning: true };

    /// <summary>Starts or restarts the cooldown.</summary>
    /// <param name="owner">Component whose coroutine runs the timer.</param>
    public void Start(Component owner, float seconds) => owner.After(ref timer, seconds, static () => { });
}
