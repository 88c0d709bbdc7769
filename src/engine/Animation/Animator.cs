namespace Toybox;

/// <summary>
/// Plays the states of an <see cref="AnimatorController"/> and poses a rigged model every frame, before late updates. Game code controls it
/// through parameters. On an object without joints, it animates the object's own position, rotation and scale. While disabled, it keeps the
/// last pose. For models far outside the view, states and animation events continue as usual, but the pose is updated only occasionally.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>Number of frames between pose updates of a model far outside the view.</summary>
    const int FarUpdateInterval = 30;

    AnimatorController controller = AnimatorController.None;
    AnimatorPlayer[] players = [];
    bool needsEvaluation = true;
    RiggedModelRenderer? modelRenderer;
    RootMotion rootMotion = new();
    WheelRoll wheels;

    internal override bool ReceivesUpdates => false;

    /// <summary>
    /// State machine that the animator plays. When it is replaced, parameters that exist in both controllers keep their values.
    /// </summary>
    public AnimatorController Controller
    {
        get => controller;
        set
        {
            if (controller == value) return;
            Parameters.Replace(controller.Compiled.Parameters, value.Compiled.Parameters);
            controller = value;
            ReplacePlayers();
        }
    }

    /// <summary>Playback speed multiplier for all layers. 1 is normal speed, 2 is twice as fast.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Current pose, as of the last update.</summary>
    public Pose Pose { get; } = new();

    /// <summary>Whether the head is free to look around in the current state, as when standing or sitting.</summary>
    public bool LeavesHeadFree => players.Length > 0 && players[0].LeavesHeadFree;

    /// <summary>Raised when a state begins, after <see cref="StateExited"/> for the previous state.</summary>
    public event Action<AnimatorState>? StateEntered;

    public event Action<AnimatorState>? StateExited;

    /// <summary>Raised every frame for each layer, with the layer's current state.</summary>
    public event Action<AnimatorState>? StateUpdated;

    /// <summary>
    /// Raised when a clip reaches an animation event, with the event's name. Also notifies every <see cref="IClipEventListener"/> on the
    /// object.
    /// </summary>
    public event Action<string>? EventReached;

    /// <summary>
    /// Raised when a clip reaches an animation event. Unlike <see cref="EventReached"/>, passes the event's arguments as well.
    /// </summary>
    public event Action<ClipEvent>? ClipEventReached;

    internal AnimatorParameters Parameters { get; } = new();

    /// <summary>Height of the leg joints above the ground, in world units. 0 if the model has no legs.</summary>
    internal float LegHeight => modelRenderer is null ? 0 : modelRenderer.RiggedModel.LegHeight * Transform.Scale.Y;

    /// <summary>
    /// Hashes the name of a parameter, state or transition, for the overloads that take a hash. The hash is the same on every machine.
    /// </summary>
    public static int Hash(string name) => AnimatorNames.Hash(name);

    /// <summary>
    /// Sets a trigger, which stays set until a state consumes it or
    /// <see cref="AnimatorParameterExtensions.ResetTrigger(Animator, string)"/> is called. If there is no such trigger, plays the state
    /// with the most similar name instead.
    /// </summary>
    public void SetTrigger(string name)
    {
        if (controller.Compiled.FindParameter(name) is { } index) Set(index, 1);
        else PlaySimilarState(name);
    }

    public void SetTrigger(int hash)
    {
        if (controller.Compiled.FindParameter(hash) is { } index) Set(index, 1);
        else SetTrigger(AnimatorNames.Find(hash));
    }

    /// <summary>
    /// Plays a state immediately, regardless of its conditions. If there is no such state, plays the one with the most similar name.
    /// </summary>
    /// <param name="startProgress">Progress at which the state's clip starts, from 0 to 1.</param>
    public void Play(string state, float startProgress = 0, int layer = 0)
    {
        if (RequirePlayer(layer) is not { } player) return;
        var found = StateSearch.Find(state, controller, player.Layer) ?? FindSimilarState(state, layer);
        if (found is null) AnimatorLog.ReportMissing(this, "state", state);
        else player.Play(found, startProgress);
    }

    public void Play(int state, float startProgress = 0, int layer = 0) => Play(AnimatorNames.Find(state), startProgress, layer);

    /// <summary>Plays a clip, even if the controller has no state for it. A looping clip plays until another state starts.</summary>
    /// <param name="startProgress">Progress at which the clip starts, from 0 to 1.</param>
    public void Play(Clip clip, float startProgress = 0)
    {
        if (players.Length > 0) players[0].Play(StateSearch.GetStateFor(clip), startProgress);
        else Controller = new("Only " + clip.Name, new AnimatorLayer("All", AnimatorState.Else(clip)));
    }

    public void SetLayerWeight(int layer, float weight)
    {
        if (RequirePlayer(layer) is { } player) player.Weight = Math.Clamp(weight, 0, 1);
    }

    /// <summary>
    /// Rolls the wheels as if the vehicle had driven a distance, in world units. For vehicles that stand still while the road scrolls past.
    /// </summary>
    public void RollWheelsBy(float distance) => wheels.Add(Transform, distance);

    protected override void OnCreated()
    {
        modelRenderer = this.Get<RiggedModelRenderer>();
        wheels.Restart(Transform);
    }

    protected override void OnEnabled()
    {
        Animators.Add(this);
        wheels.Restart(Transform);
    }

    protected override void OnDisabled() => Animators.Remove(this);

    internal void Step(float seconds)
    {
        UpdatePlayers(seconds * Speed);
        bool isPoseDue = modelRenderer is not { IsFarOff: true } || (Animators.Frame + UpdateIndex) % FarUpdateInterval == 0;
        if (isPoseDue) UpdatePose();
        SendStateUpdates();
        if (modelRenderer is null) rootMotion.Apply(Pose, Transform);
        else if (isPoseDue) ShowPose(modelRenderer);
    }

    /// <summary>
    /// Re-evaluates the conditions of all states in the next frame, even if no parameter changes, for example because more triggers may
    /// still be set.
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

    /// <summary>Sets a parameter by index. Does nothing if the index is null.</summary>
    internal void Set(int? parameter, float value)
    {
        if (Parameters.TrySet(parameter, value)) needsEvaluation = true;
    }

    /// <summary>Returns the index of a parameter. If it does not exist, logs a warning and returns null.</summary>
    internal int? FindParameter(string name)
    {
        int? index = controller.Compiled.FindParameter(name);
        if (index is null) AnimatorLog.ReportMissing(this, "parameter", name);
        return index;
    }

    /// <inheritdoc cref="FindParameter(string)"/>
    internal int? FindParameter(int hash)
    {
        int? index = controller.Compiled.FindParameter(hash);
        if (index is null) AnimatorLog.ReportMissing(this, "parameter", AnimatorNames.Find(hash));
        return index;
    }

    /// <summary>Returns the player of an animation layer, or null if the layer does not exist.</summary>
    internal AnimatorPlayer? FindPlayer(int layer) => layer < players.Length ? players[layer] : null;

    // Returns the player of a layer. Logs a warning and returns null if the layer does not exist.
    AnimatorPlayer? RequirePlayer(int layer)
    {
        var player = FindPlayer(layer);
        if (player is null) AnimatorLog.ReportMissing(this, "layer", $"{layer}");
        return player;
    }

    // Creates a player for each layer of the controller. The first state is blended from the current pose.
    void ReplacePlayers()
    {
        bool wasPlaying = players.Length > 0;
        players = [.. controller.Compiled.Layers.Select(layer => new AnimatorPlayer(this, layer))];
        if (wasPlaying && players.Length > 0) players[0].StartFrom(Pose);
        needsEvaluation = true;
    }

    // Plays the state whose name is most similar to that of a missing trigger.
    void PlaySimilarState(string trigger)
    {
        if (FindSimilarState(trigger, layer: 0) is { } similar) players[0].Play(similar, startProgress: 0);
        else AnimatorLog.ReportMissing(this, "parameter", trigger);
    }

    CompiledState? FindSimilarState(string name, int layer)
    {
        if (FindPlayer(layer) is not { } player) return null;
        var similar = StateSearch.FindSimilar(name, controller, player.Layer);
        if (similar is not null) AnimatorLog.ReportSubstitute(this, name, similar.Source.Name);
        return similar;
    }

    void UpdatePlayers(float seconds)
    {
        // Event handlers may change parameters. These changes are evaluated in the next frame.
        bool hasChanges = needsEvaluation;
        needsEvaluation = false;
        foreach (var player in players)
        {
            player.ChooseState(hasChanges);
            player.Advance(seconds);
        }
    }

    void UpdatePose()
    {
        Pose.Clear();
        foreach (var player in players) player.Apply(Pose);
    }

    void SendStateUpdates()
    {
        if (StateUpdated is null) return;
        foreach (var player in players)
            if (player.State is { } state) StateUpdated(state);
    }

    void ShowPose(RiggedModelRenderer target)
    {
        if (target.RiggedModel.HasWheels)
        {
            wheels.Update(Transform);
            Pose.RolledDistance = wheels.Distance;
        }
        target.ApplyPose(Pose);
    }
}
