using Mobbi.UI;
using static Mobbi.Farm.DayNightCycle.SkyState;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.Farm;

/// <summary>Main scene of the farm play set. Sets up the day-night cycle shared by its five sub-scenes.</summary>
sealed class FarmScene : ActivityScene
{
    const int Barnyard = 0;

    // State of the sky, and position of the sun or the moon, indexed by scene. The sky is 16 units wide and 9 units high, with the origin
    // at its centre.
    static readonly (DayNightCycle.SkyState Sky, Vector3 SunOrMoonPosition)[] skies =
    [
        (Day, new(-3.3f, 3.1f, 0)),
        (Day, new(-4.8f, 3.3f, 0)),
        (Day, new(5.4f, 3.4f, 0)),
        (Day, new(7, 3.3f, 0)),
        (Night, new(6, 3.1f, 0)),
    ];

    static readonly Vector2[] stars = [new(-7, 1.9f), new(-5.2f, 4), new(-2.3f, 2), new(.9f, 4.1f), new(3.9f, 1.9f), new(7.4f, 1.7f)];

    protected override void Build()
    {
        var belowTheHills = new Vector3(-2, -4, 0);
        var cycle = Add<DayNightCycle>(name: "Day and night");
        cycle.transitionSystem = Transitions;
        cycle.sceneSkyChoices = [.. skies.Select(place => place.Sky)];
        cycle.shownPositionPerScene = [.. skies.Select(place => place.SunOrMoonPosition)];
        cycle.hiddenSkyPosition = Add("Hidden sky position", belowTheHills).Transform;
        cycle.sun = Add("Sun position", belowTheHills).Transform;
        cycle.moon = Add("Moon position", skies[^1].SunOrMoonPosition).Transform;
        cycle.nightStars = [.. stars.Select(star => Add("Star position", new(star, 0)).Transform)];
        cycle.aSource = cycle.Add<SoundSource>();

        // In the barnyard, the sun rises later, when the rooster crows.
        cycle.delayedTransitionScenes = [Barnyard];
        Transitions.OnTransitionTo += _ => cycle.HandleTransitionChange();
        this.AddLearningGoalsPopup(MobbiIAPProductID.Farm, CareForNature, CareForOthers, LearnToFocus, PlayOutRoutines);
    }
}
