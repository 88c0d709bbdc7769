using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>
/// Component that plays the states of an <see cref="AnimatorController"/>, and poses the joints of a rigged model every frame, before late
/// updates. Game code controls it through parameters. On an object without joints, it moves, rotates and scales the object itself. While
/// disabled, it keeps the last pose. Far outside the view, states and animation events continue as usual, but the joints are updated only
/// occasionally.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>Number of frames between two pose updates of a model that is far outside the view.</summary>
    const int FarUpdateInterval = 30;

    static readonly ConcurrentDictionary<Clip, CompiledState> clipStates = [];
    static readonly ConcurrentDictionary<int, string> names = [];
    static readonly HashSet<(string, string)> warnings = [];

    readonly Pose pose = new();
    AnimatorController controller = AnimatorController.None;
    AnimatorPlayer[] players = [];
    bool needsEvaluation = true;
    RiggedModelRenderer? modelRenderer;
    RootMotion rootMotion = new();
    Vector3 lastPosition;
    float rolledDistance;

    internal override bool ReceivesUpdates => false;

    /// <summary>
    /// Controller whose states the animator plays. If it is replaced, parameters that exist in both controllers keep their values.
    /// </summary>
    public AnimatorController Controller
    {
        get => controller;
        set
        {
            if (controller == value) return;
            var oldParameters = controller.Compiled.Parameters;
            controller = value;
            TakeOverParameters(oldParameters);
            bool isPlaying = players.Length > 0;
            players = [.. value.Compiled.Layers.Select(layer => new AnimatorPlayer(layer))];
            if (isPlaying && players.Length > 0) players[0].StartFrom(pose);
            needsEvaluation = true;
        }
    }

    /// <summary>Playback speed of all layers: 1 is normal, 2 is twice as fast.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Pose from the last update.</summary>
    public Pose Pose => pose;

    /// <summary>Raised when a state begins, after <see cref="StateExited"/> for the previous state.</summary>
    public event Action<AnimatorState>? StateEntered;

    public event Action<AnimatorState>? StateExited;

    /// <summary>Raised every frame for each layer, with its current state.</summary>
    public event Action<AnimatorState>? StateUpdated;

    /// <summary>
    /// Raised with the name of an animation event when a clip reaches it. Also calls every <see cref="IClipEventListener"/> on the object.
    /// </summary>
    public event Action<string>? EventReached;

    /// <summary>Raised when a clip reaches an animation event. Unlike <see cref="EventReached"/>, includes the event's arguments.</summary>
    public event Action<ClipEvent>? ClipEventReached;

    /// <summary>Parameter values by index. Booleans and triggers are 0 or 1.</summary>
    internal float[] Values { get; private set; } = [];

    /// <summary>Frame in which each parameter last changed, by parameter index.</summary>
    internal int[] ChangedFrames { get; private set; } = [];

    /// <summary>
    /// Returns the hash of a parameter, state or transition name, for the overloads that take a hash. It is the same on every machine.
    /// </summary>
    public static int Hash(string name)
    {
        int hash = NameHash.Compute(name);
        names.TryAdd(hash, name);
        return hash;
    }

    public bool HasParameter(string parameter) => controller.Compiled.FindParameter(parameter) is not null;

    public bool HasParameter(int parameter) => controller.Compiled.FindParameter(parameter) is not null;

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

    /// <summary>
    /// Sets a trigger, which remains set until a state consumes it or <see cref="ResetTrigger(string)"/> is called. If the trigger does not
    /// exist, the state with the most similar name is played instead.
    /// </summary>
    public void SetTrigger(string name)
    {
        if (controller.Compiled.FindParameter(name) is { } index) Set(index, 1);
        else if (FindSimilarState(name) is { } similar) players[0].Play(this, similar, startProgress: 0);
        else WarnOnce("parameter", name);
    }

    public void SetTrigger(int hash)
    {
        if (controller.Compiled.FindParameter(hash) is { } index) Set(index, 1);
        else SetTrigger(NameOf(hash));
    }

    public void ResetTrigger(string name) => Set(FindParameter(name), 0);

    public void ResetTrigger(int hash) => Set(FindParameter(hash), 0);

    /// <summary>Returns the weight of a layer, from 0 to 1, or 0 if the layer does not exist.</summary>
    /// <param name="layer">Index of the layer. Layer 0 moves the whole body.</param>
    public float GetLayerWeight(int layer) => layer < players.Length ? players[layer].Weight : 0;

    public void SetLayerWeight(int layer, float weight)
    {
        if (TryGetPlayer(layer, out var player)) player.Weight = Math.Clamp(weight, 0, 1);
    }

    /// <summary>
    /// Plays a state immediately, regardless of its conditions. If the state does not exist, the one with the most similar name is played.
    /// </summary>
    /// <param name="startProgress">Start position in the state, from 0 to 1.</param>
    public void Play(string state, float startProgress = 0, int layer = 0)
    {
        if (!TryGetPlayer(layer, out var player)) return;
        var found = FindState(state, layer) ?? FindSimilarState(state, layer);
        if (found is null) WarnOnce("state", state);
        else player.Play(this, found, startProgress);
    }

    public void Play(int state, float startProgress = 0, int layer = 0) => Play(NameOf(state), startProgress, layer);

    /// <summary>Plays a clip, even if the controller has no state for it. A looping clip plays until another state starts.</summary>
    public void Play(Clip clip, float startProgress = 0)
    {
        if (players.Length > 0) players[0].Play(this, StateFor(clip), startProgress);
        else Controller = new("Only " + clip.Name, new AnimatorLayer("All", AnimatorState.Else(clip)));
    }

    /// <summary>Returns the current state of a layer, or null if none is playing.</summary>
    public AnimatorState? CurrentState(int layer = 0) => layer < players.Length ? players[layer].State : null;

    public int GetStateHash(int layer = 0) => layer < players.Length ? players[layer].StateHash : 0;

    /// <summary>Whether the current state of a layer has the given name or alias.</summary>
    public bool IsInState(string state, int layer = 0) => IsInState(NameHash.Compute(state), layer);

    public bool IsInState(int state, int layer = 0) =>
        GetStateHash(layer) == state || GetStateHash(layer) == controller.Compiled.ResolveStateAlias(state);

    /// <summary>
    /// Returns the progress of a layer's current state, which is 1 at the end of the clip. It continues above 1 while a clip loops.
    /// </summary>
    public float GetProgress(int layer = 0) => layer < players.Length ? players[layer].Progress : 0;

    /// <summary>Whether the current state leaves the head free to look around, as when standing or sitting.</summary>
    public bool LeavesHeadFree => players.Length > 0 && players[0].LeavesHeadFree;

    /// <summary>Whether a layer is still blending from its previous state to the current one.</summary>
    public bool IsInTransition(int layer = 0) => layer < players.Length && players[layer].IsInTransition;

    /// <summary>Whether a layer is currently in the transition with the given name.</summary>
    public bool IsTakingTransition(string transition, int layer = 0) =>
        layer < players.Length && players[layer].Transition?.Transition.Name == transition;

    public bool IsTakingTransition(int transition, int layer = 0) =>
        layer < players.Length && players[layer].Transition?.Hash == transition;

    /// <summary>
    /// Returns the properties of a state, such as its length and speed, whether or not it is playing. All values are 0 if the state does
    /// not exist.
    /// </summary>
    public AnimatorStateInfo GetStateInfo(string state, int layer = 0) => GetStateInfo(Hash(state), layer);

    public AnimatorStateInfo GetStateInfo(int state, int layer = 0)
    {
        foreach (var info in controller.Compiled.States)
            if (info.Hash == controller.Compiled.ResolveStateAlias(state) && info.Layer == layer) return info;
        return default;
    }

    /// <summary>Height of the leg joints above the ground, in world units. 0 if the model has no legs.</summary>
    internal float LegHeight => modelRenderer is null ? 0 : modelRenderer.RiggedModel.LegHeight * Transform.Scale.Y;

    protected override void OnCreated()
    {
        modelRenderer = this.Get<RiggedModelRenderer>();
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
        UpdatePlayers(seconds * Speed);
        bool isPoseDue = modelRenderer is not { IsFarOff: true } || (Animators.Frame + UpdateIndex) % FarUpdateInterval == 0;
        if (isPoseDue) UpdatePose();
        SendStateUpdates();
        if (modelRenderer is null) rootMotion.Apply(pose, Transform);
        else if (isPoseDue) ShowPose(modelRenderer);
    }

    void UpdatePlayers(float seconds)
    {
        // Event handlers may change parameters. These changes are evaluated in the next frame.
        bool hasChanges = needsEvaluation;
        needsEvaluation = false;
        foreach (var player in players)
        {
            player.ChooseState(this, hasChanges);
            player.Advance(this, seconds);
        }
    }

    void UpdatePose()
    {
        pose.Clear();
        foreach (var player in players) player.Apply(this, pose);
    }

    void SendStateUpdates()
    {
        if (StateUpdated is null) return;
        foreach (var player in players)
            if (player.State is { } state) StateUpdated(state);
    }

    void ShowPose(RiggedModelRenderer target)
    {
        RollWheels();
        target.ApplyPose(pose);
    }

    /// <summary>
    /// Requests that the conditions of all states are evaluated again in the next frame, for example because more triggers may be set.
    /// </summary>
    internal void RequestReevaluation() => needsEvaluation = true;

    internal void SendStateChange(AnimatorState? exited, AnimatorState? entered)
    {
        // The conditions for leaving the new state may already be met.
        RequestReevaluation();
        if (exited is not null) StateExited?.Invoke(exited);
        if (entered is not null) StateEntered?.Invoke(entered);
    }

    internal void SendClipEvent(ClipEvent clipEvent)
    {
        EventReached?.Invoke(clipEvent.Name);
        ClipEventReached?.Invoke(clipEvent);
        var components = Object.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IClipEventListener listener) listener.OnClipEvent(clipEvent.Name);
    }

    internal static void ForgetWarnings() => warnings.Clear();

    // Keeps the values of all parameters that the new controller has too.
    void TakeOverParameters(AnimatorParameter[] oldParameters)
    {
        float[] oldValues = Values;
        var parameters = controller.Compiled.Parameters;
        Values = new float[parameters.Length];
        ChangedFrames = new int[parameters.Length];
        for (int i = 0; i < parameters.Length; i++)
        {
            var parameter = parameters[i];
            int oldIndex = Array.FindIndex(oldParameters, old => old.Name == parameter.Name);
            Values[i] = oldIndex < 0 ? parameter.InitialValue : oldValues[oldIndex];
        }
    }

    void Set(int? parameter, float value)
    {
        if (parameter is not { } index || Values[index] == value) return;
        Values[index] = value;
        ChangedFrames[index] = Animators.Frame;
        needsEvaluation = true;
    }

    float Get(int? parameter) => parameter is { } index ? Values[index] : 0;

    int? FindParameter(string name)
    {
        int? index = controller.Compiled.FindParameter(name);
        if (index is null) WarnOnce("parameter", name);
        return index;
    }

    int? FindParameter(int hash)
    {
        int? index = controller.Compiled.FindParameter(hash);
        if (index is null) WarnOnce("parameter", NameOf(hash));
        return index;
    }

    static string NameOf(int hash) => names.GetValueOrDefault(hash) ?? $"{hash}";

    void WarnOnce(string kind, string name)
    {
        if (warnings.Add((controller.Name + kind, name)))
            Log.Warning($"[Animator] {controller.Name} has no {kind} {name}; {Name} does without.");
    }

    /// <summary>Returns the player of a layer. Logs a warning and returns false if the layer does not exist.</summary>
    bool TryGetPlayer(int layer, [NotNullWhen(true)] out AnimatorPlayer? player)
    {
        player = layer < players.Length ? players[layer] : null;
        if (player is null) WarnOnce("layer", $"{layer}");
        return player is not null;
    }

    void LogSubstituteOnce(string name, string substitute)
    {
        if (warnings.Add((controller.Name + "nearest", name)))
            Log.Info($"[Animator] {controller.Name} has no {name}; {Name} plays {substitute}.");
    }

    CompiledState? FindState(string state, int layer)
    {
        int hash = controller.Compiled.ResolveStateAlias(NameHash.Compute(state));
        return Array.Find(players[layer].Layer.States, candidate => candidate.Hash == hash);
    }

    /// <summary>Returns the state or fallback clip with the most similar name, or null if no name is similar enough.</summary>
    CompiledState? FindSimilarState(string name, int layer = 0)
    {
        if (layer >= players.Length) return null;
        var state = FuzzyMatcher.FindBest(name, players[layer].Layer.States, static state => state.State.Name);
        var clip = FuzzyMatcher.FindBest(name, controller.FallbackClips, static clip => clip.Name);
        var similar = state?.Item;
        if (clip is { } best && best.Similarity > (state?.Similarity ?? 0)) similar = StateFor(best.Item);
        if (similar is not null) LogSubstituteOnce(name, similar.State.Name);
        return similar;
    }

    static CompiledState StateFor(Clip clip) => clipStates.GetOrAdd(clip, CompiledState.OnRequest);

    /// <summary>
    /// Rotates the wheels as if the vehicle had driven a distance in world units. Used while the vehicle stands still and the road moves.
    /// </summary>
    public void RollWheelsBy(float distance) => rolledDistance += distance / MathF.Max(Transform.Scale.Y, .01f);

    /// <summary>Rotates the wheels by the distance that the vehicle has moved since the last frame, regardless of what moved it.</summary>
    void RollWheels()
    {
        if (!modelRenderer!.RiggedModel.HasWheels) return;
        var offset = Transform.Position - lastPosition;
        lastPosition = Transform.Position;
        rolledDistance += Vector3.Dot(offset, Transform.Forward) / MathF.Max(Transform.Scale.Y, .01f);
        pose.RolledDistance = rolledDistance;
    }
}
