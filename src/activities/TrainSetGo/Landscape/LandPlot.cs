namespace Mobbi.TrainSetGo;

/// <summary>
/// Plot of land along the railway line, a third of a section wide: flowers in front, then the track, open ground, a landmark, and hills
/// with trees. Its layout is created once, on any thread, and reused whenever the plot is shown.
/// </summary>
sealed class LandPlot
{
    public const int Width = 24;
    public const int Count = (int)Railway.LoopLength / Width;

    const int PlotsPerSection = (int)Railway.SectionLength / Width;

    static readonly Lazy<LandPlot>[] plots = [.. Enumerable.Range(0, Count).Select(static index => new Lazy<LandPlot>(() => new(index)))];

    static readonly Toy track =
        new() { Name = "Track", Role = RenderRole.Backdrop, Model = Model.Create(static mesh => mesh.AddStraightTrack(Width + .1f)) };

    readonly List<PlacedToy> placedToys = [];
    readonly int index;
    readonly Random random;
    volatile bool hasMeshes;

    LandPlot(int index)
    {
        this.index = index;
        random = new(index);
        int section = index / PlotsPerSection;
        // Side of the section on which the plot is: -1 (left), 0 (middle) or 1 (right).
        int side = index % PlotsPerSection - 1;
        // The middle of a section can be occupied by a station or by another place beside the line.
        bool isMiddleTaken = Railway.Stations.Contains(section) || WaysidePlaces.HasPlaceInSection(section);
        AddGround();
        if (side != 0) AddLandmark(RegionMap.CreateLandmarks(section, side), x: side * (isMiddleTaken ? 3 : -6), side);
        var region = RegionMap.GetRegion(section);
        AddTrees(ridge: 0, size: .6f, region.HillObjects());
        AddTrees(ridge: 1, size: .5f, region.HillObjects());
        if (!isMiddleTaken) AddFlowers(region.GroundCover(), side: 0);
        else if (side != 0) AddFlowers(region.GroundCover(), side);
    }

    public IReadOnlyList<PlacedToy> Toys => placedToys;

    float CentreX => GetCentreX(index);

    public static float GetCentreX(int index) => (index + .5f) * Width;

    /// <summary>
    /// Returns the index of the plot of land at an x coordinate. Beyond the ends of the line, the index is out of range; see <see
    /// cref="WrapIndex"/>.
    /// </summary>
    public static int GetIndexAt(float x) => (int)MathF.Floor(x / Width);

    /// <summary>Returns the plot of land with an index, which is wrapped if it is beyond the ends of the line.</summary>
    public static LandPlot Get(int index) => plots[WrapIndex(index)].Value;

    /// <summary>Wraps the index of a plot of land around the ends of the line, to the range from 0 to <see cref="Count"/> - 1.</summary>
    public static int WrapIndex(int index) => (index % Count + Count) % Count;

    /// <summary>
    /// Builds the meshes of the plot's objects in advance, so that the frame in which the plot comes into view is not delayed.
    /// </summary>
    public void BuildMeshes()
    {
        if (hasMeshes) return;
        foreach (var toy in placedToys.Select(static placed => placed.Toy).Distinct())
        {
            foreach (var model in toy.RiggedModel?.Parts.Select(static part => part.Model) ?? [toy.Model!])
            {
                foreach (var level in Enum.GetValues<DetailLevel>()) BuildMesh(model, level);
            }
        }
        hasMeshes = true;

        // The mesh is built when the model first returns it.
        static void BuildMesh(Model model, DetailLevel level) => _ = model[level];
    }

    public SceneObject Instantiate(Transform land)
    {
        var ground = land.Object.AddChild($"Plot {index}");
        foreach (var (toy, position, yaw, size) in placedToys)
        {
            var sceneObject = toy.Instantiate(ground.Transform, position, yaw);
            sceneObject.Name = $"{toy.Name} in the land";
            sceneObject.Transform.LocalScale = new(size);
            if (toy.Role != RenderRole.Backdrop) TrainGreeter.MakeResponsive(sceneObject, toy);
        }
        return ground;
    }

    /// <summary>Object of the landscape with its placement on a plot of land.</summary>
    /// <param name="Position">Position relative to the middle of the plot.</param>
    /// <param name="Yaw">Yaw in degrees. Objects show their front at 0. Characters and vehicles face the camera at 180 and look to the
    /// right at 90.</param>
    public readonly record struct PlacedToy(Toy Toy, Vector3 Position, float Yaw = 0, float Size = 1);

    void AddGround()
    {
        // The ground fills so much of the screen that it needs full detail at all distances.
        var builder = new MeshBuilder(DetailLevel.Near);
        GroundMesh.Draw(builder, CentreX, Width);
        var mesh = builder.Build();
        var toy = new Toy { Name = "Ground", Role = RenderRole.Backdrop, Model = Model.Create(_ => mesh) };
        placedToys.Add(new(toy, default));
        placedToys.Add(new(track, new(0, 0, Railway.GetRailsZ(CentreX)), Railway.GetYaw(CentreX)));
    }

    // Adds the plot's landmark, which is the first of the objects, with the others in front of it.
    void AddLandmark(Toy[] toys, float x, int side)
    {
        var landmark = toys[0];
        AddToy(landmark, x, distanceBehindRails: 12, GetLargestSize(landmark), side);
        AddForeground(toys[1..], x, side);
    }

    void AddToy(Toy toy, float x, float distanceBehindRails, float size, int side)
    {
        var position = new Vector3(x, 0, Railway.GetRailsZ(CentreX + x) + distanceBehindRails);
        float yaw = toy.HasProceduralAnimation ? 180 + 30 * side : 8 * side;
        placedToys.Add(new(toy, position, yaw, size));
    }

    // Returns the scale at which a landmark is as large as the screen allows.
    static float GetLargestSize(Toy landmark)
    {
        const float MaxHeight = 8;
        const float MaxWidth = 12;
        var bounds = landmark.Bounds.Max - landmark.Bounds.Min;
        return MathF.Min(MaxHeight / bounds.Y, MaxWidth / bounds.X);
    }

    // Adds characters and objects in front of the landmark, alternately on its right and left, each farther out than the one before. The
    // ground directly behind the track stays free, so that the riders stand out.
    void AddForeground(Toy[] toys, float landmarkX, int side)
    {
        for (int i = 0; i < toys.Length; i++)
        {
            bool isOnRight = i % 2 == 0;
            float offset = 3.6f + 1.6f * i;
            float x = isOnRight ? landmarkX + offset : landmarkX - offset;
            AddToy(toys[i], x, distanceBehindRails: isOnRight ? 8 : 7, size: 1.2f, side);
        }
    }

    // Adds trees just behind a ridge of hills, which hides their feet even on a slope.
    void AddTrees(int ridge, float size, Toy[] kinds)
    {
        const int TreeCount = 2;
        if (kinds.Length == 0) return;
        for (int i = 0; i < TreeCount; i++)
        {
            var toy = kinds[(index * TreeCount + i) % kinds.Length];
            float x = GetRandomSpreadX(i, TreeCount);
            float scale = size * GetRandomRange(.9f, 1.2f);
            var position = FindPlaceOnRidge(ridge, toy, x, scale);
            placedToys.Add(new(toy, position, GetRandomRange(-12, 12), scale));
        }
    }

    float GetRandomSpreadX(int i, int count) => (i + GetRandomRange(.2f, .8f)) / count * Width - Width / 2;

    float GetRandomRange(float min, float max) => float.Lerp(min, max, random.NextSingle());

    // Returns the position of a tree just behind a ridge, sunk into the ground so far that neither side of its foot is in the air.
    Vector3 FindPlaceOnRidge(int ridge, Toy toy, float x, float scale)
    {
        const float MaxHalfWidth = 3;
        const float FootFraction = .6f;
        float worldX = CentreX + x;
        float halfFootWidth = MathF.Min(toy.Bounds.Max.X, MaxHalfWidth) * scale * FootFraction;
        var groundOnLeft = GroundMesh.GetRidgePoint(ridge, worldX - halfFootWidth);
        var groundOnRight = GroundMesh.GetRidgePoint(ridge, worldX + halfFootWidth);
        float sinkDepth = .15f + .2f * halfFootWidth;
        float distanceBehindRidge = .3f + halfFootWidth;
        return new(x, MathF.Min(groundOnLeft.Y, groundOnRight.Y) - sinkDepth, groundOnLeft.Z + distanceBehindRidge);
    }

    // Adds a few flowers to the plot near the camera, too low to hide the wheels of the train. If the side is not 0, the flowers stay in
    // the outer half of the plot.
    void AddFlowers(Toy[] kinds, int side)
    {
        const int ClumpCount = 3;
        for (int i = 0; i < ClumpCount; i++)
        {
            float x = GetRandomSpreadX(i, ClumpCount);
            bool isNearSectionMiddle = x * side < -4;
            if (!isNearSectionMiddle) AddFlowerClump(kinds, x, side);
        }
    }

    // Adds a flower of each kind side by side. The one in the middle is the largest, and stands slightly behind the others.
    void AddFlowerClump(Toy[] kinds, float x, int side)
    {
        for (int i = 0; i < kinds.Length; i++)
        {
            bool isInMiddle = i == 1;
            AddToy(kinds[i], x + (i - 1) * .9f, distanceBehindRails: isInMiddle ? -7.6f : -8.2f, size: isInMiddle ? 1 : .8f, side);
        }
    }
}
