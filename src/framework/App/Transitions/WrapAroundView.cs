namespace Mobbi;

/// <summary>
/// On the way round from the last sub-scene to the first, both are seen side by side, though they stand at opposite ends of the row: a
/// second camera adds the far end to the picture.
/// </summary>
public sealed class WrapAroundView : Component
{
    public TransitionSystem transitions = null!;

    /// <summary>The camera that travels along the row.</summary>
    public Camera mainCamera = null!;

    Camera other = null!;
    LightingZone left = null!;
    LightingZone right = null!;

    // After all that move the camera.
    protected override int Order => 1000;

    protected override void OnCreated()
    {
        other = Object.AddChild("Camera").Add<Camera>(static camera =>
        {
            camera.SharesDepth = true;
            camera.Depth = 1;
            camera.IsEnabled = false;
        });
        left = AddLightingZone("Before the first");
        right = AddLightingZone("After the last");
    }

    protected override void OnLateUpdate()
    {
        float? way = mainCamera.IsEnabled ? transitions.WrapOffset : null;
        other.IsEnabled = way is not null;
        if (way is not { } distance) return;
        other.Transform.SetPose(mainCamera.Transform.Position + new Vector3(distance, 0, 0), mainCamera.Transform.Rotation);
        other.FieldOfView = mainCamera.FieldOfView;
        other.Near = mainCamera.Near;
        other.Far = mainCamera.Far;
        other.FocusRange = mainCamera.FocusRange;
        Light();
    }

    // The light melts on the way round too, so the mood of each end has to stand beyond the other one.
    void Light()
    {
        var all = transitions.transitions;
        if (all[0].OrNull()?.Get<LightingZone>() is not { } first || all[^1].OrNull()?.Get<LightingZone>() is not { } last) return;
        var loop = new Vector3(transitions.loopTransitionDistance, 0, 0);
        left.Lighting = last.Lighting;
        left.Transform.Position = first.Transform.Position - loop;
        right.Lighting = first.Lighting;
        right.Transform.Position = last.Transform.Position + loop;
        right.IsEnabled = true;
        left.IsEnabled = true;
    }

    LightingZone AddLightingZone(string name) => Object.AddChild(name).Add<LightingZone>(static zone => zone.IsEnabled = false);
}
