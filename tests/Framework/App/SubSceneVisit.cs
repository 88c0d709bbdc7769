using static Toybox.Framework.Tests.TestActivity;

namespace Toybox.Framework.Tests;

/// <summary>Successive events of one sub-scene, from the moment when the player enters it.</summary>
sealed record SubSceneVisit(string SubScene, List<SubSceneEvent> Events)
{
    /// <summary>Whether the player has left the sub-scene again. The view need not have reached it before.</summary>
    public bool IsComplete => Events is [SubSceneEvent.Entered, SubSceneEvent.Left]
        or [SubSceneEvent.Entered, SubSceneEvent.Reached, SubSceneEvent.Left];

    public override string ToString() => $"{SubScene}: {string.Join(", ", Events)}";

    /// <summary>Groups the events of an activity by visit. Events that belong to no visit begin a group of their own.</summary>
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
