namespace Toybox.Toys.Tools;

/// <summary>3D model of a barrier for roadworks.</summary>
static class RoadBarrierModel
{
    /// <summary>Draws a striped roadworks barrier on two feet, with a warning lamp.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float PostX = 1.05f;
        const float PostHeight = 1.45f;
        mesh.ForBothSides(PostX, DrawPost);
        DrawBoard(.62f);
        DrawBoard(1.15f);
        DrawLamp();

        void DrawPost(float x)
        {
            mesh.Paint = Palette.Night;
            mesh.AddStandingBox(x, 0, 0, size: new(.24f, .12f, .95f), edgeRadius: .05f);
            mesh.Paint = Palette.Milk.Mix(Palette.Night, .2f);
            mesh.AddPole(radius: .075f, bottom: .1f, top: PostHeight, segments: 8, x);
        }

        void DrawBoard(float y)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddBox(0, y, -.1f, size: new(2.7f, .36f, .12f), edgeRadius: .05f);
            mesh.Paint = colour;
            var stripe = mesh.RoundedOutline(radius: .01f, new(-.26f, -.17f), new(.04f, -.17f), new(.26f, .17f), new(-.04f, .17f));
            mesh.DrawInRow(count: 4, spacing: .64f, _ => mesh.AddExtruded(new(0, y, -.16f), stripe, thickness: .03f, edgeRadius: .01f));
        }

        void DrawLamp()
        {
            mesh.Paint = Palette.Night;
            mesh.AddCylinder(new(PostX, PostHeight, 0), radius: .15f, height: .07f, edgeRadius: .02f, segments: 16);
            mesh.Paint = Palette.Carrot.WithGlow(1, coloured: true);
            mesh.AddSphere(new(PostX, 1.64f, 0), radius: .17f, detail: 5);
        }
    }
}
