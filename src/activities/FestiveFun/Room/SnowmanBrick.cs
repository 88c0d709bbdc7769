using static Mobbi.FestiveFun.Festive;
using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>3D model of a snowman brick. The scarf and hat take the colour of the brick.</summary>
static class SnowmanBrick
{
    /// <summary>Adds the snowman to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Vector2 size)
    {
        const float Height = 1.6f;
        using var _ = mesh.PushTransform(Vector3.Zero, scale: size.Y / Height);
        mesh.SetPaint(Snow.WithGloss(.2f)).AddSphere(new(0, .42f, 0), new Vector3(.62f, .46f, .58f), detail: 8);
        mesh.AddSphere(new(0, 1, 0), radius: .38f, detail: 8);
        DrawEyesAndButtons(mesh);
        DrawCarrotNose(mesh);
        DrawScarfAndHat(mesh);
    }

    static void DrawEyesAndButtons(MeshBuilder mesh)
    {
        mesh.SetPaint(Night.WithGloss(.6f)).ForBothSides(.13f, x => mesh.AddSphere(new(x, 1.1f, -.33f), radius: .05f, detail: 4));
        mesh.AddSphere(new(0, .56f, -.56f), radius: .06f, detail: 4);
        mesh.AddSphere(new(0, .34f, -.58f), radius: .06f, detail: 4);
    }

    static void DrawCarrotNose(MeshBuilder mesh) =>
        mesh.SetPaint(Carrot.WithGloss(.4f)).AddTube(6, static t => .08f * (1 - t) + .01f, new(0, .99f, -.34f), new(0, .96f, -.66f));

    static void DrawScarfAndHat(MeshBuilder mesh)
    {
        Vector2[] hatProfile = [new(0, 0), new(.4f, 0), new(.4f, .07f), new(.26f, .07f), new(.24f, .32f), new(0, .32f)];
        mesh.SetPaint(Paint.Tinted);
        mesh.AddRevolved(new(0, .72f, 0), segments: 20, edgeRadius: .05f, new(.2f, 0), new(.42f, .02f), new(.4f, .14f), new(.2f, .14f));
        mesh.AddRevolved(new(0, 1.28f, 0), segments: 20, edgeRadius: .05f, hatProfile);
    }
}
