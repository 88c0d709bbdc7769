using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class InputRaycastTests
{
    readonly GestureInput input = new();

    [Fact]
    public void Gestures_report_the_object_under_the_finger()
    {
        var camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        var ball = new SceneObject(name: "Ball");
        ball.Add<SphereCollider>();
        var rayCasts = new InputRaycastService(input.Gestures);
        rayCasts.RaycastPressed.AddListener(hit => input.events.Add($"{hit}+"));
        rayCasts.RaycastReleased.AddListener(hit => input.events.Add($"{hit}-"));
        rayCasts.RaycastTapped.AddListener(hit => input.events.Add($"{hit}!"));
        rayCasts.RaycastLongPressed.AddListener(hit => input.events.Add($"{hit?.Name ?? "nothing"}..."));

        input.Touch(.1f, new Vector2(540, 1170));
        Assert.Equal(["press", "Ball+", "release", "Ball-", "tap", "Ball!"], input.events);

        input.events.Clear();
        input.Touch(1, new Vector2(10));
        Assert.Equal(["press", "long press", "nothing...", "release"], input.events);
    }
}
