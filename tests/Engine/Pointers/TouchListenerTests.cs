namespace Toybox.Engine.Tests;

public sealed class TouchListenerTests
{
    readonly TouchScene scene = new();

    [Fact]
    public void All_listeners_of_an_object_are_called_even_if_one_throws()
    {
        var toy = scene.AddToy("toy", 0, 1);
        toy.Add<PointerEventRecorder>().onPressed = _ => throw new InvalidOperationException("Ouch");
        toy.Add<PointerEventRecorder>();
        toy.Add<PointerEventRecorder>().IsEnabled = false;
        scene.AddBox("skin", 0, 0, toy.Transform);
        Finger.Touch(0);

        string[] expected = ["toy down", "toy down", "toy down", "toy up", "toy up", "toy up", "toy click", "toy click", "toy click"];
        Assert.Equal(expected, scene.TakeEvents());
        Assert.Contains("Ouch", Assert.Single(scene.Errors));
    }

    /// <summary>Test object that handles clicks only.</summary>
    sealed class Bell : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) => PointerEventLog.Record("ring");
    }

    [Fact]
    public void Click_can_go_to_a_child_of_the_pressed_object()
    {
        var list = scene.AddToy("list", 0, 1);
        scene.AddBox("bell", 0, 0, list.Transform).Add<Bell>();

        Finger.Touch(0);
        Assert.Equal(["list down", "list up", "ring"], scene.TakeEvents());

        Finger.Touch(0, .2f);
        Assert.DoesNotContain("ring", scene.TakeEvents());
    }
}
