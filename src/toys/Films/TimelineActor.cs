namespace Toybox.Toys.Films;

/// <summary>Toy with joints that plays animation clips at set times of a film. The pose depends only on the time of the film.</summary>
public sealed class TimelineActor
{
    const float BlendSeconds = .2f;
    const float BlinkInterval = 3.1f;
    const float BlinkSeconds = .12f;

    readonly Pose pose = new();
    readonly Pose previousPose = new();
    readonly RiggedModelRenderer body;
    readonly (float From, Clip Does)[] cues;

    /// <summary>Creates an actor from a toy in the film's scene.</summary>
    /// <param name="cues">Clips with their start times in seconds, in chronological order.</param>
    public TimelineActor(SceneObject toy, params (float From, Clip Does)[] cues)
    {
        body = toy.Require<RiggedModelRenderer>();
        this.cues = cues;
        if (toy.Get<Animator>() is { } animator) animator.IsEnabled = false;
    }

    public Transform Transform => body.Transform;

    /// <summary>Shows the pose at a time of the film, in seconds.</summary>
    /// <param name="rolled">Distance that a vehicle has driven, which rotates its wheels.</param>
    public void ShowAt(float time, float rolled = 0)
    {
        int current = Array.FindLastIndex(cues, cue => cue.From <= time);
        if (current < 0) current = 0;
        Evaluate(pose, cues[current], time);
        float since = time - cues[current].From;
        if (current > 0 && since < BlendSeconds)
        {
            Evaluate(previousPose, cues[current - 1], time);
            pose.Blend(previousPose, 1 - since / BlendSeconds);
        }
        pose.RolledDistance = rolled;
        // The offset makes the actors blink at different times.
        pose.AreEyesShut |= (time + Transform.SiblingIndex * .7f).Wrapped(BlinkInterval) < BlinkSeconds;
        body.ApplyPose(pose);
    }

    static void Evaluate(Pose pose, (float From, Clip Does) cue, float time)
    {
        pose.Clear();
        cue.Does.Apply(pose, MathF.Max(time - cue.From, 0));
    }
}
