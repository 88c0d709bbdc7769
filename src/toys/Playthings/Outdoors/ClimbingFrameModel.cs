namespace Toybox.Toys.Playthings;

/// <summary>3D model of a climbing frame with a climbing net and a fireman's pole.</summary>
static class ClimbingFrameModel
{
    const float HalfWidth = 1.9f;
    const float HalfDepth = 1.1f;
    const float Height = 3.4f;

    /// <summary>Draws a climbing frame with a climbing net and a fireman's pole.</summary>
    public static void Draw(MeshBuilder mesh, Colour postColour, Colour barColour, Colour rungColour)
    {
        DrawSide(mesh, z: -HalfDepth, postColour, barColour);
        DrawSide(mesh, z: HalfDepth, postColour, barColour);
        DrawRungs(mesh.SetPaint(rungColour));
        DrawPole(mesh.SetPaint(Palette.Honey));
        if (mesh.Level != DetailLevel.Far) DrawNet(mesh.SetPaint(Palette.Milk));
    }

    static void DrawSide(MeshBuilder mesh, float z, Colour postColour, Colour barColour)
    {
        mesh.Paint = postColour;
        mesh.ForBothSides(HalfWidth, DrawPost);
        DrawPost(x: 0);
        mesh.Paint = barColour;
        DrawBar(Height);
        DrawBar(Height / 2);

        void DrawPost(float x) => mesh.AddPole(radius: .11f, bottom: .11f, top: Height, segments: 10, x, z);

        void DrawBar(float y) => mesh.AddCrossbar(radius: .09f, left: -HalfWidth, right: HalfWidth, segments: 9, y, z);
    }

    static void DrawRungs(MeshBuilder mesh)
    {
        for (int i = 0; i < 7; i++) DrawRung(x: -HalfWidth + .1f + i * .6f, Height);
        for (int i = 0; i < 5; i++) DrawRung(-HalfWidth, y: .55f + i * .58f);

        void DrawRung(float x, float y) =>
            mesh.AddTube(radius: .07f, segments: 8, new(x, y, -HalfDepth), new(x, y, HalfDepth));
    }

    static void DrawPole(MeshBuilder mesh)
    {
        const float PoleX = HalfWidth + .75f;
        mesh.AddTube(radius: .07f, segments: 8,
            new(PoleX, .07f, 0), new(PoleX, Height - .1f, 0), new(PoleX - .3f, Height + .15f, 0), new(HalfWidth, Height, 0));
    }

    static void DrawNet(MeshBuilder mesh)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = .2f + i * .38f;
            DrawRope(new(x, .1f, -1.55f), new(x, Height / 2, -1.12f));
        }
        for (int i = 0; i < 4; i++)
        {
            float y = .35f + i * .4f;
            float z = -1.5f + i * .11f;
            DrawRope(new(.05f, y, z), new(1.85f, y, z));
        }

        void DrawRope(Vector3 start, Vector3 end) => mesh.AddTube(radius: .035f, segments: 5, start, end);
    }
}
