using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class DragInterruptionTests : TeddyTestBase
{
    [Fact]
    public void Scene_transition_drops_the_item_where_it_is()
    {
        var system = new SceneObject(name: "Transitions").Add<TransitionSystem>();
        ReconnectToTransitions();
        var peg = AddPeg("a", 2, y: -.5f);
        peg.onItemAssign += _ => teddy.events.Add("a has it");

        var finger = Drag(2);
        system.OnTransitionStart?.Invoke();
        finger.MoveTo(PixelAt(4), seconds: 0).Lift();
        Assert.Equal("begin, on a, a has it, end", TakeEvents());
        Assert.Equal(2, teddy.Transform.Position.X, 1e-4f);
    }

    [Fact]
    public void Scene_transition_drops_nothing_if_the_item_is_pressed_but_not_dragged()
    {
        var system = new SceneObject(name: "Transitions").Add<TransitionSystem>();
        ReconnectToTransitions();
        AddPeg("a", 0, y: -.5f).onItemAssign += _ => teddy.events.Add("a has it");

        play.Touch(PixelAt(0));
        system.OnTransitionStart?.Invoke();
        Assert.Equal("end", TakeEvents());
    }

    [Fact]
    public void Drag_that_a_listener_cancels_at_its_start_leaves_the_item_at_rest()
    {
        teddy.Item.onDragBegin += _ => teddy.Item.CancelDrag();
        Drag(2).Wait(.2f);

        Assert.False(teddy.Item.IsDragging);
        Assert.Equal("begin, end", TakeEvents());
        Assert.Equal(0, teddy.Transform.Position.X);
    }

    /// <summary>Re-enables the draggable item, so that it finds the transition system, which was added to the scene later.</summary>
    void ReconnectToTransitions()
    {
        teddy.Item.IsEnabled = false;
        teddy.Item.IsEnabled = true;
    }
}
