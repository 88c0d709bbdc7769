using static Toybox.Framework.Tests.TestActivity;

namespace Toybox.Framework.Tests;

/// <summary>A player's visit to a sub-scene, with its transition events in chronological order.</summary>
sealed record SubSceneVisit(string SubScene, List<SubSceneEvent> Events)
{
    /// <summary>Whether the player has entered and left the sub-scene, even if they turned back before the view arrived.</summary>
    public bool IsComplete => Events is [SubSceneEvent.Entered, SubSceneEvent.Left]
        or [SubSceneEvent.Entered, SubSceneEvent.Reached, SubSceneEvent.Left];

    public override string ToString() => $"{SubScene}: {string.Join(", ", Events)}";

    /// <summary>Groups the events of an activity by visit. Events outside a visit start a separate group.</summary>
    public static List<SubSceneVisit> Split(List<(string SubScene, SubSceneEvent Event)> events)
    {
        var visits = new List<SubSceneVisit>();
        foreach (var (subScene, subSceneEvent) in events)
        {
            bool isNewVisit = visits.Count == 0 || visits[^1].SubScene != subScene || subSceneEvent == SubSceneEvent.Entered;
            if (isNewVisit) visits.Add(new(subScene, []));
            visits[^1].Events.Add(subSceneEvent);
        }
        return visits;
    }
}
