namespace Toybox.Engine.Tests;

/// <summary>Test scene with a camera whose view extends 10.2 units to the left and right, and 5.7 units up and down.</summary>
sealed class VisibilityScene
{
    readonly List<string> events = [];

    public VisibilityScene()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        Camera = new SceneObject(name: "Eye").Add<Camera>();
        Camera.Transform.Position = new(0, 0, -20);
    }

    public Camera Camera { get; }

    /// <summary>Starts recording the visibility events of a renderer, and returns the renderer.</summary>
    public T LogVisibility<T>(T renderer) where T : Renderer
    {
        renderer.BecameVisible += () => events.Add("visible");
        renderer.BecameInvisible += () => events.Add("invisible");
        return renderer;
    }

    public ModelRenderer AddBall(Vector3 position) => LogVisibility(new SceneObject(name: "Ball").Add<ModelRenderer>(ball =>
    {
        ball.Transform.Position = position;
        ball.Model = Model.Create(mesh => mesh.AddSphere(default, radius: .5f));
    }));

    /// <summary>Returns all recorded events, and clears the list.</summary>
    public string[] TakeEvents()
    {
        string[] taken = [.. events];
        events.Clear();
        return taken;
    }
}
