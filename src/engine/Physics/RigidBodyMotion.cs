using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Extension methods that stop or move rigid bodies in the physics engine.</summary>
static class RigidBodyMotion
{
    // Speed below which the movement along an axis, or the rotation about it, is treated as a rounding error. In units or radians per
    // second.
    const float MinSpeed = 1e-4f;

    // Sine of half the angle below which a rotation is ignored.
    const float MinSine = 1e-7f;

    public static void Stop(this RigidBody body)
    {
        body.Velocity = JVector.Zero;
        body.AngularVelocity = JVector.Zero;
        // The physics engine has already calculated the effect of gravity on the next step.
        body.Data.DeltaVelocity = JVector.Zero;
        body.Data.DeltaAngularVelocity = JVector.Zero;
    }

    /// <summary>
    /// Sets the velocities that take a body to a new pose within one physics step, so that it pushes other bodies in its path.
    /// </summary>
    /// <param name="centre">Target position of the centre of mass.</param>
    public static void MoveInOneStep(this RigidBody body, Vector3 centre, Quaternion orientation)
    {
        // Along a frozen axis of a pushed body, noise would make the solver divide by almost zero, and its velocity would become NaN.
        body.Velocity = ((centre - body.Position) / Time.PhysicsStep).WithoutNoise(MinSpeed);
        body.AngularVelocity = GetAngularVelocity(body.Orientation, orientation).WithoutNoise(MinSpeed);
    }

    // Returns the angular velocity that rotates a body to a new orientation within one step, in radians per second.
    static Vector3 GetAngularVelocity(Quaternion from, Quaternion to)
    {
        var rotation = to * Quaternion.Conjugate(from);
        if (rotation.W < 0) rotation = -rotation;
        var axis = new Vector3(rotation.X, rotation.Y, rotation.Z);
        float sine = axis.Length();
        return sine < MinSine ? default : axis * (2 * MathF.Atan2(sine, rotation.W) / (sine * Time.PhysicsStep));
    }
}
