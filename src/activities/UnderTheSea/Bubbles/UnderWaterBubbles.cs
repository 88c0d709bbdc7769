namespace Mobbi.UnderTheSea;

/// <summary>Small bubble that pops when it hits anything other than a bubble.</summary>
public sealed class UnderWaterBubbles : UTSBubble, ITriggerEnter
{
    /// <summary>Time after launch before the bubble can pop on collision, in seconds. Gives it time to clear its emitter.</summary>
    const float CollisionDelay = .7f;

    protected override FloatRange Sizes => (.05f, .31f);

    public void OnTriggerEnter(Collider other)
    {
        bool canPop = timeAlive > CollisionDelay && Object.IsActive;
        if (canPop && other.Get<UnderWaterBubbles>() is null) Burst();
    }

    protected override void Bounce(float size) { }
}
