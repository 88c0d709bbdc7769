using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi;

/// <summary>
/// Moves the view of an activity along its sub-scenes, which stand side by side and form a ring: right of the last one is the first. It
/// tells them when the child comes, has arrived and leaves.
/// </summary>
public class TransitionSystem : Component
{
    /// <summary>The wrapper's x is where the view is; the pivot moves along.⧉2</summary>
    public Transform cameraWraperTransform = null!;
    public Transform gyroPivotTransform = null!;

    /// <summary>Seconds by which the view lags behind its goal: a move takes about five times as long.</summary>
    public float transitionSmoothTime = .2f;

    /// <summary>Names of the sub-scenes' scenes, from left to right.</summary>
    public string[] sceneNames = [];

    /// <summary>Where the activity begins, if not with the first.</summary>
    public string initSceneName = "";

    /// <summary>Units from the last sub-scene round to the first.</summary>
    public float loopTransitionDistance = 50;

    /// <summary>Seconds between the wish to move and the move.</summary>
    public float transitionDelay;

    /// <summary>How far the view goes along: sub-scenes for a swipe as long as the screen is high.</summary>
    public float transitionDragSensitivity = .5f;

    /// <summary>Units a second: a swipe that draws the rig so fast moves on.</summary>
    public float flickVelocityTreshold = 5;

    /// <summary>The share of the way that moves on even if it is drawn slowly.</summary>
    public float forceFlickTransitionTreshold = .2f;

    /// <summary>The average colour of the sky over a sub-scene that has no sky of its own.</summary>
    public Tint defaultSkyColor = new(.686f, .878f, .976f);

    /// <summary>A move has been asked for: whoever holds something lets go.</summary>
    public Action? OnTransitionStart;

    /// <summary>Whether only the current sub-scene and its neighbours stay loaded.</summary>
    public bool unloadScenesOnTransitions = true;

    readonly CameraRig rig;
    readonly ViewSwipe swipe;
    readonly ArrowPress arrowPress = new();
    SubSceneSequence sequence = new(0);
    RigPose?[] rigPoses = [];
    SubSceneStreaming streaming = null!;
    SubSceneAudio loops = null!;
    Coroutine? glide;
    bool isTransitionScheduled;
    bool isStarting;

    public TransitionSystem()
    {
        rig = new(this);
        swipe = new(this, rig);
    }

    public static TransitionSystem? Instance { get; private set; }

    /// <summary>An activity has been opened, and its first sub-scene is still on its way: there is nothing to see yet.</summary>
    public static bool IsOpening => Instance.OrNull() is { isStarting: true } system && !system.IsLoaded(system.sequence.Current);

    /// <summary>An activity has been opened, and none of its sub-scenes could be loaded.</summary>
    public static bool IsEmpty =>
        Instance.OrNull() is { isStarting: false, SceneCount: > 0 } system && !system.IsLoaded(system.sequence.Current);

    /// <summary>A move begins; it is raised before anybody else hears of it.</summary>
    public event Action? SceneChanged;

    public event Action? OnActivityExited;

    /// <summary>A move begins, or the activity does, toward the sub-scene of this index.</summary>
    public event Action<int>? OnTransitionTo;

    /// <summary>The view has moved: how near it is to the current sub-scene, from 0 to 1.</summary>
    public event Action<float>? OnTransitionProgress;

    /// <summary>A move has arrived.</summary>
    public event Action? SceneChangeCompleted;

    /// <summary>What each sub-scene has told about itself; none for those that are not loaded.</summary>
    public TransitionData?[] transitions { get; private set; } = [];

    /// <summary>Where the view is: a whole number right at a sub-scene. Below 0 and above the last index it is on the way round.</summary>
    public float floatTransitionValue { get; private set; }

    /// <summary>Where the view was when the latest swipe began.</summary>
    public float dragInitTransitionValue => swipe.Start;

    /// <summary>-1 as long as there is none.</summary>
    public int currentTransitionIndex => sequence.Current;

    /// <summary>The one that the latest move has left.</summary>
    public int previousTransitionIndex => sequence.Previous;

    public bool transitionInProgress { get; private set; }

    public bool loadingScenesInProgress => streaming.IsLoading;

    public int SceneCount => sceneNames.Length;

    public int TransitionsCount => sceneNames.Length;

    /// <inheritdoc cref="currentTransitionIndex"/>
    public int CurrentTransitionIndex => currentTransitionIndex;

    /// <inheritdoc cref="previousTransitionIndex"/>
    public int PreviousTransitionIndex => previousTransitionIndex;

    /// <inheritdoc cref="floatTransitionValue"/>
    public float FloatTransitionValue => floatTransitionValue;

    /// <inheritdoc cref="dragInitTransitionValue"/>
    public float DragInitTransitionValue => dragInitTransitionValue;

    public bool IsTransitionInProgress() => transitionInProgress;

    /// <summary>
    /// Beyond an end of the row, how far the other end lies from where the view would see it; none between the ends.
    /// </summary>
    internal float? WrapOffset
    {
        get
        {
            // A view at rest may be a hair's breadth off.
            const float Hair = .01f;
            int side = floatTransitionValue < -Hair ? 1 : floatTransitionValue > SceneCount - 1 + Hair ? -1 : 0;
            return side != 0 && SceneCount > 1 && RigPoseOf(0) is { } first && RigPoseOf(SceneCount - 1) is { } last
                ? side * RigCoordinates.Jump(first, last, loopTransitionDistance).Camera.X : null;
        }
    }

    /// <summary>Where the rig stands for each sub-scene, now: play may move them.</summary>
    ReadOnlySpan<RigPose?> RigPoses
    {
        get
        {
            for (int i = 0; i < rigPoses.Length; i++) rigPoses[i] = RigPoseOf(i);
            return rigPoses;
        }
    }

    /// <summary>Called by each sub-scene as soon as it is there.</summary>
    public void RegisterData(TransitionData transitionData)
    {
        string name = transitionData.Object.Scene.Name;
        int place = Array.IndexOf(sceneNames, name);
        if (place >= 0 && place != transitionData.order)
        {
            Log.Error($"[TransitionSystem] {name} takes itself for sub-scene {transitionData.order}, but it is {place}.");
            transitionData.order = place;
        }
        if (transitionData.order < 0 || transitionData.order >= SceneCount)
        {
            Log.Error($"[TransitionSystem] {name} is none of the sub-scenes.");
            return;
        }
        transitions[transitionData.order] = transitionData;
        UpdateFloatTransitionValue();
    }

    /// <summary>Whether an object is where the child is. What belongs to no sub-scene is not.</summary>
    public bool IsInTheActiveScene(SceneObject sceneObject) =>
        sequence.Current < 0 || sequence.Current >= SceneCount || sceneObject.Scene.Name == sceneNames[sequence.Current];

    /// <summary>Back to where the activity was opened from.</summary>
    public void NavigateHome()
    {
        Raise(OnActivityExited);
        ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();
    }

    public void TransitionLeft() => Transition(-1);

    public void TransitionRight() => Transition(1);

    public void StartTransitionLeft() => StartTransition(-1);

    public void StartTransitionRight() => StartTransition(1);

    /// <summary>A finger on the background stops the view where it is. Beside the only place there is nothing to look at.</summary>
    public void OnPointerDown(PointerEvent? eventData)
    {
        if (SceneCount > 1 && IsLoaded(sequence.Current) && SubSceneSession.Current is not { DisablesSwipes: true }) swipe.Begin(eventData);
    }

    public void OnBeginDrag(PointerEvent? eventData) => swipe.BeginDrag(eventData);

    public void OnDrag(PointerEvent? eventData) => swipe.Drag(eventData);

    public void OnPointerUp(PointerEvent? eventData) => swipe.Release(eventData);

    public void LeftArrowPointerDown(PointerEvent? eventData) => arrowPress.Begin(eventData);

    public void LeftArrowPointerUp(PointerEvent? eventData)
    {
        if (arrowPress.IsTap(eventData)) TransitionLeft();
    }

    public void RightArrowPointerDown(PointerEvent? eventData) => arrowPress.Begin(eventData);

    public void RightArrowPointerUp(PointerEvent? eventData)
    {
        if (arrowPress.IsTap(eventData)) TransitionRight();
    }

    /// <summary>Lets the view glide back to its sub-scene. If that one was left already, it hears that the child comes back.</summary>
    public void Settle()
    {
        swipe.End();
        int target = sequence.Current;
        if (!IsLoaded(target)) return;
        if (sequence.IsHost(target)) GlideTo(target);
        else Move(target, isAnnounced: false, isRound: false);
    }

    /// <summary>Brings the view to a sub-scene that is loaded, from wherever it is.</summary>
    public void ResetTransition(int index)
    {
        if (!IsLoaded(index)) return;
        sequence.BeginTransition(index, NotifySubScene);
        GlideTo(index);
        swipe.End();
        streaming.LoadAround(index);
    }

    /// <summary>Finds out where the view is, and lets skies, colours and sounds follow.</summary>
    public void UpdateFloatTransitionValue()
    {
        if (SceneCount == 0 || !cameraWraperTransform.IsAlive()) return;
        floatTransitionValue = RigCoordinates.ValueAt(RigPoses, cameraWraperTransform.Position.X, loopTransitionDistance)
            ?? floatTransitionValue;
        for (int i = 0; i < SceneCount; i++)
        {
            if (transitions[i].OrNull() is not { } data) continue;
            float proximity = TransitionData.TransitionValueToNormalizedProximity(floatTransitionValue, i, SceneCount - 1);
            if (i == sequence.Current) Raise(OnTransitionProgress, proximity);
            GlobalSky.Instance.OrNull()?.UpdateSkyTransition(data);
            data.UpdateSkyTransition(proximity);
        }
        if (SceneCount <= 1) return;
        UpdateCameraBGColor();
        if (sequence.Current >= 0 && transitions[sequence.Current].OrNull() is { } current) loops.UpdateBGMusicAndAmbient(current);
    }

    /// <summary>Moves the view to a place between the sub-scenes. On the way to one that is not there it stays where it is.</summary>
    public void SetFloatTransitionValue(float value)
    {
        if (RigCoordinates.PoseAt(RigPoses, value, loopTransitionDistance) is not { } place) return;
        rig.Pose = place;
        UpdateFloatTransitionValue();
    }

    /// <summary>On shared land the rig is the camera: it goes along when the sub-scene that it rests on has moved its marks.</summary>
    internal void SyncRigWith(TransitionData data)
    {
        if (data.Object.Scene.IsIsolated || data.order != sequence.Current || transitionInProgress) return;
        // A finger that stayed would seem to have swiped.
        if (swipe.IsUnderWay) Settle();
        else SetFloatTransitionValue(data.order);
    }

    /// <summary>Whether the view follows this finger.</summary>
    internal bool IsSwipe(PointerEvent? eventData) => swipe.IsSwipeFinger(eventData);

    /// <summary>Takes the view from a finger that has it.</summary>
    internal void CancelSwipe()
    {
        if (swipe.IsUnderWay) Settle();
    }

    /// <summary>The view stays where it is, and belongs to the nearest sub-scene. No event is raised.</summary>
    internal void StopGlide()
    {
        glide?.Stop();
        transitionInProgress = false;
        sequence.Current = sequence.Nearest(floatTransitionValue);
    }

    /// <summary>Asks for a move to a neighbour.</summary>
    /// <param name="direction">1 is to the right, -1 to the left.</param>
    internal void Transition(int direction)
    {
        if (transitionDelay <= 0) StartTransition(direction);
        else if (isTransitionScheduled) return;
        else if (!CanMove(direction)) GoBack();
        else
        {
            isTransitionScheduled = true;
            Raise(OnTransitionStart);
            CallAfter(transitionDelay, direction < 0 ? StartTransitionLeft : StartTransitionRight);
        }
    }

    /// <summary>Whether a sub-scene is loaded.</summary>
    internal bool IsLoaded(int index) => index >= 0 && transitions[index].IsAlive();

    protected override void OnCreated()
    {
        Instance = this;
        rigPoses = new RigPose?[SceneCount];
        transitions = new TransitionData?[SceneCount];
        sequence = new(SceneCount);
        sequence.Current = Math.Max(Array.IndexOf(sceneNames, initSceneName), SceneCount > 0 ? 0 : -1);
        streaming = new(this, sequence);
        loops = new(this);
        isStarting = SceneCount > 0;
    }

    protected override void OnStarted()
    {
        if (SceneCount == 0) return;
        rig.CaptureFieldOfView();
        Run(InitLoadRoutine(sequence.Current));
        Screen.Resized += HandleResize;
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
        Screen.Resized -= HandleResize;
        streaming.UnloadAll();
    }

    IEnumerator<Wait> InitLoadRoutine(int initSceneIndex)
    {
        transitionInProgress = true;
        yield return Wait.For(streaming.LoadFirst(initSceneIndex));
        if (!IsLoaded(sequence.Current))
        {
            isStarting = false;
            transitionInProgress = false;
            yield break;
        }
        var loading = streaming.LoadAround(sequence.Current);
        // Whoever greets the child shall not do so behind the loading scene, nor while parents read what the play is good for.
        while (SceneLoader.CoversScreen) yield return Wait.Frame;
        sequence.BeginTransition(sequence.Current, NotifySubScene);
        Raise(OnTransitionTo, sequence.Current);
        ResetTransition(sequence.Current);
        yield return Wait.For(loading);
        while (transitionInProgress || Time.Scale == 0 || SceneLoader.Instance.IsAlive()) yield return Wait.Frame;
        // Somebody may have gone on at once.
        if (!isStarting) yield break;
        isStarting = false;
        sequence.Arrive(NotifySubScene);
    }

    void StartTransition(int direction)
    {
        swipe.End();
        isTransitionScheduled = false;
        if (!CanMove(direction))
        {
            GoBack();
            return;
        }
        int target = sequence.NeighbourOf(sequence.Current, direction);
        Move(target, isAnnounced: transitionDelay > 0, isRound: target != sequence.Current + direction);
    }

    bool CanMove(int direction) =>
        SceneCount > 1 && !loadingScenesInProgress && !transitionInProgress && IsLoaded(sequence.NeighbourOf(sequence.Current, direction));

    void Move(int target, bool isAnnounced, bool isRound)
    {
        isStarting = false;
        Raise(SceneChanged);
        if (!isAnnounced) Raise(OnTransitionStart);
        sequence.BeginTransition(target, NotifySubScene);
        Raise(OnTransitionTo, target);
        GlideTo(target, isRound);
        streaming.LoadAround(target);
    }

    // A finger may have left the view between two sub-scenes.
    void GoBack()
    {
        if (!transitionInProgress) Settle();
    }

    /// <param name="isRound">Beyond the end of the row, and in again at the other.</param>
    void GlideTo(int target, bool isRound = false) => Restart(ref glide, AnimateTransitionRoutine(target, isRound));

    IEnumerator<Wait> AnimateTransitionRoutine(int targetTransitionIndex, bool isRound)
    {
        var goal = RigPoseOf(targetTransitionIndex)
            ?? throw new InvalidOperationException($"{sceneNames[targetTransitionIndex]} does not say from where it is looked at.");
        // Units by which the goal lies beyond the end of the row, until the rig jumps to the other end.
        float detour = 0;
        if (isRound && RigPoseOf(sequence.Current) is { } start)
        {
            detour = sequence.Current < targetTransitionIndex ? -loopTransitionDistance : loopTransitionDistance;
            goal = new(goal.Camera with { X = start.Camera.X + detour }, goal.Pivot with { X = start.Pivot.X + detour });
        }
        float field = transitions[targetTransitionIndex]?.overrideFOV ?? 0;
        sequence.Current = targetTransitionIndex;

        while (!rig.IsAt(goal))
        {
            transitionInProgress = true;
            if (detour < 0 && floatTransitionValue < -.5f || detour > 0 && floatTransitionValue > SceneCount - .5f)
            {
                WrapAround(detour < 0 ? 1 : -1);
                detour = 0;
            }
            // Play may move the sub-scene's marks meanwhile.
            if (detour == 0) goal = RigPoseOf(targetTransitionIndex) ?? goal;
            rig.StepTowards(goal, field);
            UpdateFloatTransitionValue();
            yield return Wait.Frame;
        }
        UpdateFloatTransitionValue();
        Arrive();
        transitionInProgress = false;
    }

    void WrapAround(int direction)
    {
        if (RigPoseOf(0) is not { } first || RigPoseOf(SceneCount - 1) is not { } last) return;
        var jump = RigCoordinates.Jump(first, last, loopTransitionDistance);
        rig.Pose = rig.Pose.Moved(direction * jump.Camera.X, direction * jump.Pivot.X);
    }

    /// <summary>Paints the colours of the skies to both sides of the view. A camera that shows the sky of its stage needs none.</summary>
    void UpdateCameraBGColor()
    {
        if (rig.Camera.OrNull() is not { Background: not null } camera) return;
        int left = (int)MathF.Floor(floatTransitionValue);
        if (left < 0 || left >= SceneCount) left = 0;
        int right = Math.Min(left + 1, SceneCount - 1);
        if (transitions[left].OrNull() is { } from && transitions[right].OrNull() is { } to)
            camera.Background = Tint.Lerp(from.SkyAvgColor, to.SkyAvgColor, floatTransitionValue - left);
    }

    void HandleResize() => Run(AdaptToAspect());

    // How far back the camera stands depends on the shape of the screen.
    IEnumerator<Wait> AdaptToAspect()
    {
        while (transitionInProgress) yield return Wait.Frame;
        if (RigPoseOf(sequence.Current) is { } place) cameraWraperTransform.Position = place.Camera;
    }

    void Arrive()
    {
        if (isStarting || !sequence.Arrive(NotifySubScene)) return;
        Raise(SceneChangeCompleted);
        NotifySubScene(previousTransitionIndex, SceneChangeState.None);
    }

    RigPose? RigPoseOf(int index)
    {
        if (!IsLoaded(index) || transitions[index] is not { cameraRef: not null, gyroPivotRef: { } pivot } data) return null;
        // A world of its own has its own camera: wherever that is, the rig only counts the way.
        return data.Object.Scene.IsIsolated ? new RigPose(AbstractSubScene.DefaultCameraPosition, AbstractSubScene.DefaultCameraTarget)
            .Moved(index * Grid.SubSceneSpacing, index * Grid.SubSceneSpacing)
            : new(data.GetCamRefPosOffsetByScreenRatio(), pivot.Position);
    }

    void NotifySubScene(int index, SceneChangeState state)
    {
        if (!IsLoaded(index) || transitions[index] is not { } data) return;
        using var scope = Scenes.Within(data.Object.Scene);
        Raise(state switch
        {
            SceneChangeState.In => data.OnTransitionIn,
            SceneChangeState.InComplete => data.OnTransitionComplete,
            SceneChangeState.Out => data.OnTransitionAway,
            _ => data.OnOutOfSight,
        });
    }
}
