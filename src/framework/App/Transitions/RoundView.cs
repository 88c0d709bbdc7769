namespace Mobbi;

/// <summary>
/// On the way round from the last sub-scene to the first, both are seen side by side, though they stand at opposite ends of the row: a
/// second camera adds the far end to the picture.
/// </summary>
public sealed class RoundView : Component
{
    Camera? other;
    Stage? left, right;

    /// <summary>Comes after all that move the camera.</summary>
    protected override int Order => 1000;

    public TransitionSystem? Transitions { get; set; }

    public Camera? Eye { get; set; }

    protected override void OnCreated()
    {
        other = Object.Child("Camera").With<Camera>(camera => (camera.Continues, camera.Depth, camera.IsEnabled) = (true, 1, false));
        (left, right) = (AddStage("Before the first"), AddStage("After the last"));
    }

    protected override void OnLateUpdate()
    {
        float? way = Eye!.IsEnabled ? Transitions!.WayToOtherEnd : null;
        other!.IsEnabled = way is not null;
        if (way is not { } distance) return;
        var place = Eye.Transform;
        other.Transform.SetPose(place.Position + new Vector3(distance, 0, 0), place.Rotation);
        (other.Field, other.Near, other.Far, other.Sharp) = (Eye.Field, Eye.Near, Eye.Far, Eye.Sharp);
        Light();
    }

    // The light melts on the way round too, so the mood of each end has to stand beyond the other one.
    void Light()
    {
        var all = Transitions!.transitions;
        if (all[0].OrNone()?.Get<Stage>() is not { } first || all[^1].OrNone()?.Get<Stage>() is not { } last) return;
        float loop = Transitions.loopTransitionDistance;
        (left!.Mood, left.Transform.Position) = (last.Mood, first.Transform.Position - new Vector3(loop, 0, 0));
        (right!.Mood, right.Transform.Position) = (first.Mood, last.Transform.Position + new Vector3(loop, 0, 0));
        left.IsEnabled = right.IsEnabled = true;
    }

    Stage AddStage(string name) => Object.Child(name).With<Stage>(stage => stage.IsEnabled = false);
}
