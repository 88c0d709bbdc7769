namespace Mobbi.TrainSetGo;

/// <summary>
/// All that stands on a third of a stretch, paler and smaller with the distance: flowers, the rails, open ground, a landmark, and hills. It
/// is worked out once, on any thread, and serves every visit.
/// </summary>
sealed class Plot
{
    public const int Width = 24;
    public const int Count = (int)Railway.Period / Width;

    const int PlotsPerStretch = (int)Railway.StretchLength / Width;

    static readonly Lazy<Plot>[] plots = [.. Enumerable.Range(0, Count).Select(static number => new Lazy<Plot>(() => new(number)))];

    static readonly Toy track =
        new() { Name = "Track", Role = RenderRole.Backdrop, Model = Model.Create(static mesh => mesh.StraightTrack(Width + .1f)) };

    readonly List<PlacedToy> things = [];
    readonly int number;
    readonly Random random;
    volatile bool hasMeshes;

    Plot(int number)
    {
        this.number = number;
        random = new(number);
        int stretch = number / PlotsPerStretch;
        int side = number % PlotsPerStretch - 1;
        var country = CountryMap.CountryOf(stretch);
        // The middle may belong to a station, or to something else that happens there.
        bool isTaken = Railway.Stations.Contains(stretch) || Wayside.HasPlaceAt(stretch);
        AddGround();
        if (side != 0) AddLandmark(CountryMap.LandmarkOf(stretch, side), side * (isTaken ? 3 : -6), side);
        AddWood(ridge: 0, .6f, country.Trees());
        AddWood(ridge: 1, .5f, country.Trees());
        if (side != 0 || !isTaken) AddFlowers(country.Flowers(), isTaken ? side : 0);
    }

    public IReadOnlyList<PlacedToy> Toys => things;

    float Middle => MiddleOf(number);

    public static float MiddleOf(int number) => (number + .5f) * Width;

    /// <summary>The number of the plot there, also beyond either end of the line.</summary>
    public static int IndexAt(float x) => (int)MathF.Floor(x / Width);

    /// <summary>The plot of that number, also if one counts on beyond either end of the line.</summary>
    public static Plot Get(int number) => plots[WrapIndex(number)].Value;

    /// <inheritdoc cref="Railway.WrapIndex"/>
    public static int WrapIndex(int number) => (number % Count + Count) % Count;

    /// <summary>Makes all its shapes. Otherwise that is done in the frame in which they come into sight.</summary>
    public void BuildMeshes()
    {
        if (hasMeshes) return;
        foreach (var toy in things.Select(static thing => thing.Toy).Distinct())
            foreach (var model in toy.Puppet?.Parts.Select(static part => part.Model) ?? [toy.Model!])
                foreach (var level in Enum.GetValues<DetailLevel>()) _ = model[level];
        hasMeshes = true;
    }

    public SceneObject Instantiate(Transform land)
    {
        var ground = land.Object.AddChild($"Plot {number}");
        foreach (var (toy, position, yaw, size) in things)
        {
            var sceneObject = toy.Instantiate(ground.Transform, position, yaw);
            sceneObject.Name = $"{toy.Name} in the land";
            sceneObject.Transform.LocalScale = new(size);
            if (toy.Role != RenderRole.Backdrop) Neighbour.AddTo(sceneObject, toy);
        }
        return ground;
    }

    void AddGround()
    {
        // Large enough to look the same from wherever it is seen.
        var builder = new MeshBuilder(DetailLevel.Near);
        Ground.Draw(builder, Middle, Width);
        var mesh = builder.Build();
        things.Add(new(new() { Name = "Ground", Role = RenderRole.Backdrop, Model = Model.Create(_ => mesh) }, default));
        things.Add(new(track, new(0, 0, Railway.RailsZAt(Middle)), Railway.YawAt(Middle)));
    }

    // As large as the picture allows. Behind the rails nothing hides a rider for a while; then come those who look on, and then it.
    void AddLandmark(Toy[] toys, float x, int side)
    {
        const float Height = 8;
        const float Width = 12;
        const float Company = 7;
        const float Landmark = 12;
        var size = toys[0].Bounds.Max - toys[0].Bounds.Min;
        Add(toys[0], x, Landmark, MathF.Min(Height / size.Y, Width / size.X), side);
        for (int i = 1; i < toys.Length; i++) Add(toys[i], x + (i % 2 * 2 - 1) * (2 + 1.6f * i), Company + i % 2, 1.2f, side);
    }

    // Just behind the ridge, which hides the foot also where it slopes.
    void AddWood(int ridge, float size, Toy[] kinds)
    {
        const int Count = 2;
        for (int i = 0; i < Count && kinds.Length > 0; i++)
        {
            var toy = kinds[(number * Count + i) % kinds.Length];
            float x = RandomSpreadX(i, Count);
            float scale = size * RandomRange(.9f, 1.2f);
            float half = MathF.Min(toy.Bounds.Max.X, 3) * scale * .6f;
            float foot = MathF.Min(Ground.Top(ridge, Middle + x - half).Y, Ground.Top(ridge, Middle + x + half).Y);
            things.Add(new(toy, new(x, foot - .15f - half * .2f, Ground.Top(ridge, x).Z + .3f + half), RandomRange(-12, 12), scale));
        }
    }

    // A few near the eye, too low to hide a wheel. They keep to the far end of their side, if that is not 0.
    void AddFlowers(Toy[] kinds, int side)
    {
        const int Clumps = 3;
        for (int i = 0; i < Clumps; i++)
        {
            float x = RandomSpreadX(i, Clumps);
            if (x * side < -4) continue;
            for (int k = 0; k < kinds.Length; k++) Add(kinds[k], x + (k - 1) * .9f, -8.2f + k % 2 * .6f, k == 1 ? 1 : .8f, side);
        }
    }

    void Add(Toy toy, float x, float behind, float size, int side) =>
        things.Add(new(toy, new(x, 0, Railway.RailsZAt(Middle + x) + behind),
            toy.HasProceduralAnimation ? 180 + 30 * side : 8 * side, size));

    float RandomSpreadX(int i, int count) => (i + RandomRange(.2f, .8f)) / count * Width - Width / 2;

    float RandomRange(float min, float max) => float.Lerp(min, max, random.NextSingle());

    /// <param name="Position">From the middle of the plot.</param>
    /// <param name="Yaw">Things show their front at 0; who lives or drives looks at the viewer at 180, and to the right at 90.</param>
    public readonly record struct PlacedToy(Toy Toy, Vector3 Position, float Yaw = 0, float Size = 1);
}
