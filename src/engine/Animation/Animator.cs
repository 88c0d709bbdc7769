using System.Collections.Concurrent;

namespace Toybox;

/// <summary>
/// Moves a toy by a table of movements, which play code steers with parameters. It writes every joint in every frame, before late updates;
/// those may turn joints further. Switched off, it leaves the toy in its pose. On an object without joints it moves, turns and stretches
/// the object itself. Far from every picture its states and marks go on as ever, but the joints follow only now and then.
/// </summary>
public sealed class Animator : Component
{
    const int FarUpdateInterval = 30;

    static readonly ConcurrentDictionary<Clip, CompiledController.CompiledState> clipStates = [];
    static readonly ConcurrentDictionary<int, string> names = [];
    static readonly HashSet<(string, string)> warnings = [];

    readonly Pose pose = new();
    AnimatorController controller = AnimatorController.None;
    AnimatorPlayer[] players = [];
    bool needsEvaluation = true;
    RiggedModelRenderer? body;
    Vector3 lastPosition;
    Vector3 rootOffset;
    Vector3 originalScale;
    Vector3 appliedScale;
    bool isScaled;
    Quaternion rootRotation = Quaternion.Identity;
    float rolledDistance;

    internal override bool ReceivesUpdates => false;

    /// <summary>What it can do. Another one may come at any time: what both know by name keeps its value.</summary>
    public AnimatorController Controller
    {
        get => controller;
        set
        {
            if (controller == value) return;
            var parameters = controller.Table.Parameters;
            var values = Values;
            controller = value;
            var table = value.Table;
            Values = new float[table.Parameters.Length];
            ChangedFrames = new int[Values.Length];
            for (int i = 0; i < Values.Length; i++)
            {
                int known = Array.FindIndex(parameters, old => old.Name == table.Parameters[i].Name);
                Values[i] = known < 0 ? table.Parameters[i].Start : values[known];
            }
            bool isPlaying = players.Length > 0;
            players = [.. table.Layers.Select(layer => new AnimatorPlayer(layer))];
            if (isPlaying && players.Length > 0) players[0].StartFrom(pose);
            needsEvaluation = true;
        }
    }

    /// <summary>How fast all of it plays.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The pose that it wrote last.</summary>
    public Pose Pose => pose;

    /// <summary>A state begins; the one before has been told of by <see cref="StateExited"/>.</summary>
    public event Action<AnimatorState>? StateEntered;

    public event Action<AnimatorState>? StateExited;

    /// <summary>Once a frame for the state of each layer.</summary>
    public event Action<AnimatorState>? StateUpdated;

    /// <summary>Raised for marks in clips; <see cref="IClipEventListener"/>s on the object hear of them too.</summary>
    public event Action<string>? EventReached;

    /// <summary>The same for those who want a mark's argument too.</summary>
    public event Action<ClipEvent>? ClipEventReached;

    internal float[] Values { get; private set; } = [];

    /// <summary>The frame in which each parameter last changed.</summary>
    internal int[] ChangedFrames { get; private set; } = [];

    /// <summary>The number that stands for a name in all calls that take one. It is the same on every machine.</summary>
    public static int Hash(string name)
    {
        int hash = NameHash.Of(name);
        names.TryAdd(hash, name);
        return hash;
    }

    public bool HasParameter(string parameter) => controller.Table.FindParameter(parameter) >= 0;

    public bool HasParameter(int parameter) => controller.Table.FindParameter(parameter) >= 0;

    public void SetBool(string name, bool value) => Set(FindParameter(name), value ? 1 : 0);

    public void SetBool(int hash, bool value) => Set(FindParameter(hash), value ? 1 : 0);

    public bool GetBool(string name) => Get(FindParameter(name)) != 0;

    public bool GetBool(int hash) => Get(FindParameter(hash)) != 0;

    public void SetInt(string name, int value) => Set(FindParameter(name), value);

    public void SetInt(int hash, int value) => Set(FindParameter(hash), value);

    public int GetInt(string name) => (int)Get(FindParameter(name));

    public int GetInt(int hash) => (int)Get(FindParameter(hash));

    public void SetFloat(string name, float value) => Set(FindParameter(name), value);

    public void SetFloat(int hash, float value) => Set(FindParameter(hash), value);

    public float GetFloat(string name) => Get(FindParameter(name));

    public float GetFloat(int hash) => Get(FindParameter(hash));

    /// <summary>Stays set until a state takes it, or until <see cref="ResetTrigger(string)"/>.</summary>
    public void SetTrigger(string name)
    {
        int at = controller.Table.FindParameter(name);
        if (at < 0 && FindSimilarState(name) is { } near) Begin(near, 0, 0);
        else Set(at < 0 ? FindParameter(name) : at, 1);
    }

    public void SetTrigger(int hash)
    {
        int at = controller.Table.FindParameter(hash);
        if (at < 0) SetTrigger(NameOf(hash));
        else Set(at, 1);
    }

    public void ResetTrigger(string name) => Set(FindParameter(name), 0);

    public void ResetTrigger(int hash) => Set(FindParameter(hash), 0);

    /// <param name="layer">Counted from 0, the whole body.</param>
    public float GetLayerWeight(int layer) => layer < players.Length ? players[layer].Weight : 0;

    public void SetLayerWeight(int layer, float weight)
    {
        if (layer < players.Length) players[layer].Weight = Math.Clamp(weight, 0, 1);
        else WarnOnce("layer", $"{layer}");
    }

    /// <summary>Plays a state at once. One that nobody has drawn becomes the one with the nearest name.</summary>
    /// <param name="at">How much of it has passed already: 0 to 1.</param>
    public void Play(string state, float at = 0, int layer = 0)
    {
        if (layer >= players.Length) WarnOnce("layer", $"{layer}");
        else if ((FindState(state, layer) ?? FindSimilarState(state, layer)) is { } row) Begin(row, at, layer);
        else WarnOnce("state", state);
    }

    public void Play(int state, float at = 0, int layer = 0) => Play(NameOf(state), at, layer);

    /// <summary>Plays any movement, whether it is in the table or not: once, or, if it loops, until something else is called for.</summary>
    public void Play(Clip clip, float at = 0)
    {
        if (players.Length > 0) Begin(StateFor(clip), at, 0);
        else Controller = new("Only " + clip.Name, new AnimatorLayer("All", AnimatorState.Else(clip)));
    }

    /// <summary>What a layer plays now.</summary>
    public AnimatorState? State(int layer = 0) => layer < players.Length ? players[layer].State : null;

    public int StateHash(int layer = 0) => layer < players.Length ? players[layer].StateHash : 0;

    public bool IsInState(string state, int layer = 0) => IsInState(NameHash.Of(state), layer);

    public bool IsInState(int state, int layer = 0) =>
        StateHash(layer) == state || StateHash(layer) == controller.Table.ResolveStateAlias(state);

    /// <summary>How far the state of a layer is: 1 when it has been played through, and on from there if it loops.</summary>
    public float Progress(int layer = 0) => layer < players.Length ? players[layer].Progress : 0;

    /// <summary>It stands, sits or hangs about, with its head free to look around.</summary>
    public bool LeavesHeadFree => players.Length > 0 && players[0].LeavesHeadFree;

    /// <summary>Whether one state is still melting into the next.</summary>
    public bool IsInTransition(int layer = 0) => layer < players.Length && players[layer].IsInTransition;

    /// <summary>Whether it is on the way of that name.</summary>
    public bool IsTakingTransition(string transition, int layer = 0) =>
        layer < players.Length && players[layer].Transition?.Transition.Name == transition;

    public bool IsTakingTransition(int transition, int layer = 0) =>
        layer < players.Length && players[layer].Transition?.Hash == transition;

    /// <summary>Length and speed of a state of the table, which need not play for that. All zero if there is none.</summary>
    public AnimatorStateInfo InfoOf(string state, int layer = 0) => InfoOf(Hash(state), layer);

    public AnimatorStateInfo InfoOf(int state, int layer = 0)
    {
        foreach (var info in controller.Table.States)
            if (info.Hash == controller.Table.ResolveStateAlias(state) && info.Layer == layer) return info;
        return default;
    }

    /// <summary>How high its legs are hinged, in the world; 0 without legs.</summary>
    internal float LegHeight => body is null ? 0 : body.RiggedModel.LegHeight * Transform.Scale.Y;

    protected override void OnCreated()
    {
        body = this.Get<RiggedModelRenderer>();
        lastPosition = Transform.Position;
    }

    protected override void OnEnabled()
    {
        Animators.Add(this);
        lastPosition = Transform.Position;
    }

    protected override void OnDisabled() => Animators.Remove(this);

    internal void Step(float seconds)
    {
        seconds *= Speed;
        // Whoever is told of a change may change something again; that is for the next frame.
        bool wasNews = needsEvaluation;
        needsEvaluation = false;
        foreach (var player in players)
        {
            player.ChooseState(this, wasNews);
            player.Advance(this, seconds);
        }
        bool poses = body is not { IsFarOff: true } || (Animators.Frame + Slot) % FarUpdateInterval == 0;
        if (poses)
        {
            pose.Clear();
            foreach (var player in players) player.Apply(this, pose);
        }
        if (StateUpdated is not null)
            foreach (var player in players)
                if (player.State is { } state) StateUpdated(state);
        if (body is null) ApplyRootMotion();
        else if (poses)
        {
            RollWheels();
            body.ApplyPose(pose);
        }
    }

    /// <summary>One trigger has been answered, and others may still be set.</summary>
    internal void RequestReevaluation() => needsEvaluation = true;

    internal void SendEvents(AnimatorState? exited, AnimatorState? entered)
    {
        // The new state may have ways of its own.
        RequestReevaluation();
        if (exited is not null) StateExited?.Invoke(exited);
        if (entered is not null) StateEntered?.Invoke(entered);
    }

    internal void SendEvents(ClipEvent mark)
    {
        EventReached?.Invoke(mark.Name);
        ClipEventReached?.Invoke(mark);
        var components = Object.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IClipEventListener listener) listener.OnClipEvent(mark.Name);
    }

    internal static void ForgetWarnings() => warnings.Clear();

    void Set(int parameter, float value)
    {
        if (parameter < 0 || Values[parameter] == value) return;
        (Values[parameter], ChangedFrames[parameter], needsEvaluation) = (value, Animators.Frame, true);
    }

    float Get(int parameter) => parameter < 0 ? 0 : Values[parameter];

    int FindParameter(string name)
    {
        int at = controller.Table.FindParameter(name);
        if (at < 0) WarnOnce("parameter", name);
        return at;
    }

    int FindParameter(int hash)
    {
        int at = controller.Table.FindParameter(hash);
        if (at < 0) WarnOnce("parameter", NameOf(hash));
        return at;
    }

    static string NameOf(int hash) => names.GetValueOrDefault(hash) ?? $"{hash}";

    void WarnOnce(string kind, string name)
    {
        if (warnings.Add((controller.Name + kind, name)))
            Log.Warning($"[Animator] {controller.Name} has no {kind} {name}; {Name} does without.");
    }

    void Begin(CompiledController.CompiledState row, float at, int layer) =>
        players[layer].Begin(this, row, null, row.State.BlendSeconds, Animators.Frame + 1, at);

    CompiledController.CompiledState? FindState(string state, int layer)
    {
        int meant = controller.Table.ResolveStateAlias(NameHash.Of(state));
        return Array.Find(players[layer].Layer.CompiledStates, row => row.Hash == meant);
    }

    /// <summary>The state or the clip of the repertoire whose name comes nearest.</summary>
    CompiledController.CompiledState? FindSimilarState(string name, int layer = 0)
    {
        if (layer >= players.Length) return null;
        var rows = players[layer].Layer.CompiledStates;
        var more = controller.FallbackClips;
        var (at, nearness) = FuzzyMatcher.Best(name, rows.Length + more.Count,
            i => i < rows.Length ? rows[i].State.Name : more[i - rows.Length].Name);
        if (nearness < FuzzyMatcher.Threshold) return null;
        var near = at < rows.Length ? rows[at] : StateFor(more[at - rows.Length]);
        if (warnings.Add((controller.Name + "nearest", name)))
            Log.Info($"[Animator] {controller.Name} has no {name}; {Name} plays {near.State.Name}.");
        return near;
    }

    static CompiledController.CompiledState StateFor(Clip clip) => clipStates.GetOrAdd(clip, static clip => new()
    {
        State = AnimatorState.OnCall(clip), Hash = Hash(clip.Name), Trigger = -1, SpeedParameter = -1, TimeParameter = -1,
        When = AnimatorCondition.Always, Until = AnimatorCondition.Always,
    });

    /// <summary>Turns the wheels of a vehicle that stands still while the road goes by.</summary>
    public void RollWheelsBy(float way) => rolledDistance += way / MathF.Max(Transform.Scale.Y, .01f);

    /// <summary>Wheels turn as far as their vehicle goes, whoever moves it.</summary>
    void RollWheels()
    {
        if (!body!.RiggedModel.HasWheels) return;
        var offset = Transform.Position - lastPosition;
        lastPosition = Transform.Position;
        rolledDistance += Vector3.Dot(offset, Transform.Forward) / MathF.Max(Transform.Scale.Y, .01f);
        pose.RolledDistance = rolledDistance;
    }

    /// <summary>
    /// Takes back what it did in the last frame and does what is due now, so that play code may move the object meanwhile. What the
    /// movement leaves alone is not touched.
    /// </summary>
    void ApplyRootMotion()
    {
        Vector3 move = pose.OffsetOf(Joint.Root) + pose.OffsetOf(Joint.Body);
        Vector3 size = pose.ScaleOf(Joint.Root) * pose.ScaleOf(Joint.Body);
        var rotation = Quaternion.Concatenate(pose.RotationOf(Joint.Body), pose.RotationOf(Joint.Root));
        if (move != rootOffset) Transform.LocalPosition += move - rootOffset;
        if (rotation != rootRotation)
            Transform.LocalRotation =
                Quaternion.Concatenate(Quaternion.Concatenate(rotation, Quaternion.Inverse(rootRotation)), Transform.LocalRotation);
        rootOffset = move;
        rootRotation = rotation;
        if (!isScaled && size == Vector3.One) return;
        // There is no way back from size 0, so its own size is kept, unless play code sets another one.
        if (!isScaled || Transform.LocalScale != appliedScale) originalScale = Transform.LocalScale;
        isScaled = size != Vector3.One;
        appliedScale = originalScale * size;
        Transform.LocalScale = appliedScale;
    }
}
