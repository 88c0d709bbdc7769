namespace Mobbi.ConstructionSite;

/// <summary>Finds a free spot for a brick in the row of loose bricks in front of the house.</summary>
sealed class LooseBrickRow(BuildItKiroBrick brick, BuildItBuildBlueprint blueprint)
{
    /// <summary>Gap between adjacent bricks in the row, in units.</summary>
    public const float Clearance = .08f;

    readonly BuildItKiroBrick[] others =
        [.. blueprint.buildComponenets.OfType<BuildItKiroBrick>().Where(other => other != brick && IsInRow(other))];

    /// <summary>
    /// Returns the x coordinate of a random free spot next to another brick. If the row is full, returns that of a brick with free pegs, on
    /// which the brick can lie without rolling off.
    /// </summary>
    public float FindFreeX()
    {
        float min = BuildItController.Instance.RowStart;
        float max = blueprint.RowEnd;
        if (others.Length == 0) return GameRandom.Range(min, max);
        var freePlaces = FindFreePlaces(min, max);
        if (freePlaces.Count > 0) return GameRandom.Pick(freePlaces);
        var support = FindSupport((min + max) / 2);
        return support?.RowX ?? GameRandom.Range(min, max);
    }

    /// <summary>Returns all x coordinates where the brick fits into the row right next to another brick.</summary>
    List<float> FindFreePlaces(float min, float max)
    {
        const float Tolerance = .04f;
        List<float> freePlaces = [];
        foreach (var neighbour in others)
        {
            AddIfFree(neighbour.RowX - GetSpacing(neighbour));
            AddIfFree(neighbour.RowX + GetSpacing(neighbour));
        }
        return freePlaces;

        void AddIfFree(float x)
        {
            bool isInRow = x > min - Tolerance && x < max + Tolerance;
            if (isInRow && Array.TrueForAll(others, other => IsBeside(other, x))) freePlaces.Add(x);
        }

        bool IsBeside(BuildItKiroBrick other, float x) => MathF.Abs(x - other.RowX) > GetSpacing(other) - Tolerance;
    }

    /// <summary>Returns the distance between the centres of the brick and another brick when they lie side by side, in units.</summary>
    float GetSpacing(BuildItKiroBrick other) => (brick.Width + other.Width) / 2 + Clearance;

    /// <summary>Returns the brick with free pegs on top that is nearest to an x coordinate, or null if there is none.</summary>
    BuildItKiroBrick? FindSupport(float x)
    {
        return others.Where(other => other.pegs.Length > 0 && !IsCovered(other)).MinBy(other => MathF.Abs(other.RowX - x));

        bool IsCovered(BuildItKiroBrick support) =>
            Array.Exists(others, other => other != support && MathF.Abs(other.RowX - support.RowX) < brick.Width / 2);
    }

    static bool IsInRow(BuildItKiroBrick other) => other.LandingX is not null || other.IsLooseBrick();
}
