namespace Toybox.Toys.Motion;

/// <summary>Maps the animator states of figures to animation clips for four-legged animals.</summary>
public static class QuadrupedClips
{
    const string SeatedPrefix = "Sitting-";

    /// <summary>Returns the animal clip for an animator state of a figure, or null to keep the figure's clip.</summary>
    internal static Clip? FindClip(AnimatorState state)
    {
        if (state.Clip.Name is "Sitting-Idling" or "Sitting-Holding") return AnimalTricks.Sitting;
        bool isSeated = state.Clip.Name.StartsWith(SeatedPrefix, StringComparison.Ordinal);
        var clip = FindStandingClip(state.Name);
        return isSeated ? clip?.OnHaunches() : clip;
    }

    static Clip? FindStandingClip(string stateName) => stateName switch
    {
        "Idling" => AnimalClips.Idle,
        "Walking" or "Walking-Holding" => AnimalGaits.Walk,
        "Hanging" or "Hanging-Holding" => AnimalFlightClips.Hanging,
        "Falling" => AnimalFlightClips.Falling,
        "Landing" => AnimalFlightClips.Land,
        "Hopping" or "Jumping" or "StandingUp" => AnimalGaits.Hop,
        "Eating" or "PickingUp" => AnimalClips.Meal,
        "Sitting-Eating" or "Sitting-Drinking" => AnimalClips.MealAtTable,
        "Waving" or "Sitting-Waving" or "Laughing" or "Sitting-Laughing" => AnimalClips.Calling,
        "Happy" => AnimalMoodClips.Wagging,
        "Catching" => AnimalTricks.Begging,
        "ThrowItem" => AnimalClips.Calling,
        "Celebrating" or "Sitting-Celebrating" or "Sitting-Celebrating-Train" or "Sitting-LaughCelebrating-Train" or "Disco-Poses"
            or "Glitterstep" or "Twisting" or "Sitting-Twisting" => AnimalClips.Dancing,
        "Fretting" or "Sitting-Fretting" or "Sitting-Fretting-Train" or "Freaking" => AnimalClips.Cowering,
        "Sleeping" => AnimalSleepClips.Sleeping,
        "FallingAsleep" => AnimalSleepClips.FallingAsleep,
        "WakingUp" => AnimalSleepClips.WakingUp,
        "Flying" => AnimalFlightClips.Flying,
        _ => null,
    };
}
