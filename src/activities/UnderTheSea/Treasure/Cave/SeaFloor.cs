namespace Mobbi.UnderTheSea;

/// <summary>Creates the sea floor with the cave entrance, the wall behind the cave, and the plants and fish on both sides.</summary>
static class SeaFloor
{
    /// <summary>Y coordinate of the sea floor.</summary>
    public const float Height = -22.3f;

    /// <summary>Adds the sea floor on both sides of a cave's entrance.</summary>
    public static void AddAround(CaveGenerator cave, SeaSubScene scene)
    {
        TunnelRock.AddTo(scene.Add("Cave mouth", cave.GetPosition(default)), Openings.Up | Openings.Left | Openings.Right);
        float entranceX = cave.Transform.Position.X;
        AddBackWall(scene, entranceX);
        AddSide(scene, entranceX, side: -1);
        AddSide(scene, entranceX, side: 1);
    }

    static void AddBackWall(SubScene scene, float x)
    {
        const float CaveBottom = -97;
        const float WallHeight = Height - CaveBottom + .4f;
        var wall = new WallPanel(Pattern.Rock(new(0x2A7C94))) { Width = 136, Height = WallHeight, HasSkirting = false };
        scene.Add("Back wall", new(x, CaveBottom, CaveRock.HalfCell - .1f)).Build(wall);
    }

    /// <summary>Adds the sand, plants and fish on one side of the cave entrance.</summary>
    /// <param name="side">-1 for left, 1 for right.</param>
    static void AddSide(SeaSubScene scene, float entranceX, float side)
    {
        // The sand leaves out the entrance of the cave.
        const float SandOffset = 40.2f;
        var sand = scene.Add("Sea floor", new(entranceX + side * SandOffset, Height, 1.4f));
        sand.AddRenderer(Model.Create(DrawSand), RenderRole.Backdrop);
        scene.AddWavyKelp(new(entranceX + side * 8, Height, 3), CaveObjects.KelpLeaves, scale: 2);
        scene.Add(Toy.BranchCoral(), new(entranceX + side * 11, Height + .4f, 0), yaw: 30 * side, scale: 2.4f);
        scene.Add("Open water", new(entranceX + side * 6, -10 + side * 3, 0)).AddSchool(default, fishCount: 4);
    }

    static void DrawSand(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.WithGloss(0);
        mesh.AddBox(new(71, .9f, 15.6f), edgeRadius: .4f, steps: 3);
    }
}
