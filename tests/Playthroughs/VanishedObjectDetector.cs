using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.Thoughts;

namespace Toybox.Playthroughs;

/// <summary>
/// Detects visible objects that disappear or jump when the player leaves a scene. UI panels may disappear immediately. If a finger releases
/// an object at this moment, thought bubbles and transparent objects may also change.
/// </summary>
sealed class VanishedObjectDetector : IDisposable
{
    readonly record struct ObjectState(Renderer Renderer, Vector3 Position, bool IsHeld);

    // Minimum area of the checked objects on the screen, as a fraction of the screen area.
    const float MinArea = .01f;

    // Minimum movement of an object that counts as a jump, as a fraction of the screen width. Figures that stop a gesture may sway a
    // little.
    const float MinJump = .02f;

    readonly SceneNavigator navigator;
    readonly TransitionSystem? transitions = TransitionSystem.Instance.AliveOrNull();
    List<ObjectState> visibleObjects = [];
    List<(MobbiTottle Figure, AttachPoint? Seat)> seatedFigures = [];
    SubSceneCamera? camera;
    CameraPose cameraPose;

    public VanishedObjectDetector(SceneNavigator navigator)
    {
        this.navigator = navigator;
        transitions?.SceneChanged += RecordObjects;
        transitions?.OnTransitionTo += UpdateFault;
    }

    /// <summary>Description of the first object that has disappeared or jumped, or null.</summary>
    public string? Fault { get; private set; }

    public void Dispose()
    {
        transitions?.SceneChanged -= RecordObjects;
        transitions?.OnTransitionTo -= UpdateFault;
    }

    static bool IsLarge(SceneObject sceneObject)
    {
        if (ScreenAreas.GetArea(sceneObject) is not { } area) return false;
        var visibleSize = (Vector2.Min(area.Max, Screen.Size) - Vector2.Max(area.Min, Vector2.Zero)) / Screen.Size;
        return visibleSize is { X: > 0, Y: > 0 } && visibleSize.X * visibleSize.Y > MinArea;
    }

    static bool IsShown(Renderer renderer) => renderer.IsActiveAndEnabled && !DestroyQueue.Contains(renderer.Object);

    // Whether a finger holds the object. A held object may snap into place when it is released.
    static bool IsHeld(Renderer renderer) =>
        Pointers.Fingers.Any(pointer => pointer.Dragged.AliveOrNull() is { } dragged
            && (dragged == renderer.Object || renderer.Transform.IsDescendantOf(dragged.Transform)));

    // Whether an object has jumped on the screen. Both positions are projected with the current camera, because the camera may have moved.
    static bool HasJumped(ObjectState state)
    {
        if (state.IsHeld) return false;
        return ScreenAreas.ToPixel(state.Position) is { } oldPixel
            && ScreenAreas.ToPixel(state.Renderer.Transform.Position) is { } newPixel
            && Vector2.Distance(oldPixel, newPixel) > MinJump * Screen.Width;
    }

    // Records all visible objects. Called when a transition begins, before the scene is notified.
    void RecordObjects()
    {
        bool isDragging = Pointers.Fingers.Any(static pointer => pointer.Dragged.AliveOrNull() is not null);
        visibleObjects = [.. Scenes.FindAll<Renderer>().Where(renderer => MustStayVisible(renderer, isDragging))
            .Select(static renderer => new ObjectState(renderer, renderer.Transform.Position, IsHeld(renderer)))];
        seatedFigures = [.. Scenes.FindAll<MobbiTottle>().Where(IsSeated).Select(static figure => (figure, figure.AttachPoint))];
        camera = SubSceneSession.Current?.Camera;
        cameraPose = camera?.Pose ?? default;
    }

    bool IsSeated(MobbiTottle figure) =>
        figure is { IsAttached: true, IsDragging: false } && navigator.Owns(figure.Object) && IsLarge(figure.Object);

    bool MustStayVisible(Renderer renderer, bool isDragging)
    {
        if (renderer is not (ModelRenderer or RiggedModelRenderer) || !IsShown(renderer)) return false;
        if (!navigator.Owns(renderer.Object) || renderer.GetInParents<UiRoot>() is not null) return false;
        // When a drag ends, thought bubbles may close, and the highlight may move to another object.
        if (isDragging && (renderer is ModelRenderer { Opacity: < 1 } || renderer.GetInParents<PictureBubble>() is not null)) return false;
        return IsLarge(renderer.Object);
    }

    // Compares the visible objects with the recorded ones. Called in the same frame, after the scene was notified of the transition, so
    // that all differences are caused by the scene.
    void UpdateFault(int targetIndex)
    {
        var statesByVisibility = visibleObjects.ToLookup(static state => IsShown(state.Renderer));
        string[] vanished = [.. statesByVisibility[false].Select(static state => state.Renderer.Name).Distinct()];
        List<string> jumped = [.. statesByVisibility[true].Where(HasJumped).Select(static state => state.Renderer.Name).Distinct()];
        if (camera is not null && camera.Pose != cameraPose) jumped.Add("the camera");
        var (leaving, _) = seatedFigures.Find(static seated => seated.Figure.AttachPoint != seated.Seat);

        if (vanished.Length > 0) Fault = $"Still visible, this disappears: {string.Join(", ", vanished)}.";
        else if (jumped.Count > 0) Fault = $"Still visible, this jumps: {string.Join(", ", jumped)}.";
        else if (leaving is not null) Fault = $"Still visible, this figure leaves its seat: {leaving.Name}.";
        else Fault = null;
    }
}
