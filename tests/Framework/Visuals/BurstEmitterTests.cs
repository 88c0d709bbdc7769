using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class BurstEmitterTests
{
    [Fact]
    public void Objects_are_emitted_one_after_the_other()
    {
        World.Start();
        var mouth = new SceneObject(name: "Mouth");
        var bubble = new SceneObject(name: "Bubble", isActive: false);
        mouth.Add<GameObjectParticleBurstEmitter>(emitter => emitter.particlePrefab = bubble).BurstEmit(3);

        for (int expectedCount = 1; expectedCount <= 3; expectedCount++)
        {
            Assert.Equal(expectedCount, mouth.Transform.Children.Count(static child => child.Object.IsActiveInHierarchy));
            World.Simulate(.2f);
        }
    }
}
