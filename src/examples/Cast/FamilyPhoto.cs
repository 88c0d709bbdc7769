namespace Toybox.Examples;

/// <summary>Gallery page that shows a group of characters on a flight of steps, each labelled with its name.</summary>
sealed class FamilyPhoto(Func<IEnumerable<GalleryMember>> getMembers, float yaw = 155) : Scene
{
    const float Gap = .35f;
    const float Pitch = 8;
    const float StepDepth = PhotoRows.StepDepth;

    public static FamilyPhoto Of(IEnumerable<Appearance> characters) =>
        new(() => characters.Select(appearance => new GalleryMember(appearance.Name, Toy.Person(appearance))));

    public static FamilyPhoto OfAnimals(string theme)
    {
        var names = AnimalCatalogue.Themes.First(entry => entry.Theme == theme).Names;
        return new(() => names.Select(name => new GalleryMember(name, Toy.Animal(name))), yaw: 140);
    }

    protected override void Build()
    {
        PhotoMember[] members = [.. getMembers().Select(Measure)];
        var rows = PhotoRows.Arrange(members);
        float pageWidth = PhotoRows.GetMaxWidth(rows);
        float rowBottom = 0;
        for (int i = 0; i < rows.Count; i++)
        {
            float rowHeight = rows[i].Max(member => member.Height) + PhotoRows.Headroom;
            rowBottom -= rowHeight;
            AddRow(rows[i], i, rowBottom, rowHeight, pageWidth);
        }
        FrameCamera(pageWidth, -rowBottom, rows.Count);
    }

    PhotoMember Measure(GalleryMember member)
    {
        var bounds = member.Toy.RiggedModel!.RestBounds;
        float angle = float.DegreesToRadians(yaw);
        float width = bounds.Max.X - bounds.Min.X;
        float depth = bounds.Max.Z - bounds.Min.Z;
        float visibleWidth = width * MathF.Abs(MathF.Cos(angle)) + depth * MathF.Abs(MathF.Sin(angle));
        return new(member.Name, member.Toy, member.Face, MathF.Max(visibleWidth, 1.7f) + Gap, bounds.Max.Y);
    }

    void AddRow(List<PhotoMember> row, int step, float rowBottom, float rowHeight, float pageWidth)
    {
        float z = -step * StepDepth;
        var colour = GalleryPages.GetBackgroundColour(step);
        AddPanel("Wall", new(pageWidth, rowHeight, .1f), new(0, rowBottom + rowHeight / 2, z + StepDepth / 2));
        AddPanel("Step", new(pageWidth, .1f, StepDepth), new(0, rowBottom - .05f, z));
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

    void AddMember(PhotoMember member, Vector3 position)
    {
        var sceneObject = Add(member.Toy, position, yaw, name: member.Name);
        if (member.Face is { } face) sceneObject.Require<ProceduralAnimation>().Face = face;
        this.AddCaption(SplitWords(member.Name), position + new Vector3(0, 0, -1.15f), size: .013f);
    }

    /// <summary>Adds a camera that frames the whole flight of steps.</summary>
    void FrameCamera(float width, float height, int rows)
    {
        const float CaptionHeight = .55f;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        // The view ranges from the top of the last wall to the bottom of the lowest names.
        float viewTop = StepDepth / 2 * sin;
        float viewBottom = -height * cos - (rows - .5f) * StepDepth * sin - CaptionHeight;
        float middleZ = -(rows - 1) * StepDepth / 2;
        float middleY = ((viewTop + viewBottom) / 2 - middleZ * sin) / cos;
        float halfHeight = MathF.Max(viewTop - viewBottom, width * Screen.Height / Screen.Width) / 2;
        this.AddFlatCamera(new(0, middleY, middleZ), Pitch, halfHeight, new Vector3(width, height, rows * StepDepth) / 2 + new Vector3(2));
    }

    /// <summary>Splits a Pascal case name into words, for example "PoliceOfficer" into "Police officer".</summary>
    static string SplitWords(string name) => string.Concat(name.Select((letter, i) =>
        i > 0 && char.IsUpper(letter) && char.IsLower(name[i - 1]) ? " " + char.ToLowerInvariant(letter) : letter.ToString()));
}
