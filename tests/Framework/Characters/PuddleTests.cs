/*
 * Taps a puddle and counts the bubbles that appear as children of PuddleBubbleController.Instance,
 * which is the controller added last, or null after the only one is destroyed.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class PuddleTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly SceneObject bubble = new(name: "Bubble", parent: null, isActive: false);

    [Fact]
    public void Tapped_puddle_emits_bubbles_through_the_latest_controller()
    {
        AddController("Old");
        var controller = AddController("New");
        FlatTestScene.AddBox("Puddle").Add<PuddleBubble>();
        play.Wait(.1f);
        Assert.Same(controller, PuddleBubbleController.Instance);

        // Twenty taps give a burst size that varies many chances to leave its range. Bubbles pile
        // up under the controller, since each tap has to raise the count by 8 to 11.
        for (int i = 0; i < 20; i++)
        {
            int oldCount = controller.Transform.Children.Count;
            play.Tap("Puddle").Wait(3);
            Assert.InRange(controller.Transform.Children.Count - oldCount, 8, 11);
        }
    }

    [Fact]
    public void Puddle_can_be_tapped_without_a_controller()
    {
        var controller = AddController("Destroyed");
        FlatTestScene.AddBox("Puddle").Add<PuddleBubble>();
        play.Wait(.1f);

        controller.Object.DestroyNow();
        Assert.Null(PuddleBubbleController.Instance);

        // Nothing is asserted here because an exception from the tap is what would fail the test.
        play.Tap("Puddle");
    }

    PuddleBubbleController AddController(string name)
    {
        var sceneObject = new SceneObject(name);
        return sceneObject.Add<PuddleBubbleController>(controller =>
            controller.bubbleEmmiter = sceneObject.Add<GameObjectParticleBurstEmitter>(emitter => emitter.particlePrefab = bubble));
    }
}
