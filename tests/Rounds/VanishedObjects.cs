using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.Thoughts;

namespace Toybox.Rounds;

/// <summary>
/// Finds what a place takes away or moves when it hears that the child sets out for elsewhere, and whom it makes get up: all stay as they
/// are until they are out of sight. Panels may go at once, with all that is on them. If a finger lets something go then, a thought may
/// burst and a glow go on to the next thing: that may be what they have asked for.
/// </summary>
sealed class VanishedObjects : IDisposable
{
    readonly record struct ObjectState(Renderer Renderer, Vector3 Position, bool IsHeld);

    // Of the picture. Nobody misses a spark.
    const float MinArea = .01f;

    // Of the picture's width. Whoever stops in the middle of a gesture may sway as much.
    const float Jump = .02f;

    readonly Tour tour;
    readonly TransitionSystem? row = TransitionSystem.Instance.OrNull();
    List<ObjectState> visibleObjects = [];
    List<(MobbiTottle Figure, AttachPoint? Seat)> seated = [];
    SubSceneCamera? camera;
    CameraPose pose;

    public VanishedObjects(Tour tour)
    {
        this.tour = tour;
        row?.SceneChanged += RecordObjects;
        row?.OnTransitionTo += Compare;
    }

    /// <summary>What has happened, in words; none if all is well.</summary>
    public string? Fault { get; private set; }

    public void Dispose()
    {
        row?.SceneChanged -= RecordObjects;
        row?.OnTransitionTo -= Compare;
    }

    static bool IsLarge(SceneObject sceneObject)
    {
        if (Visibility.AreaOf(sceneObject) is not { } area) return false;
        var size = (Vector2.Min(area.Max, Screen.Size) - Vector2.Max(area.Min, Vector2.Zero)) / Screen.Size;
        return size is { X: > 0, Y: > 0 } && size.X * size.Y > MinArea;
    }

    static bool IsThere(Renderer renderer) => renderer.IsActiveAndEnabled && !World.IsBeingDestroyed(renderer.Object);

    // What a finger lets go may click in somewhere, as at any other time.
    static bool IsHeld(Renderer renderer) =>
        Pointers.Fingers.Any(pointer => pointer.Dragged.OrNull() is { } held
            && (held == renderer.Object || renderer.Transform.IsDescendantOf(held.Transform)));

    // Both as the camera sees them now: it may itself be on its way back to where it rests.
    static bool HasJumped(ObjectState seen) => !seen.IsHeld && Visibility.PixelOf(seen.Position) is { } from
        && Visibility.PixelOf(seen.Renderer.Transform.Position) is { } to && Vector2.Distance(from, to) > Jump * Screen.Width;

    // Before the place hears of it.
    void RecordObjects()
    {
        bool isHolding = Pointers.Fingers.Any(static pointer => pointer.Dragged.OrNull() is not null);
        visibleObjects =
            [.. Scenes.FindAll<Renderer>().Where(renderer => renderer is ModelRenderer or RiggedModelRenderer && IsThere(renderer)
            && tour.Owns(renderer.Object) && renderer.GetAbove<UiRoot>() is null
            && !(isHolding && (renderer is ModelRenderer { Opacity: < 1 } || renderer.GetAbove<PictureBubble>() is not null))
            && IsLarge(renderer.Object))
            .Select(static renderer => new ObjectState(renderer, renderer.Transform.Position, IsHeld(renderer)))];
        seated = [.. Scenes.FindAll<MobbiTottle>().Where(figure => figure is { IsAttached: true, IsDragging: false }
            && tour.Owns(figure.Object) && IsLarge(figure.Object)).Select(static figure => (figure, figure.AttachPoint))];
        camera = SubSceneSession.Current?.Camera;
        pose = camera?.Pose ?? default;
    }

    // In the same moment, so that nothing can have ended or moved by itself.
    void Compare(int goal)
    {
        var gone = visibleObjects.ToLookup(static thing => !IsThere(thing.Renderer));
        List<string> jumps = [.. gone[false].Where(HasJumped).Select(static thing => thing.Renderer.Name).Distinct()];
        if (camera is not null && camera.Pose != pose) jumps.Add("the camera");
        Fault = gone[true].Any()
            ? $"Still in view, this vanishes: {string.Join(", ", gone[true].Select(static thing => thing.Renderer.Name).Distinct())}."
            : jumps.Count > 0 ? $"Still in view, this jumps: {string.Join(", ", jumps)}."
            : seated.Find(static one => one.Figure.AttachPoint != one.Seat) is { Figure.Name: { } name }
                ? $"Still in view, somebody leaves his place: {name}." : null;
    }
}
