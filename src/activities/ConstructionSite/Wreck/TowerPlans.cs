namespace Mobbi.ConstructionSite;

/// <summary>Which bricks a tower is made of: the first one is always the same, and the others are drawn by chance.</summary>
static class TowerPlans
{
    /// <summary>In brick units; anything narrower is a column.</summary>
    const float PlatformWidth = 4;

    /// <summary>After this many plain platforms in a row comes an important one.</summary>
    const int MaxPlainPlatforms = 3;

    static readonly (int Template, Vector3 At)[][] boxArt =
    [
        [(25, new(0, 0, -1)), (25, new(0, 0, 1)), (9, new(0, .5f, 0)), (6, new(-1.5f, 1.5f, 0)), (2, new(0, 1.5f, 0)),
            (6, new(1.5f, 1.5f, 0))],
        [(22, new(0, 3.5f, 0)), (17, new(0, 4, 0)), (13, new(0, 7, 0))],
        [(22, new(0, 8, -1)), (22, new(0, 8, 1)), (6, new(-1.5f, 8.5f, 0)), (1, new(0, 8.5f, 0)), (6, new(1.5f, 8.5f, 0))],
        [(28, new(0, 10.5f, 0))],
    ];

    public static WreckTower.Structure GetBoxArtTowerStructure()
    {
        var plan = new WreckTower.Structure();
        foreach (var segment in boxArt)
        {
            plan.BeginSegment();
            foreach (var (template, position) in segment) plan.Add(template, position);
        }
        return plan;
    }

    /// <summary>Platforms and rows of columns in turn, under a cap.</summary>
    public static WreckTower.Structure GenerateRandomTowerStructure(IReadOnlyList<TowerBrick> templates, float width, float height)
    {
        var plan = new WreckTower.Structure();
        float reached = 0;
        int plainPlatforms = 0;
        for (bool isPlatform = true; reached < height; isPlatform = !isPlatform) reached += isPlatform ? AddPlatform() : AddColumns();
        plan.BeginSegment();
        plan.Add(Draw(static brick => brick.isCap, among: templates.Count), new(0, reached, 0));
        return plan;

        int Draw(Func<TowerBrick, bool> fits, int? among = null) =>
            Chance.Pick([.. Enumerable.Range(0, among ?? templates.Count - 1).Where(i => fits(templates[i]))]);

        float AddPlatform()
        {
            int id = Draw(brick => brick.unitSize.X >= PlatformWidth && !brick.isCap && (reached > 0 || brick.unitSize.Y != 3));
            if (reached > 0 && !templates[id].isImportant && plainPlatforms++ == MaxPlainPlatforms)
                id = Draw(static brick => brick.isImportant);
            if (templates[id].isImportant) plainPlatforms = 0;
            var size = templates[id].unitSize;
            bool isDoubled = templates[id].canBeDoubled && Chance.Happens(.5f);
            plan.BeginSegment();
            plan.Add(id, new((size.X - width) / 2, reached, isDoubled ? -size.Z / 2 : 0));
            if (isDoubled) plan.Add(id, new((size.X - width) / 2, reached, size.Z / 2));
            return size.Y;
        }

        float AddColumns()
        {
            float rowHeight = templates[Draw(static brick => brick.unitSize.X < PlatformWidth && !brick.isCap)].unitSize.Y;
            // No two shallow bricks side by side, and none to begin with.
            for (float filled = 0, previousDepth = 0; filled < width;)
            {
                int id = Draw(brick => filled + brick.unitSize.X <= width + 1 && brick.unitSize.Y == rowHeight
                    && (previousDepth > 1 || brick.unitSize.Z > 1) && (filled > 0 || brick.unitSize.X < PlatformWidth));
                var size = templates[id].unitSize;
                plan.Add(id, new(filled + (size.X - width) / 2, reached, 0));
                filled += size.X;
                previousDepth = size.Z;
            }
            return rowHeight;
        }
    }
}
