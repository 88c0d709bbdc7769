namespace Toybox.Engine.Tests;

public sealed class UiTouchOrderTests
{
    readonly UiRect screen = UiScreen.Open();

    [Fact]
    public void Toys_in_front_of_the_user_interface_are_touched_first()
    {
        var camera = new SceneObject(name: "Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -20);
        screen.Root!.Camera = camera;
        screen.Root.PlaneDistance = 20;
        World.Step();
        var page = screen.AddChild("Page", new(1280, 720)).Add<UiImage>();
        var toy = new SceneObject(name: "Toy");
        toy.Add<BoxCollider>();
        toy.Add<PointerEventRecorder>();

        toy.Transform.Position = new(0, 0, -3);
        Assert.Equal(["Toy", "Page"], FindHitsInCentre());

        toy.Transform.Position = new(0, 0, 3);
        Assert.Equal(["Page", "Toy"], FindHitsInCentre());

        page.ReceivesTouches = false;
        Assert.Equal(["Toy"], FindHitsInCentre());

        static IEnumerable<string> FindHitsInCentre() => Pointers.FindHits(Screen.Size / 2).Select(static hit => hit.Object.Name);
    }
}
