namespace Mobbi.ConstructionSite;

/// <summary>Generator for the plans of the towers. The first tower is always the same, and all others are random.</summary>
static class TowerPlans
{
    /// <summary>Minimum width of a platform in a tower, in brick units. Narrower bricks are columns.</summary>
    const float PlatformWidth = 4;

    /// <summary>
    /// Maximum number of consecutive plain platforms in a random tower before an important one (<see cref="TowerBrick.isImportant"/>) is
    /// forced.
    /// </summary>
    const int MaxPlainPlatforms = 3;

    // Bricks of each segment of the first tower. The template is an index into TowerBrickKinds.All, and the position is in brick units.
    static readonly (int Template, Vector3 Position)[][] boxArt =
    [
        [
            (25, new(0, 0, -1)),
            (25, new(0, 0, 1)),
            (9, new(0, .5f, 0)),
            (6, new(-1.5f, 1.5f, 0)),
            (2, new(0, 1.5f, 0)),
            (6, new(1.5f, 1.5f, 0)),
        ],
        [
            (22, new(0, 3.5f, 0)),
            (17, new(0, 4, 0)),
            (13, new(0, 7, 0)),
        ],
        [
            (22, new(0, 8, -1)),
            (22, new(0, 8, 1)),
            (6, new(-1.5f, 8.5f, 0)),
            (1, new(0, 8.5f, 0)),
            (6, new(1.5f, 8.5f, 0)),
        ],
        [
            (28, new(0, 10.5f, 0)),
        ],
    ];

    /// <summary>Returns the plan of the first tower.</summary>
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

    /// <summary>Returns the plan of a random tower: platforms and rows of columns in turn, and a roof.</summary>
    /// <param name="width">Width of the tower, in brick units.</param>
    /// <param name="height">Minimum height of the tower without its roof, in brick units.</param>
    public static WreckTower.Structure GenerateRandomTowerStructure(IReadOnlyList<TowerBrick> templates, float width, float height) =>
        new RandomTowerPlanner(templates, width).CreatePlan(height);

    /// <summary>Builder for the plan of a random tower, which grows from the ground up.</summary>
    sealed class RandomTowerPlanner(IReadOnlyList<TowerBrick> templates, float width)
    {
        /// <summary>Height of the bricks that are too tall for the ground floor, in brick units.</summary>
        const float TallBrickHeight = 3;

        readonly WreckTower.Structure plan = new();
        float reachedHeight;
        int plainPlatforms;

        // Index of the last prefab, which is the roof.
        int RoofIndex => templates.Count - 1;

        public WreckTower.Structure CreatePlan(float minHeight)
        {
            bool isPlatform = true;
            while (reachedHeight < minHeight)
            {
                reachedHeight += isPlatform ? AddPlatform() : AddColumns();
                isPlatform = !isPlatform;
            }
            plan.BeginSegment();
            plan.Add(PickTemplateIndex(static brick => brick.isCap, includesRoof: true), new(0, reachedHeight, 0));
            return plan;
        }

        // Returns the index of a random brick prefab that fits.
        int PickTemplateIndex(Func<TowerBrick, bool> fits, bool includesRoof = false)
        {
            var candidates = Enumerable.Range(0, includesRoof ? templates.Count : RoofIndex);
            return GameRandom.Pick([.. candidates.Where(i => fits(templates[i]))]);
        }

        // Adds a platform to the tower, or two platforms one behind the other. Returns its height.
        float AddPlatform()
        {
            int templateIndex = PickPlatformIndex();
            var size = templates[templateIndex].unitSize;
            bool isDoubled = templates[templateIndex].canBeDoubled && GameRandom.Happens(.5f);
            float x = (size.X - width) / 2;
            plan.BeginSegment();
            plan.Add(templateIndex, new(x, reachedHeight, isDoubled ? -size.Z / 2 : 0));
            if (isDoubled) plan.Add(templateIndex, new(x, reachedHeight, size.Z / 2));
            return size.Y;
        }

        int PickPlatformIndex()
        {
            bool isGroundFloor = reachedHeight == 0;
            int templateIndex = PickTemplateIndex(brick => IsPlatform(brick) && (!isGroundFloor || brick.unitSize.Y != TallBrickHeight));
            bool isImportant = templates[templateIndex].isImportant;
            if (isImportant) plainPlatforms = 0;
            if (isImportant || isGroundFloor) return templateIndex;
            if (plainPlatforms < MaxPlainPlatforms)
            {
                plainPlatforms++;
                return templateIndex;
            }
            plainPlatforms = 0;
            return PickTemplateIndex(static brick => brick.isImportant);
        }

        static bool IsPlatform(TowerBrick brick) => brick.unitSize.X >= PlatformWidth && !brick.isCap;

        // Adds a row of columns with the same height to the tower. Returns this height.
        float AddColumns()
        {
            int firstIndex = PickTemplateIndex(static brick => brick.unitSize.X < PlatformWidth && !brick.isCap);
            float rowHeight = templates[firstIndex].unitSize.Y;
            float filledWidth = 0;
            float previousDepth = 0;
            while (filledWidth < width)
            {
                int templateIndex = PickTemplateIndex(FitsNext);
                var size = templates[templateIndex].unitSize;
                plan.Add(templateIndex, new(filledWidth + (size.X - width) / 2, reachedHeight, 0));
                filledWidth += size.X;
                previousDepth = size.Z;
            }
            return rowHeight;

            bool FitsNext(TowerBrick brick)
            {
                bool fitsRow = filledWidth + brick.unitSize.X <= width + 1 && brick.unitSize.Y == rowHeight;
                // Shallow bricks cannot be the first brick of a row, and cannot be adjacent to each other.
                bool isDeepEnough = previousDepth > 1 || brick.unitSize.Z > 1;
                bool isNarrowEnough = filledWidth > 0 || brick.unitSize.X < PlatformWidth;
                return fitsRow && isDeepEnough && isNarrowEnough;
            }
        }
    }
}
