namespace Toybox.Toys.Playthings;

/// <summary>Model of a climbing frame with a net and a pole to slide down.</summary>
static class ClimbingFrameModel
{
    /// <summary>Draws a climbing frame with a net and a pole to slide down.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour, Colour thirdColour)
    {
        const float HalfWidth = 1.9f, Height = 3.4f;
        DrawPosts();
        DrawRungs();
        DrawPole();
        DrawClimbingNet();

        void DrawPosts()
        {
            foreach (float z in stackalloc[] { -1.1f, 1.1f })
            {
                mesh.SetPaint(colour)
                    .ForBothSides(HalfWidth, x => mesh.AddTube(radius: .11f, segments: 10, new(x, .11f, z), new(x, Height, z)));
                mesh.AddTube(radius: .11f, segments: 10, new(0, .11f, z), new(0, Height, z));
                mesh.SetPaint(secondColour).AddTube(radius: .09f, segments: 9, new(-HalfWidth, Height, z), new(HalfWidth, Height, z));
                mesh.AddTube(radius: .09f, segments: 9, new(-HalfWidth, Height * .5f, z), new(HalfWidth, Height * .5f, z));
            }
        }

        void DrawRungs()
        {
            mesh.SetPaint(thirdColour);
            for (int i = 0; i < 7; i++)
                mesh.AddTube(radius: .07f, segments: 8, new(-HalfWidth + i * .6f + .1f, Height, -1.1f),
                    new(-HalfWidth + i * .6f + .1f, Height, 1.1f));
            for (int i = 0; i < 5; i++)
                mesh.AddTube(radius: .07f, segments: 8, new(-HalfWidth, .55f + i * .58f, -1.1f), new(-HalfWidth, .55f + i * .58f, 1.1f));
        }

        void DrawPole()
        {
            mesh.SetPaint(Palette.Honey).AddTube(radius: .07f, segments: 8,
                new(HalfWidth + .75f, .07f, 0), new(HalfWidth + .75f, Height - .1f, 0), new(HalfWidth + .45f, Height + .15f, 0),
                new(HalfWidth, Height, 0));
        }

        void DrawClimbingNet()
        {
            mesh.SetPaint(Palette.Milk);
            if (mesh.Level == DetailLevel.Far) return;
            for (int i = 0; i < 5; i++) DrawRope(x: .2f + i * .38f);
            for (int i = 0; i < 4; i++) DrawRung(y: .35f + i * .4f, z: -1.5f + i * .11f);
        }

        void DrawRope(float x) => mesh.AddTube(radius: .035f, segments: 5, new(x, .1f, -1.55f), new(x, Height * .5f, -1.12f));

        void DrawRung(float y, float z) => mesh.AddTube(radius: .035f, segments: 5, new(.05f, y, z), new(1.85f, y, z));
    }
}
