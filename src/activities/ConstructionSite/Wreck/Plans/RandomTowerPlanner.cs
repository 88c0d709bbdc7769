namespace Mobbi.ConstructionSite;

/// <summary>Generates a random tower plan from the ground up: alternating platforms and rows of columns, with a roof on top.</summary>
/// <param name="width">Width of the tower, in brick units.</param>
sealed class RandomTowerPlanner(IReadOnlyList<TowerBrick> templates, float width)
{
    /// <summary>
    /// Maximum number of successive plain platforms. After that, an important one (<see cref="TowerBrick.isImportant"/>) follows.
    /// </summary>
    const int MaxPlainPlatforms = 3;

    /// <summary>Height of bricks that are too tall for the ground floor, in brick units.</summary>
    const float TallBrickHeight = 3;

    /// <summary>Maximum amount by which a row of columns can be wider than the tower, in brick units.</summary>
    const float MaxOverhang = 1;

    readonly WreckTower.Structure plan = new();

    /// <summary>Current height of the tower, in brick units.</summary>
    float top;

    int plainPlatforms;

    /// <summary>Generates a random tower plan with a minimum height in brick units, excluding the roof.</summary>
    public WreckTower.Structure CreatePlan(float minHeight)
    {
        for (bool isPlatformNext = true; top < minHeight; isPlatformNext = !isPlatformNext)
        {
            if (isPlatformNext) AddPlatform();
            else AddColumns();
        }
        plan.BeginSegment();
        plan.Add(PickTemplate(static brick => brick.isCap), new(0, top, 0));
        return plan;
    }

    /// <summary>Adds a platform to the top of the tower, or two platforms one behind the other.</summary>
    void AddPlatform()
    {
        int templateIndex = PickPlatform();
        var template = templates[templateIndex];
        var size = template.unitSize;
        bool isDoubled = template.canBeDoubled && GameRandom.Happens(.5f);
        float x = (size.X - width) / 2;
        plan.BeginSegment();
        plan.Add(templateIndex, new(x, top, isDoubled ? -size.Z / 2 : 0));
        if (isDoubled) plan.Add(templateIndex, new(x, top, size.Z / 2));
        top += size.Y;
    }

    int PickPlatform()
    {
        bool isGroundFloor = top == 0;
        int templateIndex = PickTemplate(brick => IsPlatform(brick) && (!isGroundFloor || brick.unitSize.Y != TallBrickHeight));
        if (templates[templateIndex].isImportant) plainPlatforms = 0;
        else if (!isGroundFloor) plainPlatforms++;
        return plainPlatforms > MaxPlainPlatforms ? PickImportantPlatform() : templateIndex;
    }

    int PickImportantPlatform()
    {
        plainPlatforms = 0;
        return PickTemplate(static brick => brick.isImportant);
    }

    /// <summary>Returns the index of a random brick prefab that satisfies a condition.</summary>
    int PickTemplate(Func<TowerBrick, bool> fits) =>
        GameRandom.Pick([.. Enumerable.Range(0, templates.Count).Where(i => fits(templates[i]))]);

    static bool IsPlatform(TowerBrick brick) => !brick.isCap && brick.unitSize.X >= TowerBrickType.PlatformWidth;

    /// <summary>Adds a row of columns of equal height to the top of the tower.</summary>
    void AddColumns()
    {
        float rowHeight = templates[PickTemplate(IsColumn)].unitSize.Y;
        float filledWidth = 0;
        float previousDepth = 0;
        while (filledWidth < width)
        {
            int templateIndex = PickTemplate(FitsNext);
            var size = templates[templateIndex].unitSize;
            plan.Add(templateIndex, new(filledWidth + (size.X - width) / 2, top, 0));
            filledWidth += size.X;
            previousDepth = size.Z;
        }
        top += rowHeight;

        bool FitsNext(TowerBrick brick)
        {
            bool fitsRow = !brick.isCap && brick.unitSize.Y == rowHeight && filledWidth + brick.unitSize.X <= width + MaxOverhang;
            // Shallow bricks cannot be the first brick of a row, and cannot be adjacent to each other.
            bool isDeepEnough = previousDepth > 1 || brick.unitSize.Z > 1;
            bool canBeHere = filledWidth > 0 || IsColumn(brick);
            return fitsRow && isDeepEnough && canBeHere;
        }
    }

    static bool IsColumn(TowerBrick brick) => !brick.isCap && brick.unitSize.X < TowerBrickType.PlatformWidth;
}
