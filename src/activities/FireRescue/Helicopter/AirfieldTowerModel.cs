namespace Mobbi.FireRescue;

/// <summary>3D model of the airfield tower, with an alarm bell under its roof.</summary>
static class AirfieldTowerModel
{
    static readonly Colour wall = new(0xFBEFD8);

    public static readonly Toy Toy = new() { Name = "Tower", Model = Model.Create(Draw) };

    static void Draw(MeshBuilder mesh)
    {
        DrawWalls(mesh);
        DrawRoofPosts(mesh);
        DrawAlarmBell(mesh);
        DrawRoof(mesh);
        DrawWindow(mesh);
    }

    static void DrawWalls(MeshBuilder mesh)
    {
        mesh.Paint = wall.WithGloss(.3f);
        mesh.AddStandingBox(new(2.5f, 7.6f, 2.5f), edgeRadius: .14f);
        mesh.Paint = AirfieldModels.Red.WithGloss(.4f);
        foreach (float ledgeY in stackalloc[] { 2.4f, 7.3f })
            using (mesh.PushTransform(0, ledgeY, 0)) mesh.AddStandingBox(new(2.8f, .4f, 2.8f), edgeRadius: .12f);
    }

    static void DrawRoofPosts(MeshBuilder mesh)
    {
        const float CornerDistance = 1.4f;
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        foreach (var direction in Angle.Directions(4, startAngle: 45))
        {
            float x = direction.X * CornerDistance;
            float z = direction.Y * CornerDistance;
            mesh.AddTube(radius: .11f, segments: 6, new(x, 7.5f, z), new(x, 9.4f, z));
        }
    }

    static void DrawAlarmBell(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(1);
        using (mesh.PushTransform(0, 8, 0))
            mesh.AddRevolved(segments: 14, edgeRadius: .06f, new(0, 0), new(.62f, 0), new(.42f, .5f), new(.34f, .95f), new(0, 1.05f));
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        mesh.Paint = AirfieldModels.Red.WithGloss(.4f);
        using (mesh.PushTransform(0, 9.3f, 0)) mesh.AddRevolved(segments: 4, edgeRadius: .08f, new(0, 0), new(2.1f, 0), new(0, 1.5f));
    }

    static void DrawWindow(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .3f).WithGloss(1);
        using (mesh.PushTransform(0, 4.9f, -1.25f)) mesh.AddSphere(default, new Vector3(.62f, .62f, .08f), detail: 7);
    }
}
