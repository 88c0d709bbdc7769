namespace Mobbi.SeasonalHunt;

/// <summary>Chooses the places at which the items of the hidden-object game are hidden.</summary>
static class HidingPlaces
{
    /// <summary>Distance below which two hiding places count as too close together, in units.</summary>
    const float CrowdedDistance = 25;

    /// <summary>Maximum number of attempts to find a random selection of hiding places that are not too close together.</summary>
    const int MaxTries = 100;

    /// <summary>
    /// Returns a random selection of hiding places from left to right, without duplicates. If possible, no three consecutive places are
    /// close together.
    /// </summary>
    public static SeasonalItemHider[] Choose(IReadOnlyList<SeasonalItemHider> all, int count)
    {
        SeasonalItemHider[] chosen = [];
        for (int attempt = 0; attempt < MaxTries; attempt++)
        {
            var indices = RandomExtension.GetRandomNumbers(count, all.Count, allowRepeat: false);
            chosen = [.. indices.Select(index => all[index]).OrderBy(static hider => hider.Transform.Position.X)];
            if (!HasCrowdedPlace(chosen)) break;
        }
        return chosen;
    }

    static bool HasCrowdedPlace(SeasonalItemHider[] hiders)
    {
        for (int i = 1; i < hiders.Length - 1; i++)
        {
            float x = hiders[i].Transform.Position.X;
            float distanceToLeft = x - hiders[i - 1].Transform.Position.X;
            float distanceToRight = hiders[i + 1].Transform.Position.X - x;
            if (distanceToLeft < CrowdedDistance && distanceToRight < CrowdedDistance) return true;
        }
        return false;
    }
}
