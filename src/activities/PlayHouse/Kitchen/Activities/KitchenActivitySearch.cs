namespace Mobbi.PlayHouse;

/// <summary>Finds the place in the kitchen, such as the fridge or the sink, to which a character goes next.</summary>
static class KitchenActivitySearch
{
    /// <summary>
    /// Distance from the place in front of the sink, the cooker or another appliance within which a character occupies that place, in
    /// units.
    /// </summary>
    const float WorkDistance = .36f;

    /// <summary>Penalty for a place that does not make food ready to serve. It is added to the squared distance in units.</summary>
    const float UnprocessedPenalty = 100;

    /// <summary>
    /// Returns the nearest place where a character can fetch or put down food, or null. Places that make food ready to serve are preferred.
    /// </summary>
    /// <param name="hasFood">Whether the place has to contain food. Otherwise, it has to be empty.</param>
    /// <param name="mustProcessFood">Whether the place has to make food ready to serve.</param>
    public static KitchenActivity? FindFor(KitchenCharacter character, bool hasFood, bool mustProcessFood)
    {
        return character.room.KitchenActivities.Where(IsSuitable).MinBy(GetCost);

        bool IsSuitable(KitchenActivity activity)
        {
            if (!activity.IsInActiveArea || IsSomebodyElseAt(activity, character)) return false;
            if (mustProcessFood && !activity.IsProcessingFood) return false;
            return hasFood ? activity.Food is not null && character.CanFetchFrom(activity) : activity.Food is null;
        }

        float GetCost(KitchenActivity activity)
        {
            float squaredDistance = Vector3.DistanceSquared(character.Transform.Position, activity.FloorMark.Position);
            return squaredDistance + activity.DistancePenalty + (activity.IsProcessingFood ? 0 : UnprocessedPenalty);
        }
    }

    static bool IsSomebodyElseAt(KitchenActivity activity, KitchenCharacter character) => Array.Exists(activity.room.KitchenCharacters,
        other => other != character && Vector3.Distance(other.Transform.Position, activity.FloorMark.Position) < WorkDistance);
}
