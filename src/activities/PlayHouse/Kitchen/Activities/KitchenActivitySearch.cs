namespace Mobbi.PlayHouse;

/// <summary>Finds the next place for a character to go to in the kitchen, such as the fridge or the sink.</summary>
static class KitchenActivitySearch
{
    /// <summary>
    /// Maximum distance from the spot in front of an appliance at which a character counts as occupying that spot, in units.
    /// </summary>
    const float WorkDistance = .36f;

    /// <summary>Penalty for places that do not make food ready to serve. Added to the squared distance in units.</summary>
    const float UnprocessedPenalty = 100;

    /// <summary>
    /// Returns the nearest place where a character can fetch or put down food, or null. Prefers places that make food ready to serve.
    /// </summary>
    /// <param name="hasFood">True to find a place with food, false to find an empty one.</param>
    /// <param name="mustProcessFood">Whether to consider only places that make food ready to serve.</param>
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
