using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Pulls two points toward their distance, and swings about it for a while.</summary>
public sealed class SpringJoint : SpanJoint
{
    float? length;
    float pace = 2, damping = .2f;

    /// <summary>Where it comes to rest. None takes the distance at which both are tied.</summary>
    public float? RestLength
    {
        get => length;
        set
        {
            length = value;
            Renew();
        }
    }

    /// <summary>How often it swings in a second, whatever hangs on it. More is stiffer.</summary>
    public float Frequency
    {
        get => pace;
        set
        {
            pace = value;
            Renew();
        }
    }

    /// <summary>0 swings on and on, 1 not even once.</summary>
    public float Damping
    {
        get => damping;
        set
        {
            damping = value;
            Renew();
        }
    }

    private protected override (float Least, float Most) Range(float distance) => (length ?? distance, length ?? distance);

    private protected override void Soften(DistanceLimit span, float ownMass, float otherMass)
    {
        float mass = 1 / (1 / ownMass + 1 / otherMass), omega = 2 * MathF.PI * pace, step = Time.PhysicsStep;
        float stiffness = mass * omega * omega, drag = 2 * mass * omega * damping, both = drag + step * stiffness;
        (span.Softness, span.Bias) = (1 / both, step * stiffness / both);
    }
}
