using static Toybox.Curves;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Models of rooms without a front wall. Neighbouring rooms share a wall. The origin of a room is the middle of its floor.
/// </summary>
static class Interiors
{
    public const float Width = 20;
    public const float Height = 9;
    public const float Front = -3.5f;
    public const float Back = 5.2f;
    public const float WallThickness = .7f;

    const float Depth = Back - Front + .8f;
    const float Middle = (Front + Back) / 2;

    const float WindowSillHeight = 3.4f;
    static readonly Vector2 windowPosition = new(1.6f, 5.32f);
    static readonly Vector2 windowSize = new(3.96f, 3.84f);

    public static Toy CreateRoom(string name, WallCovering covering, Colour walls, Colour panels, Colour floor,
        bool hasWindow, bool hasDoor)
    {
        List<ToyPiece> pieces = [CreateBackWall(), CreateSideWalls(), CreateCeiling()];
        if (hasWindow)
        {
            Toy view = new() { Name = "View", Role = RenderRole.Backdrop, Model = Model.Create(DrawWindowView) };
            pieces.Add(new(view, new(windowPosition.X, WindowSillHeight, Back)));
        }
        if (hasDoor)
        {
            Toy door = CreateDoor(leaf: panels.Mix(Palette.Carrot, .5f), frame: panels);
            pieces.Add(new(door, new(-6.6f, 0, Back - .75f)));
        }
        return new() { Name = name, Role = RenderRole.Backdrop, Pieces = pieces, Model = Model.Create(DrawFloor) };

        ToyPiece CreateBackWall()
        {
            var model = Model.Create(mesh => DrawBackWall(mesh, covering, walls, panels, hasWindow));
            return new(new Toy { Name = "Wall", Role = RenderRole.Wall, CollisionShapes = [], Model = model }, new(0, 0, Back));
        }

        ToyPiece CreateSideWalls()
        {
            var model = Model.Create(mesh => DrawSideWalls(mesh, walls));
            return new(new Toy { Name = "Side walls", Role = RenderRole.Wall, CollisionShapes = [], Model = model });
        }

        ToyPiece CreateCeiling() => new(new Toy { Name = "Ceiling", Role = RenderRole.Backdrop, Model = Model.Create(DrawBeams) });

        void DrawFloor(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(0, 0, Middle);
            if (covering == WallCovering.Tiles) DrawChecks(mesh, floor);
            else mesh.AddBoards(Width, Depth, floor);
        }
    }

    /// <summary>Creates a door with a frame. The space behind the door is dark.</summary>
    public static Toy CreateDoor(Colour leaf, Colour frame)
    {
        var parts = new DoorModel(leaf, frame);
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(parts.DrawFrame));
        model.AddBone(Joint.DoorRight, Joint.Body, new(DoorModel.HalfWidth - .04f, .04f, -.08f));
        model.AddPart(Joint.DoorRight, Model.Create(parts.DrawLeaf));
        return new()
        {
            Name = "Door",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            CollisionShapes = [CollisionShape.Box(new(2 * DoorModel.HalfWidth, DoorModel.Top, .6f), new(0, DoorModel.Top / 2, 0))],
        };
    }

    sealed class DoorModel(Colour leafColour, Colour frameColour)
    {
        public const float HalfWidth = 1.2f;
        public const float Top = 4.3f;
        const float FrameWidth = .3f;

        public void DrawFrame(MeshBuilder mesh)
        {
            var innerArch = CreateArch(mesh, 180, 0, HalfWidth);
            var outerArch = CreateArch(mesh, 0, 180, HalfWidth + FrameWidth);
            var frameOutline = mesh.RoundedOutline(.04f, [new(-HalfWidth - FrameWidth, 0), new(-HalfWidth, 0), .. innerArch,
                new(HalfWidth, 0), new(HalfWidth + FrameWidth, 0), .. outerArch]);
            mesh.Paint = frameColour;
            mesh.AddExtruded(frameOutline, thickness: .5f, edgeRadius: .1f);
            mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .3f).WithGloss(0);
            using (mesh.PushTransform(0, 0, .12f))
                mesh.AddExtruded(CreateOutline(mesh, margin: .05f), thickness: .08f, edgeRadius: .02f);
        }

        public void DrawLeaf(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(-HalfWidth + .04f, 0, 0);
            mesh.Paint = leafColour;
            mesh.AddExtruded(CreateOutline(mesh, margin: -.05f), thickness: .2f, edgeRadius: .08f);
            mesh.Paint = leafColour.Mix(Palette.Milk, .22f);
            mesh.AddStandingBox(0, .45f, -.1f, new(1.5f, 1.1f, .1f), edgeRadius: .04f);
            mesh.Paint = WindowsAndDoors.PanePaint;
            using (mesh.PushTransform(0, 2.85f, -.1f))
                mesh.AddExtruded(Outline.Circle(default, radius: .5f, mesh.GetStepCount(24, min: 10)), thickness: .1f, edgeRadius: .04f);
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(-.85f, 1.85f, -.22f), radius: .15f, detail: 5);
        }

        static Outline CreateOutline(MeshBuilder mesh, float margin)
        {
            float halfWidth = HalfWidth + margin;
            return mesh.RoundedOutline(.04f, [new(-halfWidth, 0), new(halfWidth, 0), .. CreateArch(mesh, 0, 180, halfWidth)]);
        }

        static IEnumerable<Vector2> CreateArch(MeshBuilder mesh, float from, float to, float radius) =>
            Angle.DirectionsBetween(from, to, mesh.GetStepCount(14, min: 6))
                .Select(direction => direction * radius + new Vector2(0, Top - HalfWidth));
    }

    static void DrawBackWall(MeshBuilder mesh, WallCovering covering, Colour walls, Colour panels, bool hasWindow)
    {
        if (covering == WallCovering.Logs) DrawLogs(mesh, walls, hasWindow);
        else if (hasWindow) mesh.AddRoomWall(Width, Height, walls, panels, (windowPosition, windowSize));
        else mesh.AddRoomWall(Width, Height, walls, panels);
        if (hasWindow)
            using (mesh.PushTransform(windowPosition.X, WindowSillHeight, 0))
                mesh.AddWindow(width: 5, height: 4, covering == WallCovering.Logs ? Palette.Honey : panels, hasGlass: false);
        if (covering == WallCovering.Tiles) DrawTiles(mesh, panels, walls, hasWindow);
        if (covering == WallCovering.Stars) DrawStars(mesh, panels, hasWindow);
    }

    static bool IsInWindow(float x, float y, bool hasWindow, float margin) =>
        hasWindow && MathF.Abs(x - windowPosition.X) < windowSize.X / 2 + margin
            && MathF.Abs(y - windowPosition.Y) < windowSize.Y / 2 + margin;

    static void DrawTiles(MeshBuilder mesh, Colour colour, Colour secondColour, bool hasWindow)
    {
        const int Columns = 16, Rows = 4;
        const float Size = 1.25f;
        for (int column = 0; column < Columns; column++)
            for (int row = 0; row < Rows; row++)
            {
                Vector2 position = new((column - 7.5f) * Size, .3f + (row + .5f) * Size);
                if (IsInWindow(position.X, position.Y, hasWindow, margin: Size / 2 - .1f)) continue;
                mesh.Paint = ((column + row) % 2 == 0 ? colour : secondColour.Mix(Palette.Milk, .35f)).WithGloss(.9f);
                mesh.AddBox(position.X, position.Y, -.58f, new(Size - .05f, Size - .05f, .16f), edgeRadius: .06f, steps: 1);
            }
    }

    static void DrawStars(MeshBuilder mesh, Colour colour, bool hasWindow)
    {
        const int StarCount = 26;
        mesh.Paint = colour.WithGloss(.1f);
        for (int i = 0; i < StarCount; i++)
        {
            var (x, y) = GetScatteredPosition(i);
            float radius = .2f + i % 3 * .06f;
            if (IsInWindow(x, y, hasWindow, margin: .6f)) continue;
            using (mesh.PushTransform(new Vector3(x, y, -.4f), roll: i * 31))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius), thickness: .06f, edgeRadius: .02f);
        }

        static (float X, float Y) GetScatteredPosition(int i) => (-9 + i * .72f, 3.4f + i * 2.17f % 5.2f);
    }

    static void DrawLogs(MeshBuilder mesh, Colour wood, bool hasWindow)
    {
        const int LogCount = 10;
        const float WindowMargin = .35f;
        float thickness = Height / LogCount;
        float leftEnd = windowPosition.X - windowSize.X / 2 - WindowMargin;
        float rightStart = windowPosition.X + windowSize.X / 2 + WindowMargin;
        for (int i = 0; i < LogCount; i++)
        {
            float y = (i + .5f) * thickness;
            mesh.Paint = wood.Mix(Palette.Cocoa, .1f + i % 3 * .08f).WithGloss(.35f);
            if (IsInWindow(windowPosition.X, y, hasWindow, margin: 0))
            {
                DrawLog(y, -Width / 2, leftEnd);
                DrawLog(y, rightStart, Width / 2);
            }
            else DrawLog(y, -Width / 2, Width / 2);
        }

        void DrawLog(float y, float from, float to) => mesh.AddTube(thickness * .54f, segments: 12, new(from, y, 0), new(to, y, 0));
    }

    static void DrawChecks(MeshBuilder mesh, Colour floor)
    {
        const int Columns = 10, Rows = 5;
        const float TileGap = .03f;
        Vector2 tileSize = new(Width / Columns, Depth / Rows);
        for (int column = 0; column < Columns; column++)
            for (int row = 0; row < Rows; row++)
            {
                float x = (column + .5f) * tileSize.X - Width / 2;
                float z = (row + .5f) * tileSize.Y - Depth / 2;
                mesh.Paint = ((column + row) % 2 == 0 ? Palette.Milk : floor).WithGloss(.7f);
                mesh.AddStandingBox(x, -.5f, z, new(tileSize.X - TileGap, .5f, tileSize.Y - TileGap), edgeRadius: .05f);
            }
    }

    static void DrawSideWalls(MeshBuilder mesh, Colour walls)
    {
        mesh.Paint = walls.Mix(Palette.Milk, .55f).WithGloss(.3f);
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddStandingBox(side * (Width + WallThickness) / 2, -.5f, Middle, new(WallThickness, Height + .5f, Depth),
                edgeRadius: .12f);
    }

    static void DrawBeams(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f).WithGloss(.5f);
        mesh.AddStandingBox(0, Height, Middle, new(Width + 2 * WallThickness, .8f, Depth + .6f), edgeRadius: .25f);
        mesh.AddStandingBox(0, -1.1f, Middle, new(Width + 2 * WallThickness, .7f, Depth + .1f), edgeRadius: .15f);
    }

    // Draws the landscape that is visible through the panes of a room's window.
    static void DrawWindowView(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 1.92f, .75f);
        DrawSky();
        DrawHills();
        DrawSun();
        DrawCloud();

        void DrawSky()
        {
            mesh.Paint = Palette.Sky.WithGlow(.2f).WithGloss(0);
            mesh.AddBox(new(6, 6, .1f), edgeRadius: .02f, steps: 1);
        }

        void DrawHills()
        {
            const float Radius = 1.9f;
            mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .4f).WithGloss(.1f);
            DrawDisc(-.6f, -2.2f, -.1f, Radius, mesh.GetStepCount(28, min: 12));
            mesh.Paint = Palette.Leaf.WithGloss(.1f);
            DrawDisc(1.9f, -2.6f, -.16f, Radius, mesh.GetStepCount(28, min: 12));
        }

        void DrawSun()
        {
            mesh.Paint = Palette.Honey.WithGlow(.4f);
            DrawDisc(1.05f, 1, -.1f, radius: .5f, mesh.GetStepCount(22, min: 10));
        }

        void DrawCloud()
        {
            mesh.Paint = Palette.Milk.WithGloss(.1f);
            foreach (var (x, radius) in new[] { (-1.35f, .3f), (-.95f, .42f), (-.5f, .28f) })
                DrawDisc(x, .95f, -.12f, radius, mesh.GetStepCount(18, min: 8));
        }

        void DrawDisc(float x, float y, float z, float radius, int segments)
        {
            using var _ = mesh.PushTransform(x, y, z);
            mesh.AddExtruded(Outline.Circle(default, radius, segments), thickness: .1f, edgeRadius: .03f);
        }
    }
}
