namespace Toybox.Examples;

/// <summary>Character in a group picture.</summary>
/// <param name="Face">Facial expression, or null for the default one.</param>
readonly record struct GalleryMember(string Name, Toy Toy, Face? Face = null);

/// <summary>Gallery page that shows a group of characters on a flight of steps, each with its name.</summary>
sealed class FamilyPhoto(Func<IEnumerable<GalleryMember>> getMembers, float yaw = 155) : Scene
{
    const float Gap = .35f;
    const float Headroom = .5f;
    const float StepDepth = 3.4f;
    const float Pitch = 8;

    // Sine of the pitch, by which the depth of a step adds to the height of the picture.
    const float PitchSine = .14f;

    const int MaxRows = 9;

    /// <summary>Character of the group, with its size in the picture.</summary>
    /// <param name="Width">Width of the character as seen by the camera, including the gap to the next one.</param>
    readonly record struct MeasuredMember(string Name, Toy Toy, Face? Face, float Width, float Height);

    public static FamilyPhoto Of(IEnumerable<Appearance> characters) =>
        new(() => characters.Select(appearance => new GalleryMember(appearance.Name, Toy.Person(appearance))));

    public static FamilyPhoto OfAnimals(string theme)
    {
        var names = AnimalCatalogue.Themes.First(entry => entry.Theme == theme).Names;
        return new(() => names.Select(name => new GalleryMember(name, Toy.Animal(name))), yaw: 140);
    }

    protected override void Build()
    {
        MeasuredMember[] members = [.. getMembers().Select(Measure)];
        var rows = ArrangeInRows(members);
        float pageWidth = GetMaxRowWidth(rows);
        float rowBottom = 0;
        for (int i = 0; i < rows.Count; i++)
        {
            float rowHeight = rows[i].Max(member => member.Height) + Headroom;
            rowBottom -= rowHeight;
            AddRow(rows[i], i, rowBottom, rowHeight, pageWidth);
        }
        FrameCamera(pageWidth, -rowBottom, rows.Count);
    }

    MeasuredMember Measure(GalleryMember member)
    {
        var bounds = member.Toy.RiggedModel!.RestBounds;
        float angle = float.DegreesToRadians(yaw);
        float width = bounds.Max.X - bounds.Min.X;
        float depth = bounds.Max.Z - bounds.Min.Z;
        float visibleWidth = width * MathF.Abs(MathF.Cos(angle)) + depth * MathF.Abs(MathF.Sin(angle));
        return new(member.Name, member.Toy, member.Face, MathF.Max(visibleWidth, 1.7f) + Gap, bounds.Max.Y);
    }

    /// <summary>
    /// Distributes the characters among rows. The number of rows is chosen so that the aspect ratio of the page is close to that of the
    /// screen.
    /// </summary>
    static List<List<MeasuredMember>> ArrangeInRows(MeasuredMember[] members)
    {
        float totalWidth = members.Sum(member => member.Width);
        return Enumerable.Range(1, MaxRows)
            .Select(rowCount => SplitIntoRows(members, totalWidth / rowCount).ToList())
            .MinBy(GetAspectRatioError)!;
    }

    static float GetAspectRatioError(List<List<MeasuredMember>> rows)
    {
        float height = rows.Sum(static row => row.Max(static member => member.Height) + Headroom + StepDepth * PitchSine);
        return MathF.Abs(GetMaxRowWidth(rows) / height - 16 / 9f);
    }

    static float GetMaxRowWidth(List<List<MeasuredMember>> rows) => rows.Max(row => row.Sum(member => member.Width));

    static IEnumerable<List<MeasuredMember>> SplitIntoRows(MeasuredMember[] members, float maxWidth)
    {
        var row = new List<MeasuredMember>();
        float rowWidth = 0;
        foreach (var member in members)
        {
            if (rowWidth + member.Width / 2 > maxWidth && row.Count > 0)
            {
                yield return row;
                row = [];
                rowWidth = 0;
            }
            row.Add(member);
            rowWidth += member.Width;
        }
        yield return row;
    }

    void AddRow(List<MeasuredMember> row, int step, float rowBottom, float rowHeight, float width)
    {
        float z = -step * StepDepth;
        var colour = GalleryPages.GetBackgroundColour(step);
        AddPanel("Wall", new(width, rowHeight, .1f), new(0, rowBottom + rowHeight / 2, StepDepth / 2 - step * StepDepth));
        AddPanel("Step", new(width, .1f, StepDepth), new(0, rowBottom - .05f, z));
        float left = -row.Sum(member => member.Width) / 2;
        foreach (var member in row)
        {
            AddMember(member, new(left + member.Width / 2, rowBottom, z));
            left += member.Width;
        }

        void AddPanel(string name, Vector3 size, Vector3 position) => this.AddBackdropPart(name, Model.Create(mesh =>
        {
            mesh.Paint = colour.WithGloss(0);
            mesh.AddBox(size, edgeRadius: .02f);
        }), position);
    }

    void AddMember(MeasuredMember member, Vector3 position)
    {
        var sceneObject = Add(member.Toy, position, yaw, name: member.Name);
        if (member.Face is { } face) sceneObject.Require<ProceduralAnimation>().Face = face;
        this.AddCaption(SplitWords(member.Name), position + new Vector3(0, 0, -1.15f), size: .013f);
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
