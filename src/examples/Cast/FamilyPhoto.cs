namespace Toybox.Examples;

/// <summary>Page that shows a group of characters on a flight of steps, each with its name.</summary>
sealed class FamilyPhoto(Func<IEnumerable<(string Name, Toy Toy, Face? Face)>> cast, float yaw = 155) : Scene
{
    const float Gap = .35f;
    const float Headroom = .5f;
    const float StepDepth = 3.4f;
    const float Pitch = 8;

    static readonly Colour[] backgroundColours =
    [
        Palette.Straw.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Milk, .55f), Palette.Blossom.Mix(Palette.Milk, .6f),
        Palette.Lime.Mix(Palette.Milk, .62f),
    ];

    readonly record struct Place(string Name, Toy Toy, Face? Face, float Width, float Height);

    public static FamilyPhoto Of(IEnumerable<Appearance> characters) =>
        new(() => characters.Select(appearance => (appearance.Name, Toy.Person(appearance), (Face?)null)));

    public static FamilyPhoto OfAnimals(string theme) => new(() =>
        AnimalCatalogue.Themes.First(entry => entry.Theme == theme).Names.Select(name => (name, Toy.Animal(name), (Face?)null)), 140);

    protected override void Build()
    {
        Place[] places = [.. cast().Select(member =>
        {
            var bounds = member.Toy.RiggedModel!.RestBounds;
            float angle = float.DegreesToRadians(yaw);
            float x = bounds.Max.X - bounds.Min.X;
            float z = bounds.Max.Z - bounds.Min.Z;
            return new Place(member.Name, member.Toy, member.Face,
                MathF.Max(x * MathF.Abs(MathF.Cos(angle)) + z * MathF.Abs(MathF.Sin(angle)), 1.7f) + Gap, bounds.Max.Y);
        })];
        float width = places.Sum(place => place.Width);
        // Uses the number of rows with which the aspect ratio of the page is closest to that of the screen.
        var rows = Enumerable.Range(1, 9).Select(count => SplitIntoRows(places, width / count).ToList()).MinBy(AspectRatioError)!;
        float maxRowWidth = MaxRowWidth(rows);
        float top = 0;
        float floor = 0;
        for (int i = 0; i < rows.Count; i++)
        {
            float rowHeight = rows[i].Max(place => place.Height) + Headroom;
            floor = top - rowHeight;
            AddRow(rows[i], i, floor, rowHeight, maxRowWidth);
            top = floor;
        }
        FrameCamera(maxRowWidth, -floor, rows.Count);
    }

    static float AspectRatioError(List<List<Place>> rows)
    {
        float height = rows.Sum(static row => row.Max(static place => place.Height) + Headroom + StepDepth * .14f);
        return MathF.Abs(MaxRowWidth(rows) / height - 16 / 9f);
    }

    static float MaxRowWidth(List<List<Place>> rows) => rows.Max(row => row.Sum(place => place.Width));

    static IEnumerable<List<Place>> SplitIntoRows(Place[] places, float width)
    {
        var row = new List<Place>();
        float rowWidth = 0;
        foreach (var place in places)
        {
            if (rowWidth + place.Width / 2 > width && row.Count > 0)
            {
                yield return row;
                row = [];
                rowWidth = 0;
            }
            row.Add(place);
            rowWidth += place.Width;
        }
        yield return row;
    }

    void AddRow(List<Place> row, int step, float floor, float rowHeight, float width)
    {
        var colour = backgroundColours[step % backgroundColours.Length];
        this.AddBackdropPart("Wall", Model.Create(mesh =>
        {
            mesh.Paint = colour.WithGloss(0);
            mesh.AddBox(new(width, rowHeight, .1f), .02f);
        }), new(0, floor + rowHeight / 2, StepDepth / 2 - step * StepDepth));
        this.AddBackdropPart("Step", Model.Create(mesh =>
        {
            mesh.Paint = colour.WithGloss(0);
            mesh.AddBox(new(width, .1f, StepDepth), .02f);
        }), new(0, floor - .05f, -step * StepDepth));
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
        // The view extends from the upper edge of the last wall to below the lowest names.
        float upper = StepDepth / 2 * sin;
        float lower = -height * cos - (rows - .5f) * StepDepth * sin - .55f;
        float back = -(rows - 1) * StepDepth / 2;
        var centre = new Vector3(0, ((upper + lower) / 2 - back * sin) / cos, back);
        float halfHeight = MathF.Max(upper - lower, width * Screen.Height / Screen.Width) / 2;
        this.AddFlatCamera(centre, Pitch, halfHeight, new Vector3(width, height, rows * StepDepth) / 2 + new Vector3(2));
    }

    /// <summary>Inserts spaces between the words of a name, for example "Police officer" for "PoliceOfficer".</summary>
    static string SplitWords(string name) => string.Concat(name.Select((letter, i) =>
        i > 0 && char.IsUpper(letter) && char.IsLower(name[i - 1]) ? " " + char.ToLowerInvariant(letter) : letter.ToString()));
}
