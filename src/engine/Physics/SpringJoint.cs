using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>A joint that connects two anchor points with a spring.</summary>
public sealed class SpringJoint : SpanJoint
{
    float? restLength;
    float frequency = 2;
    float damping = .2f;

    /// <summary>Rest length of the spring. Null means the initial distance between the anchor points.</summary>
    public float? RestLength
    {
        get => restLength;
        set
        {
            restLength = value;
            Disconnect();
        }
    }

    /// <summary>
    /// Natural frequency of the spring, in oscillations per second. Higher values make it stiffer, regardless of the mass.
    /// </summary>
    public float Frequency
    {
        get => frequency;
        set
        {
            frequency = value;
            Disconnect();
        }
    }

    /// <summary>Damping ratio, from 0 (oscillates forever) to 1 (returns to rest without oscillating).</summary>
    public float Damping
    {
        get => damping;
        set
        {
            damping = value;
            Disconnect();
        }
    }

    private protected override (float Min, float Max) Limits(float distance) => (restLength ?? distance, restLength ?? distance);

    private protected override void Soften(DistanceLimit span, float ownMass, float otherMass)
    {
        float mass = 1 / (1 / ownMass + 1 / otherMass);
        float angularFrequency = 2 * MathF.PI * frequency;
        float stiffness = mass * angularFrequency * angularFrequency;
        float drag = 2 * mass * angularFrequency * damping;
        float step = Time.PhysicsStep;
        float resistance = drag + step * stiffness;
        span.Softness = 1 / resistance;
        span.Bias = step * stiffness / resistance;
    }
}
