namespace Mobbi;

/// <summary>
/// Cooldown of an action: the time after the action during which it must not be repeated. Ends early if the coroutines of its component are
/// stopped, for example because the object was deactivated.
/// </summary>
/// <example><code>if (honkCooldown.IsActive) return;
/// honkCooldown.Start(this, seconds: 2);</code></example>
public struct Cooldown
{
    Coroutine? timer;

    public readonly bool IsActive => timer is { IsRunning: true };

    /// <summary>Starts the cooldown, or restarts it if it is active.</summary>
    public void Start(Component owner, float seconds) => owner.After(ref timer, seconds, static () => { });
}
