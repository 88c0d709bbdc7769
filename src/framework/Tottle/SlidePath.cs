using Mobbi.Paths;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Interactions;

/// <summary>The way down a slide.</summary>
/// <example when="Rides and drives" seen="SoundsOfSummer/Pool">`SlidePath` with a `WayPath`; `SlideAlongPath(figure, seconds)`</example>
public class SlidePath : Component
{
    public WayPath path = null!;

    /// <summary>Lets a figure slide down. If it has something better to do, nothing happens.</summary>
    /// <inheritdoc cref="SlideAlongPathState"/>
    public void SlideAlongPath(MobbiTottle tottle, float duration, Action? doOnComplete = null, Action? doAlways = null) =>
        tottle.TrySetState(new SlideAlongPathState(path, duration, doOnComplete, doAlways));
}
