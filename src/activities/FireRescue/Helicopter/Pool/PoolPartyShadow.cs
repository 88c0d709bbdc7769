namespace Mobbi.FireRescue;

/// <summary>A shadow that lies on the floor of the pool.</summary>
public sealed class PoolPartyShadow : Shadow
{
    public void SetYPosition(float newValue) => yPosition = newValue;
}
