namespace Toybox.Examples;

/// <summary>Everybody of one kind on a flight of steps, tall and small side by side, each with their name.</summary>
sealed class FamilyPhoto(Func<IEnumerable<(string Name, Toy Who, Face? Face)>> cast, float yaw = 155) : Scene
{
    const float Gap = .35f;
    const float Head = .5f;
    const float StepDepth = 3.4f;
    const float Pitch = 8;

    static readonly Colour[] backgroundColours =
    [
        Palette.Straw.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Milk, .55f), Palette.Blossom.Mix(Palette.Milk, .6f),
        Palette.Lime.Mix(Palette.Milk, .62f),
    ];

    readonly record struct Place(string Name, Toy Toy, Face? Face, float Width, float Height);

    public static FamilyPhoto Of(IEnumerable<Appearance> folk) =>
        new(() => folk.Select(appearance => (appearance.Name, Toy.Person(appearance), (Face?)null)));

    public static FamilyPhoto OfAnimals(string theme) => new(() =>
        Species.Themes.First(each => each.Theme == theme).Names.Select(name => (name, Toy.Animal(name), (Face?)null)), 140);

    protected override void Build()
    {
        Place[] places = [.. cast().Select(each =>
        {
            var bounds = each.Who.Puppet!.RestBounds;
            float angle = float.DegreesToRadians(yaw);
            float x = bounds.Max.X - bounds.Min.X;
            float z = bounds.Max.Z - bounds.Min.Z;
            return new Place(each.Name, each.Who, each.Face, MathF.Max(x * MathF.Abs(MathF.Cos(angle)) + z * MathF.Abs(MathF.Sin(angle)),
                1.7f) + Gap, bounds.Max.Y);
        })];
        float width = places.Sum(place => place.Width);
        // As many rows as make the picture as wide as the screen.
        var rows = Enumerable.Range(1, 9).Select(count => Rows(places, width / count).ToList())
            .MinBy(rows =>
                MathF.Abs(MaxRowWidth(rows) / rows.Sum(row => row.Max(place => place.Height) + Head + StepDepth * .14f) - 16 / 9f))!;
        float wide = MaxRowWidth(rows);
        float top = 0;
        float floor = 0;
        for (int i = 0; i < rows.Count; i++)
        {
            float rise = rows[i].Max(place => place.Height) + Head;
            floor = top - rise;
            Stand(rows[i], i, floor, rise, wide);
            top = floor;
        }
        FrameCamera(wide, -floor, rows.Count);
    }

    static float MaxRowWidth(List<List<Place>> rows) => rows.Max(row => row.Sum(place => place.Width));

    static IEnumerable<List<Place>> Rows(Place[] places, float width)
    {
        var row = new List<Place>();
        float taken = 0;
        foreach (var place in places)
        {
            if (taken + place.Width / 2 > width && row.Count > 0)
            {
                yield return row;
                row = [];
                taken = 0;
            }
            row.Add(place);
            taken += place.Width;
        }
        yield return row;
    }

    void Stand(List<Place> row, int step, float floor, float rise, float width)
    {
        var paper = backgroundColours[step % backgroundColours.Length];
        this.AddBackdropPart("Wall", Model.Create(mesh => { mesh.Paint = paper.Shine(0); mesh.AddBox(new(width, rise, .1f), .02f); }),
            new(0, floor + rise / 2, StepDepth / 2 - step * StepDepth));
        this.AddBackdropPart("Step", Model.Create(mesh => { mesh.Paint = paper.Shine(0); mesh.AddBox(new(width, .1f, StepDepth), .02f); }),
            new(0, floor - .05f, -step * StepDepth));
        float x = -row.Sum(place => place.Width) / 2;
        foreach (var place in row)
        {
            var position = new Vector3(x + place.Width / 2, floor, -step * StepDepth);
            var sceneObject = Add(place.Toy, position, yaw, name: place.Name);
            if (place.Face is { } face) sceneObject.Require<ProceduralAnimation>().Face = face;
            this.AddCaption(SplitWords(place.Name), position + new Vector3(0, 0, -1.15f), .013f);
            x += place.Width;
        }
    }

    void FrameCamera(float width, float height, int rows)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        // From the upper edge at the back to below the lowest names.
        float upper = StepDepth / 2 * sin;
        float lower = -height * cos - (rows - .5f) * StepDepth * sin - .55f;
        float back = -(rows - 1) * StepDepth / 2;
        var centre = new Vector3(0, ((upper + lower) / 2 - back * sin) / cos, back);
        float seen = MathF.Max(upper - lower, width * Screen.Height / Screen.Width) / 2;
        this.AddFlatCamera(centre, Pitch, seen, new Vector3(width, height, rows * StepDepth) / 2 + new Vector3(2));
    }

    /// <summary>"PoliceOfficer" is read as two words.</summary>
    static string SplitWords(string name) => string.Concat(name.Select((letter, i) =>
        i > 0 && char.IsUpper(letter) && char.IsLower(name[i - 1]) ? " " + char.ToLowerInvariant(letter) : letter.ToString()));
}
