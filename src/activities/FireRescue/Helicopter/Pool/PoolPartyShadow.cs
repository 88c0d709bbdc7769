namespace Mobbi.FireRescue;

/// <summary>Shadow of a guest at the pool, which can be moved to the floor of the pool.</summary>
public sealed class PoolPartyShadow : Shadow
{
    public void SetYPosition(float newValue) => yPosition = newValue;
}
