namespace Toybox.Engine.Tests;

/// <summary>Test scene with a camera. Its view extends 10.2 units to the left and right, and 5.7 units up and down.</summary>
sealed class VisibilityScene
{
    /// <summary>Visibility events of all renderers, in chronological order.</summary>
    public readonly List<string> events = [];

    public VisibilityScene()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        Camera = new SceneObject(name: "Eye").Add<Camera>();
        Camera.Transform.Position = new(0, 0, -20);
    }

    public Camera Camera { get; }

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
}
