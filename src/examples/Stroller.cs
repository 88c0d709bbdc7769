/*
 * Sends a figure to random places by way of its Walker, while the Actor's clip player shows
 * walking or a pastime. OnStarted fetches both before it runs Stroll, which loops without end:
 * pick a goal, walk, pause.
 */
namespace Toybox.Examples;

/// <summary>Strolls about, stops to look around, waves now and then, and strolls on.</summary>
public sealed class Stroller : Component
{
    /// <summary>
    /// Idling stands twice, so an even pick takes it half the time.
    /// </summary>
    static readonly Clip[] pastimes = [FigureClips.Idling, FigureClips.Idling, FigureClips.Waving, FigureClips.Celebrating];

    Walker? walker;
    ClipPlayer? player;

    protected override void OnStarted()
    {
        (walker, player) = (this.Get<Walker>(), this.Get<Actor>()!.Player);
        Run(Stroll());
    }

    IEnumerator<Wait> Stroll()
    {
        var area = WalkArea.Of(Object.Scene)!;
        while (true)
        {
            var way = Chance.InCircle() * 14;
            var goal = Transform.Position + new Vector3(way.X, 0, way.Y);
            if (!area.IsFree(goal) || IsTaken(goal)) goal = Transform.Position;
            else
            {
                walker!.Destination = goal;
                player!.Play(FigureClips.Walking);
                // A path still being worked out counts as walking, or the loop could end before
                // the first step.
                while (walker.IsPathPending || walker.HasPath)
                {
                    player.Speed = walker.Velocity.Length() / Grid.WalkPace;
                    yield return Wait.Frame;
                }
                player.Play(Chance.Pick(pastimes));
                yield return Wait.Seconds(Chance.Between(.8f, 3));
            }
            // Also reached when a goal is refused; without it, repeated refusals would never give
            // the frame back.
            yield return Wait.Frame;
        }
    }

    // Nobody wants to stand where somebody else will be.
    bool IsTaken(Vector3 place)
    {
        // Compares destinations, not present positions. With a radius of .4, goals must be 1.4
        // apart.
        foreach (var other in Object.Scene.FindAll<Walker>())
            if (other != walker && Vector3.Distance(other.Destination, place) < 2 * other.Radius + .6f) return true;
        return false;
    }
}
