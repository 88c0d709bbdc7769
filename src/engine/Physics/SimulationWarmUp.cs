using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>
/// Warms up the physics engine: simulates a few falling boxes in a separate world, so that its code is JIT-compiled before it is needed.
/// Otherwise, the first physics step would cause a visible stutter.
/// </summary>
static class SimulationWarmUp
{
    const int BoxCount = 6;
    const int StepCount = 60;

    public static void Run()
    {
        using var world = new Jitter2.World { SolveMode = SolveMode.Deterministic };
        for (int i = 0; i < BoxCount; i++) AddBox(world, i);
        for (int i = 0; i < StepCount; i++) world.Step(Time.PhysicsStep, multiThread: false);
    }

    // Stacks the boxes with a slight offset, so that they topple. The lowest one is the ground.
    static void AddBox(Jitter2.World world, int index)
    {
        var box = world.CreateRigidBody();
        box.AddShape(new TransformedShape(new BoxShape(1), new JVector(0, .1f, 0)));
        box.Position = new(index * .2f, index * 1.1f, 0);
        if (index == 0) box.MotionType = MotionType.Static;
    }
}
