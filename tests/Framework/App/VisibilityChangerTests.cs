using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class VisibilityChangerTests
{
    [Fact]
    public void Visibility_handler_is_notified_when_a_renderer_becomes_visible_or_invisible()
    {
        World.Start();
        new SceneObject(name: "Camera").Add<Camera>();
        var sceneObject = new SceneObject(name: "Thing");
        sceneObject.Transform.Position = new(0, 0, 20);
        sceneObject.Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddStandingBox(new(1), edgeRadius: .1f, steps: 1));
        var handler = new SceneObject(name: "Handler").Add<VisibilityLog>();
        sceneObject.Add<VisibilityChanger>().SetTarget(handler);
        World.Step();
        sceneObject.Transform.Position = new(0, 0, -20);
        World.Step();
        handler.Object.DestroyNow();
        sceneObject.Transform.Position = new(0, 0, 20);
        World.Step();

        Assert.Equal([true, false], handler.visibility);
    }

    sealed class VisibilityLog : Component, IVisibilityChangeHandler
    {
        public readonly List<bool> visibility = [];

        public void HandleVisibilityChanged(bool visible) => visibility.Add(visible);
    }
}
