using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi;

/// <summary>
/// Moves the view of an activity between its sub-scenes, which form a ring, and notifies them when the player enters or leaves. Transitions
/// are started by swipes, arrow buttons or code.
/// </summary>
public class TransitionSystem : Component
{
    /// <summary>Parent of the camera. Its x coordinate is the position of the view.</summary>
    public Transform cameraWraperTransform = null!;

    /// <summary>Point that the camera looks at. Moves together with the parent of the camera.</summary>
    public Transform gyroPivotTransform = null!;

    /// <summary>Smoothing time of transitions, in seconds. A transition takes about five times as long.</summary>
    public float transitionSmoothTime = .2f;

    /// <summary>Names of the activity's sub-scenes, from left to right.</summary>
    public string[] sceneNames = [];

    /// <summary>Name of the sub-scene in which the activity starts. Empty for the first one.</summary>
    public string initSceneName = "";

    /// <summary>Distance between the last and the first sub-scene when the view wraps around, in units.</summary>
    public float loopTransitionDistance = 50;

    /// <summary>Delay before a requested transition starts, in seconds.</summary>
    public float transitionDelay;

    /// <summary>
    /// Drag sensitivity: the number of sub-scenes by which the view moves when it is dragged by the height of the screen. Only used for
    /// sub-scenes that share a landscape. Others stay under the pointer.
    /// </summary>
    public float transitionDragSensitivity = .5f;

    /// <summary>Flick threshold: minimum speed of a swipe for the view to continue to the next sub-scene, in units per second.</summary>
    public float flickVelocityTreshold = 5;

    /// <summary>
    /// Minimum length of a slow swipe for the view to continue to the next sub-scene, as a fraction of the distance between two sub-scenes.
    /// </summary>
    public float forceFlickTransitionTreshold = .2f;

    /// <summary>Average sky colour for sub-scenes without a sky of their own.</summary>
    public RgbaColour defaultSkyColor = new(.686f, .878f, .976f);

    /// <summary>Called when a transition is requested, for example to release dragged objects.</summary>
    public Action? OnTransitionStart;

    /// <summary>Whether to unload all sub-scenes except the current one and its neighbours.</summary>
    public bool unloadScenesOnTransitions = true;

    readonly CameraRig rig;
    readonly ViewSwipe swipe;
    readonly ArrowPress arrowPress = new();
    SubSceneRow subScenes = null!;
    SubSceneSequence sequence = null!;
    SubSceneRigPoses rigPoses = null!;
    SubSceneStreaming streaming = null!;
    SubSceneEnvironment environment = null!;
    ActivityOpening? opening;
    Coroutine? glide;
    bool isTransitionScheduled;

    public TransitionSystem()
    {
        rig = new(this);
        swipe = new(this, rig);
    }

    public static TransitionSystem? Instance { get; private set; }

    /// <summary>Whether the first sub-scene of an activity is still being loaded.</summary>
    public static bool IsOpening => Instance.AliveOrNull() is { IsStarting: true } system && !system.IsViewedSceneLoaded;

    /// <summary>Whether there is no current sub-scene, because none of the activity's sub-scenes could be loaded.</summary>
    public static bool IsCurrentSceneMissing =>
        Instance.AliveOrNull() is { IsStarting: false, SceneCount: > 0 } system && !system.IsViewedSceneLoaded;

    /// <summary>Raised when a transition to another sub-scene begins, before any other event.</summary>
    public event Action? SceneChanged;

    /// <summary>Raised when the player leaves the activity with the home button.</summary>
    public event Action? OnActivityExited;

    /// <summary>Raised with the index of the target sub-scene when the activity starts or a transition begins.</summary>
    public event Action<int>? OnTransitionTo;

    /// <summary>
    /// Raised when the view has moved between sub-scenes. The argument is how close it is to the current sub-scene or, during a transition,
    /// to the target: 0 at a neighbour, 1 at the sub-scene itself.
    /// </summary>
    public event Action<float>? OnTransitionProgress;

    /// <summary>Raised when the view has arrived at the target sub-scene of a transition.</summary>
    public event Action? SceneChangeCompleted;

    /// <summary>Transition data of each sub-scene, by index. Null for sub-scenes that are not loaded.</summary>
    public TransitionData?[] transitions => subScenes.Data;

    /// <summary>
    /// Position of the view in the row of sub-scenes, for example 2 at the sub-scene with index 2, and 2.5 halfway to the next one. Below 0
    /// and above the last index, the view is between the last and the first sub-scene.
    /// </summary>
    public float floatTransitionValue { get; private set; }

    /// <summary>
    /// Position of the view in the row of sub-scenes at the start of the latest swipe. See <see cref="floatTransitionValue"/>.
    /// </summary>
    public float dragInitTransitionValue => swipe.StartValue;

    /// <summary>Index of the current sub-scene or, during a transition, of the target sub-scene. -1 if there is none.</summary>
    public int currentTransitionIndex => sequence.ViewedIndex;

    /// <summary>Index of the sub-scene where the latest transition started, or -1.</summary>
    public int previousTransitionIndex => sequence.PreviousIndex;

    public bool transitionInProgress { get; internal set; }

    public bool loadingScenesInProgress => streaming.IsLoading;

    public int SceneCount => sceneNames.Length;

    public int TransitionsCount => sceneNames.Length;

    /// <summary>Index of the current sub-scene or, during a transition, of the target sub-scene. -1 if there is none.</summary>
    public int CurrentTransitionIndex => currentTransitionIndex;

    /// <summary>Index of the sub-scene where the latest transition started, or -1.</summary>
    public int PreviousTransitionIndex => previousTransitionIndex;

    /// <summary>
    /// Position of the view in the row of sub-scenes, for example 2 at the sub-scene with index 2, and 2.5 halfway to the next one. Below 0
    /// and above the last index, the view is between the last and the first sub-scene.
    /// </summary>
    public float FloatTransitionValue => floatTransitionValue;

    /// <summary>
    /// Position of the view in the row of sub-scenes at the start of the latest swipe. See <see cref="FloatTransitionValue"/>.
    /// </summary>
    public float DragInitTransitionValue => dragInitTransitionValue;

    /// <inheritdoc cref="SubSceneRigPoses.GetOppositeEndOffset"/>
    internal float? OppositeEndOffset => rigPoses.GetOppositeEndOffset(floatTransitionValue);

    /// <summary>Whether the view is moving between sub-scenes, or sub-scenes are being loaded or unloaded.</summary>
    internal bool IsBusy => transitionInProgress || loadingScenesInProgress;

    /// <summary>
    /// Transition data of the current sub-scene or, during a transition, of the target sub-scene. Null if it is not loaded.
    /// </summary>
    internal TransitionData? ViewedSubScene => subScenes.GetLoadedData(sequence.ViewedIndex);

    bool IsViewedSceneLoaded => ViewedSubScene is not null;

    bool IsStarting => opening is { IsRunning: true };

    protected override void OnCreated()
    {
        Instance = this;
        subScenes = new(sceneNames);
        rigPoses = new(subScenes, loopTransitionDistance);
        sequence = new(subScenes);
        sequence.ViewedIndex = Math.Max(Array.IndexOf(sceneNames, initSceneName), SceneCount > 0 ? 0 : -1);
        streaming = new(this, subScenes, sequence);
        environment = new(this, subScenes, rig);
        if (SceneCount > 0) opening = new(this, streaming, sequence);
    }

    protected override void OnStarted()
    {
        if (opening is null) return;
        rig.ConnectCamera();
        RunCoroutine(opening.InitLoadRoutine(sequence.ViewedIndex));
        Screen.Resized += HandleResize;
    }

    /// <summary>Moves the view to the first sub-scene, and notifies the sub-scene that the player is entering.</summary>
    internal void EnterFirstScene()
    {
        sequence.BeginTransition(sequence.ViewedIndex);
        Raise(OnTransitionTo, sequence.ViewedIndex);
        ResetTransition(sequence.ViewedIndex);
    }

    /// <summary>Registers the transition data of a sub-scene. Called when the data is created.</summary>
    public void RegisterData(TransitionData transitionData)
    {
        if (subScenes.TryRegister(transitionData)) UpdateFloatTransitionValue();
    }

    public void TransitionLeft() => GoToNeighbour(-1);

    public void TransitionRight() => GoToNeighbour(1);

    /// <summary>Requests a transition from the current sub-scene to a neighbouring one.</summary>
    /// <param name="direction">1 for the right neighbour, -1 for the left one.</param>
    internal void GoToNeighbour(int direction)
    {
        if (transitionDelay <= 0) GoToNeighbourNow(direction);
        else ScheduleTransition(direction);
    }

    void ScheduleTransition(int direction)
    {
        if (isTransitionScheduled) return;
        if (!CanMove(direction))
        {
            ReturnToCurrent();
            return;
        }
        isTransitionScheduled = true;
        Raise(OnTransitionStart);
        CallAfter(transitionDelay, direction < 0 ? StartTransitionLeft : StartTransitionRight);
    }

    public void StartTransitionLeft() => GoToNeighbourNow(-1);

    public void StartTransitionRight() => GoToNeighbourNow(1);

    void GoToNeighbourNow(int direction)
    {
        swipe.End();
        bool isAnnounced = isTransitionScheduled;
        isTransitionScheduled = false;
        if (!CanMove(direction))
        {
            ReturnToCurrent();
            return;
        }
        int target = sequence.GetNeighbour(sequence.ViewedIndex, direction);
        bool wrapsAround = target != sequence.ViewedIndex + direction;
        Raise(SceneChanged);
        if (!isAnnounced) Raise(OnTransitionStart);
        GoTo(target, wrapsAround);
    }

    bool CanMove(int direction)
    {
        if (SceneCount <= 1 || IsBusy) return false;
        return subScenes.IsLoaded(sequence.GetNeighbour(sequence.ViewedIndex, direction));
    }

    void GoTo(int target, bool wrapsAround = false)
    {
        opening?.End();
        sequence.BeginTransition(target);
        Raise(OnTransitionTo, target);
        GlideTo(target, wrapsAround);
        streaming.LoadAround(target);
    }

    /// <summary>Moves the view smoothly to a sub-scene. Replaces any running transition.</summary>
    /// <param name="wrapsAround">Whether the view moves beyond the end of the row and continues at the other end.</param>
    void GlideTo(int target, bool wrapsAround = false) => Restart(ref glide, AnimateTransitionRoutine(target, wrapsAround));

    IEnumerator<Wait> AnimateTransitionRoutine(int targetTransitionIndex, bool wrapsAround)
    {
        var rigGlide = new RigGlide(rig, rigPoses, targetTransitionIndex, transitions[targetTransitionIndex]?.overrideFOV ?? 0);
        if (wrapsAround) rigGlide.WrapAroundFrom(sequence.ViewedIndex);
        sequence.ViewedIndex = targetTransitionIndex;
        while (!rigGlide.HasArrived)
        {
            transitionInProgress = true;
            rigGlide.Step(floatTransitionValue);
            UpdateFloatTransitionValue();
            yield return Wait.NextFrame;
        }
        UpdateFloatTransitionValue();
        NotifyArrival();
        transitionInProgress = false;
    }

    void NotifyArrival()
    {
        if (IsStarting || !sequence.TryCompleteTransition()) return;
        Raise(SceneChangeCompleted);
        subScenes.NotifyOutOfSight(previousTransitionIndex);
    }

    // Moves the view back to the current sub-scene. Called after a touch, which may have stopped the view between two sub-scenes.
    void ReturnToCurrent()
    {
        if (!transitionInProgress) Settle();
    }

    /// <summary>
    /// Ends any swipe and lets the view settle on the current sub-scene. If this is a different one than before the swipe, the sub-scenes
    /// are notified.
    /// </summary>
    public void Settle()
    {
        swipe.End();
        int target = sequence.ViewedIndex;
        if (!subScenes.IsLoaded(target)) return;
        if (sequence.HasEntered(target))
        {
            GlideTo(target);
            return;
        }
        Raise(SceneChanged);
        Raise(OnTransitionStart);
        GoTo(target);
    }

    /// <summary>Ends any swipe and moves the view smoothly to a sub-scene. Has no effect if the sub-scene is not loaded.</summary>
    public void ResetTransition(int index)
    {
        if (!subScenes.IsLoaded(index)) return;
        sequence.BeginTransition(index);
        GlideTo(index);
        swipe.End();
        streaming.LoadAround(index);
    }

    /// <summary>
    /// Stops the view and makes it follow the pointer, unless another pointer is swiping, swipes are disabled or there is only one
    /// sub-scene. Called when the background is pressed.
    /// </summary>
    public void OnPointerDown(PointerEvent? pointer)
    {
        bool canSwipe = SceneCount > 1 && SubSceneSession.Current is not { AreSwipesDisabled: true };
        if (canSwipe && IsViewedSceneLoaded && !swipe.IsMoving) swipe.Begin(pointer);
    }

    public void OnBeginDrag(PointerEvent? pointer) => swipe.BeginDrag(pointer);

    public void OnDrag(PointerEvent? pointer) => swipe.Drag(pointer);

    public void OnPointerUp(PointerEvent? pointer) => swipe.Release(pointer);

    /// <summary>Whether a pointer is being used to swipe between sub-scenes.</summary>
    internal bool IsSwipe(PointerEvent? pointer) => swipe.IsSwipeFinger(pointer);

    /// <summary>Cancels a swipe between sub-scenes, and moves the view back to the current one.</summary>
    internal void CancelSwipe()
    {
        if (swipe.IsActive) Settle();
    }

    /// <summary>
    /// Stops a transition between sub-scenes and leaves the view where it is. The nearest sub-scene becomes the current one without being
    /// notified.
    /// </summary>
    internal void StopGlide()
    {
        glide?.Stop();
        transitionInProgress = false;
        sequence.ViewedIndex = sequence.GetNearest(floatTransitionValue);
    }

    public void LeftArrowPointerDown(PointerEvent? pointer) => arrowPress.Begin(pointer);

    public void LeftArrowPointerUp(PointerEvent? pointer)
    {
        if (arrowPress.IsTap(pointer)) TransitionLeft();
    }

    public void RightArrowPointerDown(PointerEvent? pointer) => arrowPress.Begin(pointer);

    public void RightArrowPointerUp(PointerEvent? pointer)
    {
        if (arrowPress.IsTap(pointer)) TransitionRight();
    }

    /// <summary>
    /// Updates <see cref="FloatTransitionValue"/> to the current position of the view, along with the skies, background colour and sounds
    /// that depend on it.
    /// </summary>
    public void UpdateFloatTransitionValue()
    {
        if (SceneCount == 0 || !cameraWraperTransform.IsAlive()) return;
        floatTransitionValue = rigPoses.GetTransitionValue(cameraWraperTransform.Position.X) ?? floatTransitionValue;
        if (IsViewedSceneLoaded) Raise(OnTransitionProgress, subScenes.GetProximity(sequence.ViewedIndex, floatTransitionValue));
        environment.Update(floatTransitionValue);
    }

    /// <summary>
    /// Moves the view to a position in the row of sub-scenes. Has no effect if a sub-scene next to this position is not loaded.
    /// </summary>
    /// <param name="value">See <see cref="FloatTransitionValue"/>.</param>
    public void SetFloatTransitionValue(float value)
    {
        if (rigPoses.GetPoseAt(value) is not { } pose) return;
        rig.Pose = pose;
        UpdateFloatTransitionValue();
    }

    /// <summary>
    /// Updates the camera rig after a sub-scene that shares a landscape has moved its camera. Has no effect for a sub-scene with its own
    /// camera.
    /// </summary>
    internal void SyncRigWith(TransitionData data)
    {
        if (data.Object.Scene.IsIsolated || data.order != sequence.ViewedIndex || transitionInProgress) return;
        // The movement of the rig would be mistaken for a swipe.
        if (swipe.IsActive) Settle();
        else SetFloatTransitionValue(data.order);
    }

    /// <summary>Leaves the activity and returns to the previous screen.</summary>
    public void NavigateHome()
    {
        Raise(OnActivityExited);
        ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();
    }

    /// <summary>Whether an object belongs to the current sub-scene or, during a transition, to the target sub-scene.</summary>
    public bool IsInTheActiveScene(SceneObject sceneObject) =>
        sequence.ViewedIndex < 0 || sequence.ViewedIndex >= SceneCount || sceneObject.Scene.Name == sceneNames[sequence.ViewedIndex];

    public bool IsTransitionInProgress() => transitionInProgress;

    void HandleResize() => RunCoroutine(AdaptToAspectRatio());

    // Coroutine that updates the camera position after a transition, because the distance of the camera depends on the aspect ratio of the
    // screen.
    IEnumerator<Wait> AdaptToAspectRatio()
    {
        while (transitionInProgress) yield return Wait.NextFrame;
        if (rigPoses.GetPose(sequence.ViewedIndex) is { } pose) cameraWraperTransform.Position = pose.CameraPosition;
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
        Screen.Resized -= HandleResize;
        streaming.UnloadAll();
    }
}
