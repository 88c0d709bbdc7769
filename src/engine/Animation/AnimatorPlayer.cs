namespace Toybox;

/// <summary>Plays one layer of one animator.</summary>
sealed class AnimatorPlayer(CompiledController.Layer layer)
{
    // Animators take turns, so one helper serves all.
    static readonly Pose other = new();

    readonly Pose pose = new(), before = new();
    CompiledController.CompiledState? row;
    CompiledController.CompiledTransition? way;
    float time, fade, fadeTime, pace = 1, strength = 1;
    int since;
    bool hasPose;

    public float Weight { get; set; } = layer.Source.Weight;

    public CompiledController.Layer Layer => layer;

    public AnimatorState? State => row?.State;

    public int StateHash => row?.Hash ?? 0;

    /// <summary>How often the clip has been played through, with the part of the present round.</summary>
    public float Progress => row is null ? 0 : time / row.State.Clip.Length;

    public bool IsCalm => row?.State.Clip is { } clip && (clip.IsCalm || pace < .1f && clip.Still is { IsCalm: true });

    public bool IsChanging => fade < fadeTime;

    /// <summary>The named way that it is on, or none.</summary>
    public CompiledController.CompiledTransition? Way => IsChanging ? way : null;

    bool IsOver =>
        row is { TimeBy: < 0, State: { Clip.Loops: false } state } && time >= state.Clip.Length + state.HoldSeconds * state.Speed;

    /// <summary>Finds out what should play now.</summary>
    /// <param name="isNews">Whether a parameter has changed since it was last asked.</param>
    public void Choose(Animator animator, bool isNews)
    {
        bool isOver = IsOver, isThrough = time >= row?.State.Clip.Length;
        if (!isNews && !isOver && !(isThrough && row!.LeavesAtEnd)) return;
        var values = animator.Values;
        foreach (var next in layer.Ways)
        {
            if (!next.IsActive || next.From is { } from && from != row) continue;
            if (next.Transition.AfterEnd && !isThrough) continue;
            if (next.Trigger >= 0 && values[next.Trigger] == 0 || !next.When.IsMet(values)) continue;
            if (next.Trigger >= 0) values[next.Trigger] = 0;
            // Whoever is already there stays there.
            if (next.To != row || !next.To.State.Clip.Loops) Begin(animator, next.To, next, next.Transition.BlendSeconds, Animators.Frame);
            else if (next.Trigger >= 0) animator.LookAgain();
            return;
        }
        if (isNews)
            foreach (var called in layer.Rows)
            {
                if (called.Trigger < 0 || values[called.Trigger] == 0 || !called.When.IsMet(values)) continue;
                values[called.Trigger] = 0;
                if (called != row || !called.State.Clip.Loops) Begin(animator, called, null, called.State.BlendSeconds, Animators.Frame);
                else animator.LookAgain();
                return;
            }
        if (!isOver && row is { IsFree: false } && !row.Until.HasComeAbout(values, animator.Changed, since)) return;
        CompiledController.CompiledState? free = null;
        foreach (var candidate in layer.Rows)
        {
            if (!candidate.IsFree || !candidate.When.IsMet(values)) continue;
            free = candidate;
            break;
        }
        // What plays once and has been called for by nobody stays in its last pose.
        if (free == row) return;
        CompiledController.CompiledTransition? known = null;
        foreach (var candidate in layer.Ways)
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
            (row, this.since) = (next, since);
            if (last.State.Name != next.State.Name) animator.Tell(last.State, next.State);
            return;
        }
        before.CopyFrom(pose);
        (row, way, time, fade, fadeTime, this.since) = (next, by, at * (next?.State.Clip.Length ?? 0), 0, blend, since);
        strength = next is { State.LargeFrom: < float.PositiveInfinity and var large }
            && animator.GetBelow<Renderer>() is { Bounds.Radius: var size } && size > large ? large * large / (size * size) : 1;
        // The first pose of all comes from nowhere.
        if (!hasPose && layer.MovesAll && !layer.Source.IsAdditive) fadeTime = 0;
        animator.Tell(last?.State, next?.State);
    }

    /// <summary>Starts from a pose of another layer, for animators that change their table.</summary>
    public void TakeOver(Pose from)
    {
        pose.CopyFrom(from);
        before.CopyFrom(from);
        hasPose = true;
    }

    public void Advance(Animator animator, float seconds)
    {
        fade += seconds;
        if (row is null) return;
        var state = row.State;
        var clip = state.Clip;
        if (row.TimeBy >= 0)
        {
            time = Math.Clamp(animator.Values[row.TimeBy], 0, 1) * clip.Length * .9999f;
            return;
        }
        pace = row.PaceBy < 0 ? 1 : animator.Values[row.PaceBy] / state.NormalSpeedAt;
        float last = time;
        time += seconds * state.Speed * clip.Rate(pace, clip.Legs > 0 ? animator.Legs : 0);
        if (clip.Events.Count > 0 && pace > .1f) TellMarks(animator, clip, last);
    }

    /// <summary>Lays the layer over what those before it have made.</summary>
    public void Apply(Animator animator, Pose whole)
    {
        if (row is null && !IsChanging) return;
        hasPose = true;
        pose.Clear();
        row?.State.Clip.Apply(pose, other, time, pace);
        if (strength < 1) Weaken(strength);
        if (IsChanging)
        {
            float left = 1 - fade / fadeTime;
            var (face, shut) = (pose.FaceCell, pose.EyesShut);
            pose.Blend(before, left * left * (3 - 2 * left));
            (pose.FaceCell, pose.EyesShut) = (face, shut);
        }
        float weight = Weight;
        if (layer.FadesInBy >= 0) weight *= Math.Clamp(animator.Values[layer.FadesInBy] * 5, 0, 1);
        if (weight <= 0) return;
        if (layer.Source.IsAdditive)
        {
            if (weight < 1) Weaken(weight);
            whole.Add(pose);
        }
        else if (layer.MovesAll)
        {
            if (weight >= 1) whole.CopyFrom(pose);
            else whole.Blend(pose, weight);
        }
        else
            for (int i = 0; i < Pose.Joints; i++)
                if ((layer.Joints & 1ul << i) != 0) whole.Blend(pose, weight, (Joint)i);
    }

    void Weaken(float progress)
    {
        other.Clear();
        pose.Blend(other, 1 - progress);
    }

    void TellMarks(Animator animator, Clip clip, float last)
    {
        float from = last, to = time;
        if (clip.Loops)
        {
            float rounds = MathF.Floor(last / clip.Length) * clip.Length;
            (from, to) = (last - rounds, time - rounds);
        }
        for (int i = 0; i < clip.Events.Count; i++)
        {
            float at = clip.Events[i].Time;
            if (at >= from && at < to || clip.Loops && at + clip.Length >= from && at + clip.Length < to) animator.Tell(clip.Events[i]);
        }
    }
}
