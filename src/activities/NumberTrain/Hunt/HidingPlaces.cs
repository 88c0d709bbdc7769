namespace Mobbi.SeasonalHunt;

/// <summary>Picks random hiding places for the items of the hidden-object game.</summary>
static class HidingPlaces
{
    /// <summary>Distance below which two hiding places are too close together, in units.</summary>
    const float CrowdedDistance = 25;

    /// <summary>Maximum number of attempts to pick hiding places that are not too close together.</summary>
    const int MaxTries = 100;

    /// <summary>
    /// Picks random hiding places without duplicates, sorted from left to right. Avoids three places in a row that are close together, if
    /// possible.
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
