namespace Mobbi.UnderTheSea;

/// <summary>Component for a small bubble that pops when it touches a collider other than a bubble.</summary>
public sealed class UnderWaterBubbles : UTSBubble, ITriggerEnter
{
    /// <summary>
    /// Time after launch during which collisions do not pop the bubble, because it is still close to its emitter, in seconds.
    /// </summary>
    const float CollisionDelay = .7f;

    protected override FloatRange Sizes => (.05f, .31f);

    public void OnTriggerEnter(Collider other)
    {
        bool canPop = timeAlive > CollisionDelay && Object.IsActive;
        if (canPop && other.Get<UnderWaterBubbles>() is null) Burst();
    }

    protected override void Bounce(float size) { }
}
