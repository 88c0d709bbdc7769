namespace Mobbi;

/// <summary>
/// On the way round from the last sub-scene to the first, both are seen side by side, though they stand at opposite ends of the row: a
/// second camera adds the far end to the picture.
/// </summary>
public sealed class RoundView : Component
{
    public TransitionSystem transitions = null!;

    /// <summary>The camera that travels along the row.</summary>
    public Camera eye = null!;

    Camera other = null!;
    Stage left = null!, right = null!;

    // After all that move the camera.
    protected override int Order => 1000;

    protected override void OnCreated()
    {
        other = Object.Child("Camera").With<Camera>(static camera =>
        {
            camera.Continues = true;
            camera.Depth = 1;
            camera.IsEnabled = false;
        });
        left = AddStage("Before the first");
        right = AddStage("After the last");
    }

    protected override void OnLateUpdate()
    {
        float? way = eye.IsEnabled ? transitions.WayToOtherEnd : null;
        other.IsEnabled = way is not null;
        if (way is not { } distance) return;
        other.Transform.SetPose(eye.Transform.Position + new Vector3(distance, 0, 0), eye.Transform.Rotation);
        other.Field = eye.Field;
        other.Near = eye.Near;
        other.Far = eye.Far;
        other.Sharp = eye.Sharp;
        Light();
    }

    // The light melts on the way round too, so the mood of each end has to stand beyond the other one.
    void Light()
    {
        var all = transitions.transitions;
        if (all[0].OrNone()?.Get<Stage>() is not { } first || all[^1].OrNone()?.Get<Stage>() is not { } last) return;
        var loop = new Vector3(transitions.loopTransitionDistance, 0, 0);
        left.Mood = last.Mood;
        left.Transform.Position = first.Transform.Position - loop;
        right.Mood = first.Mood;
        right.Transform.Position = last.Transform.Position + loop;
        left.IsEnabled = right.IsEnabled = true;
    }

    Stage AddStage(string name) => Object.Child(name).With<Stage>(static stage => stage.IsEnabled = false);
}
