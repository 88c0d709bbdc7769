namespace Mobbi.SoundsOfSummer;

/// <summary>3D models for the reef that are not in the toy catalogue, and note icons for the progress row.</summary>
static class ReefToys
{
    static readonly Colour petal = new(0xB46CF0);
    static readonly Colour heart = new(0xFFD86A);

    /// <summary>Purple sea flower with a face that looks at the viewer.</summary>
    public static Toy Flower { get; } = new() { Name = "Sea flower", Model = Model.Create(DrawFlower) };

    /// <summary>Red coral with a face.</summary>
    public static Toy Coral { get; } = new() { Name = "Singing coral", Model = Model.Create(DrawCoral) };

    /// <summary>Creates the filled icon for a note in the progress row: a picture of the sea creature that sings it.</summary>
    public static Texture CreateFilledIcon(Toy toy, float yaw) =>
        new Portrait(toy) { Width = 160, Height = 160, Yaw = yaw, OutlineWidth = 7 }.CreateTexture();

    /// <summary>Creates the icon for a note that the player has yet to repeat: an empty bubble.</summary>
    public static Texture CreateEmptyIcon(Colour colour) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 160 160'>
        <circle cx='80' cy='80' r='52' fill='#fff' fill-opacity='.28'
            stroke='rgb({colour.Red},{colour.Green},{colour.Blue})' stroke-width='13'/>
        <path d='M50 66 q10 -24 34 -26' fill='none' stroke='#fff' stroke-width='9' stroke-linecap='round'/></svg>
        """, width: 160, height: 160);

    static void DrawFlower(MeshBuilder mesh)
    {
        DrawStem();
        using var _ = mesh.PushTransform(new Vector3(0, 2.05f, -.1f), pitch: -12);
        DrawPetals();
        mesh.Paint = heart.WithGloss(.5f);
        mesh.AddSphere(new(0, 0, -.12f), new Vector3(.52f, .52f, .3f), detail: 8);
        DrawFace();

        void DrawStem()
        {
            mesh.Paint = Palette.Leaf.Mix(Palette.Lagoon, .5f).WithGloss(.3f);
            mesh.AddTube(9, static t => .26f - .1f * t, new(0, 0, 0), new(.12f, .8f, .05f), new(0, 1.6f, 0));
            mesh.ForBothSides(.55f, x => mesh.AddSphere(new(x, .45f, 0), new Vector3(.52f, .12f, .3f), detail: 6));
        }

        void DrawPetals()
        {
            for (int i = 0; i < 9; i++)
            {
                var direction = Angle.Direction(i * 40);
                mesh.Paint = (i % 2 == 0 ? petal : petal.Mix(Palette.Blossom, .45f)).WithGloss(.5f);
                mesh.AddTube(12, static t => .2f + .16f * t - .14f * t * t, new(direction * .35f, 0), new(direction * .85f, -.1f),
                    new(direction * 1.22f, -.32f));
            }
        }

        void DrawFace()
        {
            mesh.Paint = Palette.Night;
            mesh.ForBothSides(.17f, x => mesh.AddSphere(new(x, .08f, -.4f), new Vector3(.065f, .09f, .04f), detail: 5));
            mesh.AddTube(radius: .032f, segments: 6, new(-.13f, -.12f, -.41f), new(0, -.19f, -.42f), new(.13f, -.12f, -.41f));
        }
    }

    static void DrawCoral(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xFF6F61).WithGloss(.4f);
        mesh.AddMetaballs([new(0, .55f, 0, .8f), new(0, 1.1f, 0, .62f)], blendDistance: .5f, detail: 12, floor: 0);
        DrawForkedBranch(-1.2f, 1.75f, sideOffset: -.35f);
        DrawForkedBranch(-.55f, 2.55f, sideOffset: .4f);
        DrawForkedBranch(.45f, 2.7f, sideOffset: -.4f);
        DrawForkedBranch(1.2f, 1.9f, sideOffset: .35f);
        DrawFace();

        // Adds a branch of the coral that ends at a point, and a smaller branch beside it, to the mesh.
        void DrawForkedBranch(float x, float y, float sideOffset)
        {
            DrawBranch(new(x * .3f, 1, .1f), new(x * .8f, 1.45f, .1f), new(x, y, 0), width: .3f);
            DrawBranch(new(x * .85f, y * .72f, 0), new(x + sideOffset * .7f, y * .8f, -.05f),
                new(x + sideOffset, y * .98f, -.1f), width: .2f);
        }

        void DrawBranch(Vector3 start, Vector3 middle, Vector3 end, float width)
        {
            mesh.AddTube(10, t => width * (1.25f - .35f * t), start, middle, end);
            mesh.AddSphere(end, width * .98f, detail: 6);
        }

        void DrawFace()
        {
            mesh.Paint = Palette.Milk;
            mesh.ForBothSides(.27f, x => mesh.AddSphere(new(x, .92f, -.68f), new Vector3(.17f, .21f, .1f), detail: 6));
            // Pupils and mouth.
            mesh.Paint = Palette.Night;
            mesh.ForBothSides(.25f, x => mesh.AddSphere(new(x, .91f, -.75f), new Vector3(.1f, .14f, .07f), detail: 6));
            mesh.AddTube(radius: .04f, segments: 6, new(-.17f, .58f, -.78f), new(0, .5f, -.81f), new(.17f, .58f, -.78f));
        }
    }
}
