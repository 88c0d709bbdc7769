namespace Toybox.Toys.Scenery;

/// <summary>3D model of a station building with two windows, a door, and a clock in the gable.</summary>
sealed record StationHouse(Colour WallColour, Colour TrimColour, Colour RoofColour)
{
    const int PegsWide = 13;
    const int PegsDeep = 6;
    const int BricksHigh = 3;
    const float Width = PegsWide * Grid.PegSpacing;
    const float FrontZ = -PegsDeep * Grid.PegSpacing / 2;
    const float BackZ = -FrontZ;
    const float EavesHeight = BricksHigh * Grid.BrickHeight;

    static readonly WallOpening leftWindow = new(Left: 2, Bottom: 1, Width: 3, Height: 2);
    static readonly WallOpening door = new(Left: 5, Bottom: 0, Width: 3, Height: 3);
    static readonly WallOpening rightWindow = new(Left: 8, Bottom: 1, Width: 3, Height: 2);

    public Toy CreateToy()
    {
        // Two separate colliders leave the roof beside the gable free, so that figures who sit there can be tapped.
        var house = CollisionShape.Box(new((PegsWide + .8f) * Grid.PegSpacing, 4, (PegsDeep + 1) * Grid.PegSpacing), new(0, 2, 0));
        var gable = CollisionShape.Box(new(3.5f, 3, 1.2f), new(0, 5, FrontZ));
        return new() { Name = "Station", Model = Model.Create(Draw), CollisionShapes = [house, gable] };
    }

    void Draw(MeshBuilder mesh)
    {
        DrawWalls(mesh);
        DrawRoof(mesh);
        DrawGable(mesh);
        using (mesh.PushTransform(0, EavesHeight + 1.15f, FrontZ - .35f)) mesh.AddClock(TrimColour);
    }

    void DrawWalls(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, FrontZ + Grid.PegSpacing / 2))
            mesh.AddWall(PegsWide, BricksHigh, WallColour, interlock: false, leftWindow, door, rightWindow);
        mesh.Paint = WallColour;
        mesh.AddStandingBox(0, 0, .4f, size: new(Width - .04f, EavesHeight, 2 * BackZ - .85f), edgeRadius: .1f);
        foreach (var window in new[] { leftWindow, rightWindow })
        {
            float x = (window.Left + (window.Width - PegsWide) / 2f) * Grid.PegSpacing;
            using (mesh.PushTransform(x, window.Bottom * Grid.BrickHeight, FrontZ + .42f))
                mesh.AddWindow(window.Width, window.Height, TrimColour);
        }
        using (mesh.PushTransform(0, 0, FrontZ + .35f)) mesh.AddDoor(door.Width, door.Height, RoofColour, TrimColour);
    }

    void DrawRoof(MeshBuilder mesh)
    {
        const float RidgeHeight = EavesHeight + 1.5f;
        var slope = mesh.RoundedOutline(radius: .3f, new(FrontZ - .5f, EavesHeight - .1f), new(BackZ + .3f, EavesHeight - .1f),
            new(BackZ - .9f, RidgeHeight), new(FrontZ + 1.1f, RidgeHeight));
        mesh.Paint = RoofColour.WithGloss(.6f);
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddExtruded(slope, Width + .8f, edgeRadius: .28f);
    }

    void DrawGable(MeshBuilder mesh)
    {
        const float HalfWidth = 1.45f, FootY = EavesHeight - .2f;
        var wall = mesh.RoundedOutline(radius: .12f,
            new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, 1.75f), new(0, 2.95f), new(-HalfWidth, 1.75f));
        mesh.Paint = WallColour;
        mesh.AddExtruded(new(0, FootY, FrontZ + .15f), wall, thickness: .9f, edgeRadius: .1f);
        mesh.Paint = TrimColour;
        foreach (float side in Drawing.BothSides)
        {
            Vector2 foot = new(side * 1.75f, 1.4f);
            Vector2 top = new(0, 2.86f);
            Vector2 thickness = new(0, .32f);
            var board = mesh.RoundedOutline(radius: .08f, foot, top, top + thickness, foot + thickness);
            mesh.AddExtruded(new(0, FootY, FrontZ + .12f), board, thickness: 1.25f, edgeRadius: .1f);
        }
    }
}
