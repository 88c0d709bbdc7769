using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Joint that connects two anchor points with a spring.</summary>
public sealed class SpringJoint : SpanJoint
{
    /// <summary>Rest length of the spring. Null means the initial distance between the anchor points.</summary>
    public float? RestLength
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>
    /// Natural frequency of the spring, in oscillations per second. Higher values make it stiffer, regardless of the mass.
    /// </summary>
    public float Frequency
    {
        get;
        set => Set(ref field, value);
    } = 2;

    /// <summary>Damping ratio, from 0 (oscillates forever) to 1 (returns to rest without oscillating).</summary>
    public float Damping
    {
        get;
        set => Set(ref field, value);
    } = .2f;

    private protected override (float Min, float Max) Limits(float distance) => (RestLength ?? distance, RestLength ?? distance);

    private protected override void Soften(DistanceLimit span, float ownMass, float otherMass)
    {
        float mass = 1 / (1 / ownMass + 1 / otherMass);
        float angularFrequency = 2 * MathF.PI * Frequency;
        float stiffness = mass * angularFrequency * angularFrequency;
        float dampingCoefficient = 2 * mass * angularFrequency * Damping;
        float step = Time.PhysicsStep;
        float resistance = dampingCoefficient + step * stiffness;
        span.Softness = 1 / resistance;
        span.Bias = step * stiffness / resistance;
    }
}
