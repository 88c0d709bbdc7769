namespace Mobbi.TrainSetGo;

/// <summary>
/// All that stands in one stretch, paler and smaller with the distance: flowers, the rails, open ground, two landmarks, and hills. It is
/// worked out once, on any thread, and serves every visit.
/// </summary>
sealed class Plot
{
    // Floor, rails and hills come in parts, so that little is drawn beyond the picture.
    const int Part = 24;

    // Behind the rails nothing hides a rider for so long; then come those who look on, and then the landmark.
    const float Company = 7, Landmark = 12;

    static readonly Lazy<Plot>[] all =
        [.. Enumerable.Range(0, Railway.Stretches).Select(static stretch => new Lazy<Plot>(() => new(stretch)))];

    static readonly Toy track =
        new() { Name = "Track", Role = Role.Backdrop, Model = Model.Later(static b => b.StraightTrack(Part + .1f)) };

    static readonly Lazy<Toy[]> waves = new(static () => [.. Enumerable.Range(0, 4).Select(Waves)]);

    readonly List<Thing> things = [];
    readonly int stretch;
    readonly Random dice;
    volatile bool isMoulded;

    Plot(int stretch)
    {
        this.stretch = stretch;
        dice = new(stretch);
        var country = Atlas.CountryOf(stretch);
        for (float x = (Part - Railway.Stretch) / 2; x < Railway.Stretch / 2; x += Part) AddGround(x);
        // Its middle may belong to a station, or to something else that happens there.
        bool isTaken = Railway.Stations.Contains(stretch) || Wayside.Stretches.Contains(stretch);
        float aside = isTaken ? 27 : 18;
        var landmarks = Atlas.LandmarksOf(stretch);
        AddLandmark(landmarks[0], -aside);
        AddLandmark(landmarks[1], aside);
        if (country.HasSea) AddSea();
        AddWood(Hills.Near, 5, .6f, country.Trees);
        AddWood(Hills.Middle, 7, .5f, country.Trees);
        AddFlowers(country.Flowers, isTaken ? 20 : 0);
    }

    public IReadOnlyList<Thing> Things => things;

    float Middle => Railway.MiddleOf(stretch);

    public static Plot Of(int stretch) => all[Railway.Round(stretch)].Value;

    /// <summary>Makes all its shapes. Otherwise that is done in the frame in which they come into sight.</summary>
    public void Mould()
    {
        if (isMoulded) return;
        foreach (var toy in things.Select(static thing => thing.Toy).Distinct())
            foreach (var model in toy.Puppet?.Parts.Select(static part => part.Model) ?? [toy.Model!])
                foreach (var level in Enum.GetValues<Level>()) _ = model[level];
        isMoulded = true;
    }

    // It is so large that it looks the same from wherever it is seen.
    static Toy Flat(string name, Action<MeshBuilder> draw, Level level = Level.Near)
    {
        var builder = new MeshBuilder(level);
        draw(builder);
        var mesh = builder.Build();
        return new() { Name = name, Role = Role.Backdrop, Model = Model.Of(_ => mesh) };
    }

    static Toy Waves(int row) => Flat("Waves", b =>
    {
        var water = Palette.Sky.Mix(Palette.Lagoon, .2f).Mix(Palette.Ocean, .15f + row * .2f);
        using (b.At(0, -2, 0)) b.Wave(Part + .2f, 2.5f, 6 + row, water, Palette.Milk.Mix(Palette.Sky, .2f + row * .25f));
    }, Level.Middle);

    void AddGround(float x)
    {
        Add("Floor", 0, b => Floor.Draw(b, Middle + x, Part));
        things.Add(new(track, new(x, 0, Railway.DepthAt(Middle + x)), Railway.TurnAt(Middle + x)));
        foreach (var hills in Hills.All) Add("Hills", hills.Z, b => hills.Draw(b, Middle + x, Part));

        void Add(string name, float z, Action<MeshBuilder> draw) => things.Add(new(Flat(name, draw), new(x, 0, z)));
    }

    // Each row lies behind a ridge, which hides where it ends.
    void AddSea()
    {
        (float Z, float Y)[] rows = [(28.5f, -.2f), (36, 1.1f), (41, 1.9f), (48, 2.9f)];
        for (int row = 0; row < rows.Length; row++)
            for (float x = (Part - Railway.Stretch) / 2; x < Railway.Stretch / 2; x += Part)
                things.Add(new(waves.Value[row], new(x, rows[row].Y, rows[row].Z)));
    }

    // As large as the picture allows, with its company to both sides.
    void AddLandmark(Toy[] toys, float x)
    {
        const float High = 8, Wide = 12;
        var room = Thing.RoomOf(toys[0]);
        var size = room.High - room.Low;
        Add(toys[0], x, Landmark, MathF.Min(High / size.Y, Wide / size.X));
        for (int i = 1; i < toys.Length; i++) Add(toys[i], x + (i % 2 * 2 - 1) * (2 + 1.6f * i), Company + i % 2, 1.2f);
    }

    void Add(Toy toy, float x, float behind, float size) =>
        things.Add(new(toy, new(x, 0, Railway.DepthAt(Middle + x) + behind), toy.IsAlive ? x < 0 ? 150 : 210 : x < 0 ? -8 : 8, size));

    // Just behind the ridge, which hides the foot also where it slopes.
    void AddWood(Hills hills, int count, float size, Toy[] kinds)
    {
        for (int i = 0; i < count && kinds.Length > 0; i++)
        {
            var toy = kinds[i % kinds.Length];
            float x = (i + Between(.2f, .8f)) / count * Railway.Stretch - Railway.Stretch / 2, scale = size * Between(.9f, 1.2f),
                half = MathF.Min(Thing.RoomOf(toy).High.X, 3) * scale * .6f,
                foot = MathF.Min(hills.HeightAt(Middle + x - half), hills.HeightAt(Middle + x + half));
            things.Add(new(toy, new(x, foot - .15f - half * .2f, hills.Z + .3f + half), Between(-12, 12), scale));
        }
    }

    // A few near the eye, too low to hide a wheel.
    void AddFlowers(Toy[] kinds, float from)
    {
        const int Clumps = 9;
        for (int i = 0; i < Clumps; i++)
        {
            float x = (i + Between(.2f, .8f)) / Clumps * Railway.Stretch - Railway.Stretch / 2;
            if (MathF.Abs(x) < from) continue;
            for (int k = 0; k < kinds.Length; k++) Add(kinds[k], x + (k - 1) * .9f, -8.2f + k % 2 * .6f, k == 1 ? 1 : .8f);
        }
    }

    float Between(float least, float most) => float.Lerp(least, most, dice.NextSingle());
}
