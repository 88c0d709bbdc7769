using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a robot's torso with a heartbeat on its screen for the giant mix-and-match figure.</summary>
static class RobotTorso
{
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(StackedPart.RobotBlue.Mix(Palette.Milk, .2f).WithGloss(.5f))
            .AddStandingBox(new(1.5f, 1.08f, .9f), edgeRadius: .07f);
        AddHeartbeatScreen(mesh);
        AddRobotButtons(mesh);
        AddArms(mesh, StackedPart.Steel, Palette.Honey, new(1.12f, .78f, .05f), new(1.2f, 1.2f, .45f));
    }

    static void AddHeartbeatScreen(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddStandingBox(0, .46f, .3f, new(.94f, .46f, .36f), edgeRadius: .05f);
        Vector2[] heartbeat = [new(-.38f, .68f), new(-.16f, .68f), new(-.06f, .84f), new(.06f, .56f), new(.14f, .68f), new(.38f, .68f)];
        mesh.SetPaint(Palette.Lime)
            .AddTube(radius: .045f, segments: 7, Array.ConvertAll(heartbeat, static point => new Vector3(point, .5f)));
    }

    static void AddRobotButtons(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lime];
        for (int i = 0; i < colours.Length; i++)
            mesh.SetPaint(colours[i].WithGloss(.6f)).AddSphere(new(.32f * (i - 1), .24f, .45f), radius: .11f, detail: 6);
    }
}
