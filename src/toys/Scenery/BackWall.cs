namespace Toybox.Toys.Scenery;

/// <summary>3D model of the back wall of a room.</summary>
/// <param name="PanelColour">Colour of the wall panelling, the window frame and the decorations.</param>
sealed record BackWall(WallCovering Covering, Colour Colour, Colour PanelColour, bool HasWindow)
{
    const float Width = Interior.Width;
    const float Height = Interior.Height;

    public void Draw(MeshBuilder mesh)
    {
        if (Covering == WallCovering.Logs) DrawLogs(mesh);
        else DrawPanels(mesh);
        if (HasWindow) DrawWindow(mesh);
        if (Covering == WallCovering.Tiles) DrawTiles(mesh);
        if (Covering == WallCovering.Stars) DrawStars(mesh);
    }

    void DrawPanels(MeshBuilder mesh)
    {
        if (HasWindow) mesh.AddRoomWall(Width, Height, Colour, PanelColour, (RoomWindow.Centre, RoomWindow.Size));
        else mesh.AddRoomWall(Width, Height, Colour, PanelColour);
    }

    void DrawWindow(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(RoomWindow.Foot.X, RoomWindow.Foot.Y, 0);
        mesh.AddWindow(width: 5, height: 4, Covering == WallCovering.Logs ? Palette.Honey : PanelColour, hasGlass: false);
    }

    void DrawLogs(MeshBuilder mesh)
    {
        const int LogCount = 10;
        const float Thickness = Height / LogCount;
        const float WindowMargin = .35f;
        float halfGap = RoomWindow.Size.X / 2 + WindowMargin;
        for (int i = 0; i < LogCount; i++)
        {
            float y = (i + .5f) * Thickness;
            mesh.Paint = Colour.Mix(Palette.Cocoa, .1f + i % 3 * .08f).WithGloss(.35f);
            if (HasWindow && RoomWindow.IsCrossedAt(y))
            {
                DrawLog(y, -Width / 2, RoomWindow.Centre.X - halfGap);
                DrawLog(y, RoomWindow.Centre.X + halfGap, Width / 2);
            }
            else DrawLog(y, -Width / 2, Width / 2);
        }

        void DrawLog(float y, float from, float to) => mesh.AddTube(Thickness * .54f, segments: 12, new(from, y, 0), new(to, y, 0));
    }

    /// <summary>Draws chequered tiles on the lower part of the wall.</summary>
    void DrawTiles(MeshBuilder mesh)
    {
        const int Columns = 16, Rows = 4;
        const float Size = Width / Columns, Joint = .05f, BottomY = .3f;
        for (int column = 0; column < Columns; column++)
            for (int row = 0; row < Rows; row++)
            {
                Vector2 centre = new((column + .5f) * Size - Width / 2, (row + .5f) * Size + BottomY);
                if (IsInWindow(centre, margin: Size / 2 - .1f)) continue;
                mesh.Paint = ((column + row) % 2 == 0 ? PanelColour : Colour.Mix(Palette.Milk, .35f)).WithGloss(.9f);
                mesh.AddBox(centre.X, centre.Y, -.58f, size: new(Size - Joint, Size - Joint, .16f), edgeRadius: .06f, steps: 1);
            }
    }

    /// <summary>Draws stars scattered over the upper part of the wall.</summary>
    void DrawStars(MeshBuilder mesh)
    {
        const int StarCount = 26;
        mesh.Paint = PanelColour.WithGloss(.1f);
        for (int i = 0; i < StarCount; i++)
        {
            Vector2 position = GetStarPosition(i);
            if (IsInWindow(position, margin: .6f)) continue;
            using var _ = mesh.PushTransform(new Vector3(position, -.4f), roll: i * 31);
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .2f + i % 3 * .06f), thickness: .06f, edgeRadius: .02f);
        }
    }

    /// <summary>Returns the position of a star. The stars are spread from left to right, at pseudo-random heights.</summary>
    static Vector2 GetStarPosition(int index)
    {
        const float FirstX = -9, Spacing = .72f, LowestY = 3.4f, HeightRange = 5.2f, HeightStep = 2.17f;
        return new(FirstX + index * Spacing, LowestY + index * HeightStep % HeightRange);
    }

    bool IsInWindow(Vector2 point, float margin) => HasWindow && RoomWindow.Contains(point, margin);
}
