namespace Toybox.Rounds;

/// <summary>
/// Finds what a place switches off when it hears that the child sets out for elsewhere: all that stands there stays until it is out of
/// sight. Panels may go at once, with all that is on them.
/// </summary>
sealed class Vanished : IDisposable
{
    // Of the picture. Nobody misses a spark.
    const float Least = .01f;

    readonly Tour tour;
    readonly TransitionSystem? row = TransitionSystem.Instance.OrNone();
    List<Renderer> seen = [];

    public Vanished(Tour tour)
    {
        this.tour = tour;
        row?.SceneChanged += Look;
        row?.OnTransitionTo += Compare;
    }

    /// <summary>Their names.</summary>
    public List<string> Things { get; private set; } = [];

    public void Dispose()
    {
        row?.SceneChanged -= Look;
        row?.OnTransitionTo -= Compare;
    }

    static bool IsLarge(SceneObject thing)
    {
        if (Looks.AreaOf(thing) is not { } area) return false;
        var size = (Vector2.Min(area.High, Screen.Size) - Vector2.Max(area.Low, Vector2.Zero)) / Screen.Size;
        return size is { X: > 0, Y: > 0 } && size.X * size.Y > Least;
    }

    // Before the place hears of it.
    void Look() => seen = [.. Scenes.FindAll<Renderer>().Where(look => look is ModelRenderer or PuppetRenderer && look.IsRunning
        && tour.Owns(look.Object) && look.GetAbove<UiRoot>() is null && IsLarge(look.Object))];

    // In the same moment, so that nothing can have ended by itself.
    void Compare(int goal) => Things = [.. seen.Where(static look => !look.IsRunning).Select(static look => look.Name).Distinct()];
}
