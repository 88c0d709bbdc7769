namespace Toybox.Rounds;

/// <summary>
/// What a child can take hold of in a place, noted before it plays there. Until the place has been won after that, a finger must have got
/// at each of them again: nothing is lost beside the picture or behind something that nobody moves.
/// </summary>
sealed class LostItems
{
    // Frames between two looks.
    const int FrameInterval = 30;

    // Units by which the view has travelled, or a thing has moved by itself.
    const float Moved = .5f;

    // Shares of the picture: where the view has travelled on, what is further beside it has stayed behind.
    const float OffscreenMargin = .3f;

    // Seconds in which whoever is on his way has gone further than that, and whoever treads on the spot has not.
    const float LastCheckSeconds = 10;

    // Whoever has gone home and comes again by lot may be away for so many times as long as whatever is in the picture may be hidden.
    const int AbsenceFactor = 3;

    readonly TrialRun trialRun;
    readonly Dictionary<SceneObject, Vector3> places;
    readonly Vector3 view = ViewPosition;
    readonly List<SceneObject> missing = [];
    readonly List<Vector3> rests = [];
    Vector3 lastView;

    public LostItems(TrialRun run)
    {
        this.trialRun = run;
        places = Scenes.FindAll<Collider>().Where(static collider => collider.IsActiveAndEnabled)
            .Select(static collider => Pointers.ListenerAbove<IPointerListener>(collider.Object)).OfType<SceneObject>().Distinct()
            .Where(sceneObject => run.Tour.Owns(sceneObject) && Pointers.CanBeDragged(sceneObject) && IsWithinReach(sceneObject))
            .ToDictionary(static sceneObject => sceneObject, static sceneObject => sceneObject.Transform.LocalPosition);
        run.Stepped += () =>
        {
            if (Time.Frame % FrameInterval != 0 || !run.Tour.IsHere) return;
            missing.RemoveAll(sceneObject => !IsMissing(sceneObject));
            RecordView();
        };
    }

    // Where the camera stands in a wide window: in a narrow one it only steps back, and has not travelled.
    static Vector3 ViewPosition => Camera.Main!.Transform.Position - (SubSceneSession.Current?.Get<TransitionData>() is { } place
        ? place.GetCamRefPosOffsetByScreenRatio() - place.cameraRef.Position : default);

    bool HasTravelled => Vector3.Distance(view, ViewPosition) > Moved;

    /// <summary>The child has left the place as it is now.</summary>
    public void Seek() => missing.AddRange(places.Keys);

    /// <summary>Looks for those that have not been found, behind whatever can be opened or taken away, and fails if one is lost.</summary>
    public void Check(float patience)
    {
        Dictionary<SceneObject, Vector3> before = [];
        float end = patience;
        for (int second = 0; second < end && missing.Count > 0; second++)
        {
            if (second == patience - LastCheckSeconds
                && !missing.Exists(static sceneObject => Camera.Main!.IsInView(sceneObject.Transform.Position)))
                end *= AbsenceFactor;
            if (!trialRun.Tour.IsHere) trialRun.Tour.Arrive();
            // On the way the last one may have been found.
            if (missing.Count == 0) break;
            if (second <= end - LastCheckSeconds)
                before = missing.ToDictionary(static sceneObject => sceneObject, static sceneObject => sceneObject.Transform.Position);
            trialRun.Uncover(missing[second % missing.Count]);
            trialRun.Run(1);
        }
        // A cloud that is on its way comes back; what falls or rises for ever does not.
        missing.RemoveAll(sceneObject => (sceneObject.Transform.Position - before[sceneObject]).With(y: 0).Length() > Moved
            || HasTravelled && !IsNear(sceneObject) || rests.Exists(rest => IsOnlyInViewFrom(rest, sceneObject)));
        if (missing.Count > 0)
            throw trialRun.Failure(string.Join("\n", missing.Select(static sceneObject =>
                $"\"{sceneObject.Name}\" is lost at {sceneObject.Transform.Position:F1}: "
                    + $"{Visibility.FindTouchPoint(sceneObject, isStrict: false, out _)}.")));
    }

    // What has stayed where it was may only be hidden by something that has come before it: in the same view, that counts too. Whoever has
    // gone to live elsewhere is at home there.
    bool IsMissing(SceneObject sceneObject) =>
        sceneObject is { IsAlive: true, IsActiveInHierarchy: true } && trialRun.Tour.Owns(sceneObject)
        && !IsWithinReach(sceneObject) && !IsHeldWithinReach(sceneObject)
        && (!HasTravelled || Vector3.Distance(sceneObject.Transform.LocalPosition, places[sceneObject]) > Moved);

    // A balloon may hang behind a button: whoever holds it can be led away from there.
    static bool IsHeldWithinReach(SceneObject sceneObject) => sceneObject.Transform.Parent is { Object: var above }
        && Pointers.ListenerAbove<IPointerListener>(above) is { } holder && Pointers.CanBeDragged(holder) && IsWithinReach(holder);

    void RecordView()
    {
        var now = ViewPosition;
        if (now == lastView && Vector3.Distance(now, view) > Moved && !rests.Contains(now)) rests.Add(now);
        lastView = now;
    }

    // Whoever has gone along with the train stands at another station, and whoever was carried here goes home to his own page.
    static bool IsOnlyInViewFrom(Vector3 rest, SceneObject sceneObject)
    {
        var camera = Camera.Main!;
        var position = sceneObject.Transform.Position;
        return !camera.IsInView(position) && camera.IsInView(position + ViewPosition - rest);
    }

    static bool IsNear(SceneObject sceneObject) => Visibility.AreaOf(sceneObject) is not { } area
        || Vector2.Abs(area.Centre / Screen.Size - new Vector2(.5f)) is var away && MathF.Max(away.X, away.Y) < .5f + OffscreenMargin;

    static bool IsWithinReach(SceneObject sceneObject) => Visibility.FindTouchPoint(sceneObject, isStrict: false, out _) is null;
}
