namespace Mobbi.UnderTheSea;

/// <summary>
/// Goldfish from a treasure chest. It follows the submarine, and at the end of the dive, leaps out of the water next to the pier and swims
/// away.
/// </summary>
public sealed class GoldFish : UnderwaterFish
{
    bool isAutoSwimming;

    /// <summary>Velocity of the fish while a coroutine moves it, or null while physics does, in units per second.</summary>
    internal Vector3? ScriptedVelocity { get; set; }

    protected override Vector3 Velocity => ScriptedVelocity ?? base.Velocity;

    /// <summary>Makes the fish follow the submarine, moved by physics.</summary>
    public void AutoSwim()
    {
        BeginSwimming();
        Rigidbody2D.IsDynamic = true;
        isAutoSwimming = true;
    }

    /// <summary>Makes the fish leap out of the water next to the pier, swim off-screen and disappear.</summary>
    /// <param name="delay">Delay before the fish sets off, in seconds.</param>
    public void Surface(float delay) => RunCoroutine(new GoldFishFarewell(this).Play(delay));

    /// <summary>Does nothing, because the fish only starts to swim once it has left the treasure chest.</summary>
    protected override void OnStarted() { }

    protected override void OnUpdate()
    {
        if (isAutoSwimming) base.OnUpdate();
    }
}
