using Mobbi.Paths;

namespace Mobbi.DoctorDoctor;

/// <summary>Model of the slide. Children climb onto the head of an elephant and slide down its trunk.</summary>
static class ElephantSlide
{
    /// <summary>Position of the step in front of the slide.</summary>
    public static readonly Vector3 Step = new(1.5f, 1.2f, 2.8f);
    /// <summary>Position where children stand before they slide.</summary>
    public static readonly Vector3 Top = new(3.9f, 2.95f, 3.4f);
    /// <summary>Control points of the chute, which is a Bézier curve.</summary>
    public static readonly Vector3[] Chute = [new(3.9f, 3, 2.6f), new(3.7f, 2.9f, 1.5f), new(3.6f, .3f, 2), new(3.5f, .3f, .6f)];

    static readonly Vector3 head = new(4, 1.45f, 3.4f);
    static readonly Colour skin = new(0x5FA8E6);
    static readonly Colour wrinkle = new(0x8CC6F4);
    static readonly Colour inside = Palette.Blossom;

    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime).AddRevolved(Step with { Y = 0 }, 24, .14f, new(0, 0), new(.8f, 0), new(.8f, Step.Y), new(0, Step.Y));
        mesh.SetPaint(skin).AddSphere(head, new Vector3(1.95f, 1.5f, 1.45f), detail: 14);
        foreach (float side in (float[])[-1, 1])
        {
            using (mesh.PushTransform(head + new Vector3(side * 2.15f, .55f, .1f), yaw: side * 22))
            {
                mesh.SetPaint(skin).AddSphere(default, new Vector3(1.2f, 1.35f, .24f), detail: 10);
                mesh.SetPaint(inside).AddSphere(new(side * .05f, -.05f, -.12f), new Vector3(.85f, .98f, .2f), detail: 9);
            }
            var foot = head + new Vector3(side * 1.2f, -1.1f, -1);
            mesh.SetPaint(skin).AddSphere(foot, new Vector3(.62f, .42f, .6f), detail: 8);
            for (int nail = -1; nail <= 1; nail++)
                mesh.SetPaint(Palette.Milk).AddSphere(foot + new Vector3(nail * .3f, -.12f, -.52f + .07f * nail * nail), .13f, detail: 4);
            AddEye(mesh, head + new Vector3(side * 1.22f, .42f, -1.02f), side);
        }
        mesh.SetPaint(Palette.Poppy).AddRevolved(Top.Add(y: -.3f), 28, .1f, new(0, 0), new(1.05f, 0), new(1.05f, .2f), new(0, .2f));
        mesh.SetPaint(Palette.Honey).AddRevolved(Top.Add(y: -.12f), 28, .06f, new(0, 0), new(.86f, 0), new(.86f, .12f), new(0, .12f));
        AddTrunk(mesh);
    }

    static void AddEye(MeshBuilder mesh, Vector3 position, float side)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(position, new Vector3(.34f, .42f, .2f), detail: 7);
        mesh.SetPaint(Palette.Night).AddSphere(position + new Vector3(-side * .06f, -.03f, -.13f), new Vector3(.2f, .27f, .12f), detail: 6);
        mesh.SetPaint(Palette.Milk).AddSphere(position + new Vector3(-side * .06f + .07f, .09f, -.24f), .07f, detail: 4);
        mesh.SetPaint(inside).AddSphere(position + new Vector3(side * .16f, -.62f, .1f), new Vector3(.3f, .2f, .14f), detail: 6);
    }

    static void AddTrunk(MeshBuilder mesh)
    {
        const int Rails = 4;
        var path = Enumerable.Range(0, 15)
            .Select(static i => WayPath.Bezier.GetPoint(Chute[0], Chute[1], Chute[2], Chute[3], i / 14f)).ToArray();
        for (int i = -Rails; i <= Rails; i++)
        {
            bool isRail = Math.Abs(i) == Rails;
            Vector3 offset = new(.16f * i, isRail ? .1f : -.14f, .03f * i);
            mesh.SetPaint(isRail ? skin : wrinkle).AddTube(isRail ? .2f : .16f, 8, [.. path.Select(point => point + offset)]);
        }
    }
}
