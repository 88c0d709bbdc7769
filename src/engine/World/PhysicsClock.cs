namespace Toybox;

/// <summary>Runs the physics steps that are due in each frame. The steps are longer than a frame, so some frames have none.</summary>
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
