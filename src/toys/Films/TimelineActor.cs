namespace Toybox.Toys.Films;

/// <summary>A toy that plays by a table: from when on it does what. The same time always shows the same pose.</summary>
public sealed class TimelineActor
{
    const float BlendSeconds = .2f;
    const float BlinkInterval = 3.1f;
    const float Blink = .12f;

    readonly Pose pose = new();
    readonly Pose last = new();
    readonly RiggedModelRenderer body;
    readonly (float From, Clip Does)[] cues;

    public TimelineActor(SceneObject toy, params (float From, Clip Does)[] cues)
    {
        body = toy.Require<RiggedModelRenderer>();
        this.cues = cues;
        if (toy.Get<Animator>() is { } animator) animator.IsEnabled = false;
    }

    public Transform Transform => body.Transform;

    public void Show(float time, float rolled = 0)
    {
        int now = Array.FindLastIndex(cues, cue => cue.From <= time);
        if (now < 0) now = 0;
        Take(pose, cues[now], time);
        float since = time - cues[now].From;
        if (now > 0 && since < BlendSeconds)
        {
            Take(last, cues[now - 1], time);
            pose.Blend(last, 1 - since / BlendSeconds);
        }
        pose.RolledDistance = rolled;
        // Not all at once.
        pose.EyesShut |= (time + Transform.SiblingIndex * .7f).Wrapped(BlinkInterval) < Blink;
        body.ApplyPose(pose);
    }

    static void Take(Pose pose, (float From, Clip Does) cue, float time)
    {
        pose.Clear();
        cue.Does.Apply(pose, MathF.Max(time - cue.From, 0));
    }
}
