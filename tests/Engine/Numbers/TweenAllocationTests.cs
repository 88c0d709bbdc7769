/*
 * Checks that stepping endless moves, punches and scale sequences on 100 objects allocates no
 * managed memory on the test's thread.
 */
namespace Toybox.Engine.Tests;

public sealed class TweenAllocationTests
{
    public TweenAllocationTests() => World.Start();

    [Fact]
    public void Running_tweens_do_not_allocate()
    {
        for (int i = 0; i < 100; i++)
        {
            var animated = new SceneObject().Transform;
            animated.MoveTo(Vector3.One, seconds: 1).Repeat(Tweener.Infinite, LoopMode.PingPong);
            animated.PunchRotation(new(0, 0, 20), seconds: 1).Repeat(Tweener.Infinite);
            Tweening.Sequence(animated).Append(animated.ScaleTo(2, seconds: .1f)).Append(animated.ScaleTo(1, seconds: .1f))
                .Repeat(Tweener.Infinite);
        }
        // The tweens start and the short sequences loop several times in this second, so what they
        // allocate on starting is not measured.
        World.Simulate(1);

        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Tweens.Step();

        Assert.Equal(allocatedBefore, GC.GetAllocatedBytesForCurrentThread());
    }
}
