namespace Mobbi.TrainSetGo;

/// <summary>All that stands in one stretch. It is worked out once, on any thread, and serves every visit.</summary>
sealed partial class Plot
{
    // Floor, rails and hills come in parts, so that little is drawn beyond the picture.
    const int Part = 24;

    static readonly Lazy<Plot>[] all = [.. Enumerable.Range(0,
        Railway.Stretches).Select(static stretch => new Lazy<Plot>(() => new(stretch)))];

    static readonly Model hedge = Model.Of(static b =>
    {
        b.Paint = Paint.Tinted.Shine(.4f);
        b.Blob([new(0, .45f, 0, 1.15f), new(-1.35f, .25f, 0, .9f), new(1.35f, .3f, 0, .95f)], .25f, 7, -.1f);
    });

    readonly List<Thing> things = [];
    readonly Random dice;
    volatile bool isMoulded;

    Plot(int stretch)
    {
        (Stretch, Floor, dice) = (stretch, new(stretch), new(stretch));
        Atlas.Fill(this);
        for (float x = (Part - Railway.Stretch) / 2; x < Railway.Stretch / 2; x += Part) AddGround(x);
        if (Atlas.RegionOf(stretch).Hedge is { } leaves) AddHedge(leaves);
    }

    public int Stretch { get; }

    public Floor Floor { get; }

    public IReadOnlyList<Thing> Things => things;

    float Middle => Railway.MiddleOf(Stretch);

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

    void AddGround(float x)
    {
        AddFlat("Floor", x, 0, b => Floor.Draw(b, x, Part));
        AddFlat("Track", x, 0, b => Trackbed.Draw(b, Middle + x, Part));
        foreach (var hills in new[] { Hills.Near, Hills.Middle, Hills.Far }) AddFlat("Hills", x, hills.Z,
            b => hills.Draw(b, Middle + x, Part));
    }

    void AddFlat(string name, float x, float z, Action<MeshBuilder> draw) => things.Add(new(Landmarks.Flat(name, draw), x, z));

    void AddHedge(Colour leaves)
    {
        for (float x = 2 - Railway.Stretch / 2; x < Railway.Stretch / 2; x += 4)
        {
            var bush = new Toy { Name = "Hedge", Role = Role.Backdrop, Model = hedge, Colour = leaves.Mix(Palette.Lime, Between(0, .3f)) };
            if (Floor.IsBare(x, Floor.Back - 1)) things.Add(new(bush, x, Floor.Back - 1, dice.Next(2) * 180, Between(.85f, 1.2f)));
        }
    }
}
