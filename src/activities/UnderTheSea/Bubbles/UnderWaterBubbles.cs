namespace Mobbi.UnderTheSea;

/// <summary>A small bubble that pops on whatever it drifts into, once it is clear of its maker.</summary>
public sealed class UnderWaterBubbles : UTSBubble, ITriggerEnter
{
    const float CollisionDelay = .7f;

    protected override FloatRange Sizes => (.05f, .31f);

    public void OnTriggerEnter(Collider other)
    {
        if (timeAlive > CollisionDelay && Object.IsActive && other.Get<UnderWaterBubbles>() is null) Burst();
    }

    protected override void Bounce(float size) { }
}
