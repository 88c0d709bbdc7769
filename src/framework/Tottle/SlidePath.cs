using Mobbi.Paths;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.Interactions;

/// <summary>Chute of a slide, along which figures slide down.</summary>
/// <example section="Vehicles and rides" seen="SoundsOfSummer/Pool">
/// Add it beside a `WayPath`, then call `SlideAlongPath(figure, seconds)`
/// </example>
public class SlidePath : Component
{
    public WayPath path = null!;

    /// <summary>Makes a figure slide along this path. Has no effect if the figure's current state does not allow it.</summary>
    /// <inheritdoc cref="SlideAlongPathState"/>
    public void SlideAlongPath(MobbiTottle tottle, float duration, Action? doOnComplete = null, Action? doAlways = null) =>
        tottle.TrySetState(new SlideAlongPathState(path, duration, doOnComplete, doAlways));
}
