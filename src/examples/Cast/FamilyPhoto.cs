namespace Toybox.Examples;

/// <summary>Everybody of one kind on a flight of steps, tall and small side by side, each with their name.</summary>
sealed class FamilyPhoto(Func<IEnumerable<(string Name, Toy Who, Face? Face)>> cast, float yaw = 155) : Scene
{
    const float Gap = .35f, Head = .5f, Deep = 3.4f, Pitch = 8;

    static readonly Colour[] papers =
    [
        Palette.Straw.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Milk, .55f), Palette.Blossom.Mix(Palette.Milk, .6f),
        Palette.Lime.Mix(Palette.Milk, .62f),
    ];

    readonly record struct Place(string Name, Toy Who, Face? Face, float Wide, float High);

    public static FamilyPhoto Of(IEnumerable<Appearance> folk) =>
        new(() => folk.Select(appearance => (appearance.Name, Toy.Person(appearance), (Face?)null)));

    public static FamilyPhoto OfAnimals(string theme) => new(() =>
        Species.Themes.First(each => each.Theme == theme).Names.Select(name => (name, Toy.Animal(name), (Face?)null)), 140);

    protected override void Build()
    {
        Place[] places = [.. cast().Select(each =>
        {
            var bounds = each.Who.Puppet!.RestBounds;
            float angle = float.DegreesToRadians(yaw), x = bounds.Max.X - bounds.Min.X, z = bounds.Max.Z - bounds.Min.Z;
            return new Place(each.Name, each.Who, each.Face, MathF.Max(x * MathF.Abs(MathF.Cos(angle)) + z * MathF.Abs(MathF.Sin(angle)),
                1.7f) + Gap, bounds.Max.Y);
        })];
        float width = places.Sum(place => place.Wide);
        // As many rows as make the picture as wide as the screen.
        var rows = Enumerable.Range(1, 9).Select(count => Rows(places, width / count).ToList())
            .MinBy(rows => MathF.Abs(WideOf(rows) / rows.Sum(row => row.Max(place => place.High) + Head + Deep * .14f) - 16 / 9f))!;
        float wide = WideOf(rows), top = 0, floor = 0;
        for (int i = 0; i < rows.Count; i++)
        {
            float rise = rows[i].Max(place => place.High) + Head;
            floor = top - rise;
            Stand(rows[i], i, floor, rise, wide);
            top = floor;
        }
        Frame(wide, -floor, rows.Count);
    }

    static float WideOf(List<List<Place>> rows) => rows.Max(row => row.Sum(place => place.Wide));

    static IEnumerable<List<Place>> Rows(Place[] places, float width)
    {
        var row = new List<Place>();
        float taken = 0;
        foreach (var place in places)
        {
            if (taken + place.Wide / 2 > width && row.Count > 0)
            {
                yield return row;
                row = [];
                taken = 0;
            }
            row.Add(place);
            taken += place.Wide;
        }
        yield return row;
    }

    void Stand(List<Place> row, int step, float floor, float rise, float width)
    {
        var paper = papers[step % papers.Length];
        this.Paint("Wall", Model.Of(mesh => { mesh.Paint = paper.Shine(0); mesh.Box(new(width, rise, .1f), .02f); }),
            new(0, floor + rise / 2, Deep / 2 - step * Deep));
        this.Paint("Step", Model.Of(mesh => { mesh.Paint = paper.Shine(0); mesh.Box(new(width, .1f, Deep), .02f); }),
            new(0, floor - .05f, -step * Deep));
        float x = -row.Sum(place => place.Wide) / 2;
        foreach (var place in row)
        {
            var position = new Vector3(x + place.Wide / 2, floor, -step * Deep);
            var sceneObject = Add(place.Who, position, yaw, name: place.Name);
            if (place.Face is { } face) sceneObject.Require<ProceduralAnimation>().Face = face;
            this.AddCaption(Words(place.Name), position + new Vector3(0, 0, -1.15f), .013f);
            x += place.Wide;
        }
    }

    void Frame(float width, float height, int rows)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        // From the upper edge at the back to below the lowest names.
        float upper = Deep / 2 * sin, lower = -height * cos - (rows - .5f) * Deep * sin - .55f, back = -(rows - 1) * Deep / 2;
        var centre = new Vector3(0, ((upper + lower) / 2 - back * sin) / cos, back);
        float seen = MathF.Max(upper - lower, width * Screen.Height / Screen.Width) / 2;
        this.LookFlat(centre, Pitch, seen, new Vector3(width, height, rows * Deep) / 2 + new Vector3(2));
    }

    /// <summary>"PoliceOfficer" is read as two words.</summary>
    static string Words(string name) => string.Concat(name.Select((letter, i) =>
        i > 0 && char.IsUpper(letter) && char.IsLower(name[i - 1]) ? " " + char.ToLowerInvariant(letter) : letter.ToString()));
}
