namespace Toybox;

/// <summary>
/// Runs the physics steps that are due in each frame. The fixed time step is longer than a frame, so some frames have no physics step.
/// </summary>
static class PhysicsClock
{
    static double unsimulatedTime;

    public static void Step()
    {
        unsimulatedTime += Time.Delta;
        while (unsimulatedTime >= Time.PhysicsStep - Time.Tolerance)
        {
            Updates.ForEach(static component => component.StepPhysics(), Hooks.PhysicsStep);
            Physics.Step();
            unsimulatedTime -= Time.PhysicsStep;
        }
        Physics.Interpolate((float)(unsimulatedTime / Time.PhysicsStep));
    }

    public static void Reset() => unsimulatedTime = 0;
}
