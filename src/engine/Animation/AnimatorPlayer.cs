namespace Toybox;

/// <summary>Plays one layer of one animator.</summary>
sealed class AnimatorPlayer(CompiledController.Layer layer)
{
    // Animators take turns, so one helper serves all.
    static readonly Pose other = new();

    readonly Pose pose = new();
    readonly Pose previousPose = new();
    CompiledController.CompiledState? row;
    CompiledController.CompiledTransition? transition;
    float time;
    float fade;
    float fadeTime;
    float speed = 1;
    float strength = 1;
    int startFrame;
    bool hasPose;

    public float Weight { get; set; } = layer.Source.Weight;

    public CompiledController.Layer Layer => layer;

    public AnimatorState? State => row?.State;

    public int StateHash => row?.Hash ?? 0;

    /// <summary>How often the clip has been played through, with the part of the present round.</summary>
    public float Progress => row is null ? 0 : time / row.State.Clip.Length;

    public bool LeavesHeadFree =>
        row?.State.Clip is { } clip && (clip.LeavesHeadFree || speed < .1f && clip.IdleClip is { LeavesHeadFree: true });

    public bool IsInTransition => fade < fadeTime;

    /// <summary>The named way that it is on, or none.</summary>
    public CompiledController.CompiledTransition? Transition => IsInTransition ? transition : null;

    bool IsDone =>
        row is { TimeParameter: < 0, State: { Clip.Loops: false } state } && time >= state.Clip.Length + state.HoldSeconds * state.Speed;

    /// <summary>Finds out what should play now.</summary>
    /// <param name="isNews">Whether a parameter has changed since it was last asked.</param>
    public void ChooseState(Animator animator, bool isNews)
    {
        bool isOver = IsDone;
        bool isThrough = time >= row?.State.Clip.Length;
        if (!isNews && !isOver && !(isThrough && row!.ExitsAtEnd)) return;
        var values = animator.Values;
        foreach (var next in layer.Transitions)
        {
            if (!next.IsActive || next.From is { } from && from != row) continue;
            if (next.Transition.AfterEnd && !isThrough) continue;
            if (next.Trigger >= 0 && values[next.Trigger] == 0 || !next.When.IsMet(values)) continue;
            if (next.Trigger >= 0) values[next.Trigger] = 0;
            // Whoever is already there stays there.
            if (next.To != row || !next.To.State.Clip.Loops) Begin(animator, next.To, next, next.Transition.BlendSeconds, Animators.Frame);
            else if (next.Trigger >= 0) animator.RequestReevaluation();
            return;
        }
        if (isNews)
            foreach (var called in layer.CompiledStates)
            {
                if (called.Trigger < 0 || values[called.Trigger] == 0 || !called.When.IsMet(values)) continue;
                values[called.Trigger] = 0;
                if (called != row || !called.State.Clip.Loops) Begin(animator, called, null, called.State.BlendSeconds, Animators.Frame);
                else animator.RequestReevaluation();
                return;
            }
        if (!isOver && row is { IsAutomatic: false } && !row.Until.HasBecomeTrue(values, animator.ChangedFrames, startFrame)) return;
        CompiledController.CompiledState? free = null;
        foreach (var candidate in layer.CompiledStates)
        {
            if (!candidate.IsAutomatic || !candidate.When.IsMet(values)) continue;
            free = candidate;
            break;
        }
        // What plays once and has been called for by nobody stays in its last pose.
        if (free == row) return;
        CompiledController.CompiledTransition? known = null;
        foreach (var candidate in layer.Transitions)
            if (!candidate.IsActive && candidate.From == row && candidate.To == free) known = candidate;
        Begin(animator, free, known, known?.Transition.BlendSeconds ?? free?.State.BlendSeconds ?? .15f, Animators.Frame);
    }

    /// <param name="since">Changes of parameters from this frame on may end it.</param>
    public void Begin(Animator animator, CompiledController.CompiledState? next, CompiledController.CompiledTransition? by, float blend,
        int since, float at = 0)
    {
        var last = row;
        // The same movement under another condition just goes on.
        if (at == 0 && last is not null && next is not null && last.State.Clip == next.State.Clip && next.State.Clip.Loops)
        {
            row = next;
            this.startFrame = since;
            if (last.State.Name != next.State.Name) animator.SendEvents(last.State, next.State);
            return;
        }
        previousPose.CopyFrom(pose);
        (row, transition, time, fade, fadeTime, this.startFrame) = (next, by, at * (next?.State.Clip.Length ?? 0), 0, blend, since);
        strength = next is { State.FullMotionRadius: < float.PositiveInfinity and var large }
            && animator.GetBelow<Renderer>() is { Bounds.Radius: var size } && size > large ? large * large / (size * size) : 1;
        // The first pose of all comes from nowhere.
        if (!hasPose && layer.MovesAllJoints && !layer.Source.IsAdditive) fadeTime = 0;
        animator.SendEvents(last?.State, next?.State);
    }

    /// <summary>Starts from a pose of another layer, for animators that change their table.</summary>
    public void StartFrom(Pose from)
    {
        pose.CopyFrom(from);
        previousPose.CopyFrom(from);
        hasPose = true;
    }

    public void Advance(Animator animator, float seconds)
    {
        fade += seconds;
        if (row is null) return;
        var state = row.State;
        var clip = state.Clip;
        if (row.TimeParameter >= 0)
        {
            time = Math.Clamp(animator.Values[row.TimeParameter], 0, 1) * clip.Length * .9999f;
            return;
        }
        speed = row.SpeedParameter < 0 ? 1 : animator.Values[row.SpeedParameter] / state.NormalSpeedAt;
        float last = time;
        time += seconds * state.Speed * clip.PlaybackSpeed(speed, clip.LegHeight > 0 ? animator.LegHeight : 0);
        if (clip.Events.Count > 0 && speed > .1f) SendClipEvents(animator, clip, last);
    }

    /// <summary>Lays the layer over what those before it have made.</summary>
    public void Apply(Animator animator, Pose whole)
    {
        if (row is null && !IsInTransition) return;
        hasPose = true;
        pose.Clear();
        row?.State.Clip.Apply(pose, other, time, speed);
        if (strength < 1) BlendWithRest(strength);
        if (IsInTransition)
        {
            float left = 1 - fade / fadeTime;
            var face = pose.FaceCell;
            bool shut = pose.EyesShut;
            pose.Blend(previousPose, left * left * (3 - 2 * left));
            pose.FaceCell = face;
            pose.EyesShut = shut;
        }
        float weight = Weight;
        if (layer.WeightParameter >= 0) weight *= Math.Clamp(animator.Values[layer.WeightParameter] * 5, 0, 1);
        if (weight <= 0) return;
        if (layer.Source.IsAdditive)
        {
            if (weight < 1) BlendWithRest(weight);
            whole.Add(pose);
        }
        else if (layer.MovesAllJoints)
        {
            if (weight >= 1) whole.CopyFrom(pose);
            else whole.Blend(pose, weight);
        }
        else
            for (int i = 0; i < Pose.JointCount; i++)
                if ((layer.Joints & 1ul << i) != 0) whole.Blend(pose, weight, (Joint)i);
    }

    void BlendWithRest(float progress)
    {
        other.Clear();
        pose.Blend(other, 1 - progress);
    }

    void SendClipEvents(Animator animator, Clip clip, float last)
    {
        float from = last;
        float to = time;
        if (clip.Loops)
        {
            float rounds = MathF.Floor(last / clip.Length) * clip.Length;
            from = last - rounds;
            to = time - rounds;
        }
        for (int i = 0; i < clip.Events.Count; i++)
        {
            float at = clip.Events[i].Time;
            if (at >= from && at < to || clip.Loops && at + clip.Length >= from
                && at + clip.Length < to) animator.SendEvents(clip.Events[i]);
        }
    }
}
