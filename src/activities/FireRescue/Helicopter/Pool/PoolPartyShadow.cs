namespace Mobbi.FireRescue;

/// <summary>Pool guest's shadow, with an adjustable height so that it can fall on the pool floor.</summary>
public sealed class PoolPartyShadow : Shadow
{
    public void SetYPosition(float newValue) => yPosition = newValue;
}
