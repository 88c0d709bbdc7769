namespace Toybox.Toys.Scenery;

/// <summary>3D model of the front of a terraced house, for a <see cref="StreetBackdrop"/>. Some of its windows are lit at night.</summary>
sealed record TownHouse
{
    public const float Width = 6;
    public const float WallThickness = 1;

    /// <summary>Number of windows per storey. On the ground floor, the door replaces one of them.</summary>
    public const int ColumnCount = 3;

    const float HalfWidth = Width / 2;
    const float StoreyHeight = 2.7f;

    /// <summary>Index of the house in its street. Determines which windows are lit at night.</summary>
    public required int Number { get; init; }

    public required int StoreyCount { get; init; }

    /// <summary>Index of the window column with the front door on the ground floor, counted from the left.</summary>
    public required int DoorColumn { get; init; }

    public required RoofShape Roof { get; init; }

    public required Colour WallColour { get; init; }

    public required Colour RoofColour { get; init; }

    /// <summary>Height of the eaves, where the roof begins, in units.</summary>
    float EavesHeight => StoreyCount * StoreyHeight + .5f + (Roof == RoofShape.Mansard ? .4f : 0);

    /// <summary>Vertices of the roof's outline, from right to left.</summary>
    Vector2[] RoofLine
    {
        get
        {
            const float MansardHeight = 1.3f, MansardInset = 1, GableHeight = 2;
            Vector2 right = new(HalfWidth, EavesHeight);
            Vector2 left = new(-HalfWidth, EavesHeight);
            return Roof == RoofShape.Mansard
                ? [right, right + new Vector2(-MansardInset, MansardHeight), left + new Vector2(MansardInset, MansardHeight), left]
                : [right, new(0, EavesHeight + GableHeight), left];
        }
    }

    public void Draw(MeshBuilder mesh)
    {
        // A mansard roof protrudes from the wall, so move the house back.
        using var _ = mesh.PushTransform(0, 0, Roof == RoofShape.Mansard ? .3f : 0);
        DrawWindowsAndDoor(mesh);
        DrawRoof(mesh);
        DrawWall(mesh);
    }

    void DrawWindowsAndDoor(MeshBuilder mesh)
    {
        const float ColumnSpacing = 1.75f;
        var door = WallColour.Mix(RoofColour, .4f).Mix(Palette.Plum, .3f).WithGloss(.4f);
        var glass = Palette.Sky.Mix(WallColour, .35f).Mix(Palette.Ocean, .15f).WithGloss(.8f);
        for (int storey = 0; storey < StoreyCount; storey++)
            for (int column = 0; column < ColumnCount; column++)
            {
                using var _ = mesh.PushTransform((column - 1) * ColumnSpacing, storey * StoreyHeight, 0);
                if (storey == 0 && column == DoorColumn) new ArchedOpening(Bottom: 0, Height: 2.4f, door).Draw(mesh);
                else new ArchedOpening(Bottom: 1, Height: 1.4f, IsLit(storey, column) ? glass.WithGlow(.9f) : glass).Draw(mesh);
            }
    }

    bool IsLit(int storey, int column)
    {
        const float Probability = .55f;
        const int PatternSize = 8;
        return new PatternGrid(PatternSize).GetRandomFraction(Number, storey, seed: column) < Probability;
    }

    void DrawRoof(MeshBuilder mesh)
    {
        mesh.Paint = RoofColour.Mix(WallColour, .25f).WithGloss(.25f);
        if (Roof == RoofShape.Mansard) DrawMansard(mesh);
        else DrawGableEdges(mesh);
        mesh.AddStandingBox(1.7f, EavesHeight, 1.4f, size: new(.7f, 2.1f, .7f), edgeRadius: .1f);
    }

    void DrawMansard(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, .2f);
        mesh.AddExtruded(mesh.RoundedOutline(radius: .15f, RoofLine), thickness: 1.2f, edgeRadius: .15f);
    }

    void DrawGableEdges(MeshBuilder mesh)
    {
        var corners = Array.ConvertAll(RoofLine, static corner => new Vector3(corner, -.1f));
        for (int i = 1; i < corners.Length; i++) mesh.AddTube(radius: .26f, segments: 12, corners[i - 1], corners[i]);
    }

    void DrawWall(MeshBuilder mesh)
    {
        const float BottomY = -.3f;
        using var _ = mesh.PushTransform(0, 0, WallThickness / 2);
        var outline = mesh.RoundedOutline(radius: .1f, [new(-HalfWidth, BottomY), new(HalfWidth, BottomY), .. RoofLine]);
        mesh.Paint = WallColour.WithGloss(.15f);
        mesh.AddExtruded(outline, WallThickness, edgeRadius: .12f);
    }
}
