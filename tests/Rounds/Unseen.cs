namespace Toybox.Rounds;

/// <summary>
/// Notes what would answer a finger, but has not once been in the picture with nothing before it. Some of that is so on purpose: what waits
/// in a box, what comes next, and the land along a way.
/// </summary>
sealed class Unseen
{
    // Frames between two looks, and by how much of its width a wide phone shows more to each side.
    const int Every = 30;
    const float Wider = 1 / 6f;

    readonly Dictionary<SceneObject, string?> hidden = [];

    public Unseen(Sitting sitting) => sitting.Stepped += () =>
    {
        if (Time.Frame % Every == 0 && sitting.Tour.IsHere) Look(sitting.Tour);
    };

    public IEnumerable<string> Things =>
        from thing in hidden where thing.Value is not null && thing.Key.IsActiveInHierarchy select $"{thing.Key.Name}: {thing.Value}";

    void Look(Tour tour)
    {
        foreach (var shape in Scenes.FindAll<Collider>())
            if (shape.IsRunning && Pointers.ListenerAbove<IPointerListener>(shape.Object) is { } thing && tour.Owns(thing)
                && !Pointers.IsBackdrop(thing) && hidden.GetValueOrDefault(thing, "") is not null)
                hidden[thing] = IsBeside(thing) ? null : Looks.Reach(thing, isStrict: false, out _);
    }

    static bool IsBeside(SceneObject thing) =>
        Looks.AreaOf(thing) is { Centre: var spot } && spot.Y >= 0 && spot.Y < Screen.Height
        && (spot.X < 0 ? -spot.X : spot.X - Screen.Width) is > 0 and var away && away < Wider * Screen.Width;
}
