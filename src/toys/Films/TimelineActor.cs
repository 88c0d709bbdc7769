namespace Toybox.Toys.Films;

/// <summary>Rigged toy in a video that plays animation clips at set times. Its pose depends only on the playback time.</summary>
public sealed class TimelineActor
{
    const float BlendSeconds = .2f;
    const float BlinkInterval = 3.1f;
    const float BlinkSeconds = .12f;

    readonly Pose pose = new();
    readonly Pose previousPose = new();
    readonly RiggedModelRenderer body;
    readonly (float Start, Clip Clip)[] cues;

    /// <summary>Turns a toy in the video's scene into an actor.</summary>
    /// <param name="cues">Clips with their start times in seconds, in chronological order.</param>
    public TimelineActor(SceneObject toy, params (float Start, Clip Clip)[] cues)
    {
        body = toy.Require<RiggedModelRenderer>();
        this.cues = cues;
        if (toy.Get<Animator>() is { } animator) animator.IsEnabled = false;
    }

    public Transform Transform => body.Transform;

    /// <summary>Poses the actor for a point in time.</summary>
    /// <param name="time">Playback time of the video, in seconds.</param>
    /// <param name="rolledDistance">Distance driven so far, for turning a vehicle's wheels.</param>
    public void ShowAt(float time, float rolledDistance = 0)
    {
        int current = Math.Max(Array.FindLastIndex(cues, cue => cue.Start <= time), 0);
        ApplyCue(pose, cues[current], time);
        float timeInClip = time - cues[current].Start;
        if (current > 0 && timeInClip < BlendSeconds)
        {
            ApplyCue(previousPose, cues[current - 1], time);
            pose.Blend(previousPose, 1 - timeInClip / BlendSeconds);
        }
        pose.RolledDistance = rolledDistance;
        // The offset makes the actors blink at different times.
        float blinkTime = time + Transform.SiblingIndex * .7f;
        pose.AreEyesShut |= blinkTime.Wrapped(BlinkInterval) < BlinkSeconds;
        body.ApplyPose(pose);
    }

    static void ApplyCue(Pose pose, (float Start, Clip Clip) cue, float time)
    {
        pose.Clear();
        cue.Clip.Apply(pose, MathF.Max(time - cue.Start, 0));
    }
}
