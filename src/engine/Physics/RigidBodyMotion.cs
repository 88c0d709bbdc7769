using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Extension methods that stop or move rigid bodies in the physics engine.</summary>
static class RigidBodyMotion
{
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
        var movement = centre - body.Position;
        body.Velocity = movement / Time.PhysicsStep;
        body.AngularVelocity = GetAngularVelocity(body.Orientation, orientation);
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
